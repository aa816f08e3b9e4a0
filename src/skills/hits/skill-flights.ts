import type { Enemy } from "../../battle/enemies/enemy";
import { isNear, nearestOf } from "../../combat/target";
import { anyAngle, around, between } from "../../effects/flicker";
import type { SkillDrawings } from "../looks/skill-drawings";
import { drawFlight, isLanding } from "../looks/skill-flight-looks";
import type { SkillParticles } from "../looks/skill-particles";

export type FlightKind = "arrow" | "beetle" | "stone" | "bell";

/** Something in the air. Speeds are pixels for each 1/60 s, lives count the same steps. Places are the world's. */
export interface SkillProjectile {
  readonly kind: FlightKind;
  readonly isEvolved: boolean;
  x: number;
  y: number;
  readonly targetX: number;
  readonly targetY: number;
  angle: number;
  speed: number;
  life: number;
  readonly maxLife: number;
  turn: number;
  spin: number;
  /** Where it was, the newest last: x and y by turns. */
  readonly trail: number[];
  /** Only the arrow strikes by itself; the others show a strike that has landed. */
  readonly onHit?: ((enemy: Enemy) => void) | undefined;
  /** How many enemies it may still strike, and the ids of those it has. */
  hitsLeft: number;
  readonly struck: Set<string>;
}

const ARROW = { SPEED: 7, LIFE: 120, TURN: 0.18, SIGHT: 300, REACH: 15, BLIND_LIFE: 30 };
/** The evolved stones come down from above the hand that threw them. */
const ROCKFALL = { STONES: 8, HEIGHT: 100, SLANT: 0.1 * Math.PI };
const TRAIL: Readonly<Record<FlightKind, number>> = { arrow: 12, beetle: 15, stone: 5, bell: 3 };

type Plan = Pick<SkillProjectile, "kind" | "isEvolved" | "x" | "y" | "targetX" | "targetY"> &
  Partial<SkillProjectile>;

/** The arrows, insects, stones and bells that skills send out. */
export class SkillFlights {
  private readonly flying: SkillProjectile[] = [];

  constructor(private readonly particles: SkillParticles) {}

  add(plan: Plan): void {
    this.flying.push({
      angle: Math.atan2(plan.targetY - plan.y, plan.targetX - plan.x),
      speed: 0,
      life: plan.maxLife ?? 60,
      maxLife: 60,
      turn: 0,
      spin: 0,
      trail: [],
      hitsLeft: 0,
      struck: new Set(),
      ...plan,
    });
  }

  addArrow(
    x: number,
    y: number,
    targetX: number,
    targetY: number,
    onHit: ((enemy: Enemy) => void) | undefined,
    pierce: number,
    isEvolved: boolean,
  ): void {
    const { SPEED: speed, LIFE: maxLife } = ARROW;
    this.add({
      kind: "arrow",
      isEvolved,
      x,
      y,
      targetX,
      targetY,
      speed,
      maxLife,
      onHit,
      hitsLeft: pierce + 1,
    });
  }

  /** A fan of them. */
  addStones(x: number, y: number, angle: number, count: number, isEvolved: boolean): void {
    const stones = isEvolved ? ROCKFALL.STONES : count;
    for (let i = 0; i < stones; i++)
      this.add({
        kind: "stone",
        isEvolved,
        x,
        y: isEvolved ? y - ROCKFALL.HEIGHT : y,
        targetX: x,
        targetY: y,
        speed: between(10, 14),
        maxLife: isEvolved ? 50 : 40,
        angle: angle + ((i - (stones - 1) / 2) / stones) * (Math.PI / 6) + (isEvolved ? ROCKFALL.SLANT : 0),
        turn: anyAngle(),
        spin: around(0.15),
      });
  }

