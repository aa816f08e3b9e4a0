import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { translate } from "../../core/locale";
import { blendColors } from "../../core/screen/blend-colors";
import { colorToHex } from "../../core/screen/theme";
import { addLabel } from "../../ui/label";
import type { SkillSystemCore } from "../skill-system-core";

const GOLD = 0xffd700;
/** A word's height and the way it rises before it fades: none catches up with the one above it. */
const LANE = 30;
const MOST_LANES = 8;
/** From the middle of the hero, whom no word covers, to where the first may stand. */
const HEAD = 54;
/** So far apart two of them stand side by side. */
const ASIDE = 100;
/** The same popup again within this time shows nothing. */
const PAUSE_MS = 500;
/** Words that have been shown are kept ready, so that showing them again costs nothing. */
const MOST_KEPT = 40;

interface Motion {
  /** Pixels above the hero's head, at the start and at the end. */
  readonly from: number;
  readonly to: number;
  readonly lifeMs: number;
  readonly size?: number;
  readonly scale?: number;
  readonly edge?: Edge;
}

/** A word's outline. */
interface Edge {
  readonly stroke: string;
  readonly strokeThickness: number;
}

interface Popup {
  /** A newer one of the same kind takes its place. */
  readonly kind: string;
  readonly at: { readonly worldX: number; readonly worldY: number };
  readonly label: Phaser.GameObjects.Text;
  readonly motion: Motion;
  /** Several at once stand one above the other, and above what else is to be read. */
  readonly lane: number;
  ageMs: number;
}

const RISE: Motion = { from: 0, to: 20, lifeMs: 500 };
const BLACK: Edge = { stroke: "#000000", strokeThickness: 2 };
const COLD: Edge = { stroke: "#003333", strokeThickness: 3 };

/** The small words that rise when a skill does something, mostly from the player. */
export class SkillPopups {
  private readonly shownAt = new Map<string, number>();
  private readonly labels = new Map<string, Phaser.GameObjects.Text>();
  private readonly rising: Popup[] = [];

  constructor(private readonly core: SkillSystemCore) {}

  showHeal(amount: number): void {
    const { hitFeedback, player } = this.core;
    hitFeedback.addDamageNumber(player.worldX - 24, player.worldY - HEAD, amount, "heal");
  }

  showSpirit(amount: number): void {
    const { hitFeedback, player } = this.core;
    hitFeedback.addDamageNumber(player.worldX + 34, player.worldY - HEAD, amount, "spirit");
  }

  showDodge(): void {
    const motion: Motion = { from: 0, to: 20, lifeMs: 600, size: 14, edge: COLD };
    this.show("dodge", translate("battle.dodged"), 0xaaffff, motion);
  }

  showInvincible(): void {
    const { drawings, player } = this.core;
    this.show("invincible", translate("battle.invincible"), GOLD, {
      from: 0,
      to: 20,
      lifeMs: 800,
      size: 16,
      scale: 1.5,
      edge: { stroke: "#8B4513", strokeThickness: 3 },
    });
    drawings.follow(player, 400, (layer, x, y, progress) =>
      layer.stamp("disc", x, y, 80 * (1 + progress), GOLD, 0.5 * (1 - progress)),
    );
  }

  /** One popup of a kind at a time. */
  showPassiveTrigger(key: string, text: string, color: number): void {
    const { playTime } = this.core.scene.clock;
    if (playTime - (this.shownAt.get(key) ?? Number.NEGATIVE_INFINITY) < PAUSE_MS) return;
    this.shownAt.set(key, playTime);
    this.show(key, text, color, RISE);
  }

  /** Over something else in the world. */
  showAt(worldX: number, worldY: number, text: string, color: number): void {
    this.show(
      text,
      text,
      color,
      { from: -20, to: 10, lifeMs: 600, size: 12, edge: COLD },
      { worldX, worldY },
    );
  }

  /** From a thing that the player has touched. One that lies lower than they stand is told above them as well. */
  showPickup(worldX: number, worldY: number, text: string): void {
    const at = { worldX, worldY: Math.min(worldY, this.core.player.worldY) };
    this.show(text, text, 0xffe066, { from: -14, to: 36, lifeMs: 1200, size: 16 }, at);
  }

  /** What the player has just got. */
  showGain(text: string, color: number): void {
    this.show(text, text, color, { from: 0, to: 24, lifeMs: 1800, size: 18 });
  }

