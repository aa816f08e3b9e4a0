/*
 * Draws the lasting auras of evolved passives around the player and the short bursts that go with
 * them. The constructor registers one drawing without end, which paints whatever the last update
 * stored: position, flags, enemies and age. The trigger methods either restart a flash timer,
 * which that drawing reads and update runs down, or add a drawing of their own that fades by
 * itself. Until the first update there are no flags and the lasting drawing shows nothing.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { easeOutSoftly } from "../../core/easing";
import { anyAngle, around, between } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { SkillDrawings } from "../looks/skill-drawings";
import { stamp } from "../looks/skill-stamps";
import type { EvolvedPassiveFlags } from "../looks/skill-visual-system";

type Layers = SkillDrawings["layers"];

const FULL = 2 * Math.PI;
const FLASH_MS = 200;
const GOLD = 0xffd700;
const WATER = 0x4fc3f7;
const STARRY = 0x9c27b0;
const MASTERY = 0x00bcd4;
const RIPPLE_EVERY_MS = 200;
const SHADE_EVERY_MS = 150;

/**
 * How passive skills show around the player once they have evolved, and what bursts where they act. All of it lies
 * under the hero, so what belongs close to the body keeps just beside it.
 */
export class EvolvedPassiveAuras {
  private flags: EvolvedPassiveFlags | undefined;
  private enemies: readonly Enemy[] = [];
  /**
   * One object for the whole life of the auras, changed in place: glows that follow the player
   * hold on to it and would stay behind if it were replaced.
   */
  private readonly player = { worldX: 0, worldY: 0 };
  private ageMs = 0;
  private rippleMs = 0;
  private shadeMs = 0;
  private ironFlashMs = 0;
  private masteryFlashMs = 0;
  /**
   * Matters only while the flash runs; at rest the ring takes the default colour.
   */
  private masteryColor = MASTERY;

  constructor(private readonly drawings: SkillDrawings) {
    // Placed at the world's origin, so the coordinates handed to the callback are the shift from
    // world to screen, which draw adds to each place.
    drawings.add(0, 0, Number.POSITIVE_INFINITY, (_, originX, originY) => this.draw(originX, originY));
  }

  update(
    x: number,
    y: number,
    elapsedMs: number,
    flags: EvolvedPassiveFlags,
    enemies: readonly Enemy[],
  ): void {
    const { player } = this;
    // Compared with the place of the last update, so this must come before the player is moved
    // below. Shifts of up to half a unit count as standing.
    const hasMoved = Math.abs(x - player.worldX) > 0.5 || Math.abs(y - player.worldY) > 0.5;
    // In the first update the stored place is still 0, 0 and the way from there is no walk; the
    // missing old flags tell of that.
    if (flags.lightnessSkill && hasMoved && this.flags) this.leaveSteps(x, y, elapsedMs);
    Object.assign(player, { worldX: x, worldY: y });
    this.flags = flags;
    this.enemies = enemies;
    this.ageMs += elapsedMs;
    // Stops at 0, because the strength of a flash is this rest divided by its full length and must
    // not turn negative.
    this.ironFlashMs = Math.max(0, this.ironFlashMs - elapsedMs);
    this.masteryFlashMs = Math.max(0, this.masteryFlashMs - elapsedMs);
  }

