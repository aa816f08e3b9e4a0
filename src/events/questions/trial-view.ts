/*
 * Draws one trial on the field and calls out its start and end. It reads the state of its
 * `FieldTrial` in each frame and never changes it, so the trial must be updated first. Building it
 * already makes the opening call; `update` then redraws the ground and the text until it returns
 * false, and the owner has to call `destroy` after that. Only safe ground and protection have a
 * place, and with it a line of text and a row of the screen.
 */
import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { hudRows, LAYER } from "../../combat/layers";
import { boxAbout, MovingPlace } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { translate, type UiKey } from "../../core/locale";
import { colorToHex } from "../../core/screen/theme";
import { ShapeLayer } from "../../effects/shape-layer";
import { addLabel, outline } from "../../ui/label";
import { tintOf } from "../../ui/sheet";
import type { FieldTrial } from "./field-trial";
import type { Trial } from "./question-types";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const [RED, GREEN, GOLD, BLUE] = [0xff0000, 0x00ff00, 0xffd700, 0x00bfff];
const DOTS = 16;
const FRIEND = "stranger_daoist";
/** The one who is protected stays to be seen for so long. */
const FAREWELL_MS = 3000;

interface Call {
  readonly words: UiKey;
  readonly color: number;
}

/** What is called out at a trial's start, and at its end. */
const CALLS: Readonly<
  Record<Trial["type"], { readonly start: Call; readonly end?: Call; readonly failed?: Call }>
> = {
  madness: {
    start: { words: "realmEvent.qiDeviationAlert", color: RED },
    end: { words: "realmEvent.recoveredAlert", color: GREEN },
  },
  safe_zone: { start: { words: "realmEvent.stormAlert", color: GOLD } },
  protection: {
    start: { words: "realmEvent.escortStart", color: BLUE },
    end: { words: "realmEvent.escortSuccess", color: GREEN },
    failed: { words: "realmEvent.escortFail", color: RED },
  },
  survival: { start: { words: "realmEvent.endlessTrialStart", color: GOLD } },
};

/** What a player sees of a trial: its calls, the ground that it is about, and how far it is. */
export class TrialView {
  /**
   * Wiped and drawn anew in each frame, so nothing on it has to be moved or removed singly.
   */
  private readonly layer: ShapeLayer;
  /** How far it is, for those that have to do with a place. */
  private readonly state: Phaser.GameObjects.Text | undefined;
  private readonly row = new MovingPlace();
  /**
   * Zero also means that the end has not been called out yet.
   */
  private endedMs = 0;

  constructor(
    private readonly scene: BattleScene,
    private readonly field: FieldTrial,
  ) {
    const { type } = field.trial;
    this.layer = new ShapeLayer(scene, LAYER.BEHIND_HERO);
    this.call(CALLS[type].start);
    if (type === "madness") scene.shakeView(200, 0.01);
    if (type === "safe_zone" || type === "protection") {
      const { eventPanel } = hudRows();
      this.row.take({ ...boxAbout(WIDTH / 2, eventPanel, WIDTH, 24), isForemost: true });
      this.state = addLabel(scene, WIDTH / 2, eventPanel, "", {
        size: "MD_LG",
        bold: true,
        color: colorToHex(type === "safe_zone" ? GREEN : BLUE),
        ...outline(4),
      }).setDepth(LAYER.HUD);
    }
  }

  /**
   * Endless survival is announced under a kind of its own; the other trials share one.
   */
  private call({ words, color }: Call): void {
    const kind = this.field.trial.type === "survival" ? "trialOfSwords" : "trial";
    this.scene.words.announce(kind, { title: translate(words), color });
  }

