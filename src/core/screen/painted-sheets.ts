import type Phaser from "phaser";

type Renderer = Phaser.Renderer.WebGL.WebGLRenderer;
type Chip = Phaser.Renderer.WebGL.Wrappers.WebGLTextureWrapper;

/** Texels. */
export const SHEET_SIDE = 1024;
/** Around each painting its own edge goes on: stretched or not, it never shows its neighbours. */
const EDGE = 1;
/** What is wider or higher would leave too much room unused: it gets a texture of its own. */
const LARGEST = 400;
/** A row takes whatever fills most of its height. */
const FILLED = 0.75;

interface Row {
  readonly y: number;
  readonly height: number;
  /** Where the next one begins. */
  x: number;
}

interface Sheet {
  readonly chip: Chip;
  readonly rows: Row[];
}

export interface SheetPlace {
  readonly chip: Chip;
  /** Of the painting without its edge. */
  readonly x: number;
  readonly y: number;
}

const sheetsOf = new WeakMap<Renderer, Sheet[]>();

export const fitsOnSheet = (width: number, height: number): boolean => Math.max(width, height) <= LARGEST;

function findRow({ rows }: Sheet, width: number, height: number): Row | undefined {
  let best: Row | undefined;
  for (const row of rows)
    if (row.height >= height && row.height * FILLED <= height && row.x + width <= SHEET_SIDE)
      if (!best || row.height < best.height) best = row;
  if (best) return best;
  const last = rows.at(-1);
  const y = last ? last.y + last.height : 0;
  if (y + height > SHEET_SIDE) return undefined;
  const row = { y, height, x: 0 };
  rows.push(row);
  return row;
}

/**
 * Finds room for a small painting on a texture that it shares with others: whatever is drawn from one texture is drawn
 * in one call.
 */
export function takePlace(renderer: Renderer, width: number, height: number): SheetPlace {
  const sheets = sheetsOf.get(renderer) ?? [];
  sheetsOf.set(renderer, sheets);
  const [fullWidth, fullHeight] = [width + 2 * EDGE, height + 2 * EDGE];
  const place = (sheet: Sheet): SheetPlace | undefined => {
    const row = findRow(sheet, fullWidth, fullHeight);
    if (!row) return undefined;
    row.x += fullWidth;
    return { chip: sheet.chip, x: row.x - fullWidth + EDGE, y: row.y + EDGE };
  };
  for (const sheet of sheets) {
    const found = place(sheet);
    if (found) return found;
  }
  const next = { chip: createChip(renderer), rows: [] };
  sheets.push(next);
  return place(next)!;
}

function createChip(renderer: Renderer): Chip {
  const { LINEAR, CLAMP_TO_EDGE: CLAMP, RGBA } = renderer.gl;
  const [none, side] = [undefined, SHEET_SIDE];
  return renderer.createTexture2D(0, LINEAR, LINEAR, CLAMP, CLAMP, RGBA, none, side, side, true, true, true);
}

let mount: CanvasRenderingContext2D | null = null;

/** The painting and, around it, its outermost texels once more. */
function withEdge(painting: HTMLCanvasElement): HTMLCanvasElement {
  mount ??= document.createElement("canvas").getContext("2d", { willReadFrequently: true })!;
  const { canvas } = mount;
  const { width, height } = painting;
  canvas.width = width + 2 * EDGE;
  canvas.height = height + 2 * EDGE;
  for (const [from, to, length] of [
    [0, 0, EDGE],
    [width - EDGE, width + EDGE, EDGE],
    [0, EDGE, width],
  ] as const) {
    mount.drawImage(painting, from, 0, length, EDGE, to, 0, length, EDGE);
    mount.drawImage(painting, from, height - EDGE, length, EDGE, to, height + EDGE, length, EDGE);
    mount.drawImage(painting, from, 0, length, height, to, EDGE, length, height);
  }
  return canvas;
}

/** Hands a painting to the graphics chip, which alone keeps it. */
export function fillPlace(renderer: Renderer, { chip, x, y }: SheetPlace, painting: HTMLCanvasElement): void {
  const { gl, glTextureUnits, glWrapper } = renderer;
  const canvas = withEdge(painting);
  glTextureUnits.bind(chip, 0);
  glWrapper.updateTexturing({ texturing: { flipY: true, premultiplyAlpha: true } });
  // The engine keeps textures upside down.
  const bottom = SHEET_SIDE - (y - EDGE) - canvas.height;
  gl.texSubImage2D(gl.TEXTURE_2D, 0, x - EDGE, bottom, gl.RGBA, gl.UNSIGNED_BYTE, canvas);
}
