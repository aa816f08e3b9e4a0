import { foreseeLoss } from "../../combat/health";
import { translate, type UiKey } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";
import type { BossId } from "../boss-types";
import type { BossRoutine } from "../skills/boss-routines";
import { isWorthAdvice } from "../skills/skill-rules";
import { BulletRings } from "./bullet-rings";
import { castBodySlam } from "./fallen-body-slam";
import { castFirePattern } from "./fallen-fire-pattern";
import { castSwordFan } from "./fallen-sword-fan";

const INTERVAL_MS = 4000;
const DAMAGE = 8;

interface Pattern {
  readonly cast: BossRoutine;
  readonly name: UiKey;
  readonly advice: UiKey;
}

const RINGS: Pattern = {
  cast: (boss, _x, _y, damage) => void boss.field.add(new BulletRings(boss, damage)),
  name: "boss.basic.rings",
  advice: "boss.basic.ringsAdvice",
};
/** Who isn't here throws rings of bullets. */
const PATTERNS: Readonly<Partial<Record<BossId, Pattern>>> = {
  lianqi_boss_su_wangji: { cast: castSwordFan, name: "boss.basic.sword", advice: "boss.basic.swordAdvice" },
  lianqi_boss_lian_wujin: { cast: castFirePattern, name: "boss.basic.fire", advice: "boss.basic.fireAdvice" },
  lianqi_boss_shi_gang: { cast: castBodySlam, name: "boss.basic.body", advice: "boss.basic.bodyAdvice" },
};

/** What a boss throws between its skills, every four seconds that it is free to act, once it has been seen. */
export class BasicAttacks {
  private passedMs = 0;

  constructor(private readonly boss: BossEnemy) {}

  update(elapsedMs: number, playerX: number, playerY: number): void {
    if (!this.boss.hasAppeared) return;
    this.passedMs += elapsedMs;
    if (this.passedMs < INTERVAL_MS) return;
    this.passedMs = 0;
    this.cast(playerX, playerY);
  }

  private cast(targetX: number, targetY: number): void {
    const { boss } = this;
    const { cast, name, advice } = PATTERNS[boss.id] ?? RINGS;
    if (isWorthAdvice({ advice }, foreseeLoss(DAMAGE, "bossSkill")))
      boss.scene.words.announce("bossBasic", { title: translate(name), text: translate(advice) });
    cast(boss, targetX, targetY, DAMAGE);
    // A halo behind the body: its face stays to be seen.
    boss.field.show(200, ({ below }, x, y, progress) => {
      const side = 2.6 * (boss.size + 10) * (1 + 0.5 * progress);
      below.stamp("glow", x + boss.worldX, y + boss.worldY, side, 0x88aaff, 0.8 * (1 - progress));
    });
  }
}