  /** One sixtieth of a second. */
  step(enemies: readonly Enemy[]): void {
    const { flying } = this;
    // Whatever a hit adds waits for the next step.
    const count = flying.length;
    let kept = 0;
    for (let i = 0; i < count; i++) {
      const flight = flying[i]!;
      flight.life -= 1;
      if (flight.life <= 0) continue;
      flying[kept++] = flight;
      MOVES[flight.kind](flight, enemies);
      flight.turn += flight.spin;
      flight.trail.push(flight.x, flight.y);
      if (flight.trail.length > 2 * TRAIL[flight.kind]) flight.trail.splice(0, 2);
      shed(flight, this.particles);
    }
    flying.copyWithin(kept, count);
    flying.length -= count - kept;
  }

  draw(layers: SkillDrawings["layers"], originX: number, originY: number): void {
    for (const flight of this.flying) drawFlight(flight, layers, originX, originY);
  }

  clear(): void {
    this.flying.length = 0;
  }
}

const advance = (flight: SkillProjectile): void => {
  flight.x += flight.speed * Math.cos(flight.angle);
  flight.y += flight.speed * Math.sin(flight.angle);
};

const MOVES: Readonly<Record<FlightKind, (flight: SkillProjectile, enemies: readonly Enemy[]) => void>> = {
  /** Right through whom it bites, and on. */
  beetle: advance,
  stone: (flight) => {
    advance(flight);
    flight.speed -= 0.1;
  },
  /** It stays with whom it has reached, and swings. */
  bell: (flight) => {
    const dx = flight.targetX - flight.x;
    const dy = flight.targetY - flight.y;
    flight.turn += 0.1;
    if (Math.hypot(dx, dy) <= 5) return;
    flight.angle = Math.atan2(dy, dx);
    advance(flight);
  },
  arrow: (arrow, enemies) => {
    if (arrow.life > ARROW.BLIND_LIFE) seek(arrow, enemies);
    advance(arrow);
    const touched = enemies.find(
      (enemy) => enemy.isAlive && !arrow.struck.has(enemy.id) && isNear(enemy, arrow.x, arrow.y, ARROW.REACH),
    );
    if (!touched) return;
    arrow.struck.add(touched.id);
    arrow.hitsLeft -= 1;
    if (arrow.hitsLeft <= 0) arrow.life = 0;
    arrow.onHit?.(touched);
  },
};

/** Turns towards the nearest enemy in sight, also towards one that it has struck. */
function seek(arrow: SkillProjectile, enemies: readonly Enemy[]): void {
  const nearest = nearestOf(enemies, arrow.x, arrow.y, ARROW.SIGHT);
  if (!nearest) return;
  const wanted = Math.atan2(nearest.worldY - arrow.y, nearest.worldX - arrow.x) - arrow.angle;
  const turn = Math.atan2(Math.sin(wanted), Math.cos(wanted));
  arrow.angle += Math.max(-ARROW.TURN, Math.min(ARROW.TURN, turn));
}

/** What falls off on the way. */
function shed({ kind, isEvolved, x, y, life, maxLife }: SkillProjectile, particles: SkillParticles): void {
  const chance = between(0, 1);
  if (kind === "beetle" && isEvolved && life < 0.7 * maxLife && between(0, 1) < 0.25)
    for (let i = 0; i < 3; i++) particles.emit(x + around(16), y + around(16), 0x8df06a, "poison");
  if (kind === "beetle" && chance < (isEvolved ? 0.45 : 0.3)) particles.emit(x, y, 0x5be35b, "poison");
  else if (kind === "stone" && chance < (isEvolved ? 0.35 : 0.2)) particles.emit(x, y, 0x8b7355, "default");
  else if (kind === "bell" && chance < (isEvolved ? 0.25 : 0.2))
    particles.emit(x, y, isEvolved ? 0xbb86fc : 0xffd700, "holy");
  if (isLanding({ kind, isEvolved, life }))
    for (let i = 0; i < 3; i++) particles.emit(x + around(10), y + around(10), 0x8b7355, "earth");
}
