// Contact sheet of the game's vector pictures.
//
//   node tools/pictures/sheet.mjs [folder or file …]
//
// Writes into tools/out/:
//   pictures-real.png    every picture at its real size: in colour, in grey, as a black shape
//   pictures-large.png   the same pictures large, with their file sizes
//   pictures-crowd.png   seventy of them around the player, as in a surge
// and prints what breaks the rules of docs/pictures.md.
import { execFileSync } from "node:child_process";
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from "node:fs";
import { basename, dirname, join, relative, resolve } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";
import { findBrowser } from "../setup/browser.mjs";

/**
 * Found from the script's own place, so the default folders and the output don't depend on where
 * it is started. Places given as arguments are resolved from the current folder instead.
 */
const root = resolve(dirname(fileURLToPath(import.meta.url)), "../..");
const out = join(root, "tools/out");
/** As the battle's ground, and as sharp as a phone shows it. */
const GROUND = "#08081a";
const DENSITY = 3;
const places = process.argv.slice(2).map((place) => resolve(place));
if (places.length === 0) {
  for (const folder of ["enemies", "bosses", "hero", "skins", "objects", "icons"])
    places.push(join(root, "src/pictures/files", folder));
}

/**
 * Walks folders to any depth and gives a flat list. Sorting keeps the pictures in the same order
 * from run to run; a place that doesn't exist adds nothing.
 */
function svgFiles(place) {
  if (!existsSync(place)) return [];
  if (statSync(place).isFile()) return place.endsWith(".svg") ? [place] : [];
  return readdirSync(place)
    .sort()
    .flatMap((entry) => svgFiles(join(place, entry)));
}

/** A boss is three files laid over each other; everything else is one. */
function gather(files) {
  // Keyed by name without the folder, so that x_aura.svg, x_body.svg and x_eyes.svg meet in one
  // picture x. Unrelated pictures therefore need different names, even in different folders.
  const pictures = new Map();
  for (const file of files) {
    const text = readFileSync(file, "utf8");
    const layer = /^(.+)_(aura|body|eyes)\.svg$/.exec(basename(file));
    const name = layer ? layer[1] : basename(file, ".svg");
    // The space before width keeps stroke-width from matching. Without a plain number there the
    // picture counts as 60 wide.
    const size = Number(/<svg[^>]*\swidth="([\d.]+)"/.exec(text)?.[1] ?? 60);
    const picture = pictures.get(name) ?? { name, size: 0, bytes: 0, layers: [] };
    picture.layers.push({ kind: layer?.[2] ?? "body", url: pathToFileURL(file).href, size });
    picture.size = Math.max(picture.size, size);
    picture.bytes += text.length;
    pictures.set(name, picture);
    for (const fault of faults(text)) console.log(`${relative(root, file)}: ${fault}`);
  }
  return [...pictures.values()];
}

/**
 * Gives the broken rules as words and stops nothing; gather prints them for each file, so one
 * layer of a boss is judged without the others.
 */
