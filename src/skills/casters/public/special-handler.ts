/*
 * Calls spirits that hunt in loops of their own until their time is up. A cast schedules them a
 * tenth of a second apart, and each gets a state object that the step callback changes and the
 * draw callback only reads. In each step a spirit looks for the nearest target, floats towards it
 * and strikes if it is near and rested; without one it returns to the player. The skill's id and
 * evolution decide the number, the speed, the looks and what a strike brings besides damage.
 */
import { heal } from "../../../combat/health";
import { isNear, nearestOf } from "../../../combat/target";
import { randomBetween } from "../../../core/random";
import { around, between } from "../../../effects/flicker";
import { isEnemy, strike, withBoss } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { SkillTarget } from "../../skill-types";
import type { Cast } from "../cast";
import { flashField } from "../flash-field";
import { linger } from "../lingering";

/**
 * The length of one step. The rest is counted down by the same amount, so loop and countdown must
 * agree. Speeds are units per step: 3 of them make about 188 a second.
 */
const STEP_MS = 16;
const SIGHT = 200;
const ARM = 30;
const REST_MS = 700;
const KNOCKBACK = 15;
/** A spirit without prey comes to the player as near as this. */
const COMPANY = 60;
/** Between one image of its trail and the next. */
const TRAIL_STEPS = 4;

interface Spirit {
  x: number;
  y: number;
  /** Which way it looks, and how fast it turns there: -1 is left. */
  facing: number;
  /**
   * Time left until it may strike again. It runs down only while there is a target, and may fall
   * below zero.
   */
  restMs: number;
  /** 1 at a strike, then less and less. */
  rage: number;
  /** Where it was in the last steps, the newest last: x and y by turns. */
  readonly trail: number[];
}

/** How a kind of spirit looks. */
interface Look {
  readonly body: number;
  readonly glow: number;
  readonly claws: number;
}

const GREEN: Look = { body: 0xb4ffd8, glow: 0x00ff88, claws: 0x7dffb8 };
const VIOLET: Look = { body: 0xdcb8ff, glow: 0x8a2be2, claws: 0xb05cff };

/** The spirits that a soul banner calls. They hunt by themselves, and only time ends them. */
export class SkillSpecialHandler {
  constructor(private readonly core: SkillSystemCore) {}

  /** Always succeeds: spirits wait for prey. */
  useMinionSkill(cast: Cast): boolean {
    const { config, level } = cast.skill;
    // One more for every two levels: 3 at level 1, 4 at level 3, 5 at level 5. The hungry banner
    // doubles the result, to 6, 8 and 10.
    const count = (config.minionCount ?? 3) + Math.floor((level - 1) / 2);
    for (let i = 0; i < (this.isHungry(cast) ? 2 * count : count); i++) {
      // The spot is chosen at the cast, so a spirit that comes later appears there even if the
      // player has walked on.
      const x = cast.x + randomBetween(-30, 30);
      const y = cast.y + randomBetween(-30, 30);
      this.core.scheduleTimer(100 * i, () => this.summon(cast, x, y));
    }
    if (this.isHungry(cast)) {
      this.drawSummons(cast);
      flashField(this.core, 0x500078, 100);
      this.core.scene.shakeView(200, 0.005);
    }
    return true;
  }

  /** The evolved banner of the second realm: twice as many, faster, and what they tear off heals the player. */
  private isHungry(cast: Cast): boolean {
    return isGhost(cast) && cast.skill.isEvolved;
  }

  private lookOf(cast: Cast): Look {
    // This must come first, since a hungry banner is evolved as well and would otherwise turn
    // green.
    if (this.isHungry(cast)) return VIOLET;
    if (cast.skill.isEvolved) return GREEN;
    const { color } = cast.skill.config.visualEffect;
    return { body: isGhost(cast) ? 0xddccff : 0xffffff, glow: color, claws: color };
  }

  private summon(cast: Cast, x: number, y: number): void {
    const lifeMs = cast.skill.config.minionDuration ?? 10_000;
    const spirit: Spirit = { x, y, facing: -1, restMs: 0, rage: 0, trail: [] };
    linger(this.core, {
      stepMs: STEP_MS,
      step: (ageMs) => {
        // The age is checked before the spirit lives its step, so it can't strike once its time is
        // up.
        if (ageMs >= lifeMs) {
          if (this.isHungry(cast)) this.drawDissipation(spirit);
          return false;
        }
        this.live(cast, spirit);
        return true;
      },
      draw: (_, originX, originY, ageMs) => this.draw(cast, spirit, originX, originY, ageMs, lifeMs),
    });
  }

