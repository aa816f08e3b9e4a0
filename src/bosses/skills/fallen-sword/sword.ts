import type Phaser from "phaser";
import { anyAngle, around, between } from "../../../effects/flicker";
import type { ShapeLayer } from "../../../effects/shape-layer";
import type { BossEnemy } from "../../boss-enemy";
import { drawLensShape } from "../../field/boss-effects";
import type { BossSheets } from "../../field/boss-field";
import { FALLEN_FX_TEXTURE_KEYS, type GlowBurstOptions, SWORD_PALETTE } from "../../field/effect-catalogue";
import { pictureOf } from "../../painted-figure";
import type { Spot } from "./sword-rules";

/** What all arts of the fallen sword master are made of: his swords, his cuts, and the echoes of himself. */
const { main, core } = SWORD_PALETTE;
export const SWORD_COLORS = [main, core];
/** The sky after rain: the colour of his dance. */
export const AZURE = 0x60ffc0;

const SWORD = { WIDTH: 32, HEIGHT: 96 };
const DOWN = Math.PI / 2;

type Picture = Phaser.Textures.Frame | undefined;

const frameOf = ({ scene }: BossEnemy, key: string): Picture =>
  scene.textures.exists(key) ? scene.textures.getFrame(key) : undefined;

export const swordPicture = (boss: BossEnemy): Picture => frameOf(boss, FALLEN_FX_TEXTURE_KEYS.SWORD);

/** A sword with its middle at (x, y), whose point shows that way. */
export function drawSword(
  sheet: ShapeLayer,
  picture: Picture,
  x: number,
  y: number,
  angle: number,
  { scale = 1, alpha = 1, tint = 0xffffff } = {},
): void {
  const [width, height] = [SWORD.WIDTH * scale, SWORD.HEIGHT * scale];
  if (picture) sheet.stampFrame(picture, x, y, width, height, tint, alpha, angle + Math.PI / 2);
  else sheet.stampAlong("diamond", x, y, Math.cos(angle), Math.sin(angle), height, width / 2, main, alpha);
}

/** A cut through a place: light that runs along the blade's way, and closes like a wound. */
export function cut(
  { field }: BossEnemy,
  { x, y }: Spot,
  angle: number,
  length: number,
  { color = main as number, delayMs = 0, width = 16 } = {},
): void {
  const [dx, dy] = [(Math.cos(angle) * length) / 2, (Math.sin(angle) * length) / 2];
  const draw = ({ above, light }: BossSheets, originX: number, originY: number, progress: number) => {
    const [atX, atY] = [originX + x, originY + y];
    const drawn = Math.min(1, progress / 0.3);
    const left = progress < 0.3 ? 1 : 1 - (progress - 0.3) / 0.7;
    const breadth = width * left * drawn;
    const ends = [atX - dx, atY - dy, atX - dx + 2 * dx * drawn, atY - dy + 2 * dy * drawn] as const;
    drawLensShape(light, ...ends, 2.2 * breadth, color, 0.7 * left);
    drawLensShape(above, ...ends, breadth, color, left);
    drawLensShape(above, ...ends, 0.45 * breadth, core, left);
  };
  field.after(delayMs, () => field.show(320, draw));
}

/** Himself, as he was, for as long as one breath. */
export function leaveEcho(
  boss: BossEnemy,
  { x, y }: Spot,
  lifeMs: number,
  { color = main as number, isLeft = false } = {},
): void {
  const picture = frameOf(boss, `${pictureOf(boss.id)}_body`);
  if (!picture) return;
  const side = 2 * boss.size;
  boss.field.show(lifeMs, ({ above, light }, originX, originY, progress) => {
    const [atX, atY] = [originX + x, originY + y];
    const shown = Math.min(1, 8 * progress, 4 * (1 - progress));
    light.stamp("glow", atX, atY, 1.5 * side, color, 0.5 * shown);
    above.stampFrame(picture, atX, atY, isLeft ? side : -side, side, color, 0.62 * shown);
  });
}

/** A sword that comes down from the sky onto a place, and stays in the ground for a while. */
export function dropSword(
  boss: BossEnemy,
  spot: Spot,
  fallMs: number,
  { hangsMs = 0, staysMs = 600, scale = 1 } = {},
): void {
  const HEIGHT = 300;
  const picture = swordPicture(boss);
  const lean = around(0.18);
  boss.field.show(hangsMs + fallMs + staysMs, (sheets, originX, originY, _progress, ageMs) => {
    const [atX, atY] = [originX + spot.x, originY + spot.y];
    const fall = Math.min(1, Math.max(0, (ageMs - hangsMs) / fallMs)) ** 3;
    const left = Math.min(1, (hangsMs + fallMs + staysMs - ageMs) / (0.6 * staysMs));
    const shown = Math.min(1, ageMs / 200, left);
    const height = HEIGHT * (1 - fall);
    // Its shadow grows darker as it comes.
    sheets.below.stamp("glow", atX, atY, 60 - 20 * fall, 0x000000, 0.5 * shown * fall, 0, 24);
    const middleY = atY - height - 0.42 * SWORD.HEIGHT * scale;
    sheets.light.stamp("glow", atX, middleY, 90 * scale, main, 0.4 * shown);
    if (fall > 0 && fall < 1)
      drawLensShape(sheets.light, atX, middleY - 160, atX, middleY, 22 * scale, main, 0.8);
    const trembling = fall < 1 ? 0 : lean;
    drawSword(sheets.above, picture, atX, middleY, DOWN + trembling, { scale, alpha: shown });
  });
}

/** Sparks that spring apart, bright in the middle. */
export function flare(
  { effects }: BossEnemy,
  { x, y }: Spot,
  count: number,
  options: GlowBurstOptions = {},
): void {
  effects.coreGlowBurst(x, y, { count, coreColor: core, glowColor: main, ...options });
}

/** What his robe loses where he was. */
export function dropFeathers(boss: BossEnemy, { x, y }: Spot, tint = main): void {
  const picture = frameOf(boss, FALLEN_FX_TEXTURE_KEYS.FEATHER);
  if (boss.quality === "low" || !picture) return;
  const feathers = [0, 1, 2].map(() => ({
    x: around(50),
    y: 30 + around(50),
    turn: anyAngle(),
    scale: between(0.5, 0.9),
  }));
  boss.field.show(700, ({ above }, originX, originY, progress) => {
    for (const { x: dx, y: dy, turn, scale } of feathers) {
      const [atX, atY] = [originX + x + dx * progress, originY + y + dy * progress];
      above.stampFrame(
        picture,
        atX,
        atY,
        16 * scale,
        48 * scale,
        tint,
        1 - progress,
        turn + Math.PI * progress,
      );
    }
  });
}

/** A seal that flashes up under a blow. */
export function flashRune(boss: BossEnemy, { x, y }: Spot, scale: number, tint = 0xffffff): void {
  const picture = frameOf(boss, FALLEN_FX_TEXTURE_KEYS.RUNE);
  if (boss.quality === "low" || !picture) return;
  const turn = anyAngle();
  boss.field.show(380, ({ light }, originX, originY, progress) => {
    const shown = Math.sin(Math.PI * Math.min(1, progress));
    const side = 64 * (0.3 + (scale - 0.3) * shown);
    light.stampFrame(picture, originX + x, originY + y, side, side, tint, 0.9 * shown, turn);
  });
}