  /** The evolved lightness skill: rings as on water and faint afterimages where the player walks. */
  private leaveSteps(x: number, y: number, elapsedMs: number): void {
    const { drawings } = this;
    // Both clocks run only during steps, so they pause while the player stands and go on from
    // there.
    this.rippleMs += elapsedMs;
    this.shadeMs += elapsedMs;
    if (this.rippleMs > RIPPLE_EVERY_MS) {
      // Subtracting instead of setting to 0 keeps the rhythm: with steps of 16 ms the ring comes
      // at 208, and 8 ms count towards the next. One call leaves at most one ring, however long it
      // lasted.
      this.rippleMs -= RIPPLE_EVERY_MS;
      drawings.add(
        x,
        y + 10,
        283,
        (ground, atX, atY, progress) =>
          ground.ring(atX, atY, 3 + 17 * progress, 1.5, WATER, 0.4 - 0.34 * progress),
        "ground",
      );
    }
    if (this.shadeMs > SHADE_EVERY_MS) {
      this.shadeMs -= SHADE_EVERY_MS;
      drawings.add(x, y, 400, (layer, atX, atY, progress) => {
        const alpha = 0.2 * (1 - progress);
        layer.stamp("disc", atX, atY, 20, WATER, alpha);
        layer.stamp("disc", atX, atY + 5, 24, WATER, alpha, 0, 12);
      });
    }
  }

  triggerIronShirtHitFlash(): void {
    // A new hit restarts the flash and doesn't lengthen it. It is seen only while the iron shirt's
    // flag is set, since only the bell reads it.
    this.ironFlashMs = FLASH_MS;
  }

  triggerMasterySkillFlash(color = MASTERY): void {
    this.masteryFlashMs = FLASH_MS;
    this.masteryColor = color;
  }

  triggerBloodBurst(x: number, y: number): void {
    // Rolled once, outside the callback: rolled in each frame, the drops would jump about instead
    // of flying.
    const drops = Array.from({ length: 4 }, () => [anyAngle(), between(17, 42), between(2, 4)] as const);
    this.drawings.add(x, y, 400, (layer, atX, atY, progress) => {
      const grown = easeOutSoftly(progress);
      layer.stamp("disc", atX, atY, 60 * grown, 0xb71c1c, 0.45 * (1 - progress));
      for (const [angle, reach, size] of drops) {
        const away = reach * grown;
        // A drop shrinks to a fifth on its way: one of size 3 goes from 9 to 1.8.
        layer.stamp(
          "dot",
          atX + away * Math.cos(angle),
          atY + away * Math.sin(angle),
          3 * size * (1 - 0.8 * progress),
          0xd32f2f,
          0.9 * (1 - progress),
        );
      }
    });
  }

  /** Around the player, when a kill has healed them. */
  triggerBloodHealGlow(): void {
    this.glow(0xf44336, 60, 260);
  }

  triggerTurtleHealParticles(x: number, y: number): void {
    this.glow(0x00ff7f, 80, 500);
    for (let i = 0; i < 5; i++) {
      const [offX, rise, size] = [around(16), between(24, 40), between(9, 14)];
      this.drawings.add(x + offX, y - 5, 800, (_, atX, atY, progress) => {
        const { light } = this.drawings.layers;
        light.stamp("spark", atX, atY - rise * progress, size, 0x7dffb8, 1 - progress);
      });
    }
  }

  private glow(color: number, size: number, lifeMs: number): void {
    const { light } = this.drawings.layers;
    // Bound to the stored player, so the glow moves along when update changes the place.
    this.drawings.follow(this.player, lifeMs, (_, x, y, progress) =>
      light.stamp("glow", x, y, size, color, 0.8 * (1 - progress)),
    );
  }

  triggerArmorBreakHit(x: number, y: number): void {
    const count = 5;
    // Five shards leave 72 degrees apart, each turned a little by chance, so that they spread to
    // all sides without looking regular.
    const shards = Array.from({ length: count }, (_, i) => ({
      angle: (i * FULL) / count + around(0.25),
      reach: between(24, 42),
      spin: around(1.5),
      size: between(6, 9),
    }));
    this.drawings.add(x, y, 300, (layer, atX, atY, progress) => {
      // The flash fades five times as fast as the shards and is gone after 60 of the 300 ms.
      // Without the lower bound its alpha would become negative.
      layer.stamp("disc", atX, atY, 36, 0xdaa520, 0.4 * Math.max(0, 1 - 5 * progress));
      for (const { angle, reach, spin, size } of shards) {
        const away = reach * progress;
        const [shardX, shardY] = [atX + away * Math.cos(angle), atY + away * Math.sin(angle)];
        layer.stamp("diamond", shardX, shardY, size, 0xa9a9b0, 0.8 * (1 - progress), angle + spin * progress);
      }
    });
  }

