/**
 * The shapes that everything drawn by code is made of. Colour and opacity come last; a colour is a 24-bit number,
 * an angle counts in radians from the right, clockwise. Corners are never rounder than half the short side.
 */
import type Phaser from "phaser";

export type Pen = Phaser.GameObjects.Graphics;
export type Corners = number | { tl?: number; tr?: number; bl?: number; br?: number };
/** x, y, x, y, … */
export type Points = readonly number[];

function clampCorners(corners: Corners, width: number, height: number) {
  const most = Math.max(0, Math.min(width, height) / 2);
  const fit = (radius = 0) => Math.max(0, Math.min(radius, most));
  if (typeof corners === "number") {
    const all = fit(corners);
    return { tl: all, tr: all, bl: all, br: all };
  }
  return { tl: fit(corners.tl), tr: fit(corners.tr), bl: fit(corners.bl), br: fit(corners.br) };
}

export function disc(pen: Pen, x: number, y: number, radius: number, color: number, alpha = 1): void {
  pen.fillStyle(color, alpha).fillCircle(x, y, radius);
}

export function ring(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  lineWidth: number,
  color: number,
  alpha = 1,
): void {
  pen.lineStyle(lineWidth, color, alpha).strokeCircle(x, y, radius);
}

/** A filled box from its upper left corner. */
export function box(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  corners: Corners,
  color: number,
  alpha = 1,
): void {
  if (width <= 0 || height <= 0) return;
  pen.fillStyle(color, alpha);
  if (corners === 0) pen.fillRect(x, y, width, height);
  else pen.fillRoundedRect(x, y, width, height, clampCorners(corners, width, height));
}

/** The outline of a box; half the line lies outside of it. */
export function frame(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  corners: Corners,
  lineWidth: number,
  color: number,
  alpha = 1,
): void {
  if (width <= 0 || height <= 0 || lineWidth <= 0) return;
  pen.lineStyle(lineWidth, color, alpha);
  if (corners === 0) pen.strokeRect(x, y, width, height);
  else pen.strokeRoundedRect(x, y, width, height, clampCorners(corners, width, height));
}

/** A filled ellipse about its centre, of full width and full height. */
export function ellipse(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  color: number,
  alpha = 1,
): void {
  pen.fillStyle(color, alpha).fillEllipse(x, y, width, height, 48);
}

/** An arc that runs clockwise; an end before the start is reached by going round. */
function trace(pen: Pen, x: number, y: number, radius: number, from: number, to: number): Pen {
  const end = to < from ? to + Math.PI * 2 : to;
  return pen.beginPath().arc(x, y, radius, from, end);
}

export function arc(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  from: number,
  to: number,
  lineWidth: number,
  color: number,
  alpha = 1,
): void {
  trace(pen.lineStyle(lineWidth, color, alpha), x, y, radius, from, to).strokePath();
}

/** The part of a disc that an arc and its chord enclose: a half-disc, a smile, a lid. */
export function segment(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  from: number,
  to: number,
  color: number,
  alpha = 1,
): void {
  trace(pen.fillStyle(color, alpha), x, y, radius, from, to).closePath().fillPath();
}

function path(pen: Pen, points: Points): Pen {
  pen.beginPath().moveTo(points[0]!, points[1]!);
  for (let i = 2; i < points.length; i += 2) pen.lineTo(points[i]!, points[i + 1]!);
  return pen;
}

/** One straight line, or several joined ones. */
export function line(pen: Pen, points: Points, lineWidth: number, color: number, alpha = 1): void {
  path(pen.lineStyle(lineWidth, color, alpha), points).strokePath();
}

/** A filled shape of straight edges; a triangle is one of three points. */
export function polygon(pen: Pen, points: Points, color: number, alpha = 1): void {
  path(pen.fillStyle(color, alpha), points).closePath().fillPath();
}
