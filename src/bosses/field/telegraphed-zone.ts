import type { BossEnemy } from "../boss-enemy";
import type { BossSheets } from "./boss-field";
import {
  type Countdown,
  drawDangerCircle,
  drawDangerFan,
  drawDangerLine,
  type TelegraphColors,
} from "./danger-marks";
import { getShapeAnchor, hitTestShape, type TelegraphShape } from "./hit-shape-rules";

const COLORS: TelegraphColors = {
  outer: 0xff2244,
  mid: 0xff4466,
  inner: 0xffaabb,
  fill: 0xff2244,
  accent: 0xffffff,
};

/** Threatens a zone for a while, and then strikes whoever is still in it. */
export function performTelegraphedZone(
  boss: BossEnemy,
  shape: TelegraphShape,
  telegraphMs: number,
  damage: number,
  source: string,
  onImpact: (x: number, y: number) => void,
): void {
  let ageMs = 0;
  boss.field.add({
    update: (elapsedMs) => {
      ageMs += elapsedMs;
      if (ageMs < telegraphMs) return true;
      const { x, y } = getShapeAnchor(shape);
      onImpact(x, y);
      const { player } = boss.scene;
      if (hitTestShape(player.worldX, player.worldY, shape)) boss.dealDamageToPlayer(damage, source);
      return false;
    },
    draw: (sheets, x, y) => drawZone(sheets, x, y, shape, { ageMs, progress: ageMs / telegraphMs }),
  });
}

function drawZone(sheets: BossSheets, x: number, y: number, shape: TelegraphShape, time: Countdown): void {
  switch (shape.kind) {
    case "circle":
      drawDangerCircle(sheets, x + shape.x, y + shape.y, shape.radius, COLORS, time);
      break;
    case "fan": {
      const { startAngle, endAngle } = shape;
      drawDangerFan(sheets, x + shape.x, y + shape.y, shape.radius, startAngle, endAngle, COLORS, time);
      break;
    }
    case "line": {
      const { x1, y1, x2, y2, width } = shape;
      drawDangerLine(sheets, x + x1, y + y1, x + x2, y + y2, width, COLORS, time);
      break;
    }
    case "rect": {
      // A broad line through its middle.
      const { width, height, rotation = 0 } = shape;
      const middle = getShapeAnchor(shape);
      const [dx, dy] = [(Math.cos(rotation) * width) / 2, (Math.sin(rotation) * width) / 2];
      const [atX, atY] = [x + middle.x, y + middle.y];
      drawDangerLine(sheets, atX - dx, atY - dy, atX + dx, atY + dy, height, COLORS, time);
    }
  }
}
