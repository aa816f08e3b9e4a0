/*
 * Follows one announced skill up to its blow and draws the places it threatens. The target is
 * fixed at construction, but zones are computed from the boss's present place at each reading, and
 * both the picture and the danger test use them. The owner has to call update to advance the age,
 * since the picture in the field only draws, and remove to take that picture away.
 */
import type { BossEnemy } from "../boss-enemy";
import type { BossSkill, WarningShape } from "../boss-types";
import type { BossDeed, BossSheets } from "../field/boss-field";
import {
  type Countdown,
  drawArea,
  drawDangerCircle,
  drawDangerLine,
  drawDangerScreen,
  drawGathering,
  drawReticle,
  drawSight,
  getTelegraphColors,
  type TelegraphColors,
} from "../field/danger-marks";
import { type DangerZone, dangerZones, isInside } from "./skill-rules";

const WARNING_MS = 1500;
/** Between the boss and the line that begins at it. */
const GAP = 14;
const SCREEN_EDGE = 0xff4444;

/**
 * Shapes missing here, such as beam and dash, fall back to drawDangerCircle.
 */
const DRAWN_AS: Readonly<Partial<Record<WarningShape, typeof drawDangerCircle>>> = {
  area: drawArea,
  tracking: drawReticle,
  gathering: drawGathering,
};

/** One skill on its way: the place that it threatens shows from the first moment on. */
export class SkillWarningState implements Countdown {
  /** The player has stood in a danger zone at some time of it. */
  wasInDanger = false;
  ageMs = 0;
  private readonly durationMs: number;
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
    // Gives draw a place for the sight before the first update.
    this.playerX = targetX;
    this.playerY = targetY;
    const { warningShape, telegraphType, warningMs = WARNING_MS } = skill;
    this.durationMs = warningMs;
    // A screen skill takes the colours of "line_attack", whatever its own telegraphType.
    this.colors = getTelegraphColors(warningShape === "screen" ? "line_attack" : telegraphType);
    // Its update always returns true, so the picture doesn't end by itself when the time is up.
    this.picture = boss.field.add({ update: () => true, draw: (...args) => this.draw(...args) });
  }

  /** A dash may still carry the boss: what surrounds it goes along. */
  get zones(): readonly DangerZone[] {
    const { boss, skill, targetX, targetY } = this;
    return dangerZones(skill, { x: boss.worldX, y: boss.worldY }, { x: targetX, y: targetY });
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
    // Stays true once set, even if the player leaves. The place is tested only here, against the
    // zones of that moment.
    this.wasInDanger ||= isInside(this.zones, playerX, playerY);
  }

  remove(): void {
    this.boss.field.remove(this.picture);
  }

  private draw(sheets: BossSheets, x: number, y: number): void {
    const { colors, zones, skill } = this;
    const shape = skill.warningShape;
    if (shape === "screen") drawDangerScreen(sheets, SCREEN_EDGE, this);
    else if (shape === "tracking") this.drawAim(sheets, x, y, this.targetX, this.targetY, 12, 70);
    else if (shape === "beam") this.drawAim(sheets, x, y, this.targetX, this.targetY, 28, 80);
    else if (skill.id === "phantom_dash" && zones[0])
      this.drawAim(sheets, x, y, zones[0].x, zones[0].y, 40, 0);
    const drawZone = DRAWN_AS[shape] ?? drawDangerCircle;
    for (const zone of zones) drawZone(sheets, x + zone.x, y + zone.y, zone.radius, colors, this);
    if (shape === "gathering" && skill.damage > 0)
      drawSight(sheets, x + this.playerX, y + this.playerY, colors, this);
  }

  /** From the edge of the boss until shortly before the place that it aims at. */
  private drawAim(
    sheets: BossSheets,
    x: number,
    y: number,
    toX: number,
    toY: number,
    width: number,
    gap: number,
  ): void {
    const { worldX, worldY, view } = this.boss;
    const distance = Math.hypot(toX - worldX, toY - worldY);
    const start = view.radius + GAP;
    const end = distance - gap;
    // With a view radius of 30 the line starts at 44. For a gap of 70, a place 200 away ends it at
    // 130, but one 100 away at 30, so nothing is drawn. A distance of 0 also leaves here, before
    // the division.
    if (end <= start) return;
    const [dx, dy] = [(toX - worldX) / distance, (toY - worldY) / distance];
    const [fromX, fromY] = [x + worldX, y + worldY];
    drawDangerLine(
      sheets,
      fromX + dx * start,
      fromY + dy * start,
      fromX + dx * end,
      fromY + dy * end,
      width,
      this.colors,
      this,
    );
  }
}
