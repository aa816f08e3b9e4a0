import type { BossEnemy } from "../boss-enemy";
import type { TelegraphKind } from "../boss-types";
import type { BossDeed, BossSheets } from "./boss-field";
import {
  type Countdown,
  drawDangerCircle,
  drawDangerFan,
  drawDangerLine,
  getTelegraphColors,
  type TelegraphColors,
} from "./danger-marks";
import { getShapeAnchor, hitTestShape, type TelegraphShape } from "./hit-shape-rules";
import { type Arc, type Circle, openArcs } from "./open-arcs";

const COLORS: TelegraphColors = {
  outer: 0xff2244,
  mid: 0xff4466,
  inner: 0xffaabb,
  fill: 0xff2244,
  accent: 0xffffff,
};

/** A place that will be struck so many milliseconds from now. */
export interface ThreatenedZone {
  readonly shape: TelegraphShape;
  readonly strikesAt: number;
}

interface Threat {
  readonly zones: readonly ThreatenedZone[];
  /** Without it the colours of a basic attack. */
  readonly kind?: TelegraphKind;
  readonly damage: number;
  readonly source: string;
  /** For each zone, at the point where its blow is shown. */
  readonly onImpact?: (x: number, y: number) => void;
}

/** Threatens a zone for a while, and then strikes whoever is still in it. */
export function performTelegraphedZone(
  boss: BossEnemy,
  shape: TelegraphShape,
  telegraphMs: number,
  damage: number,
  source: string,
  onImpact: (x: number, y: number) => void,
): void {
  threaten(boss, { zones: [{ shape, strikesAt: telegraphMs }], damage, source, onImpact });
}

/** Shows one or several zones until each of them is struck. Where they overlap they have one outline. */
export function threaten(boss: BossEnemy, threat: Threat): void {
  boss.field.add(new ThreatenedZones(boss, threat));
}

interface StandingZone extends ThreatenedZone {
  edge: readonly Arc[] | undefined;
}

const circleOf = ({ shape }: ThreatenedZone): readonly Circle[] => (shape.kind === "circle" ? [shape] : []);

class ThreatenedZones implements BossDeed {
  private ageMs = 0;
  private standing: readonly StandingZone[];
  private readonly colors: TelegraphColors;

  constructor(
    private readonly boss: BossEnemy,
    private readonly threat: Threat,
  ) {
    this.colors = threat.kind ? getTelegraphColors(threat.kind) : COLORS;
    this.standing = this.outline(threat.zones);
  }

  private outline(zones: readonly ThreatenedZone[]): readonly StandingZone[] {
    return zones.map((zone) => {
      const others = zones.filter((other) => other !== zone).flatMap(circleOf);
      const [circle] = circleOf(zone);
      return { ...zone, edge: circle && openArcs(circle, others) };
    });
  }

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    const struck = this.standing.filter(({ strikesAt }) => strikesAt <= this.ageMs);
    if (struck.length === 0) return true;
    this.standing = this.outline(this.standing.filter((zone) => !struck.includes(zone)));
    const { boss, threat } = this;
    for (const { shape } of struck) {
      const { x, y } = getShapeAnchor(shape);
      threat.onImpact?.(x, y);
    }
    const { worldX, worldY } = boss.scene.player;
    // Whoever stands in several of them is hit once.
    if (struck.some(({ shape }) => hitTestShape(worldX, worldY, shape)))
      boss.dealDamageToPlayer(threat.damage, threat.source);
    return this.standing.length > 0;
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const { ageMs, colors } = this;
    for (const { shape, strikesAt, edge } of this.standing)
      drawZone(sheets, x, y, shape, colors, { ageMs, progress: ageMs / strikesAt }, edge);
  }
}

function drawZone(
  sheets: BossSheets,
  x: number,
  y: number,
  shape: TelegraphShape,
  colors: TelegraphColors,
  time: Countdown,
  edge?: readonly Arc[],
): void {
  switch (shape.kind) {
    case "circle":
      drawDangerCircle(sheets, x + shape.x, y + shape.y, shape.radius, colors, time, edge);
      break;
    case "fan": {
      const { startAngle, endAngle } = shape;
      drawDangerFan(sheets, x + shape.x, y + shape.y, shape.radius, startAngle, endAngle, colors, time);
      break;
    }
    case "line": {
      // Its ends are round, and reach farther by half its width.
      const { x1, y1, x2, y2, width } = shape;
      const end = width / 2 / Math.max(1, Math.hypot(x2 - x1, y2 - y1));
      const [dx, dy] = [(x2 - x1) * end, (y2 - y1) * end];
      drawDangerLine(sheets, x + x1 - dx, y + y1 - dy, x + x2 + dx, y + y2 + dy, width, colors, time);
      break;
    }
    case "rect": {
      // A broad line through its middle.
      const { width, height, rotation = 0 } = shape;
      const middle = getShapeAnchor(shape);
      const [dx, dy] = [(Math.cos(rotation) * width) / 2, (Math.sin(rotation) * width) / 2];
      const [atX, atY] = [x + middle.x, y + middle.y];
      drawDangerLine(sheets, atX - dx, atY - dy, atX + dx, atY + dy, height, colors, time);
    }
  }
}
