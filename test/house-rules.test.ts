/*
 * Holds the source tree to its house rules by reading it, without running the game's own scenes.
 * When the module loads, the `.ts` files under `src` other than tests are listed in `paths`, then
 * parsed once into `files` with their imports and their uses of restricted names. The tests work
 * on these two, and some search the raw text besides. Most gather faults as sentences and expect
 * an empty list, so a failure prints where the trouble is and often what to do instead.
 */
import { readdirSync, readFileSync } from "node:fs";
import { basename, join, relative, resolve } from "node:path";
import { parseSync } from "vite";
import { expect, test } from "vitest";
import { LAYER } from "../src/combat/layers";
import { GAME } from "../src/core/config";

/** What has one home, and what all others take instead. */
const SINGLE_HOMES = [
  { uses: ["Date.now", "new Date()"], home: "core/time.ts", instead: "now()" },
  {
    uses: ["setTimeout", "setInterval"],
    home: "core/time.ts",
    instead: "after() or every(), or the scene's own clock",
  },
  { uses: ["Math.random"], home: "core/random.ts", instead: "random() and its friends" },
  { uses: ["localStorage", "sessionStorage"], home: "core/storage/storage.ts", instead: "storage" },
  {
    uses: ["gameState.updatePlayerHp"],
    home: "combat/health.ts",
    instead: "hurt(), heal() and their friends",
  },
  {
    uses: [
      "gameState.pauseBattle",
      "gameState.resumeBattle",
      "gameState.showUpgradeSelection",
      "gameState.completeUpgradeSelection",
    ],
    home: "battle/battle-clock.ts",
    instead: "clock.hold() and clock.release() of the battle",
  },
] as const;

/** From the ground up: when the game runs, a room knows those before it and no other. `import type` is free. */
const ROOMS = [
  "i18n",
  "core",
  "pictures",
  "platform",
  "ui",
  "combat",
  "items",
  "immortals",
  "effects",
  "pets",
  "account",
  "skills",
  "bosses",
  "events",
  "battle",
  "scenes",
  "story",
  "lobby",
];

/** Files that join everything, and the only ones that may import them. */
const TOP = ["main.ts", "game.ts", "behind-title.ts", "services.ts"];

/**
 * Tried on the file's bare name: `drop-rules.ts`, `icon-catalogue.ts` and `catalogue-icons.ts`
 * fall under it, but `rules.ts` without a hyphen doesn't.
 */
const WITHOUT_ENGINE = /(-rules|catalogue[\w-]*)\.ts$/;

/**
 * As much of a syntax node as the walk relies on. The other fields depend on the kind of node,
 * hence the casts where they are read.
 */
interface Node {
  type: string;
  [key: string]: unknown;
}

/**
 * What the rules need to know of a file. `imports` contains `later` too, so whoever wants what is
 * loaded at the start has to take `later` away.
 */
interface SourceFile {
  path: string;
  /** Files of `src` and packages that it imports when the game runs. */
  imports: string[];
  /** Those of them that come later than the file itself. */
  later: string[];
  uses: { name: string; line: number }[];
}

const src = resolve(import.meta.dirname, "../src");

/** The written form of the calls and names that the rules know: "Date.now", "new Date()", "setTimeout". */
function nameOf(node: Node, parent: Node | undefined, key: string): string | undefined {
  const { object, property, callee } = node as unknown as Record<string, Node | undefined>;
  // Only without arguments does this ask for the present time. `new Date(5)` gets no name here and
  // stays allowed.
  if (node.type === "NewExpression" && (node.arguments as unknown[]).length === 0)
    return `new ${callee?.name as string}()`;
  if (node.type === "MemberExpression") {
    // Takes the last link before the member, so `this.gameState.pauseBattle` and
    // `gameState.pauseBattle` both become "gameState.pauseBattle". A longer way to the same object
    // doesn't get round the rule.
    const owner = object?.type === "MemberExpression" ? (object.property as Node) : object;
    return `${owner?.name as string}.${property?.name as string}`;
  }
  // A key of a record or a member of something else isn't the global of that name, unless it is the window's.
  const isKey = key === "key" && parent?.type !== "VariableDeclarator";
  // In `window.setTimeout` the name stands as a member, but it means the global after all.
  // `scene.setTimeout` would be the scene's own and goes free.
  const ofWindow = ["window", "globalThis", "self"].includes(
    (parent?.object as Node | undefined)?.name as string,
  );
  const isMember = parent?.type === "MemberExpression" && key === "property" && !ofWindow;
  return node.type === "Identifier" && !isKey && !isMember ? (node.name as string) : undefined;
}