  /** False once nothing of it is to be seen any more. */
  update(elapsedMs: number): boolean {
    const { field, layer } = this;
    const { type, duration } = field.trial;
    if (field.isOver) {
      // Runs in the first frame after the end only, because the line below then lifts the count
      // above zero.
      if (this.endedMs === 0) this.end();
      this.endedMs += elapsedMs;
    }
    layer.clear();
    if (type === "safe_zone" && !field.isOver) this.drawRefuge();
    if (type === "protection") this.drawFriend();
    // Trials without a text skip the whole call, arguments included, so a missing duration is
    // never reckoned with. Seconds are rounded up: 6050 ms left read as 7, and 0 appears only when
    // the time is up.
    this.state?.setText(this.tell(Math.ceil(Math.max(0, duration - field.elapsedMs) / 1000)));
    // Most trials are gone in the frame in which they end; a protected one stays for the farewell,
    // whether saved or lost.
    return !field.isOver || (type === "protection" && this.endedMs < FAREWELL_MS);
  }

  private end(): void {
    const { end, failed } = CALLS[this.field.trial.type];
    const call = this.field.hasFailed ? failed : end;
    if (call) this.call(call);
    // Only hidden, as the view may live on for the farewell; `destroy` removes it.
    this.state?.setVisible(false);
    this.row.free();
    // From here on it is about somebody who was brought through: the sparks are for success alone.
    if (this.field.trial.type !== "protection" || this.field.hasFailed) return;
    const { x, y } = this.place;
    this.scene.visualEffects.emitParticles(x, y, {
      color: 0x00ffff,
      quantity: 20,
      speed: { min: 60, max: 120 },
      scale: { start: 0.6, end: 0 },
      lifespan: { min: 500, max: 800 },
    });
  }

  private tell(seconds: number): string {
    const { field } = this;
    // Only the two trials with a text come here, so whatever isn't safe ground is protection.
    if (field.trial.type === "safe_zone")
      return translate("realmEvent.safeZoneTimer", { seconds, radius: Math.ceil(field.radius) });
    // Capped by the duration, so a long last frame can't show more than 100. After 2950 of 9000 ms
    // it is 32.8, shown as 33.
    const percent = Math.ceil((100 * Math.min(field.elapsedMs, field.trial.duration)) / field.trial.duration);
    return translate("realmEvent.escortProgress", { percent, seconds });
  }

  /**
   * Worked out at each call, because the centre and the view may both have moved since the last
   * frame.
   */
  private get place() {
    const { centre } = this.field;
    return this.scene.hooks.worldToScreen(centre.x, centre.y);
  }

  private drawRefuge(): void {
    const { layer, field, place } = this;
    const { x, y } = place;
    // The red covers the whole screen and goes first, so that the green of the refuge lies on top
    // of it.
    layer.shade(0, 0, WIDTH, HEIGHT, tintOf(RED, 0.2));
    // The disc is given its full width, the ring below its radius; both describe the same edge.
    layer.stamp("disc", x, y, 2 * field.radius, GREEN, 0.1);
    layer.ring(x, y, field.radius, 4, GREEN, 0.9);
    for (let i = 0; i < DOTS; i++) {
      // Sixteen dots stand 22.5 degrees apart on the edge and move inwards with it.
      const angle = (2 * Math.PI * i) / DOTS;
      layer.stamp(
        "disc",
        x + field.radius * Math.cos(angle),
        y + field.radius * Math.sin(angle),
        6,
        GREEN,
        0.6,
      );
    }
  }

  private drawFriend(): void {
    const { layer, field, place } = this;
    const { x, y } = place;
    // Once the trial is over the ground to be held disappears, while the figure and its ring stay.
    if (!field.isOver) {
      layer.stamp("disc", x, y, 2 * field.radius, BLUE, 0.1);
      layer.ring(x, y, field.radius, 4, BLUE, 0.9);
    }
    // The ring pulses between an opacity of 0.2 and 0.8, about once in 1.26 seconds of the trial.
    layer.ring(x, y, 25, 3, BLUE, 0.5 + 0.3 * Math.sin(0.005 * field.elapsedMs));
    layer.stampFrame(this.scene.textures.get(FRIEND).get(), x, y, 56, 56, 0xffffff);
  }

  /**
   * Needed both after `update` has returned false and for a trial cut off in the middle. After an
   * ended one the row is freed a second time.
   */
  destroy(): void {
    this.layer.destroy();
    this.state?.destroy();
    this.row.free();
  }
}
