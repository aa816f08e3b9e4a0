import { rememberEnding } from "../../account/endings";
import { keepOnField } from "../../combat/field";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";
import { FoxLantern, type SpiritId } from "./fox-lantern";
import { GrudgeLantern } from "./grudge-lantern";
import { BossStageManager } from "./stage-manager";

/** From the boss's place to each of the lanterns, along both axes. */
const DISTANCE = 260;
const ATK_REDUCTION_PER_LANTERN = 0.15;
const EXPOSED_MS = 3000;

const CORNERS: readonly (readonly [SpiritId, number, number])[] = [
  ["spirit_1", -1, -1],
  ["spirit_2", 1, -1],
  ["spirit_3", -1, 1],
  ["spirit_4", 1, 1],
];

/** Four lanterns with the dead whom the fox demon keeps. Each that breaks takes some of her strength along. */
export class BaijiStageManager extends BossStageManager {
  private readonly lanterns: readonly FoxLantern[];
  private grudgeLantern: GrudgeLantern | undefined;

  constructor(boss: BossEnemy) {
    super(boss);
    const { worldX, worldY, field } = boss;
    this.lanterns = CORNERS.map(([spiritId, right, down]) => {
      const { x, y } = keepOnField({ x: worldX + right * DISTANCE, y: worldY + down * DISTANCE });
      return field.add(new FoxLantern(boss, spiritId, x, y, () => this.onLanternShattered()));
    });
    this.listeners.on(GameEvents.BOSS_SKILL_CAST, ({ skillId }) => {
      if (skillId === "century_grudge") this.spawnGrudgeLantern();
    });
    this.listeners.on(GameEvents.GRUDGE_LANTERN_BROKEN, () => {
      boss.enterVulnerableState(EXPOSED_MS);
      this.scene.cameras.main.flash(300, 255, 255, 255);
    });
  }

  getBrokenLanternCount(): number {
    return this.lanterns.filter(({ isBroken }) => isBroken).length;
  }

  private onLanternShattered(): void {
    this.boss.applyAtkMultiplierDelta(-ATK_REDUCTION_PER_LANTERN);
    const percent = Math.round(100 * ATK_REDUCTION_PER_LANTERN);
    this.scene.words.announce("attackDown", translate("boss.lantern.attackDown", { percent }));
  }

  /** At most one stands: a whole one stays where it is. */
  private spawnGrudgeLantern(): void {
    const { boss, grudgeLantern } = this;
    if (grudgeLantern && !grudgeLantern.isBroken) return;
    this.grudgeLantern = boss.field.add(new GrudgeLantern(boss));
  }

  /** Whoever has freed all four has shown compassion. */
  override onBossDeath(): void {
    if (this.getBrokenLanternCount() === CORNERS.length) rememberEnding("compassion_cultivator");
  }
}