function faults(text) {
  const found = [];
  const head = /<svg[^>]*>/.exec(text)?.[0] ?? "";
  for (const name of ["width", "height", "viewBox", "xmlns"])
    if (!head.includes(`${name}="`)) found.push(`no ${name}`);
  for (const tag of ["filter", "mask", "image", "text", "style", "foreignObject"]) {
    if (text.includes(`<${tag}`)) found.push(`uses <${tag}>`);
  }
  const ids = new Set([...text.matchAll(/\sid="([^"]+)"/g)].map((match) => match[1]));
  // Finds both url(#a) and href="#a", which also covers xlink:href. An id has to be used and
  // defined in the same file.
  const uses = new Set([...text.matchAll(/(?:url\(#|href="#)([^")]+)/g)].map((match) => match[1]));
  for (const id of ids) if (!uses.has(id)) found.push(`id ${id} isn't used`);
  for (const id of uses) if (!ids.has(id)) found.push(`id ${id} doesn't exist`);
  if (text.length > 8192) found.push(`${(text.length / 1024).toFixed(1)} KB`);
  return found;
}

const layerOrder = { aura: 0, body: 1, eyes: 2 };

function show(picture, scale = 1, look = "") {
  const side = picture.size * scale;
  // Sorted from back to front, because a later image covers an earlier one. The black shape leaves
  // out the aura: brightness(0) would blacken the glow too and hide the outline.
  const layers = [...picture.layers]
    .sort((a, b) => layerOrder[a.kind] - layerOrder[b.kind])
    .filter((layer) => !(look === "shape" && layer.kind === "aura"))
    .map((layer) => {
      const width = layer.size * scale;
      // Centres a smaller layer: one of 60 in a picture of 100 starts at 20.
      const at = (side - width) / 2;
      return `<img class="${layer.kind}" src="${layer.url}" style="left:${at}px;top:${at}px;width:${width}px;height:${width}px">`;
    });
  return `<div class="picture ${look}" style="width:${side}px;height:${side}px">${layers.join("")}</div>`;
}

function photograph(name, width, height, density, body) {
  const page = join(out, `${name}.html`);
  writeFileSync(
    page,
    `<!doctype html><meta charset="utf-8"><style>
      body { margin: 0; background: ${GROUND}; color: #99a; font: 8px sans-serif; width: ${width}px; }
      .row { display: flex; flex-wrap: wrap; align-items: center; gap: 4px; padding: 6px; }
      .picture { position: relative; flex: none; isolation: isolate; }
      .picture img { position: absolute; }
      .aura { opacity: 0.7; mix-blend-mode: plus-lighter; }
      .grey { filter: grayscale(1); }
      .shapes { background: #b9b4c6; } .shape { filter: brightness(0); }
      figure { margin: 0; text-align: center; font-size: 11px; }
      .crowd .picture { position: absolute; }
    </style>${body}`,
  );
  const file = join(out, `${name}.png`);
  // Removed first, so that an old picture can't pass for the result when the browser writes none.
  rmSync(file, { force: true });
  execFileSync(
    findBrowser(),
    [
      "--headless",
      "--no-sandbox",
      "--disable-gpu",
      "--disable-quic",
      "--no-first-run",
      "--disable-background-networking",
      "--hide-scrollbars",
      `--screenshot=${file}`,
      `--window-size=${width},${height}`,
      `--force-device-scale-factor=${density}`,
      pathToFileURL(page).href,
    ],
    { stdio: "ignore" },
  );
  // The page can go only now: execFileSync waits until the browser has ended. If it throws, the
  // page stays in the folder.
  rmSync(page);
  console.log(relative(process.cwd(), file));
}

/**
 * Works out how the page will wrap, since the window's height has to be known beforehand. Gap and
 * the 12 of padding must match .row in the style. At width 500, seven pictures of 60 fit, as an
 * eighth would reach 508 and only 488 are free; eight need 60 + 4 + 60 + 12 = 136.
 */
function rowsHeight(pictures, width, gap, sideOf, extra = 0) {
  let [x, height, tallest] = [0, 0, 0];
  for (const picture of pictures) {
    const side = sideOf(picture);
    // With x at 0 nothing wraps, so a picture wider than the row doesn't leave an empty row above
    // it.
    if (x > 0 && x + side > width - 12) [x, height, tallest] = [0, height + tallest + gap, 0];
    x += side + gap;
    tallest = Math.max(tallest, side + extra);
  }
  return height + tallest + 12;
}

const pictures = gather(places.flatMap(svgFiles));
if (pictures.length === 0) throw new Error("no pictures found");
mkdirSync(out, { recursive: true });

const realWidth = 500;
/**
 * The height of one look; the page stacks three of them, equally high because a shape without its
 * aura keeps the picture's full side.
 */
const realHeight = rowsHeight(pictures, realWidth, 4, (picture) => picture.size);
photograph(
  "pictures-real",
  realWidth,
  Math.ceil(realHeight * 3),
  DENSITY,
  `<div class="row">${pictures.map((picture) => show(picture)).join("")}</div>
   <div class="row">${pictures.map((picture) => show(picture, 1, "grey")).join("")}</div>
   <div class="row shapes">${pictures.map((picture) => show(picture, 1, "shape")).join("")}</div>`,
);

const largeWidth = 1500;
/**
 * Up to twelve pictures fit in three rows of four at 360; beyond that six of 240 go in a row.
 */
const largeSide = pictures.length > 12 ? 240 : 360;
photograph(
  "pictures-large",
  largeWidth,
  Math.ceil(rowsHeight(pictures, largeWidth, 4, () => largeSide, 20)),
  1,
  `<div class="row">${pictures
    .map(
      (picture) =>
        `<figure>${show(picture, largeSide / picture.size)}${picture.name} ${(picture.bytes / 1024).toFixed(1)} KB</figure>`,
    )
    .join("")}</div>`,
);

// As many elites as a surge has: one in twelve.
const crowd = pictures.filter((picture) => picture.size <= 80 && picture.layers.length === 1);
const common = crowd.filter((picture) => picture.size === 60);
const rare = crowd.filter((picture) => picture.size !== 60);
if (crowd.length > 0) {
  const many = Array.from({ length: 70 }, (_, index) => {
    // Index 5, 17, 29 and so on take a rare picture, six of the seventy. If one of the two kinds
    // is missing, the other fills all places.
    const kinds = rare.length > 0 && (index % 12 === 5 || common.length === 0) ? rare : common;
    // Rare ones are counted by dozens, 0, 1, 2, so they take turns. With the plain index and four
    // rare pictures, 5, 17 and 29 would all pick the same one.
    const picture =
      kinds[(kinds === rare && common.length > 0 ? Math.floor(index / 12) : index) % kinds.length];
    const turn = index * 2.4;
    // The root keeps the crowd from thinning out too much towards the edge, as the room grows with
    // the square of the distance. It runs from 50, clear of the player's middle, to almost 350.
    const distance = 50 + 300 * Math.sqrt(index / 70);
    const x = 195 + Math.cos(turn) * distance * 0.62 - picture.size / 2;
    const y = 350 + Math.sin(turn) * distance - picture.size / 2;
    return `<div style="position:absolute;left:${x}px;top:${y}px">${show(picture)}</div>`;
  });
  // Its middle is 167 + 28 = 195 and 322 + 28 = 350, the point the crowd turns around and the
  // centre of the 390 by 700 page.
  const player = `<div style="position:absolute;left:167px;top:322px;width:56px;height:56px;border-radius:50%;background:#a855f726">
    <div style="position:absolute;left:10px;top:10px;width:36px;height:36px;border-radius:50%;background:#4488ff"></div></div>`;
  photograph(
    "pictures-crowd",
    390,
    700,
    DENSITY,
    `<div style="position:relative">${many.join("")}${player}</div>`,
  );
}
