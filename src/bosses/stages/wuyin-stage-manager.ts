/*
 * Covers the fight in fog and lets the boss vanish in it from time to time. A deed added to the
 * boss's field counts down the timers for hiding, footprints and clear sight, while the frame
 * update only fits the hole in the fog to his health. Bus events do the rest: a change of phase
 * lifts the fog briefly, and the forced absorbing opens the choice of ending.
 */
import { rememberEnding } from "../../account/endings";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import { randomBetween } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import { addDemonFog, clearFog } from "./demon-fog";
import { EndingChoice } from "./ending-choice";
import { BossStageManager } from "./stage-manager";

/** How far the player sees at the demon's end, and how much farther at its beginning. */
const VISION = { LEAST: 250, MORE: 350 };
/**
 * The longest hiding, 8 seconds, is shorter than the 15 between two starts, so one is over before
 * the next begins.
 */
const UNSEEN = { EVERY_MS: 15_000, LEAST_MS: 5000, MOST_MS: 8000, ALPHA: 0.15 };
const STEP_MS = 500;
const FOOTPRINT_MS = 3000;
const CLEAR_MS = 1500;
const FOG_GOES_MS = 600;

/** Fog that thickens as its king grows weaker. He walks in it unseen, but for his footprints. */
export class WuyinStageManager extends BossStageManager {
  private readonly fog: Phaser.GameObjects.Image;
  private ending: EndingChoice | undefined;
  private untilUnseenMs = UNSEEN.EVERY_MS;
  private unseenMs = 0;
  private sinceStepMs = 0;
  private clearMs = 0;

  constructor(boss: BossEnemy) {
    super(boss);
    this.fog = addDemonFog(this.scene);
    // Its update returns true every time: it has no end of its own.
    boss.field.add({
      update: (elapsedMs) => {
        this.haunt(elapsedMs);
        return true;
      },
    });
    this.listeners.on(GameEvents.BOSS_PHASE_CHANGE, () => this.triggerFogClearBurst());
    // The last words are spoken: his fate is the player's.
    this.listeners.on(GameEvents.BOSS_START_FORCE_ABSORB, () => this.showEndingChoice());
  }

  override update(): void {
    const { hp, maxHp } = this.boss;
    // Sight shrinks from 600 at full health through 425 at half to 250 at none.
    clearFog(this.fog, VISION.LEAST + (VISION.MORE * hp) / maxHp);
  }

  private haunt(elapsedMs: number): void {
    this.untilUnseenMs -= elapsedMs;
    if (this.untilUnseenMs <= 0) {
      // Added rather than set, so a late frame doesn't push back later hidings: 30 ms too late
      // leaves 14,970 to go.
      this.untilUnseenMs += UNSEEN.EVERY_MS;
      this.enterInvisible();
    }
    if (this.clearMs > 0) {
      this.clearMs -= elapsedMs;
      this.fog.setVisible(this.clearMs <= 0);
    }
    // What stands above runs whether he is seen or not; what follows is for the time he is hidden.
    if (this.unseenMs <= 0) return;
    this.unseenMs -= elapsedMs;
    this.sinceStepMs += elapsedMs;
    while (this.sinceStepMs >= STEP_MS) {
      this.sinceStepMs -= STEP_MS;
      this.dropFootprint();
    }
    // Reached once for each hiding, as the next call already returns above.
    if (this.unseenMs <= 0) this.exitInvisible();
  }

  private enterInvisible(): void {
    this.unseenMs = randomBetween(UNSEEN.LEAST_MS, UNSEEN.MOST_MS);
    // Drops what was left of the last hiding, so the first footprint comes half a second after he
    // vanishes.
    this.sinceStepMs = 0;
    this.boss.view.fade(UNSEEN.ALPHA, 400);
    this.scene.words.announce("bossVanished", translate("boss.stage.boss_vanished"));
  }

  private exitInvisible(): void {
    this.boss.view.fade(1, 300);
    this.scene.words.announce("bossRevealed", translate("boss.stage.boss_revealed"));
  }

  private dropFootprint(): void {
    // His place is copied, so each print stays where it fell while he walks on.
    const { field, worldX, worldY, size } = this.boss;
    // Where he stands, not where his head is.
    const groundY = worldY + 0.6 * size;
    field.show(FOOTPRINT_MS, ({ ground }, x, y, progress) => {
      const alpha = 1 - progress;
      ground.stamp("glow", x + worldX, y + groundY, 70, 0x8844cc, 0.6 * alpha);
      for (const side of [-8, 8]) {
        ground.stamp("disc", x + worldX + side, y + groundY, 14, 0x442288, 0.9 * alpha, 0, 19);
        ground.stamp("disc", x + worldX + side, y + groundY, 11, 0xaa66ff, alpha, 0, 16);
      }
    });
  }

  /** A change of his strength blows the fog away for a moment. */
  private triggerFogClearBurst(): void {
    // A second change while the fog is away neither lengthens the clear time nor announces it
    // again.
    if (!this.boss.isAlive || this.clearMs > 0) return;
    this.clearMs = CLEAR_MS;
    this.fog.setVisible(false);
    this.boss.effects.veil(0xffffff, 0.7, FOG_GOES_MS);
    this.scene.words.announce("fogCleared", translate("boss.stage.fog_clear_burst"));
  }

  /** The fog stays, until it is decided what becomes of him. */
  override onBossDeath(): void {
    // He may die while a burst has the fog hidden.
    this.fog.setVisible(true);
  }

  private showEndingChoice(): void {
    // However often the event comes, there is one choice. Its last callback fades the fog out.
    this.ending ??= new EndingChoice(
      this.boss,
      (choice) => {
        if (choice === "purify") rememberEnding("wuyin_purified");
      },
      () => this.scene.worldTweens.add({ targets: this.fog, alpha: 0, duration: FOG_GOES_MS }),
    );
  }

  override destroy(): void {
    super.destroy();
    // Stops that fade before its target is destroyed; otherwise it would go on changing a dead
    // image.
    this.scene.worldTweens.killTweensOf(this.fog);
    this.fog.destroy();
    this.ending?.destroy();
  }
}
