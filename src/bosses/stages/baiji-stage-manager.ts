import { rememberEnding } from "../../account/endings";
import { keepOnField } from "../../combat/field";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";
import { tellInterrupted } from "../skills/century-grudge";
import { FoxLantern, type SpiritId } from "./fox-lantern";
import { GrudgeLantern } from "./grudge-lantern";
import { PropGuide } from "./prop-guide";
import { PropSign } from "./prop-sign";
import { BossStageManager } from "./stage-manager";

/** From the boss's place to each of the lanterns, along both axes. */
const DISTANCE = 260;
const ATK_REDUCTION_PER_LANTERN = 0.15;
const EXPOSED_MS = 3000;
const HINT_COLOR = 0xffd700;
const GRUDGE_COLOR = 0xddaaff;
const ARROW_COLOR = 0xff7755;

const CORNERS: readonly (readonly [SpiritId, number, number])[] = [
  ["spirit_1", -1, -1],
  ["spirit_2", 1, -1],
  ["spirit_3", -1, 1],
  ["spirit_4", 1, 1],
];

const GRUDGE = "century_grudge";

/** Four lanterns with the dead whom the fox demon keeps. Each that breaks takes some of her strength along. */
export class BaijiStageManager extends BossStageManager {
  private readonly lanterns: readonly FoxLantern[];
  private readonly guide: PropGuide;
  private readonly sign: PropSign;
  private grudgeLantern: GrudgeLantern | undefined;

  constructor(boss: BossEnemy) {
    super(boss);
    const { worldX, worldY, field } = boss;
    this.lanterns = CORNERS.map(([spiritId, right, down]) => {
      const { x, y } = keepOnField({ x: worldX + right * DISTANCE, y: worldY + down * DISTANCE });
      return field.add(new FoxLantern(boss, spiritId, x, y, () => this.onLanternShattered()));
    });
    this.guide = new PropGuide(boss, this.lanterns, ARROW_COLOR);
    this.sign = new PropSign(boss, "boss.lantern.stand_sign");
    this.explainFirst(["boss.lantern.destroy_hint", "boss.lantern.stand_hint"], HINT_COLOR);
    this.listeners.on(GameEvents.BOSS_SKILL_CAST, ({ skillId }) => {
      if (skillId === GRUDGE) this.spawnGrudgeLantern();
    });
    this.listeners.on(GameEvents.GRUDGE_LANTERN_BROKEN, () => {
      if (boss.announced?.skill.id === GRUDGE) {
        boss.interrupt();
        tellInterrupted(boss);
      }
      boss.enterVulnerableState(EXPOSED_MS);
      boss.effects.shineOut(boss.worldX, boss.worldY, GRUDGE_COLOR);
    });
  }

  getBrokenLanternCount(): number {
    return this.lanterns.filter(({ isBroken }) => isBroken).length;
  }

  private onLanternShattered(): void {
    this.boss.applyAtkMultiplierDelta(-ATK_REDUCTION_PER_LANTERN);
    const percent = Math.round(100 * ATK_REDUCTION_PER_LANTERN);
    const text = translate("boss.lantern.attackDown", { percent });
    this.scene.words.announce("lanternBroken", { title: translate("boss.lantern.broken"), text });
  }

  /** At most one stands: a whole one stays where it is. */
  private spawnGrudgeLantern(): void {
    const { boss, grudgeLantern } = this;
    if (grudgeLantern && !grudgeLantern.isBroken) return;
    this.grudgeLantern = boss.field.add(new GrudgeLantern(boss));
  }

  override update(): void {
    if (!this.boss.isAlive) return;
    this.guide.update();
    // Whoever has broken one knows it.
    if (this.getBrokenLanternCount() > 0) this.sign.hide();
    else this.sign.showOver(this.lanterns);
    // Whoever is told to stay by it sees it.
    if (this.boss.announced?.skill.id === GRUDGE) this.spawnGrudgeLantern();
  }

  /** Whoever has freed all four has shown compassion. */
  override onBossDeath(): void {
    this.guide.hide();
    this.sign.hide();
    if (this.getBrokenLanternCount() === CORNERS.length) rememberEnding("compassion_cultivator");
  }

  override destroy(): void {
    super.destroy();
    this.guide.destroy();
    this.sign.destroy();
  }
}
