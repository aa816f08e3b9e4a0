import { completeSecret } from "../../account/achievements/complete-secret";
import type { Speech } from "../../combat/words/speech";
import { GameConfig } from "../../core/config";
import { entryOf } from "../../core/entry-of";
import type { UiKey } from "../../core/locale";
import { chance } from "../../core/random";
import { gameManager } from "../../core/state/game-manager";
import { BattleSecret } from "./battle-secret";
import { presence, raiseMotes } from "./secret-looks";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const WEAK = 0.3;
const CHANCE = 0.05;
const FIRST = { su_wangji: "su", lian_wujin: "lian", shi_gang: "shi" } as const;
const LINES = { FROM_MS: 1000, READ_MS: 2400, PATIENCE_MS: 8000, LOOK_MS: 100 };
const REMEMBERED_MS = 16_000;
const GLOW = { MS: 16_000, WIDTH: 80 };
const MORE_THAN_ANY_HP = 999_999;
const PALE_GOLD = 0xe8d4a0;

/** A boss low on HP may remember that it was the player's first immortal: it says so, and dies. */
export class Reincarnation extends BattleSecret {
  private hasRolled = false;

  private get boss() {
    return this.scene.enemySpawner.getAdvancedBoss();
  }

  override update(): void {
    if (this.hasRolled || !this.scene.bossManager.isBossFight) return;
    const { boss } = this;
    if (!boss?.isAlive || boss.hp / boss.maxHp > WEAK) return;
    this.hasRolled = true;
    if (chance(CHANCE)) this.begin();
  }

  private begin(): void {
    const first = entryOf(FIRST, gameManager.playerData.firstImmortalId) ?? "su";
    this.lightEdges();
    const lines = [
      ...([1, 2, 3] as const).map((line) => `easterEgg.reincarnation.${first}${line}` as const),
      ...([1, 2, 3] as const).map((line) => `easterEgg.reincarnation.common${line}` as const),
    ];
    this.later(LINES.FROM_MS, () => this.tell(lines));
    // Also for whoever is quicker than a master's memories.
    this.later(REMEMBERED_MS, () => completeSecret("reincarnation"));
  }

  private tell([line, ...others]: readonly UiKey[]): void {
    if (line) this.onceRead(this.say(line, PALE_GOLD), () => this.tell(others));
    else this.ascend();
  }

  /** In a fight words may have to wait for others. Nobody waits for them for ever. */
  private onceRead(words: Speech, act: () => void, leftMs = LINES.PATIENCE_MS): void {
    if (words.shownMs >= LINES.READ_MS || leftMs <= 0) act();
    else this.later(LINES.LOOK_MS, () => this.onceRead(words, act, leftMs - LINES.LOOK_MS));
  }

  private lightEdges(): void {
    const { skillSystem, player } = this.scene;
    skillSystem.fieldDrawings.follow(
      player,
      GLOW.MS,
      (layer, _x, _y, progress) => {
        const alpha = 0.35 * presence(progress * GLOW.MS, GLOW.MS, 1000, 1000);
        for (const x of [0, WIDTH])
          layer.stamp("glow", x, HEIGHT / 2, GLOW.WIDTH, 0xffffff, alpha, 0, 1.5 * HEIGHT);
        for (const y of [0, HEIGHT])
          layer.stamp("glow", WIDTH / 2, y, 1.5 * WIDTH, 0xffffff, alpha, 0, GLOW.WIDTH);
      },
      "ground",
    );
  }

  /** The master's end takes the whole screen: whatever else there is to read comes before it. */
  private ascend(): void {
    raiseMotes(this.scene, 0xffffff, 20, 50, [80, 60]);
    this.onceRead(this.say("easterEgg.reincarnation.epilogue", 0xc0c0c0), () =>
      this.boss?.takeDamage(MORE_THAN_ANY_HP),
    );
  }
}