  private live(cast: Cast, spirit: Spirit): void {
    const { core } = this;
    spirit.rage *= 0.9;
    spirit.trail.push(spirit.x, spirit.y);
    // Two numbers leave at the front together, or x and y would change places. Three images need
    // 24 numbers, the last 12 steps; with no images the pair just added goes at once and the trail
    // stays empty.
    if (spirit.trail.length > 2 * TRAIL_STEPS * this.trailOf(cast)) spirit.trail.splice(0, 2);
    // Looks among the enemies of the core as they are now, not those of the cast, so later
    // arrivals are prey too.
    const target = nearestOf(withBoss(core, core.enemies), spirit.x, spirit.y, SIGHT);
    const { worldX, worldY } = target ?? core.player;
    // Within 3 units it keeps its facing. Otherwise it would flip to and fro right above its goal,
    // and an exact match would set the facing to 0.
    if (Math.abs(worldX - spirit.x) > 3) spirit.facing = Math.sign(worldX - spirit.x);
    if (!target) {
      if (Math.hypot(worldX - spirit.x, worldY - spirit.y) > COMPANY) float(spirit, worldX, worldY, 2);
      return;
    }
    // Measured before the move, so a spirit that arrives in this step can strike in the next one
    // at the earliest.
    const isInReach = isNear(target, spirit.x, spirit.y, ARM);
    float(spirit, worldX, worldY, this.isHungry(cast) ? 3.5 : 3);
    spirit.restMs -= STEP_MS;
    if (!isInReach || spirit.restMs > 0) return;
    // A target that is not an ordinary enemy, such as the boss, is struck without being pushed.
    strike(core, target, cast.damage, spirit.x, spirit.y, isEnemy(target) ? KNOCKBACK : 0, "dark");
    // At 16 ms a step, 700 ms run out after 44 steps, so strikes on prey that stays in reach come
    // about 704 ms apart.
    spirit.restMs = REST_MS;
    spirit.rage = 1;
    this.drawClaws(worldX, worldY, this.lookOf(cast).claws);
    if (cast.skill.isEvolved && !isGhost(cast)) this.drawDrain(target, spirit);
    if (this.isHungry(cast)) this.feed(Math.floor(0.1 * cast.damage), target);
  }

  /** How many of its own images follow a spirit. */
  private trailOf(cast: Cast): number {
    if (this.isHungry(cast)) return 5;
    return cast.skill.isEvolved || isGhost(cast) ? 3 : 0;
  }

  /**
   * The healing counts at once, and the drops and the glow merely show it afterwards. The amount
   * is a tenth of the damage rounded down: 57 gives 5, while anything under 10 gives nothing and
   * draws nothing.
   */
  private feed(amount: number, { worldX, worldY }: SkillTarget): void {
    if (amount <= 0) return;
    heal(amount);
    const { drawings, player } = this.core;
    drawings.add(worldX, worldY, 500, (above, x, y, progress) => {
      // The player's place is read in each frame, so the drops still reach a player who runs away.
      const [dx, dy] = [player.worldX - worldX, player.worldY - worldY];
      for (let i = 0; i < 4; i++) {
        // Each drop sets out a little after the one before. The first arrives at a progress of
        // about 0.71, the fourth at about 0.93.
        const way = Math.min(1, Math.max(0, 1.4 * progress - 0.1 * i));
        const bow = 20 * Math.sin(Math.PI * way);
        above.stamp("dot", x + dx * way, y + dy * way - bow, 7, 0xff3b4a, 1 - progress ** 4);
      }
    });
    this.core.scheduleTimer(500, () =>
      drawings.follow(player, 200, (_, x, y, progress) => {
        drawings.layers.light.stamp("glow", x, y, 60, 0xff3b4a, 1 - progress);
        drawings.layers.light.stamp("glow", x, y, 32, 0xffb0c0, 1 - progress);
      }),
    );
  }

