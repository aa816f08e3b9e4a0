/*
 * Waits in a boss fight until the boss is down to 30% of its HP, then rolls once. If the roll
 * succeeds, everything else is set up in one go: light along the screen's edges, a hushed boss
 * dialogue, six timed lines and the ascension after them. The timed steps ask for the boss again
 * when their turn comes, as it may have fallen by then.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import { GameConfig } from "../../core/config";
import { entryOf } from "../../core/entry-of";
import { translate, type UiKey } from "../../core/locale";
import { chance } from "../../core/random";
import { gameManager } from "../../core/state/game-manager";
import { BattleSecret } from "./battle-secret";
import { presence, raiseMotes } from "./secret-looks";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const WEAK = 0.3;
const CHANCE = 0.05;
const REINCARNATION_LINE_PREFIX = { su_wangji: "su", lian_wujin: "lian", shi_gang: "shi" } as const;
const LINES = { FROM_MS: 1000, EVERY_MS: 2500 };
const REMEMBERED_MS = 16_000;
const GLOW = { MS: 16_000, WIDTH: 80 };
const PALE_GOLD = 0xe8d4a0;

/** A boss low on HP may remember that it was the player's first immortal. It says so, and lets go. */
export class Reincarnation extends BattleSecret {
  private hasRolled = false;

  /**
   * Looked up at each use and not kept, because the last step runs 16 seconds after the first.
   */
  private get boss() {
    return this.scene.enemySpawner.getAdvancedBoss();
  }

  override update(): void {
    if (this.hasRolled || !this.scene.bossManager.isBossFight) return;
    const { boss } = this;
    if (!boss?.isAlive || boss.hp / boss.maxHp > WEAK) return;
    // Spent before the roll, whatever comes of it. Otherwise the 5% would be rolled again at every
    // update, and would soon succeed.
    this.hasRolled = true;
    if (chance(CHANCE)) this.begin();
  }

  private begin(): void {
    // A first immortal without an entry of its own gets the lines of "su".
    const first = entryOf(REINCARNATION_LINE_PREFIX, gameManager.playerData.firstImmortalId) ?? "su";
    this.lightEdges();
    // Nobody talks into a master's memories, not even the one that he has become.
    this.scene.bossDialogueUI.isHushed = true;
    const lines: readonly UiKey[] = [
      ...([1, 2, 3] as const).map((line) => `easterEgg.reincarnation.${first}${line}` as const),
      ...([1, 2, 3] as const).map((line) => `easterEgg.reincarnation.common${line}` as const),
    ];
    // The six lines come at 1000, 3500, 6000, 8500, 11000 and 13500 ms. The last one thus has 2500
    // ms to itself before the ascension at 16000.
    for (const [index, line] of lines.entries())
      this.later(LINES.FROM_MS + index * LINES.EVERY_MS, () => this.remember(line));
    this.later(REMEMBERED_MS, () => this.ascend());
  }

  private remember(line: UiKey): void {
    // A line whose boss is dead is dropped, though the later timers still run.
    if (!this.boss?.isAlive) return;
    this.scene.words.silence();
    this.say(line, PALE_GOLD);
  }

  private lightEdges(): void {
    const { skillSystem, player } = this.scene;
    skillSystem.fieldDrawings.follow(
      player,
      GLOW.MS,
      (layer, _x, _y, progress) => {
        // Comes and goes within a second each: 500 ms in, the alpha is 0.35 * 0.5 = 0.175.
        const alpha = 0.35 * presence(progress * GLOW.MS, GLOW.MS, 1000, 1000);
        // The position handed in is ignored, since the light belongs to the edges of the screen
        // and not to the player.
        for (const x of [0, WIDTH])
          layer.stamp("glow", x, HEIGHT / 2, GLOW.WIDTH, 0xffffff, alpha, 0, 1.5 * HEIGHT);
        for (const y of [0, HEIGHT])
          layer.stamp("glow", WIDTH / 2, y, 1.5 * WIDTH, 0xffffff, alpha, 0, GLOW.WIDTH);
      },
      "ground",
    );
  }

  private ascend(): void {
    raiseMotes(this.scene, 0xffffff, 20, 50, [80, 60]);
    this.boss?.ascend(translate("easterEgg.reincarnation.epilogue"));
    // Also for whoever was quicker than a master's memories.
    completeSecret("reincarnation");
  }
}
