import type { BossEnemy } from "../boss-enemy";
import type { BossSkill } from "../boss-types";
import type { BossDeed, BossSheets } from "../field/boss-field";
import {
  type Countdown,
  drawCharge,
  drawDangerCircle,
  drawDangerLine,
  drawDangerScreen,
  drawReticle,
  getTelegraphColors,
  type TelegraphColors,
} from "../field/danger-marks";
import {
  type DangerZone,
  dangerZones,
  isInside,
  telegraphKindOf,
  type WarningShape,
  warningMs,
  warningShapeOf,
} from "./skill-rules";

const SCREEN_COLOR = 0xff4444;

/** One skill on its way: the place that it threatens stands fixed from the first moment on. */
export class SkillWarning implements Countdown {
  readonly zones: readonly DangerZone[];
  /** The player has stood in a danger zone at some time of it. */
  wasInDanger = false;
  ageMs = 0;
  private readonly durationMs: number;
  private readonly shape: WarningShape;
  private readonly colors: TelegraphColors;
  private readonly picture: BossDeed;
  private playerX: number;
  private playerY: number;

  constructor(
    private readonly boss: BossEnemy,
    readonly skill: BossSkill,
    private readonly targetX: number,
    private readonly targetY: number,
  ) {
    this.playerX = targetX;
    this.playerY = targetY;
    this.durationMs = warningMs(skill.id);
    this.shape = warningShapeOf(skill.id);
    this.colors = getTelegraphColors(telegraphKindOf(skill));
    const from = { x: boss.worldX, y: boss.worldY };
    this.zones = dangerZones(this.shape, from, { x: targetX, y: targetY });
    this.picture = boss.field.add({ update: () => true, draw: (...args) => this.draw(...args) });
  }

  get progress(): number {
    return Math.min(1, this.ageMs / this.durationMs);
  }
  get isOver(): boolean {
    return this.ageMs >= this.durationMs;
  }

  update(elapsedMs: number, playerX: number, playerY: number): void {
    this.ageMs += elapsedMs;
    this.playerX = playerX;
    this.playerY = playerY;
    this.wasInDanger ||= isInside(this.zones, playerX, playerY);
  }

  remove(): void {
    this.boss.field.remove(this.picture);
  }

  private draw(sheets: BossSheets, x: number, y: number): void {
    const { boss, shape, colors } = this;
    const [bossX, bossY] = [x + boss.worldX, y + boss.worldY];
    const [targetX, targetY] = [x + this.targetX, y + this.targetY];
    const circles = () => {
      for (const zone of this.zones)
        drawDangerCircle(sheets, x + zone.x, y + zone.y, zone.radius, colors, this);
    };
    if (shape === "screen") drawDangerScreen(sheets, SCREEN_COLOR, this);
    else if (shape === "area") circles();
    else if (shape === "tracking") {
      drawDangerLine(sheets, bossX, bossY, targetX, targetY, 12, colors, this);
      for (const zone of this.zones) drawReticle(sheets, targetX, targetY, zone.radius, colors, this);
    } else if (shape === "beam") {
      drawDangerLine(sheets, bossX, bossY, targetX, targetY, 28, colors, this);
      circles();
    } else if (shape === "dash") {
      const [landing] = this.zones;
      if (landing) drawDangerLine(sheets, bossX, bossY, x + landing.x, y + landing.y, 40, colors, this);
      circles();
    } else if (telegraphKindOf(this.skill) === "dash_path")
      // This leap follows the player to wherever they run.
      drawDangerLine(sheets, bossX, bossY, x + this.playerX, y + this.playerY, 18, colors, this);
    drawCharge(sheets, bossX, bossY, boss.size + 14, colors, this);
  }
}
