/*
 * Turns a finished summon into a short spell of power. The listener only raises a flag; the next
 * update takes it down, shows the first line and starts a timer, and the second line brings the
 * aura, the invincibility and the attack together.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import { chance } from "../../core/random";
import { lastWishSystem } from "../../immortals/last-wish-system";
import type { BattleScene } from "../battle-scene";
import { BattleSecret } from "./battle-secret";
import { lightGround, wearAura } from "./secret-looks";

const CHANCE = 0.2;
const WISH_STAGE = 2;
const LINE_MS = 1600;
const STAND = { MS: 10_000, ATTACK: 50 };

/** Once his second wish has come true, Shi Gang sometimes comes with ten seconds of strength and invincibility. */
export class ShiGangSummonEasterEgg extends BattleSecret {
  private isDue = false;

  constructor(scene: BattleScene) {
    super(scene);
    this.heard.on("immortal:summonComplete", (id) => {
      // Assigned for every finished summon, so a different immortal also clears a flag that is
      // still up. The chance stands last and is rolled only if the other two conditions hold.
      this.isDue =
        id === "shi_gang" && lastWishSystem.isStageRewardsClaimed(id, WISH_STAGE) && chance(CHANCE);
    });
  }

  /** He lets his card be read first. */
  override update(): void {
    if (!this.isDue) return;
    // Lowered first, so that one summon gives one performance.
    this.isDue = false;
    const { scene } = this;
    scene.shakeView(500, 0.008);
    lightGround(scene, 0xffffff, 0.3, 600);
    this.announce("easterEgg.plusUltra.line1", 0xffd700);
    this.later(LINE_MS, () => this.stand());
  }

  private stand(): void {
    const { scene } = this;
    this.announce("easterEgg.plusUltra.line2", 0xff5544);
    lightGround(scene, 0xffffff, 0.4, 400);
    // The aura and both loans share the same ten seconds, so the glow shows how long the strength
    // lasts. Change them together.
    wearAura(scene, STAND.MS, 500, [0xffd700, 0xff5544], [0xffd700, 0xffffff]);
    scene.skillSystem.lendStat("invincible", 1, STAND.MS);
    scene.newEventManager.effects.lend("attack", STAND.ATTACK, STAND.MS);
    completeSecret("easter_plus_ultra");
  }
}
