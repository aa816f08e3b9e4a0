import { heal } from "../../../combat/health";
import { isNear, nearestOf } from "../../../combat/target";
import { randomBetween } from "../../../core/random";
import { isEnemy, strike, withBoss } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { SkillTarget } from "../../skill-types";
import type { Cast } from "../cast";
import { linger } from "../lingering";

const STEP_MS = 16;
const SIGHT = 200;
const ARM = 30;
const REST_MS = 700;
const KNOCKBACK = 15;
/** A spirit without prey comes to the player as near as this. */
const COMPANY = 60;
/** So far from the middle of their prey they keep, each on a side of its own: they surround it and don't hide it. */
const APART = 25;
const NEXT_SIDE = 2.4;

interface Spirit {
  x: number;
  y: number;
  /** From which side it strikes, in radians. */
  readonly side: number;
  /** Which way it looks, and how fast it turns there: -1 is left. */
  facing: number;
  restMs: number;
  /** 1 at a strike, then less and less. */
  rage: number;
}

/** The spirits that a soul banner calls. They hunt by themselves, and only time ends them. */
export class SkillSpecialHandler {
  constructor(private readonly core: SkillSystemCore) {}

  /** Always succeeds: spirits wait for prey. */
  useMinionSkill(cast: Cast): boolean {
    const { config, level } = cast.skill;
    const count = (config.minionCount ?? 3) + Math.floor((level - 1) / 2);
    for (let i = 0; i < (this.isHungry(cast) ? 2 * count : count); i++) {
      const x = cast.x + randomBetween(-30, 30);
      const y = cast.y + randomBetween(-30, 30);
      this.core.scheduleTimer(100 * i, () => this.summon(cast, x, y, NEXT_SIDE * i));
    }
    this.drawSummons(cast);
    return true;
  }

  /** The evolved banner of the second realm: twice as many, faster, and what they tear off heals the player. */
  private isHungry({ skill }: Cast): boolean {
    return skill.config.id === "lianqi_soul_banner" && skill.isEvolved;
  }

  private summon(cast: Cast, x: number, y: number, side: number): void {
    const lifeMs = cast.skill.config.minionDuration ?? 10_000;
    const spirit: Spirit = { x, y, side, facing: -1, restMs: 0, rage: 0 };
    linger(this.core, {
      stepMs: STEP_MS,
      step: (ageMs) => {
        this.live(cast, spirit);
        return ageMs < lifeMs;
      },
      draw: (_, originX, originY, ageMs) => this.draw(cast, spirit, originX, originY, ageMs, lifeMs),
    });
  }

  private live(cast: Cast, spirit: Spirit): void {
    const { core } = this;
    spirit.rage *= 0.9;
    const target = nearestOf(withBoss(core, core.enemies), spirit.x, spirit.y, SIGHT);
    const { worldX, worldY } = target ?? core.player;
    if (Math.abs(worldX - spirit.x) > 3) spirit.facing = Math.sign(worldX - spirit.x);
    if (!target) {
      if (Math.hypot(worldX - spirit.x, worldY - spirit.y) > COMPANY) float(spirit, worldX, worldY, 2);
      return;
    }
    const isInReach = isNear(target, spirit.x, spirit.y, ARM);
    const [atX, atY] = [worldX + APART * Math.cos(spirit.side), worldY + APART * Math.sin(spirit.side)];
    float(spirit, atX, atY, this.isHungry(cast) ? 3.5 : 3);
    spirit.restMs -= STEP_MS;
    if (!isInReach || spirit.restMs > 0) return;
    strike(core, target, cast.damage, spirit.x, spirit.y, isEnemy(target) ? KNOCKBACK : 0, "dark");
    spirit.restMs = REST_MS;
    spirit.rage = 1;
    this.drawClaws(worldX, worldY, cast.skill.isEvolved);
    if (this.isHungry(cast)) this.feed(Math.floor(0.1 * cast.damage), target);
  }

  private feed(amount: number, { worldX, worldY }: SkillTarget): void {
    if (amount <= 0) return;
    heal(amount);
    const { drawings, player } = this.core;
    drawings.add(worldX, worldY, 500, (above, x, y, progress) => {
      const [dx, dy] = [player.worldX - worldX, player.worldY - worldY];
      for (let i = 0; i < 4; i++) {
        const way = Math.min(1, Math.max(0, 1.4 * progress - 0.1 * i));
        const bow = 20 * Math.sin(Math.PI * way);
        above.stamp("dot", x + dx * way, y + dy * way - bow, 7, 0xff3b4a, 1 - progress ** 4);
      }
    });
  }

  private draw(
    { skill }: Cast,
    { x, y, facing, rage }: Spirit,
    originX: number,
    originY: number,
    ageMs: number,
    lifeMs: number,
  ): void {
    const { above, light } = this.core.drawings.layers;
    const { isEvolved, config } = skill;
    const fade = Math.min(1, ageMs / 250, Math.max(0, lifeMs - ageMs) / 400);
    const size = (isEvolved ? 46 : 38) * (1 + 0.25 * rage);
    const atX = x + originX;
    const atY = y + originY + 4 * Math.sin(0.005 * ageMs + x);
    const glow = isEvolved ? 0x00d878 : config.visualEffect.color;
    light.stamp("glow", atX, atY, 1.7 * size, glow, (0.5 + 0.4 * rage) * fade);
    const color = isEvolved ? 0xb4ffd8 : 0xe4d8ff;
    // The picture looks to the left; a negative width turns it around.
    stamp(above, "ghost", atX, atY, facing > 0 ? -size : size, color, 0.88 * fade, -0.15 * facing, size);
  }

  /** The banner's pole shoots up behind the player and lets them out. */
  private drawSummons({ skill, x, y }: Cast): void {
    const { ground, light } = this.core.drawings.layers;
    const color = skill.isEvolved ? 0x00d878 : 0x8a5cff;
    this.core.drawings.add(x, y, 560, (_, atX, atY, progress) => {
      const fade = 1 - progress;
      ground.ring(atX, atY, 80 * progress, 2 + 4 * fade, color, fade);
      stamp(ground, "swirl", atX, atY, 60 + 90 * progress, color, 0.7 * fade, -4 * progress);
      const height = 120 * Math.min(1, 4 * progress);
      light.line(atX, atY, atX, atY - height, 20 * fade, color, 0.8 * fade, 0, 6 * fade);
    });
  }

  private drawClaws(x: number, y: number, isEvolved: boolean): void {
    const color = isEvolved ? 0x7dffb8 : 0xc8a8ff;
    this.core.drawings.add(x, y, 200, (above, atX, atY, progress) => {
      for (const off of [-9, 0, 9])
        above.stamp("stroke", atX + off, atY, 38, color, 1 - progress, 1.9, 8 * (1 - progress));
    });
  }
}

function float(spirit: Spirit, x: number, y: number, speed: number): void {
  const [dx, dy] = [x - spirit.x, y - spirit.y];
  const distance = Math.hypot(dx, dy);
  const step = Math.min(1, speed / Math.max(1, distance));
  spirit.x += dx * step;
  spirit.y += dy * step;
}
