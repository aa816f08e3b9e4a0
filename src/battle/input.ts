import Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { pagePoint, screenPoint } from "../core/screen/density";
import { UI_COLORS } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import { msSince, now } from "../core/time";
import { ShapeLayer } from "../effects/shape-layer";
import { settleTap } from "../ui/press";
import type { BattleScene } from "./battle-scene";
import { pauseWhenLeft } from "./pause";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT, SAFE_AREA } = GameConfig;
const { Clamp } = Phaser.Math;
/** The thumb's way to full speed. */
const REACH = 40;
const RING_RADIUS = 50;
const KNOB_RADIUS = 20;
/** A finger that has gone so far isn't pressing anything. */
const SLIDE = 12;
/** Whoever lifts the thumb so soon after the stick has stopped may not have seen why. */
const SURPRISE_MS = 1000;
/** More than a slow frame: something holds the fight. It may lie over the joystick for a moment after that. */
const STOPPED_MS = 100;
const FADE_MS = 500;
/** No thumb comes down on the bars and buttons above this line to steer. */
const ZONE_TOP = 80;

const PAGE_EVENTS = [
  ...(["touchstart", "touchmove", "touchend", "touchcancel"] as const),
  ...(["mousedown", "mousemove", "mouseup"] as const),
] as const;
/** A mouse is one more finger. */
const MOUSE = -1;

interface Finger {
  readonly id: number;
  readonly pageX: number;
  readonly pageY: number;
}

const fingersOf = (event: TouchEvent | MouseEvent): readonly Finger[] =>
  "changedTouches" in event
    ? Array.from(event.changedTouches, ({ identifier, pageX, pageY }) => ({ id: identifier, pageX, pageY }))
    : [{ id: MOUSE, pageX: event.pageX, pageY: event.pageY }];

type Drawing = Phaser.GameObjects.Graphics | ShapeLayer;

export interface JoystickLook {
  readonly pad: Drawing;
  /** Goes with the thumb. */
  readonly knob: Drawing;
}

/** Came down on a panel that held the fight or was just going, to steer as soon as it may. */
interface WaitingThumb {
  readonly id: number;
  readonly from: { x: number; y: number };
  at: { x: number; y: number };
}

type Keys = Record<"W" | "A" | "S" | "D" | "UP" | "DOWN" | "LEFT" | "RIGHT", Phaser.Input.Keyboard.Key>;

/**
 * One thumb: a joystick that comes to wherever it lands, also on the black beside the picture, and follows it over the
 * whole page. Arrows and WASD where there is a keyboard.
 */
export class BattleInput {
  /** The joystick's own deflection, at most 1 long. */
  readonly joystick = { x: 0, y: 0 };
  private keys: Keys | undefined;
  private thumb: number | undefined;
  private waiting: WaitingThumb | undefined;
  /** When the player could last steer, and since when. */
  private steeredAt = Number.NEGATIVE_INFINITY;
  private resumedAt = Number.NEGATIVE_INFINITY;
  private readonly origin = { x: 0, y: 0 };
  private readonly rest = { x: WIDTH * 0.2, y: HEIGHT - 160 - SAFE_AREA.BOTTOM };
  private readonly visual: Phaser.GameObjects.Container;
  /** The body goes where the thumb doesn't point. */
  isInverted = false;
  private knob!: Drawing;

  constructor(private readonly scene: BattleScene) {
    this.visual = this.addJoystick();
    this.listenToKeyboard();
    // The engine loses sight of a thumb that leaves the picture. The page doesn't.
    for (const type of PAGE_EVENTS) window.addEventListener(type, this.onPage);
    window.addEventListener("blur", this.letGo);
    document.addEventListener("visibilitychange", this.onVisibility);
  }

  private addJoystick(): Phaser.GameObjects.Container {
    const { scene, rest } = this;
    const { PURPLE, GOLD } = UI_COLORS.THEME;
    // It shows in every frame, and vector graphics are worked out anew each time.
    const ring = new ShapeLayer(scene, 0);
    ring.ring(0, 0, RING_RADIUS, 3, PURPLE, 0.7);
    const knob = new ShapeLayer(scene, 0);
    knob.stamp("disc", 0, 0, 2 * KNOB_RADIUS, GOLD, 0.9);
    this.knob = knob;
    const top = ZONE_TOP + SAFE_AREA.TOP;
    scene.add
      .zone(0, top, WIDTH, HEIGHT - top)
      .setOrigin(0, 0)
      .setDepth(LAYER.JOYSTICK_ZONE)
      .setInteractive()
      .on(Phaser.Input.Events.GAMEOBJECT_POINTER_DOWN, (pointer: Phaser.Input.Pointer) =>
        this.take(pointer.wasTouch ? pointer.identifier : MOUSE, screenPoint(pointer)),
      );
    return scene.add.container(rest.x, rest.y, [ring, knob]).setDepth(LAYER.JOYSTICK).setAlpha(0.7);
  }

  private listenToKeyboard(): void {
    const { keyboard } = this.scene.input;
    if (!keyboard) return;
    this.keys = keyboard.addKeys("W,A,S,D,UP,DOWN,LEFT,RIGHT") as Keys;
    keyboard.on("keydown-ESC", () => this.scene.togglePause());
  }