  private draw(
    cast: Cast,
    { x, y, facing, rage, trail }: Spirit,
    originX: number,
    originY: number,
    ageMs: number,
    lifeMs: number,
  ): void {
    const { above, light } = this.core.drawings.layers;
    const { isEvolved } = cast.skill;
    const { body, glow } = this.lookOf(cast);
    // Fades in over the first 250 ms and out over the last 400; the smallest of the three values
    // wins.
    const fade = Math.min(1, ageMs / 250, Math.max(0, lifeMs - ageMs) / 400);
    const size = (isEvolved ? 46 : 38) * (1 + 0.25 * rage);
    const atX = x + originX;
    const atY = y + originY + 4 * Math.sin(0.005 * ageMs + x);
    light.stamp("glow", atX, atY, 1.7 * size, glow, (0.5 + 0.4 * rage) * fade);
    for (let i = 1; 2 * TRAIL_STEPS * i <= trail.length; i++) {
      // Goes back four steps for each image. With 24 numbers the images start at 16, 8 and 0, and
      // a trail that is still short simply shows fewer.
      const from = trail.length - 2 * TRAIL_STEPS * i;
      const [ghostX, ghostY] = [trail[from]! + originX, trail[from + 1]! + originY];
      const width = facing > 0 ? -size : size;
      stamp(light, "ghost", ghostX, ghostY, width, glow, (0.5 / i) * fade, -0.15 * facing, size);
    }
    for (let i = 0; isEvolved && i < 2; i++) {
      const angle = 0.005 * ageMs + i * Math.PI;
      const [offX, offY] = [0.75 * size * Math.cos(angle), 0.35 * size * Math.sin(angle)];
      light.stamp("spark", atX + offX, atY + offY, 18, body, fade);
    }
    // The picture looks to the left; a negative width turns it around.
    stamp(above, "ghost", atX, atY, facing > 0 ? -size : size, body, 0.88 * fade, -0.15 * facing, size);
    if (!this.isHungry(cast)) return;
    // Its eyes burn, now more, now less.
    const flicker = 0.7 + 0.3 * Math.sin(0.03 * ageMs);
    for (const side of [-0.13, 0.14]) {
      const [eyeX, eyeY] = [atX - facing * side * size, atY - 0.16 * size];
      light.stamp("glow", eyeX, eyeY, 0.4 * size, 0xff2020, flicker * fade);
      above.stamp("dot", eyeX, eyeY, 0.12 * size, 0xff3030, flicker * fade);
    }
  }

  /** The banner's pole shoots up behind the player and lets them out. */
  private drawSummons({ x, y }: Cast): void {
    const { ground, light } = this.core.drawings.layers;
    const color = VIOLET.glow;
    this.core.drawings.add(x, y, 560, (_, atX, atY, progress) => {
      const fade = 1 - progress;
      ground.ring(atX, atY, 80 * progress, 2 + 4 * fade, color, fade);
      stamp(ground, "swirl", atX, atY, 60 + 90 * progress, color, 0.7 * fade, -4 * progress);
      const height = 120 * Math.min(1, 4 * progress);
      light.line(atX, atY, atX, atY - height, 20 * fade, color, 0.8 * fade, 0, 6 * fade);
    });
  }

  /** What it tears out of its prey runs along a thread to it. */
  private drawDrain({ worldX, worldY }: SkillTarget, spirit: Spirit): void {
    this.core.drawings.add(worldX, worldY, 192, (above, x, y, progress) => {
      // The start stays where the prey was struck, while the end is read in each frame and so
      // follows the spirit.
      const [toX, toY] = [x + spirit.x - worldX, y + spirit.y - worldY];
      above.line(x, y, toX, toY, 5, 0xff3b4a, 0.9 * (1 - progress));
      above.line(x, y, toX, toY, 2, 0x7dffb8, 1 - progress);
    });
  }

  /** Wisps rise where it ends. */
  private drawDissipation({ x, y }: Spirit): void {
    // Drawn by chance once, before the drawing begins; inside the callback the wisps would jitter.
    const wisps = Array.from({ length: 5 }, () => ({
      aside: around(14),
      drift: around(10),
      rise: between(35, 70),
    }));
    const { light } = this.core.drawings.layers;
    this.core.drawings.add(x, y, 430, (_, atX, atY, progress) => {
      for (const { aside, drift, rise } of wisps)
        light.stamp(
          "glow",
          atX + aside + drift * progress,
          atY - rise * progress,
          20,
          0x7dffb8,
          1 - progress,
        );
    });
  }

  private drawClaws(x: number, y: number, color: number): void {
    this.core.drawings.add(x, y, 200, (above, atX, atY, progress) => {
      for (const off of [-9, 0, 9])
        above.stamp("stroke", atX + off, atY, 38, color, 1 - progress, 1.9, 8 * (1 - progress));
    });
  }
}

/** The second realm's banner calls ghosts of another kind. */
const isGhost = ({ skill }: Cast): boolean => skill.config.id === "lianqi_soul_banner";

/**
 * Moves it by at most speed units. From 100 away at speed 3 it covers 3 percent of the way; from 2
 * away the share is capped at 1, so it lands on the point instead of passing it. The lower bound
 * of 1 avoids a division by zero when it is already there.
 */
function float(spirit: Spirit, x: number, y: number, speed: number): void {
  const [dx, dy] = [x - spirit.x, y - spirit.y];
  const distance = Math.hypot(dx, dy);
  const step = Math.min(1, speed / Math.max(1, distance));
  spirit.x += dx * step;
  spirit.y += dy * step;
}