  /** Something has grown by one. */
  showStack(label: string, count: number, color: number): void {
    const { drawings, player } = this.core;
    const edge: Edge = { stroke: colorToHex(blendColors(0x000000, color, 0.3)), strokeThickness: 2 };
    this.show(label, `${label} x${count}`, color, { from: 0, to: 20, lifeMs: 600, size: 12, edge });
    drawings.follow(player, 300, (layer, x, y, progress) =>
      layer.stamp("disc", x, y, 2 * (25 + count), color, 0.3 * (1 - progress)),
    );
  }

  showDamageReduction(percent: number, lifeMs: number): void {
    const text = translate("passive.tempDamageReduction", { percent });
    const edge: Edge = { stroke: "#FFFFFF", strokeThickness: 2 };
    this.show("reduction", text, 0x8b4513, { from: 0, to: 20, lifeMs, size: 14, edge });
  }

  private show(
    kind: string,
    text: string,
    color: number,
    motion: Motion,
    at: Popup["at"] = this.core.player,
  ): void {
    const before = this.rising.findIndex((popup) => popup.kind === kind);
    if (before >= 0) this.rising.splice(before, 1)[0]?.label.setVisible(false);
    const label = this.takeLabel(text, color, motion.size ?? 10, motion.edge);
    const near = this.rising.filter((popup) => Math.abs(popup.at.worldX - at.worldX) < ASIDE);
    const heightOf = (popup: Pick<Popup, "at" | "motion" | "lane">) =>
      popup.motion.from + LANE * popup.lane - popup.at.worldY;
    const isApart = (lane: number) =>
      near.every((popup) => Math.abs(heightOf(popup) - heightOf({ at, motion, lane })) >= LANE);
    const { cameraX, cameraY, scene } = this.core;
    const isFree = (lane: number) => {
      const y = -heightOf({ at, motion, lane }) - HEAD - cameraY;
      return scene.words.isFree(at.worldX - cameraX, y, label.width, label.height);
    };
    const lanes = Array.from({ length: MOST_LANES }, (_, lane) => lane).filter(isApart);
    const lane = lanes.find(isFree) ?? lanes[0] ?? 0;
    this.rising.push({ kind, at, label, motion, lane, ageMs: 0 });
  }

  private takeLabel(text: string, color: number, size: number, edge?: Edge): Phaser.GameObjects.Text {
    const key = `${text} ${color} ${size}`;
    const label = this.labels.get(key) ?? this.addLabel(text, color, size, edge);
    // The last one used stands last.
    this.labels.delete(key);
    this.labels.set(key, label);
    // The next frame puts it where it belongs.
    return label.setVisible(false);
  }

  private addLabel(text: string, color: number, size: number, edge?: Edge): Phaser.GameObjects.Text {
    if (this.labels.size >= MOST_KEPT) this.forgetOldest();
    return this.createWords(text, color, size, edge);
  }

  /** For words that a skill throws: whoever asks for them moves them, and destroys them at the end. */
  createWords(text: string, color: number, size: number, edge = BLACK): Phaser.GameObjects.Text {
    const style = { size, bold: true, color: colorToHex(color), ...edge };
    return addLabel(this.core.scene, 0, 0, text, style).setDepth(LAYER.SKILL_WORDS);
  }

  private forgetOldest(): void {
    for (const [key, label] of this.labels) {
      if (this.rising.some((popup) => popup.label === label)) continue;
      this.labels.delete(key);
      label.destroy();
      return;
    }
  }

  /** Until the next frame of the fight. */
  hide(): void {
    for (const { label } of this.rising) label.setVisible(false);
  }

  update(elapsedMs: number): void {
    const { cameraX, cameraY } = this.core;
    let kept = 0;
    for (const popup of this.rising) {
      const { at, label, motion, lane } = popup;
      popup.ageMs += elapsedMs;
      if (popup.ageMs >= motion.lifeMs) {
        label.setVisible(false);
        continue;
      }
      this.rising[kept++] = popup;
      const left = 1 - popup.ageMs / motion.lifeMs;
      const progress = 1 - left ** 2;
      const rise = HEAD + motion.from + (motion.to - motion.from) * progress + LANE * lane;
      label
        .setVisible(true)
        .setPosition(at.worldX - cameraX, at.worldY - cameraY - rise)
        .setScale(1 + ((motion.scale ?? 1) - 1) * progress)
        .setAlpha(Math.min(1, 2 * left));
    }
    this.rising.length = kept;
  }

  destroy(): void {
    for (const label of this.labels.values()) label.destroy();
    this.labels.clear();
    this.rising.length = 0;
  }
}