  /** True while the joystick is off its centre or a direction key is held. */
  get isSteering(): boolean {
    const { x, y } = this.joystick;
    return x !== 0 || y !== 0 || Object.values(this.keys ?? {}).some((key) => key.isDown);
  }

  /** Hands this frame's direction to the player. */
  apply(): void {
    if (this.hasStopped) this.resumedAt = now();
    this.steeredAt = now();
    this.takeWaiting();
    let { x, y } = this.joystick;
    if (x === 0 && y === 0 && this.scene.input.keyboard?.enabled && this.keys) {
      const { W, A, S, D, UP, DOWN, LEFT, RIGHT } = this.keys;
      x = Number(RIGHT.isDown || D.isDown) - Number(LEFT.isDown || A.isDown);
      y = Number(DOWN.isDown || S.isDown) - Number(UP.isDown || W.isDown);
    }
    const sign = this.isInverted ? -1 : 1;
    this.scene.player.setInput(x * sign, y * sign);
  }

  /** The first finger that comes down steers until it is lifted. */
  private take(id: number, { x, y }: { x: number; y: number }): void {
    if (this.thumb !== undefined || gameState.phase === "upgrade") return;
    this.thumb = id;
    this.waiting = undefined;
    Object.assign(this.origin, { x, y });
    this.visual.setPosition(Clamp(x, 0, WIDTH), Clamp(y, 0, HEIGHT)).setAlpha(0.8);
  }

  private get hasStopped(): boolean {
    return msSince(this.steeredAt) > STOPPED_MS;
  }

  private awaitThumb(id: number, at: { x: number; y: number }): void {
    const isCovered = this.hasStopped || msSince(this.resumedAt) < FADE_MS;
    if (this.thumb === undefined && isCovered && at.y >= ZONE_TOP + SAFE_AREA.TOP)
      this.waiting = { id, from: at, at };
  }

  private takeWaiting(): void {
    if (!this.waiting || this.scene.clock.isHeld) return;
    const { id, from, at } = this.waiting;
    if (Math.hypot(at.x - from.x, at.y - from.y) < SLIDE) return;
    this.take(id, from);
    this.steer(at);
  }

  private readonly onPage = (event: TouchEvent | MouseEvent): void => {
    for (const finger of fingersOf(event)) {
      const at = pagePoint(this.scene, finger);
      if (event.type === "touchstart" || event.type === "mousedown") {
        // On the picture something may lie above the joystick's zone.
        if (event.target !== this.scene.game.canvas) this.take(finger.id, at);
        this.awaitThumb(finger.id, at);
      } else if (finger.id === this.waiting?.id) {
        if (event.type === "touchmove" || event.type === "mousemove") this.waiting.at = at;
        else this.waiting = undefined;
      } else if (finger.id !== this.thumb) continue;
      else if (event.type === "touchmove" || event.type === "mousemove") this.steer(at);
      else this.release(at);
    }
  };

  private steer({ x, y }: { x: number; y: number }): void {
    if (gameState.phase === "upgrade") return;
    const dx = x - this.origin.x;
    const dy = y - this.origin.y;
    const travel = Math.min(1, REACH / Math.hypot(dx, dy));
    this.moveKnob(dx * travel, dy * travel);
    this.joystick.x = (dx * travel) / REACH;
    this.joystick.y = (dy * travel) / REACH;
  }

  private release(at: { x: number; y: number }): void {
    // The stick has stopped under the thumb because something opened: who lifts it and presses again chooses nothing.
    if (this.scene.clock.isHeld && msSince(this.steeredAt) < SURPRISE_MS) settleTap(false, at);
    this.forgetThumb();
  }

  private forgetThumb(): void {
    this.thumb = undefined;
    this.stop();
    this.moveKnob(0, 0);
    this.visual.setPosition(this.rest.x, this.rest.y).setAlpha(0.5);
  }

  private moveKnob(x: number, y: number): void {
    this.knob.setPosition(x, y);
  }

  /** Gives the joystick another look, also while a thumb is on it. */
  dress(draw: (scene: Phaser.Scene) => JoystickLook): void {
    const { x, y } = this.knob;
    const { pad, knob } = draw(this.scene);
    this.visual.removeAll(true).add([pad, knob.setPosition(x, y)]);
    this.knob = knob;
  }

  /** Stands still until the thumb moves again. */
  stop(): void {
    this.joystick.x = 0;
    this.joystick.y = 0;
  }

  /** The player has left the game for another window: nothing is held any more. */
  private readonly letGo = (): void => {
    this.scene.input.keyboard?.resetKeys();
    this.waiting = undefined;
    this.stop();
  };

  private readonly onVisibility = (): void => {
    if (!document.hidden) return;
    this.letGo();
    // Of a finger that is lifted elsewhere nobody hears, and the next one has to steer.
    this.forgetThumb();
    pauseWhenLeft(this.scene);
  };

  destroy(): void {
    for (const type of PAGE_EVENTS) window.removeEventListener(type, this.onPage);
    window.removeEventListener("blur", this.letGo);
    document.removeEventListener("visibilitychange", this.onVisibility);
  }
}
