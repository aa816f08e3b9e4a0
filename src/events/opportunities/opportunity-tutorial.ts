/*
 * Puts a card in front of the battle for a player who hasn't seen it and holds the scene's clock
 * while it's open. `showIfNeeded` builds the card; a tap or eight seconds of reading lead to the
 * same `dismiss`, which notes in storage that the lesson was seen, lets the clock go and fades the
 * card out. The `card` field tells whether a lesson is open, and showing and closing both rely on
 * it.
 */
import Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { storage, tryWrite } from "../../core/storage/storage";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel, type LabelStyle, outline } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

const STORAGE_KEY = "zovavid_opportunity_tutorial_seen";
const OWNER = "opportunityLesson";
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const CARD = { WIDTH: 320, HEIGHT: 160 };
const MIDDLE_Y = 0.38 * HEIGHT;
const READ_MS = 8000;

/** Explains the things on the field to whoever sees the first one. The fight waits for the reader. */
export class OpportunityTutorial {
  private card: Phaser.GameObjects.Container | undefined;
  private shownMs = 0;

  constructor(private readonly scene: BattleScene) {}

  hasSeen(): boolean {
    return storage.getItem(STORAGE_KEY) === "1";
  }

  markSeen(): void {
    tryWrite(STORAGE_KEY, "1");
  }

  showIfNeeded(): void {
    // The open card has to be checked too, as nothing is stored before it's dismissed.
    if (this.card || this.hasSeen()) return;
    this.shownMs = 0;
    this.card = this.addCard();
    this.scene.tweens.add({
      targets: this.card.setScale(0.3).setAlpha(0),
      scale: 1,
      alpha: 1,
      duration: 280,
      ease: "Back.easeOut",
    });
    this.scene.clock.hold(OWNER, {
      update: (realMs) => {
        this.shownMs += realMs;
        if (this.shownMs >= READ_MS) this.dismiss();
      },
    });
  }

  private addCard(): Phaser.GameObjects.Container {
    const { scene } = this;
    const { GOLD } = UI_COLORS.THEME;
    // Half the height less the card's 0.38 leaves an offset of 0.12 inside the container, which
    // centres the zone on the screen. At full scale it's twice the screen each way, so a tap
    // beside the card closes it too.
    const screen = scene.add
      .zone(0, HEIGHT / 2 - MIDDLE_Y, WIDTH * 2, HEIGHT * 2)
      .setInteractive()
      .once(Phaser.Input.Events.GAMEOBJECT_POINTER_DOWN, () => this.dismiss());
    const line = (key: "title" | "body1" | "body2" | "body3", lineY: number, style: LabelStyle) =>
      fitText(addLabel(scene, 0, lineY, translate(`opportunity.tutorial.${key}`), style), CARD.WIDTH - 24);
    const body = { size: 15, color: "#FFFFFF", ...outline(3) };
    const box = RoundedRectTextureCache(scene, CARD.WIDTH, CARD.HEIGHT, 12, 0x000000, 0.88, GOLD, 2, 0.95);
    // The tap zone must stay the first child: `dismiss` removes it through `card.first`.
    return scene.add
      .container(WIDTH / 2, MIDDLE_Y, [
        screen,
        box.setOrigin(0.5),
        line("title", -56, { size: 22, bold: true, color: colorToHex(GOLD), ...outline(4) }),
        addFieldShape(scene, "pixel", 0, -32, CARD.WIDTH - 48, 0xaa8844, 0.6, 1),
        line("body1", -12, body),
        line("body2", 14, body),
        line("body3", 58, { size: 13, color: "#FFC080", fontStyle: "italic" }),
      ])
      .setDepth(LAYER.INSPIRATION);
  }

  private dismiss(): void {
    const { card, scene } = this;
    if (!card) return;
    // Cleared before the rest, so a tap and the timer can't both close the card.
    this.card = undefined;
    this.markSeen();
    scene.clock.release(OWNER);
    // Without its zone the fading card no longer catches taps.
    card.first?.destroy();
    scene.tweens.add({
      targets: card,
      scale: 0.7,
      alpha: 0,
      duration: 220,
      ease: "Quad.easeIn",
      onComplete: () => card.destroy(),
    });
  }

  destroy(): void {
    // A card still open goes without being marked as seen; one already fading is left to its
    // tween.
    this.card?.destroy();
    this.card = undefined;
  }
}
