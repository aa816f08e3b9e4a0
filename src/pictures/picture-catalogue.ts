import { entryOf } from "../core/entry-of";

/**
 * The game's pictures in sets, each loaded at once. A picture belongs to a set by the folder it lies in: a new file
 * is a new picture, and needs no line anywhere.
 */

/** Texts of SVG files by their paths. */
type Files = Readonly<Record<string, string>>;

/** In the order in which the player comes to see them. */
export const PICTURE_SETS = {
  title: () => import("./sets/title"),
  lobby: () => import("./sets/lobby"),
  battle: () => import("./sets/battle"),
  pets: () => import("./sets/pets"),
} satisfies Record<string, () => Promise<{ default: Files }>>;

export type PictureSet = keyof typeof PICTURE_SETS;

/** What the lobby shows. The title waits for them, too, before it leads there. */
export const LOBBY_PICTURES: readonly PictureSet[] = ["lobby", "pets"];

/** What goes before a file's name, by its folder. */
const PREFIXES = {
  title: "title_",
  lobby: "lobby_",
  skins: "skin_",
  hero: "hero_",
  enemies: "enemy_",
  strangers: "stranger_",
  bosses: "boss_",
  fallen: "fallen_svg_",
  objects: "object_",
  opportunities: "opportunity_",
  icons: "icon_",
  pets: "pet_",
  eggs: "egg_",
} as const;

/** The texture's key: "enemies/green_wolf.svg" is "enemy_green_wolf". */
export function pictureKey(path: string): string {
  const [folder = "", file = ""] = path.split("/").slice(-2);
  return `${entryOf(PREFIXES, folder) ?? ""}${file.replace(".svg", "")}`;
}
