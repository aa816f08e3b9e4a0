import type { Enemy } from "../../../battle/enemies/enemy";
import { isNear, isStillAlive, nearestOf, type RememberedTarget, remember } from "../../../combat/target";
import { strike } from "../../hits/strike";
import type { SkillDrawings } from "../../looks/skill-drawings";
import { stamp } from "../../looks/skill-stamps";
import type { PublicSkillInstance, SkillTarget } from "../../skill-types";
import type { CasterKit } from "../cast";
import { streak } from "../streak";

/** How much farther than the skill reaches. */
const MASTER_SIGHT = 1.5;
const KNOCKBACK = 25;
const REST_MS = 800;
const EVOLVED_SWORDS = 9;
/** Where a sword strikes, and where it is home again. */
const AT_TARGET = 10;
const AT_HOME = 15;
/** Pixels for each 1/60 s. On its way home a sword is faster than the player by so much, however fast they run. */
const SPEED = { plain: 8, evolved: 16, home: 6 };
/** Radians for each millisecond. */
const CIRCLE = { radius: 50, pace: 0.003 };
/** The evolved swords fly in three circles of three, the middle one against the others. */
const FORMATION = [
  { radius: 35, pace: 0.004, color: 0x00ced1 },
  { radius: 55, pace: -0.003, color: 0x4f7dff },
  { radius: 80, pace: 0.005, color: 0x00ffff },
] as const;

interface FlyingSword {
  x: number;
  y: number;
  /** Where it points. */
  angle: number;
  /** Its place on its circle, which waits while it is out. */
  seat: number;
  state: "orbiting" | "attacking" | "returning";
  prey: RememberedTarget<SkillTarget> | undefined;
  restMs: number;
}

/** Swords that circle the player and dart at one target after the other. Places are the world's. */
export class FlyingSwords {
  private readonly swords: FlyingSword[] = [];
  private damage = 1;
  private range = 0;
  private isEvolved = false;
  /** For how long the circles have turned. */
  private turnedMs = 0;

  constructor(private readonly kit: CasterKit) {
    const { drawings } = kit.core;
    drawings.others.add(0, 0, Number.POSITIVE_INFINITY, (_, x, y) => this.draw(drawings.layers, x, y));
  }

  /** Each cast says how many there should be and how hard they strike; none ever leaves. */
  summon({ config, level, isEvolved }: PublicSkillInstance, damage: number): void {
    const wanted = isEvolved ? EVOLVED_SWORDS : (config.minionCount ?? 1) + level - 1;
    this.isEvolved = isEvolved;
    this.damage = damage;
    this.range = config.range;
    const { worldX: x, worldY: y } = this.kit.core.player;
    while (this.swords.length < wanted) {
      const seat = (2 * Math.PI * this.swords.length) / wanted;
      this.swords.push({ x, y, angle: seat, seat, state: "orbiting", prey: undefined, restMs: 0 });
    }
  }

