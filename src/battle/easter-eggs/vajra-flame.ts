/*
 * Counts heavy hits on the player and, at the tenth, announces a flame that starts a few seconds
 * later. While it burns, each update asks the TimedPower whether it is still running, and either
 * burns the enemies nearby or ends it. Protection is added at the start and mostly taken back at
 * the end. The count stays at ten, so the flame comes once.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import { damageOf } from "../../combat/battle-events";
import { random } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import type { BattleScene } from "../battle-scene";
import { BattleSecret } from "./battle-secret";
import { wearAura } from "./secret-looks";
import { TimedPower } from "./timed-power";

/** In percent of the most HP. */
const HEAVY = 15;
const HITS = 10;
const FELT_FROM = 7;
const AWAKENING_MS = 5600;
const FLAME = { MS: 25_000, SPEAKS_MS: 8000, REACH: 50, SHARE: 0.15 };
const ARMOR = { WHILE_BURNING: 50, LASTING: 10 };
const GOLD = 0xffd700;
const EMBER = 0xff7733;

/** Ten heavy hits with Ayuan light a flame that burns the near enemies and protects. Some protection stays. */
export class VajraFlame extends BattleSecret {
  private hits = 0;
  private flame: TimedPower | undefined;
  private endAura: (() => void) | undefined;

  constructor(scene: BattleScene) {
    super(scene);
    this.heard.on("player:damage", (damage) => this.feel(damageOf(damage)));
  }

  private feel(damage: number): void {
    const most = gameState.battleState?.playerMaxHp ?? 1;
    // Compared without dividing: with 200 max HP, a hit counts from 30 damage on.
    if (this.hits >= HITS || !this.isWith("ayuan") || 100 * damage < HEAVY * most) return;
    this.hits += 1;
    const { player, skillSystem } = this.scene;
    // Hits 7, 8 and 9 only draw a ring around the player, as a sign that something is building up.
    if (this.hits === HITS) this.awaken();
    else if (this.hits >= FELT_FROM)
      skillSystem.fieldDrawings.addRing(player.worldX, player.worldY, 30, 60, GOLD, 500);
  }

  private awaken(): void {
    this.announce("easterEgg.vajraFlame.trigger", GOLD);
    this.say("easterEgg.vajraFlame.awakening1", EMBER);
    this.say("easterEgg.vajraFlame.awakening2", EMBER);
    this.later(AWAKENING_MS, () => this.begin());
  }

  private begin(): void {
    const { scene } = this;
    const say = (line: 1 | 2 | 3) => () => this.say(`easterEgg.vajraFlame.dialogue${line}`, GOLD);
    // The three lines fall due after 8, 16 and 24 seconds, just within the 25 that the flame
    // lasts. A shorter flame or a longer pause would lose the last one.
    this.flame = new TimedPower(FLAME.MS, FLAME.SPEAKS_MS, [say(1), say(2), say(3)]);
    this.endAura = wearAura(scene, FLAME.MS, 600, [0xff4400, GOLD], [0xff6622, GOLD]);
    scene.skillSystem.addBonusStat("damageReduction", ARMOR.WHILE_BURNING);
    scene.shakeView(300, 0.01);
  }

  override update(ms: number): void {
    if (!this.flame) return;
    if (this.flame.update()) this.burn(ms);
    else this.end();
  }

  /** Everybody near is burnt about once a second. */
  private burn(ms: number): void {
    const { player, enemySpawner } = this.scene;
    // With 200 max HP that is 30 damage; rounding down can't bring it below 1.
    const damage = Math.max(1, Math.floor(FLAME.SHARE * (gameState.battleState?.playerMaxHp ?? 100)));
    // Loops over a copy, so that a burn that changes the list of enemies can't disturb the loop.
    for (const enemy of [...enemySpawner.getEnemies()]) {
      const [dx, dy] = [enemy.worldX - player.worldX, enemy.worldY - player.worldY];
      // The chance grows with the time passed, which keeps the rate about the same at any frame
      // rate: 1.6% for an update of 16 ms, 3.2% for one of 32.
      if (enemy.isAlive && dx * dx + dy * dy < FLAME.REACH ** 2 && random() < ms / 1000)
        enemy.takeDamage(damage);
    }
  }

  private end(): void {
    // Cleared first, so that no later update burns or ends it again.
    this.flame = undefined;
    this.endAura?.();
    // The bonus adds up, so 10 - 50 = -40 is added to the 50 from the start, and 10 remain.
    this.scene.skillSystem.addBonusStat("damageReduction", ARMOR.LASTING - ARMOR.WHILE_BURNING);
    this.say("easterEgg.vajraFlame.ending", GOLD);
    completeSecret("vajra_flame");
  }
}