  /** It stays on the ground for a while. */
  triggerArmorCrack(x: number, y: number): void {
    // Chosen once, so the crack keeps its direction for as long as it lies there.
    const turned = anyAngle();
    this.drawings.add(
      x,
      y,
      2000,
      (ground, atX, atY, progress) =>
        stamp(ground, "fissures", atX, atY, 26, 0x8a8a8a, 0.5 * (1 - progress), turned),
      "ground",
    );
  }

  private draw(originX: number, originY: number): void {
    const { flags, drawings } = this;
    if (!flags) return;
    const { layers } = drawings;
    // From here on x and y are screen coordinates. Only the stars also need the shift itself, to
    // place the enemies.
    const [x, y] = [this.player.worldX + originX, this.player.worldY + originY];
    if (flags.spiritGathering) this.drawHeavenAndEarth(layers, x, y);
    if (flags.starAbsorption) this.drawStars(layers, x, y, originX, originY);
    if (flags.skillMastery) this.drawMastery(layers, x, y);
    if (flags.turtleBreath) this.drawShell(layers, x, y, flags.turtleBreathLowHp);
    if (flags.bloodThirst) this.drawBlood(layers, x, y, flags.bloodThirstStacks);
    if (flags.ironShirt) this.drawBell(layers, x, y);
  }

  private drawHeavenAndEarth({ ground }: Layers, x: number, y: number): void {
    const phase = 0.003 * this.ageMs;
    // The circle breathes between 72 and 88. The alpha swings at 0.7 of that pace, so the two
    // don't keep step.
    const radius = 80 + 8 * Math.sin(phase);
    const alpha = 0.08 + 0.04 * Math.sin(0.7 * phase);
    ground.stamp("disc", x, y, 2 * radius, 0x7c4dff, 0.4 * alpha);
    ground.ring(x, y, radius, 1.5, 0x7c4dff, alpha + 0.05);
  }

  /** Slow orbits around the player, in which enemies glow now and then. */
  private drawStars(
    { ground, above, light }: Layers,
    x: number,
    y: number,
    originX: number,
    originY: number,
  ): void {
    const { ageMs } = this;
    const phase = 0.002 * ageMs;
    const reach = 60 + 8 * Math.sin(phase);
    ground.stamp("disc", x, y, 1.4 * reach, STARRY, 0.04);
    for (let i = 0; i < 3; i++) {
      // The three orbits start a third of a turn apart. Width and height sway at different paces,
      // so the ellipses keep changing their shape.
      const turned = phase / 2 + (i * FULL) / 3;
      const [long, short] = [0.8 + 0.2 * Math.sin(1.3 * turned), 0.6 + 0.2 * Math.cos(0.9 * turned)];
      ground.stamp("thinRing", x, y, 2 * reach * long, STARRY, 0.1, 0.3 * turned, 2 * reach * short);
      const angle = 0.005 * ageMs + (i * FULL) / 3;
      const away = 34 + 6 * Math.sin(phase + 2 * i);
      light.stamp("spark", x + away * Math.cos(angle), y + away * Math.sin(angle), 12, 0xce93d8, 0.7);
    }
    // Enemies glow for the first 100 of every 300 ms: at an age of 650 the rest is 50 and they
    // show, at 750 it is 150 and they don't.
    if (ageMs % 300 >= 100) return;
    for (const { isAlive, worldX, worldY } of this.enemies) {
      // Both places are world coordinates here; the shift to the screen is added only for the
      // stamp. Enemies at 20 or nearer are left out, as are those at 90 or farther.
      const distance = Math.hypot(worldX - this.player.worldX, worldY - this.player.worldY);
      if (isAlive && distance > 20 && distance < 90)
        above.stamp("disc", worldX + originX, worldY + originY, 16, STARRY, 0.12);
    }
  }

