import type { Enemy } from "../../battle/enemies/enemy";
import { around, between } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { SkillDrawings } from "./skill-drawings";
import type { SkillParticles } from "./skill-particles";
import { stamp } from "./skill-stamps";

/** Every enemy at most once, where the crack's tip is at that moment. */
type CrackHit = (enemy: Enemy, tipX: number, tipY: number) => void;

export interface CrackPlan {
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  readonly length: number;
  readonly width: number;
  /** Pixels for each 1/60 s. */
  readonly speed: number;
  readonly isEvolved: boolean;
  readonly onHit: CrackHit;
}

interface Joint {
  x: number;
  y: number;
  /** How wide the crack is there. */
  gape: number;
  /** A stone that it heaves up beside it: how large, and how far to which side. */
  stone: number;
  side: number;
}

interface SkillGroundCrack extends CrackPlan {
  grown: number;
  /** Milliseconds of fading after it has grown. */
  leftMs: number;
  readonly joints: Joint[];
  /** Ids: an enemy that stands up again is another. */
  readonly struck: Set<string>;
}

const DARK = 0x0b0710;
const GOLD = 0xffd700;
const DARK_GOLD = 0xdaa520;
const STONE = 0xc9a27a;
const FADING_MS = 3000;
const EVOLVED_FADING_MS = 5000;

/** Fissures that run along the ground and hurt whoever stands over them. Only enemies: a boss isn't shaken. */
export class GroundCracks {
  private readonly cracks: SkillGroundCrack[] = [];

  constructor(private readonly particles: SkillParticles) {}

  add(plan: CrackPlan): void {
    this.cracks.push({
      ...plan,
      width: plan.isEvolved ? 1.3 * plan.width : plan.width,
      grown: 0,
      leftMs: fadingOf(plan),
      joints: [{ x: plan.x, y: plan.y, gape: 3, stone: 0, side: 0 }],
      struck: new Set(),
    });
  }

  /** One sixtieth of a second. */
  step(enemies: readonly Enemy[]): void {
    for (const crack of this.cracks) if (crack.grown < crack.length) this.grow(crack, enemies);
  }

  fade(elapsedMs: number): void {
    let kept = 0;
    for (const crack of this.cracks) {
      if (crack.grown >= crack.length) crack.leftMs -= elapsedMs;
      if (crack.leftMs > 0) this.cracks[kept++] = crack;
    }
    this.cracks.length = kept;
  }

  private grow(crack: SkillGroundCrack, enemies: readonly Enemy[]): void {
    crack.grown += crack.speed;
    const { angle, grown, length, width, struck, isEvolved } = crack;
    const tipX = crack.x + grown * Math.cos(angle);
    const tipY = crack.y + grown * Math.sin(angle);

    // It strays from the straight line and closes towards its end; what it hurts doesn't depend on that.
    const stray = around(0.12 * width);
    crack.joints.push({
      x: tipX - stray * Math.sin(angle),
      y: tipY + stray * Math.cos(angle),
      gape: between(0.25, 0.65) * width * Math.sqrt(Math.max(0, 1.02 - grown / length)),
      stone: crack.joints.length % 2 === 0 ? between(9, 19) : 0,
      side: (crack.joints.length % 4 === 0 ? 0.5 : -0.5) * width,
    });
    const dust = isEvolved ? 2 : 1;
    for (let i = 0; i < dust; i++)
      this.particles.emit(
        tipX + around(width / 2),
        tipY + around(width / 2),
        isEvolved ? DARK_GOLD : 0x8b4513,
        "earth",
      );

    for (const enemy of enemies) {
      if (!enemy.isAlive || struck.has(enemy.id)) continue;
      if (Math.hypot(enemy.worldX - tipX, enemy.worldY - tipY) >= width / 2) continue;
      struck.add(enemy.id);
      crack.onHit(enemy, tipX, tipY);
    }
  }

  draw({ ground, light }: SkillDrawings["layers"], originX: number, originY: number): void {
    for (const crack of this.cracks) {
      const isGrowing = crack.grown < crack.length;
      const fade = isGrowing ? 1 : crack.leftMs / fadingOf(crack);
      // The depth glows while it is fresh and cools long before the crack closes.
      const heat = isGrowing ? 1 : Math.max(0, 3 * fade - 2);
      const { joints, angle, isEvolved } = crack;
      const gold = isEvolved ? DARK_GOLD : GOLD;
      const [sideX, sideY] = [-Math.sin(angle), Math.cos(angle)];
      /** Down the whole length at once, so that no piece lies over its neighbour's edge. */
      const put = (layer: ShapeLayer, wider: number, color: number, alpha: number) => {
        for (let i = 1; i < joints.length; i++) {
          const from = joints[i - 1]!;
          const to = joints[i]!;
          const a = Math.max(0, from.gape + wider) / 2;
          const b = Math.max(0, to.gape + wider) / 2;
          layer.strip(
            from.x + originX,
            from.y + originY,
            sideX * a,
            sideY * a,
            to.x + originX,
            to.y + originY,
            sideX * b,
            sideY * b,
            color,
            alpha,
            alpha,
          );
        }
      };
      if (heat > 0) {
        put(light, 16, gold, 0.3 * heat);
        put(ground, isEvolved ? 8 : 4, gold, heat);
      }
      put(ground, 0, DARK, isGrowing ? 1 : fade);
      for (const { x, y, stone, side } of joints)
        if (stone > 0)
          stamp(
            ground,
            "rock",
            x + side * sideX + originX,
            y + side * sideY + originY,
            stone,
            STONE,
            fade,
            side * x,
          );
      if (isGrowing) {
        const tip = joints[joints.length - 1]!;
        light.stamp("glow", tip.x + originX, tip.y + originY, 2 * crack.width, gold, 0.8);
        if (isEvolved)
          light.stamp("spark", tip.x + originX, tip.y + originY, 1.1 * crack.width, 0xffe9a0, 1, crack.grown);
      }
    }
  }

  clear(): void {
    this.cracks.length = 0;
  }
}

const fadingOf = ({ isEvolved }: CrackPlan): number => (isEvolved ? EVOLVED_FADING_MS : FADING_MS);
