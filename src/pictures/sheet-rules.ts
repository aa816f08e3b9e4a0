/** How many pictures become one: the browser then reads and paints one SVG, and the graphics chip holds one texture. */

interface PictureText {
  readonly key: string;
  readonly svg: string;
}

/** Where a picture lies on its sheet, in texels. */
export interface Place {
  readonly key: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export interface Sheet {
  readonly width: number;
  readonly height: number;
  readonly svg: string;
  readonly places: readonly Place[];
}

/** Small enough that none holds up a frame for long; only a larger picture makes a larger sheet. */
const SIDE = 1024;
/** Between neighbours, so that none shines through the other's edge. */
const GAP = 2;

const HEAD = /<svg[^>]*>/;

function sizeOf({ key, svg }: PictureText, scale: number): { width: number; height: number } {
  const head = HEAD.exec(svg)?.[0] ?? "";
  const side = (name: string) =>
    Math.round(scale * Number(new RegExp(` ${name}="([\\d.]+)"`).exec(head)?.[1]));
  const size = { width: side("width"), height: side("height") };
  if (!(size.width > 0 && size.height > 0)) throw new Error(`${key} has no width and height`);
  return size;
}

/** The picture as a part of a larger one. Its ids are its own no longer, so they take its number. */
function part({ svg }: PictureText, { x, y, width, height }: Place, index: number): string {
  return svg
    .replace(/( id="|href="#|url\(#)/g, `$1${index}-`)
    .replace(HEAD, (head) =>
      head
        .replace(/ (width|height)="[^"]*"/g, "")
        .replace("<svg", `<svg x="${x}" y="${y}" width="${width}" height="${height}"`),
    );
}

/** Lays pictures in rows, the tallest first, at `scale` texels for each pixel of their own size. */
export function layOutSheets(pictures: readonly PictureText[], scale: number, isUpsideDown = false): Sheet[] {
  const sized = pictures.map((picture) => ({ picture, ...sizeOf(picture, scale) }));
  const sheets: { width: number; height: number; parts: [PictureText, Place][] }[] = [];
  let [x, y, rowHeight] = [0, 0, 0];
  for (const { picture, width, height } of sized.sort((a, b) => b.height - a.height)) {
    if (x > 0 && x + width > SIDE) [x, y, rowHeight] = [0, y + rowHeight + GAP, 0];
    if (sheets.length === 0 || (y > 0 && y + height > SIDE)) {
      sheets.push({ width: 0, height: 0, parts: [] });
      [x, y, rowHeight] = [0, 0, 0];
    }
    const sheet = sheets.at(-1)!;
    sheet.parts.push([picture, { key: picture.key, x, y, width, height }]);
    sheet.width = Math.max(sheet.width, x + width);
    sheet.height = Math.max(sheet.height, y + height);
    rowHeight = Math.max(rowHeight, height);
    x += width + GAP;
  }
  return sheets.map(({ width, height, parts }) => {
    const inside = parts.map(([picture, place], index) => part(picture, place, index)).join("");
    const turned = isUpsideDown ? `<g transform="matrix(1 0 0 -1 0 ${height})">${inside}</g>` : inside;
    return {
      width,
      height,
      svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${turned}</svg>`,
      places: parts.map(([, place]) => place),
    };
  });
}
