import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { seededDice } from "../core/random";
import { paintOnce } from "../core/screen/painted-texture";
import { type Between, type Context, paintFlagstones } from "./flagstones";
import { SCREEN_MARGIN as MARGIN, type ShapeLayer } from "./shape-layer";

/** Logical side of the tile, a whole number of the grid's cells, and its texels for each pixel. */
const SIDE = 8 * GameConfig.GRID.SIZE;
const TEXELS = 1.5;

const GROUNDS = { pavement: paintPavement, earth: paintEarth };

/**
 * The ground itself: worn flagstones between the grid's lines, or earth with roots and reeds where those lean. It's
 * painted once, in white that takes the realm's colour, and laid out like tiles. It goes exactly with the player's
 * steps, so that walking is felt.
 */
export class GroundInk {
  private readonly tile: Phaser.Textures.Frame;

  constructor(scene: Phaser.Scene, kind: keyof typeof GROUNDS) {
    const side = SIDE * TEXELS;
    this.tile = paintOnce(scene, `ground_${kind}`, side, side, TEXELS, (context) => {
      context.scale(TEXELS, TEXELS);
      // The same ground in every battle.
      const roll = seededDice(5);
      GROUNDS[kind](context, (min, max) => min + roll() * (max - min));
    }).get();
  }

  draw(layer: ShapeLayer, cameraX: number, cameraY: number, color: number, alpha: number): void {
    const first = (camera: number): number => Math.floor((camera - MARGIN) / SIDE) * SIDE - camera;
    for (let x = first(cameraX); x < GameConfig.GAME_WIDTH + MARGIN; x += SIDE)
      for (let y = first(cameraY); y < GameConfig.GAME_HEIGHT + MARGIN; y += SIDE)
        layer.stampFrame(this.tile, x + SIDE / 2, y + SIDE / 2, SIDE, SIDE, color, alpha);
  }
}

/** The plain where mortals fight was a road once. */
function paintPavement(context: Context, between: Between): void {
  context.fillStyle = "rgba(255,255,255,0.2)";
  context.fillRect(0, 0, SIDE, SIDE);
  paintFlagstones(context, between, SIDE);
  scatter(context, between, 26, 130, () => {
    const [radius, alpha, flat] = [between(50, 130), between(0.03, 0.1), between(0.35, 0.6)];
    return () => wash(context, radius, flat, alpha);
  });
  scatter(context, between, 20, 16, () => addTuft(context, between, 4, 11));
  scatter(context, between, 24, 4, () => addPebble(context, between));
}

/** Nobody has ever paved it: the ground swells, roots cross it, reeds stand in clumps. */
function paintEarth(context: Context, between: Between): void {
  scatter(context, between, 70, 130, () => {
    const [radius, alpha, flat] = [between(30, 130), between(0.05, 0.16), between(0.35, 0.6)];
    return () => wash(context, radius, flat, alpha);
  });
  scatter(context, between, 11, 170, () => addRoot(context, between));
  scatter(context, between, 60, 6, () => addPebble(context, between));
  scatter(context, between, 26, 34, () => addTuft(context, between, 12, 26));
}

/** So many things anywhere on the tile. Whatever sticks out at one side comes in at the other. */
function scatter(
  context: Context,
  between: Between,
  count: number,
  reach: number,
  choose: () => () => void,
): void {
  for (let i = 0; i < count; i++) {
    const [x, y, turn, draw] = [between(0, SIDE), between(0, SIDE), between(-0.3, 0.3), choose()];
    for (const dx of [-SIDE, 0, SIDE])
      for (const dy of [-SIDE, 0, SIDE]) {
        const isInside = [x + dx, y + dy].every((at) => at > -reach && at < SIDE + reach);
        if (!isInside) continue;
        context.save();
        context.translate(x + dx, y + dy);
        context.rotate(turn);
        draw();
        context.restore();
      }
  }
}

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

function addTuft(context: Context, between: Between, lowest: number, highest: number): () => void {
  const blades = Array.from({ length: Math.floor(between(3, 7)) }, () => [
    between(-5, 5),
    between(-0.4, 0.4),
    between(lowest, highest),
  ]) as Blade[];
  const alpha = between(0.3, 0.55);
  return () => {
    context.fillStyle = `rgba(255,255,255,${alpha})`;
    for (const [foot, lean, height] of blades) {
      const tip = foot + lean * height;
      context.beginPath();
      context.moveTo(foot * 0.5 - 0.7, 0);
      context.quadraticCurveTo(foot * 0.6 - 0.4, -height * 0.6, tip, -height);
      context.quadraticCurveTo(foot * 0.6 + 0.7, -height * 0.5, foot * 0.5 + 0.7, 0);
      context.fill();
    }
  };
}

function addPebble(context: Context, between: Between): () => void {
  const [size, alpha] = [between(0.8, 2.4), between(0.2, 0.45)];
  return () => {
    context.fillStyle = `rgba(255,255,255,${alpha})`;
    context.beginPath();
    context.ellipse(0, 0, size * 1.5, size * 0.8, 0, 0, 2 * Math.PI);
    context.fill();
  };
}

/** It comes out of the ground, grows thinner, forks once, and goes in again. */
function addRoot(context: Context, between: Between): () => void {
  const points = [[0, 0]];
  let angle = between(0, 2 * Math.PI);
  for (let i = 0; i < 9; i++) {
    const [x, y] = points.at(-1) as [number, number];
    angle += between(-0.5, 0.5);
    points.push([x + 16 * Math.cos(angle), y + 10 * Math.sin(angle)]);
  }
  const fork = between(-1.2, 1.2);
  const alpha = between(0.16, 0.3);
  const strokes = (color: string, shift: number) => {
    context.strokeStyle = color;
    points.slice(1).forEach(([x, y], i) => {
      const [fromX, fromY] = points[i] as [number, number];
      context.lineWidth = 5 * (1 - i / points.length) + 0.8;
      context.beginPath();
      context.moveTo(fromX, fromY + shift);
      context.lineTo(x!, y! + shift);
      context.stroke();
      if (i !== 4) return;
      context.lineWidth = 1.6;
      context.beginPath();
      context.moveTo(x!, y! + shift);
      context.quadraticCurveTo(x! + 20, y! + 14 * fork + shift, x! + 46, y! + 22 * fork + shift);
      context.stroke();
    });
  };
  return () => {
    context.lineCap = "round";
    strokes("rgba(0,0,0,0.3)", 2.5);
    strokes(`rgba(255,255,255,${alpha})`, 0);
  };
}
