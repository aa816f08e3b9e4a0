import type Phaser from "phaser";
import { addLabel } from "../battle/hud/label";
import { translate } from "../core/locale";
import { colorToHex } from "../core/theme";
import { around } from "../effects/flicker";
import type { SkillSystemCore } from "./skill-system-core";

const DEPTH = 201;
const GOLD = 0xffd700;
/** The same popup again within this time shows nothing. */
const PAUSE_MS = 500;
/** Words that have been shown are kept ready, so that showing them again costs nothing. */
const MOST_KEPT = 40;

interface Motion {
  /** Pixels above the player, at the start and at the end. */
  readonly from: number;
  readonly to: number;
  readonly lifeMs: number;
  readonly size?: number;
  readonly scale?: number;
  /** Up to so many pixels to either side, so that several at once can be read. */
  readonly scatter?: number;
}

interface Popup {
  readonly at: { readonly worldX: number; readonly worldY: number };
  readonly label: Phaser.GameObjects.Text;
  readonly motion: Motion;
  readonly offsetX: number;
  ageMs: number;
}

const RISE: Motion = { from: 25, to: 55, lifeMs: 500, scatter: 30 };

/** The small words that rise when a skill does something, mostly from the player. */
export class SkillPopups {
  private readonly shownAt = new Map<string, number>();
  private readonly labels = new Map<string, Phaser.GameObjects.Text>();
  private readonly rising: Popup[] = [];

  constructor(private readonly core: SkillSystemCore) {}

  showHeal(amount: number): void {
    const { hitFeedback, player } = this.core;
    hitFeedback.addDamageNumber(player.worldX, player.worldY - 20, amount, "heal");
  }

  showSpirit(amount: number): void {
    const { hitFeedback, player } = this.core;
    hitFeedback.addDamageNumber(player.worldX + 20, player.worldY - 20, amount, "spirit");
  }

  showDodge(): void {
    this.show(translate("battle.dodge"), 0xaaffff, { from: 20, to: 45, lifeMs: 600, size: 14 });
  }

  showInvincible(): void {
    const { drawings, player } = this.core;
    this.show(translate("battle.invincible"), GOLD, { from: 20, to: 50, lifeMs: 800, size: 16, scale: 1.5 });
    drawings.follow(player, 400, (layer, x, y, progress) =>
      layer.stamp("disc", x, y, 80 * (1 + progress), GOLD, 0.5 * (1 - progress)),
    );
  }

  /** One popup of a kind at a time. */
  showPassiveTrigger(key: string, text: string, color: number): void {
    const { playTime } = this.core.scene.clock;
    if (playTime - (this.shownAt.get(key) ?? Number.NEGATIVE_INFINITY) < PAUSE_MS) return;
    this.shownAt.set(key, playTime);
    this.show(text, color, RISE);
  }

  /** Over something else in the world. */
  showAt(worldX: number, worldY: number, text: string, color: number): void {
    this.show(text, color, { from: 30, to: 60, lifeMs: 600, size: 12 }, { worldX, worldY });
  }

  /** Something has grown by one. */
  showStack(label: string, count: number, color: number): void {
    const { drawings, player } = this.core;
    this.show(`${label} x${count}`, color, { from: 35, to: 55, lifeMs: 600, size: 12 });
    drawings.follow(player, 300, (layer, x, y, progress) =>
      layer.stamp("disc", x, y, 2 * (25 + count), color, 0.3 * (1 - progress)),
    );
  }

  showDamageReduction(percent: number, lifeMs: number): void {
    const text = translate("passive.tempDamageReduction", { percent });
    this.show(text, 0xc8a060, { from: 30, to: 60, lifeMs, size: 14 });
  }

  private show(text: string, color: number, motion: Motion, at: Popup["at"] = this.core.player): void {
    const label = this.takeLabel(text, color, motion.size ?? 11);
    this.rising.push({ at, label, motion, offsetX: around(motion.scatter ?? 0), ageMs: 0 });
  }

  /** The same word is on the screen once: when it comes again, it starts again. */
  private takeLabel(text: string, color: number, size: number): Phaser.GameObjects.Text {
    const key = `${text} ${color} ${size}`;
    const running = this.rising.findIndex(({ label }) => label === this.labels.get(key));
    if (running >= 0) this.rising.splice(running, 1);
    const label = this.labels.get(key) ?? this.addLabel(text, color, size);
    // The last one used stands last.
    this.labels.delete(key);
    this.labels.set(key, label);
    return label.setVisible(true);
  }

  private addLabel(text: string, color: number, size: number): Phaser.GameObjects.Text {
    if (this.labels.size >= MOST_KEPT) this.forgetOldest();
    const style = { size, bold: true, color: colorToHex(color), stroke: "#000000", strokeThickness: 2 };
    return addLabel(this.core.scene, 0, 0, text, style).setDepth(DEPTH);
  }

  private forgetOldest(): void {
    for (const [key, label] of this.labels) {
      if (this.rising.some((popup) => popup.label === label)) continue;
      this.labels.delete(key);
      label.destroy();
      return;
    }
  }

  update(elapsedMs: number): void {
    const { cameraX, cameraY } = this.core;
    let kept = 0;
    for (const popup of this.rising) {
      const { at, label, motion, offsetX } = popup;
      popup.ageMs += elapsedMs;
      if (popup.ageMs >= motion.lifeMs) {
        label.setVisible(false);
        continue;
      }
      this.rising[kept++] = popup;
      const progress = 1 - (1 - popup.ageMs / motion.lifeMs) ** 2;
      label
        .setPosition(
          at.worldX - cameraX + offsetX,
          at.worldY - cameraY - motion.from - (motion.to - motion.from) * progress,
        )
        .setScale(1 + ((motion.scale ?? 1) - 1) * progress)
        .setAlpha(1 - progress);
    }
    this.rising.length = kept;
  }

  destroy(): void {
    for (const label of this.labels.values()) label.destroy();
    this.labels.clear();
    this.rising.length = 0;
  }
}