  update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.turnedMs += elapsedMs;
    this.swords.forEach((sword, i) => {
      sword.restMs -= elapsedMs;
      if (sword.state === "orbiting") this.circle(sword, i, elapsedMs, enemies);
      else if (sword.state === "attacking") this.attack(sword, elapsedMs, enemies);
      else this.goHome(sword, elapsedMs);
    });
  }

  private circle(sword: FlyingSword, index: number, elapsedMs: number, enemies: readonly Enemy[]): void {
    const { radius, pace } = this.isEvolved ? FORMATION[Math.min(2, Math.floor(index / 3))]! : CIRCLE;
    const { worldX, worldY } = this.kit.core.player;
    sword.seat += pace * elapsedMs;
    sword.x = worldX + radius * Math.cos(sword.seat);
    sword.y = worldY + radius * Math.sin(sword.seat);
    sword.angle = sword.seat + Math.PI / 2;
    if (sword.restMs > 0) return;
    const target = this.choose(enemies);
    if (!target) return;
    sword.prey = remember(target);
    sword.state = "attacking";
  }

  /** Seen from the player: the boss before everybody else, then the nearest. */
  private choose(enemies: readonly Enemy[]): SkillTarget | undefined {
    const { core } = this.kit;
    const { boss } = core;
    const { worldX, worldY } = core.player;
    const sight = this.range * (core.hasCombo("flying_sword_master") ? MASTER_SIGHT : 1);
    if (boss?.isAlive && isNear(boss, worldX, worldY, sight)) return boss;
    return nearestOf(enemies, worldX, worldY, sight);
  }

  private attack(sword: FlyingSword, elapsedMs: number, enemies: readonly Enemy[]): void {
    const { prey } = sword;
    if (!prey || !isStillAlive(prey)) {
      sword.prey = undefined;
      sword.state = "returning";
      return;
    }
    const { target } = prey;
    if (!isNear(target, sword.x, sword.y, AT_TARGET)) {
      const speed = this.isEvolved ? SPEED.evolved : SPEED.plain;
      if (this.kit.core.hasCombo("flying_sword_master")) this.leaveTrail(sword);
      moveTowards(sword, target.worldX, target.worldY, speed, elapsedMs);
      return;
    }
    const { core } = this.kit;
    const { x, y } = sword;
    strike(core, target, this.damage, x, y, KNOCKBACK, "sword");
    this.drawCut(sword);
    if (core.hasCombo("flying_sword_master")) core.drawings.addRing(x, y, 5, 40, 0x87ceeb);
    core.comboEffects.onSwordHit(target, this.damage, enemies, x, y);
    sword.restMs = REST_MS;
    sword.prey = undefined;
    sword.state = "returning";
  }

  private goHome(sword: FlyingSword, elapsedMs: number): void {
    const { worldX, worldY, velocityX, velocityY } = this.kit.core.player;
    const homeX = worldX + CIRCLE.radius * Math.cos(sword.seat);
    const homeY = worldY + CIRCLE.radius * Math.sin(sword.seat);
    if (Math.hypot(homeX - sword.x, homeY - sword.y) > AT_HOME)
      moveTowards(sword, homeX, homeY, SPEED.home + Math.hypot(velocityX, velocityY) / 60, elapsedMs);
    else sword.state = "orbiting";
  }

  /** A master's swords write their way into the air. */
  private leaveTrail({ x, y, angle }: FlyingSword): void {
    this.kit.core.drawings.add(x, y, 200, (layer, atX, atY, progress) =>
      layer.stamp("stroke", atX, atY, 26, 0x87ceeb, 0.6 * (1 - progress), angle, 6),
    );
  }

  private drawCut({ x, y, angle }: FlyingSword): void {
    const { drawings } = this.kit.core;
    const { light } = drawings.layers;
    const reach = this.isEvolved ? 76 : 54;
    drawings.add(x, y, 180, (_, atX, atY, progress) => {
      const fade = 1 - progress;
      for (const turn of this.isEvolved ? [0.5, -0.5] : [0.5])
        light.stamp(
          "stroke",
          atX,
          atY,
          reach * (0.6 + 0.6 * progress),
          0x9ff4ff,
          fade,
          angle + turn,
          13 * fade,
        );
    });
  }

  private draw({ ground, above, light }: SkillDrawings["layers"], originX: number, originY: number): void {
    if (this.swords.length === 0) return;
    const { worldX, worldY } = this.kit.core.player;
    if (this.isEvolved) {
      for (const { radius, color } of FORMATION)
        ground.ring(worldX + originX, worldY + originY, radius, 1.5, color, 0.3);
      // Each three swords of a circle are bound to each other.
      this.swords.forEach((sword, i) => {
        const first = 3 * Math.floor(i / 3);
        const next = this.swords[first + ((i - first + 1) % 3)];
        const { color } = FORMATION[first / 3] ?? FORMATION[2];
        if (next)
          ground.line(
            sword.x + originX,
            sword.y + originY,
            next.x + originX,
            next.y + originY,
            1.5,
            color,
            0.5,
          );
      });
      const turned = 0.001 * this.turnedMs;
      stamp(ground, "trigrams", worldX + originX, worldY + originY, 170, 0x4fd8ff, 0.22, turned);
    }
    const size = this.isEvolved ? 50 : 42;
    for (const { x, y, angle, state } of this.swords) {
      const [atX, atY] = [x + originX, y + originY];
      const isFast = state === "attacking";
      streak(light, atX, atY, angle, isFast ? 90 : 34, isFast ? 14 : 9, 0x00c8e8, isFast ? 0.9 : 0.45);
      light.stamp("glow", atX, atY, 1.3 * size, 0x00b8d8, isFast ? 0.7 : 0.4, angle, 0.6 * size);
      stamp(above, "sword", atX, atY, size, isFast ? 0xffffff : 0xe4f4ff, 1, angle);
    }
  }
}

/** It never flies past its aim, however long the frame was. */
function moveTowards(sword: FlyingSword, x: number, y: number, speed: number, elapsedMs: number): void {
  const [dx, dy] = [x - sword.x, y - sword.y];
  const distance = Math.hypot(dx, dy);
  sword.angle = Math.atan2(dy, dx);
  const step = Math.min(1, (speed * elapsedMs * 60) / 1000 / Math.max(1, distance));
  sword.x += dx * step;
  sword.y += dy * step;
}