function usesIn(program: unknown, text: string): SourceFile["uses"] {
  const found: SourceFile["uses"] = [];
  const known: readonly string[] = SINGLE_HOMES.flatMap(({ uses }) => uses as readonly string[]);
  const visit = (value: unknown, parent: Node | undefined, key: string): void => {
    // An array isn't a node, so its entries keep the node above as parent and the field's name as
    // key. `nameOf` depends on that to tell a call's argument from a record's key.
    if (Array.isArray(value)) for (const entry of value) visit(entry, parent, key);
    else if (value && typeof value === "object") {
      const node = value as Node;
      const name = node.type && nameOf(node, parent, key);
      // The line is the number of pieces that the text before the node falls into at its line
      // breaks: a node on the first line gives 1.
      if (name && known.includes(name))
        found.push({ name, line: text.slice(0, node.start as number).split("\n").length });
      // The walk goes on below a node that has been found, since its arguments may hold further
      // uses. Names such as `localStorage` are found on this way, below the member that they
      // belong to.
      for (const [childKey, child] of Object.entries(node)) visit(child, node, childKey);
    }
  };
  visit(program, undefined, "");
  return found;
}

function read(path: string): SourceFile {
  const text = readFileSync(join(src, path), "utf8");
  const { program, module } = parseSync(path, text);
  const requests = [...module.staticImports, ...module.staticExports].flatMap(({ entries, ...rest }) => {
    // An export's address stands with each of its names, an import's with the whole statement.
    const list = entries as { isType: boolean; moduleRequest?: { value: string } | null }[];
    // Types are gone when the game runs. The length has to be asked as well: `import "./x"` has no
    // names, `every` is true of an empty list, and an import that does run would be dropped.
    if (list.length > 0 && list.every((entry) => entry.isType)) return [];
    const address =
      "moduleRequest" in rest ? (rest.moduleRequest as { value: string }) : list[0]?.moduleRequest;
    // An export of the file's own things has no address and brings in nothing.
    return address ? [address.value] : [];
  });
  // The range includes the quotation marks, so one character comes off at either end: `"./x"`
  // becomes `./x`.
  const lazy = module.dynamicImports.map(({ moduleRequest }) =>
    text.slice(moduleRequest.start + 1, moduleRequest.end - 1),
  );
  const resolved = (list: readonly string[]) => list.map((to) => resolveImport(path, to));
  return {
    path,
    imports: resolved([...requests, ...lazy]),
    later: resolved(lazy),
    uses: usesIn(program, text),
  };
}

/**
 * Paths are relative to `src` and use forward slashes on Windows too, because the rooms and homes
 * above are written that way.
 */
const paths = readdirSync(src, { recursive: true, encoding: "utf8" })
  .map((path) => path.replaceAll("\\", "/"))
  .filter((path) => path.endsWith(".ts") && !path.endsWith(".test.ts"));

function resolveImport(from: string, to: string): string {
  // Whatever doesn't start with a dot is a package and keeps its name; `wayToEngine` looks for
  // "phaser" in that form.
  if (!to.startsWith(".")) return to;
  // The ".." takes the importing file's name off: "./label" in `ui/tabs.ts` becomes `ui/label`,
  // then `ui/label.ts`, or `ui/label/index.ts` if that is the one that exists.
  const target = relative(src, resolve(src, from, "..", to)).replaceAll("\\", "/");
  return [`${target}.ts`, `${target}/index.ts`].find((path) => paths.includes(path)) ?? target;
}

/**
 * Has to come after `paths`, which `resolveImport` searches while the files are being read.
 */
const files = new Map(paths.map((path) => [path, read(path)]));
/**
 * The first folder: `ui/icons/icon-manager.ts` lies in "ui". A file directly in `src` has no room
 * and gets an empty name.
 */
const roomOf = (path: string): string => (path.includes("/") ? path.slice(0, path.indexOf("/")) : "");

test("what all depends on has one home each", () => {
  const faults = [...files.values()].flatMap(({ path, uses }) =>
    uses.flatMap(({ name, line }) => {
      const rule = SINGLE_HOMES.find(({ uses: names }) => (names as readonly string[]).includes(name))!;
      return rule.home === path
        ? []
        : [`src/${path}:${line} uses ${name}: take ${rule.instead} (src/${rule.home})`];
    }),
  );
  expect(faults).toEqual([]);
});

