/** A threatened zone in places of the world. Angles are radians, clockwise from the right. */
export type TelegraphShape =
  | { readonly kind: "circle"; readonly x: number; readonly y: number; readonly radius: number }
  /** From its upper left corner, turned about its middle. */
  | {
      readonly kind: "rect";
      readonly x: number;
      readonly y: number;
      readonly width: number;
      readonly height: number;
      readonly rotation?: number;
    }
  /** From its tip; the end angle is the larger one. */
  | {
      readonly kind: "fan";
      readonly x: number;
      readonly y: number;
      readonly radius: number;
      readonly startAngle: number;
      readonly endAngle: number;
    }
  /** With round ends. */
  | {
      readonly kind: "line";
      readonly x1: number;
      readonly y1: number;
      readonly x2: number;
      readonly y2: number;
      readonly width: number;
    };

const ROUND = 2 * Math.PI;

/** Whether a place lies in the zone; its edge belongs to it. */
export function hitTestShape(x: number, y: number, shape: TelegraphShape): boolean {
  switch (shape.kind) {
    case "circle":
      return (x - shape.x) ** 2 + (y - shape.y) ** 2 <= shape.radius ** 2;
    case "rect": {
      const { width, height, rotation = 0 } = shape;
      const dx = x - shape.x - width / 2;
      const dy = y - shape.y - height / 2;
      const along = dx * Math.cos(rotation) + dy * Math.sin(rotation);
      const across = dy * Math.cos(rotation) - dx * Math.sin(rotation);
      return Math.abs(along) <= width / 2 && Math.abs(across) <= height / 2;
    }
    case "fan": {
      const dx = x - shape.x;
      const dy = y - shape.y;
      if (dx * dx + dy * dy > shape.radius ** 2) return false;
      const turn = (Math.atan2(dy, dx) - shape.startAngle) % ROUND;
      return (turn < 0 ? turn + ROUND : turn) <= shape.endAngle - shape.startAngle;
    }
    case "line": {
      const dx = shape.x2 - shape.x1;
      const dy = shape.y2 - shape.y1;
      const length = dx * dx + dy * dy;
      const along = length === 0 ? 0 : ((x - shape.x1) * dx + (y - shape.y1) * dy) / length;
      const foot = Math.max(0, Math.min(1, along));
      return Math.hypot(x - shape.x1 - foot * dx, y - shape.y1 - foot * dy) <= shape.width / 2;
    }
  }
}

/** The point of a zone at which its blow is shown. */
export function getShapeAnchor(shape: TelegraphShape): { x: number; y: number } {
  switch (shape.kind) {
    case "rect":
      return { x: shape.x + shape.width / 2, y: shape.y + shape.height / 2 };
    case "line":
      return { x: (shape.x1 + shape.x2) / 2, y: (shape.y1 + shape.y2) / 2 };
    default:
      return { x: shape.x, y: shape.y };
  }
}
