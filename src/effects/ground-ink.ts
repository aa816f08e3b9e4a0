import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { seededDice } from "../core/random";
import { paintOnce } from "../core/screen/painted-texture";
import { SCREEN_MARGIN as MARGIN, type ShapeLayer } from "./shape-layer";

const KEY = "ground_ink";
/** Logical side of the tile, and its texels for each pixel: nothing on it has a hard edge. */
const SIDE = 560;
const TEXELS = 1.5;

/**
 * The plain itself: washes of ink, dry tufts and pebbles, painted once and laid out like tiles. It goes exactly
 * with the player's steps, so that walking is felt.
 */
export class GroundInk {
  private readonly tile: Phaser.Textures.Frame;

  constructor(scene: Phaser.Scene) {
    this.tile = paintOnce(scene, KEY, SIDE * TEXELS, SIDE * TEXELS, TEXELS, paintPlain).get();
  }

  draw(layer: ShapeLayer, cameraX: number, cameraY: number, color: number, alpha: number): void {
    const first = (camera: number): number => Math.floor((camera - MARGIN) / SIDE) * SIDE - camera;
    for (let x = first(cameraX); x < GameConfig.GAME_WIDTH + MARGIN; x += SIDE)
      for (let y = first(cameraY); y < GameConfig.GAME_HEIGHT + MARGIN; y += SIDE)
        layer.stampFrame(this.tile, x + SIDE / 2, y + SIDE / 2, SIDE, SIDE, color, alpha);
  }
}

function paintPlain(context: Context): void {
  // The same plain in every battle.
  const roll = seededDice(5);
  const between = (min: number, max: number): number => min + roll() * (max - min);

  /** Whatever sticks out at one side comes in at the other. */
  const place = (reach: number, draw: () => void): void => {
    const [x, y] = [between(0, SIDE), between(0, SIDE)];
    const turn = between(-1, 1);
    for (const dx of [-SIDE, 0, SIDE])
      for (const dy of [-SIDE, 0, SIDE]) {
        const isInside = [x + dx, y + dy].every((at) => at > -reach && at < SIDE + reach);
        if (!isInside) continue;
        context.save();
        context.translate(x + dx, y + dy);
        context.rotate(turn * 0.3);
        draw();
        context.restore();
      }
  };

  context.scale(TEXELS, TEXELS);
  for (let i = 0; i < 44; i++) {
    const [radius, alpha, flat] = [between(50, 130), between(0.05, 0.13), between(0.35, 0.6)];
    place(radius, () => wash(context, radius, flat, alpha));
  }
  for (let i = 0; i < 15; i++) {
    const blades = Array.from({ length: 3 + Math.floor(roll() * 4) }, () => [
      between(-5, 5),
      between(-4, 4),
      between(5, 11),
    ]);
    const alpha = between(0.3, 0.55);
    place(16, () => tuft(context, blades as Blade[], alpha));
  }
  for (let i = 0; i < 24; i++) {
    const [size, alpha] = [between(0.8, 2.4), between(0.2, 0.45)];
    place(4, () => pebble(context, size, alpha));
  }
}

type Context = CanvasRenderingContext2D;
type Blade = [foot: number, lean: number, height: number];

function wash(context: Context, radius: number, flat: number, alpha: number): void {
  context.scale(1, flat);
  const ink = context.createRadialGradient(0, 0, 0, 0, 0, radius);
  ink.addColorStop(0, `rgba(255,255,255,${alpha})`);
  // Wet ink gathers at its rim.
  ink.addColorStop(0.72, `rgba(255,255,255,${alpha * 0.75})`);
  ink.addColorStop(0.86, `rgba(255,255,255,${alpha * 0.5})`);
  ink.addColorStop(1, "rgba(255,255,255,0)");
  context.fillStyle = ink;
  context.fillRect(-radius, -radius, 2 * radius, 2 * radius);
}

function tuft(context: Context, blades: readonly Blade[], alpha: number): void {
  context.fillStyle = `rgba(255,255,255,${alpha})`;
  for (const [foot, lean, height] of blades) {
    context.beginPath();
    context.moveTo(foot * 0.5 - 0.7, 0);
    context.quadraticCurveTo(foot * 0.6 - 0.4, -height * 0.6, foot + lean, -height);
    context.quadraticCurveTo(foot * 0.6 + 0.7, -height * 0.5, foot * 0.5 + 0.7, 0);
    context.fill();
  }
}

function pebble(context: Context, size: number, alpha: number): void {
  context.fillStyle = `rgba(255,255,255,${alpha})`;
  context.beginPath();
  context.ellipse(0, 0, size * 1.5, size * 0.8, 0, 0, 2 * Math.PI);
  context.fill();
}