test("rooms import downwards only", () => {
  const rooms = new Set(paths.map(roomOf).filter(Boolean));
  // A new folder has to be entered in `ROOMS` first. Otherwise `indexOf` would give -1 for it, and
  // as a target it would pass for the lowest room that anyone may import.
  expect([...rooms].filter((room) => !ROOMS.includes(room))).toEqual([]);
  const faults = [...files.values()].flatMap(({ path, imports }) =>
    imports
      .filter((target) => files.has(target))
      .flatMap((target) => {
        const [room, targetRoom] = [roomOf(path), roomOf(target)];
        if (TOP.includes(target) && !TOP.includes(path))
          return [`src/${path} imports src/${target}, which joins everything`];
        // Equal places pass, so files of a room may import each other. `ui` (4) may take from
        // `core` (1), but not the other way round. An `import()` counts as much as a plain import
        // here.
        if (!room || !targetRoom || ROOMS.indexOf(targetRoom) <= ROOMS.indexOf(room)) return [];
        return [
          `src/${path} imports src/${target}: ${targetRoom} stands above ${room}; use \`import type\`, or let the other register`,
        ];
      }),
  );
  expect(faults).toEqual([]);
});

/** The way from a file to the engine, if there is one. */
function wayToEngine(path: string, seen = new Set<string>()): string[] | undefined {
  if (path === "phaser") return [path];
  // Ends circles, and spares files that were already searched in vain: had one of them led to the
  // engine, the search would have stopped there.
  if (seen.has(path)) return undefined;
  seen.add(path);
  for (const target of files.get(path)?.imports ?? []) {
    const way = wayToEngine(target, seen);
    // The way is put together on the way back, from the engine to the file that was asked about.
    if (way) return [path, ...way];
  }
  return undefined;
}

test("catalogues and rules run without the engine", () => {
  const faults = paths
    .filter((path) => WITHOUT_ENGINE.test(basename(path)))
    .flatMap((path) => wayToEngine(path)?.join(" -> ") ?? []);
  expect(faults).toEqual([]);
});

// Looks for constants at the start of a line whose type has `Record<string,` in it. With ids as
// the key type, the compiler itself refuses an unknown name.
test("a catalogue is a table over its ids, so that a foreign name can't slip in", () => {
  const faults = paths
    .filter((path) => basename(path).includes("catalogue"))
    .flatMap((path) =>
      [
        ...readFileSync(join(src, path), "utf8").matchAll(/^(?:export )?const (\w+): .*\bRecord<string,/gm),
      ].map(
        ([, name]) => `src/${path}: type ${name} over its ids, and ask it by entryOf (src/core/entry-of.ts)`,
      ),
    );
  expect(faults).toEqual([]);
});

test("what lies over what in a battle stands in one table, from the ground up", () => {
  const depths = Object.values(LAYER);
  // `toSorted` leaves the original as it is, so the table's own order is compared with the sorted
  // one. Equal depths next to each other pass.
  expect(depths).toEqual(depths.toSorted((a, b) => a - b));
  // From combat up to and including battle, hence the + 1.
  const rooms = ROOMS.slice(ROOMS.indexOf("combat"), ROOMS.indexOf("battle") + 1);
  // Within a container, sheets lie at 0.
  const ownDepth = /(\.setDepth\(|new ShapeLayer\([\w.]+, )(?!LAYER\.|0\))[-\dA-Z].*/g;
  // The pattern catches a number or a capitalised name as depth, such as `.setDepth(5)`. `LAYER.`
  // and a plain 0 are let through, and so are lower-case variables.
  const faults = paths
    .filter((path) => rooms.includes(roomOf(path)))
    .flatMap((path) =>
      [...readFileSync(join(src, path), "utf8").matchAll(ownDepth)].map(
        ([found]) =>
          `src/${path}: ${found} Give the depth a name in LAYER (src/combat/layers.ts), and use that`,
      ),
    );
  expect(faults).toEqual([]);
});

test("whoever keeps a record is there before a slot is loaded", () => {
  const early = new Set<string>();
  const visit = (path: string): void => {
    if (early.has(path)) return;
    early.add(path);
    const { imports = [], later = [] } = files.get(path) ?? {};
    // What comes by `import()` may arrive after the slot is loaded, so the walk doesn't follow it.
    for (const target of imports) if (!later.includes(target)) visit(target);
  };
  visit("main.ts");
  // A call at the very start of a line, so one that runs as the module loads and not inside a
  // function.
  const keepers = paths.filter((path) => /^keepRecord\(/m.test(readFileSync(join(src, path), "utf8")));
  // If the call were renamed, the pattern would find nobody and the next line would pass with an
  // empty list. This makes such a test fail instead.
  expect(keepers.length).toBeGreaterThan(5);
  expect(keepers.filter((path) => !early.has(path))).toEqual([]);
});

test("the game names the version that its package has", () => {
  const { version } = JSON.parse(readFileSync(resolve(src, "../package.json"), "utf8"));
  expect(GAME.VERSION).toBe(`v${version}`);
});