  private drawMastery({ above, light }: Layers, x: number, y: number): void {
    const { ageMs, masteryFlashMs } = this;
    // Falls from 1 to 0 during the flash, and takes the ring from a width of 3.5 and an alpha of
    // 0.85 back to 1.5 and 0.25.
    const flash = masteryFlashMs / FLASH_MS;
    const radius = 34 + 4 * Math.sin(0.002 * ageMs);
    above.ring(x, y, radius, 1.5 + 2 * flash, flash > 0 ? this.masteryColor : MASTERY, 0.25 + 0.6 * flash);
    // Three dots ride on the ring at paces of their own, so the gaps between them keep changing.
    [0.003, 0.005, 0.004].forEach((pace, i) => {
      const angle = pace * ageMs + 2.5 * i;
      light.stamp("dot", x + radius * Math.cos(angle), y + radius * Math.sin(angle), 7, 0x8ff0ff, 0.8);
    });
  }

  /** Gold, and beating, when life runs low. */
  private drawShell({ above }: Layers, x: number, y: number, isLow: boolean): void {
    const color = isLow ? GOLD : 0x4f8f86;
    // Low life beats between 0.3 and 0.8; otherwise the shell keeps an even 0.4.
    const alpha = isLow ? 0.55 + 0.25 * Math.sin(0.006 * this.ageMs) : 0.4;
    for (let i = 0; i < 6; i++) {
      // Six plates stand 60 degrees apart, the first turned by 30, with their centres 31 away from
      // the player.
      const angle = (i * FULL) / 6 + Math.PI / 6;
      hexagon(above, x + 31 * Math.cos(angle), y + 31 * Math.sin(angle), 14, color, alpha);
    }
  }

  /** More drops once the next kill will heal. */
  private drawBlood({ above }: Layers, x: number, y: number, stacks: number): void {
    // No stacks give 3 drops, one gives 6, and more than one still 6.
    const drops = 3 + 3 * Math.min(1, stacks);
    for (let i = 0; i < drops; i++) {
      const angle = 0.003 * this.ageMs + (i * FULL) / drops;
      const away = 25 + 4 * Math.sin(0.006 * this.ageMs + i);
      const [atX, atY] = [x + away * Math.cos(angle), y + away * Math.sin(angle)];
      above.stamp("dot", atX, atY, 8, 0xf44336, 0.7);
      above.stamp("dot", atX - 1, atY - 1, 3, 0xffcdd2, 0.8);
    }
  }

  /** A golden bell around the body: it shines when it is struck. */
  private drawBell({ above, light }: Layers, x: number, y: number): void {
    const flash = this.ironFlashMs / FLASH_MS;
    // Right after a hit the outer ring has an alpha of 0.85, which sinks to 0.35 within 200 ms;
    // the inner ring and the glow follow the same flash.
    above.ring(x, y, 27, 2.5, 0xb8860b, 0.35 + 0.5 * flash);
    above.ring(x, y, 23, 1.5, GOLD, 0.4 + 0.5 * flash);
    light.stamp("glow", x, y, 74 + 20 * flash, GOLD, 0.14 + 0.6 * flash);
  }
}

/** One plate of a turtle's shell. */
function hexagon(
  layer: ShapeLayer,
  x: number,
  y: number,
  radius: number,
  color: number,
  alpha: number,
): void {
  const corner = (i: number) =>
    [x + radius * Math.cos((i * FULL) / 6), y + radius * Math.sin((i * FULL) / 6)] as const;
  // The last side runs to corner 6, a full turn on from corner 0, which closes the outline.
  for (let i = 0; i < 6; i++) layer.line(...corner(i), ...corner(i + 1), 1.5, color, alpha);
}
