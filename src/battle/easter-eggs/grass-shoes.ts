/*
 * Measures on the wall clock how long a choice of cards stays open and, after three minutes, adds
 * a special card to it. Taking that card teaches its skill, widens the pickup range and completes
 * the secret. From then on `update` leaves fading images behind the moving player.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import { msSince, now } from "../../core/time";
import { around, between } from "../../effects/flicker";
import { getSkillConfig } from "../../skills/catalogue/skill-lookup";
import { BattleSecret } from "./battle-secret";

const SHOES = "hanpaopao_shoes";
const HESITATION_MS = 180_000;
const PICKUP_RANGE = 20;
const TRAIL = { EVERY_MS: 80, IMAGE_MS: 300, GOLD: 0xffd700, HALO: 0xffa500, WIND: 0xffe4b5 };

/** Whoever can't decide for three minutes finds a pair of straw shoes among the cards. */
export class GrassShoes extends BattleSecret {
  private openedAt: number | undefined;
  private isOffered = false;
  private isWorn = false;
  private steppedAt = 0;

  override onChoiceOpened(): undefined {
    // Being told again of a choice that is still open doesn't restart the time.
    this.openedAt ??= now();
  }

  /**
   * Runs even while play is paused, which it is during a choice; `update` would miss the
   * hesitation.
   */
  override updateAlways(): void {
    const { skillSelectPanel } = this.scene;
    // A panel closed without a card being taken ends the hesitation as well.
    if (!skillSelectPanel.visible) this.openedAt = undefined;
    if (this.isOffered || this.openedAt === undefined || msSince(this.openedAt) < HESITATION_MS) return;
    // Set at the offer, not when the card is taken: whoever leaves the shoes gets no second chance
    // in this battle.
    this.isOffered = true;
    skillSelectPanel.addSpecialOption({ config: getSkillConfig(SHOES), currentLevel: 0 }, true);
  }

  override onChoiceMade(cardId: string): boolean {
    // The next choice is another hesitation.
    this.openedAt = undefined;
    // False leaves any other card to the usual handling.
    if (cardId !== SHOES) return false;
    const { skillSystem } = this.scene;
    skillSystem.learnSkill(SHOES);
    skillSystem.addBonusStat("pickupRange", PICKUP_RANGE);
    this.isWorn = true;
    completeSecret("grass_shoes");
    return true;
  }

  override update(): void {
    const { velocityX, velocityY } = this.scene.player;
    if (!this.isWorn || (velocityX === 0 && velocityY === 0) || msSince(this.steppedAt) < TRAIL.EVERY_MS)
      return;
    this.steppedAt = now();
    // Both signs are turned to point backwards: moving right, the angle points left.
    this.leaveImage(Math.atan2(-velocityY, -velocityX));
  }

  private leaveImage(back: number): void {
    const { player, skillSystem } = this.scene;
    // Rolled once per image, so the streaks keep their direction while they fade.
    const wind = Array.from({ length: 3 }, () => ({ angle: back + around(0.5), length: between(6, 14) }));
    skillSystem.fieldDrawings.add(
      player.worldX,
      player.worldY,
      TRAIL.IMAGE_MS,
      (layer, x, y, progress) => {
        const left = 1 - progress;
        const size = 24 * (1 - 0.3 * progress);
        layer.stamp("disc", x, y, 1.5 * size, TRAIL.HALO, 0.2 * left);
        layer.stamp("disc", x, y, size, TRAIL.GOLD, 0.6 * left);
        for (const { angle, length } of wind) {
          const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
          // The streaks drift outwards from 14 to 29 pixels while the image shrinks from 24 to
          // 16.8.
          const from = 14 + 15 * progress;
          const to = from + length;
          layer.line(x + cos * from, y + sin * from, x + cos * to, y + sin * to, 2, TRAIL.WIND, 0.7 * left);
        }
      },
      "ground",
    );
  }
}
