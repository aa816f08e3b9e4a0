import { getDataText } from "../core/locale";
import { immortalText } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";

/** A name is a reveal: until then an immortal goes by its title. */
export const getKnownName = (id: string): string =>
  immortalText(id, lastWishSystem.isNameRevealed(id) ? "name" : "title");

/** As an immortal is called today: the last chapter may give it a new name. */
export const getShownName = (id: string): string =>
  (lastWishSystem.isAscended(id) && immortalText(id, "ascendedName")) || getKnownName(id);

/** Whoever speaks of himself by name would give it away. Until it is told, he is what everybody calls him. */
export function inKnownWords(id: string, line: string): string {
  const byname = getDataText("immortals", id, "byname");
  if (!byname || lastWishSystem.isNameRevealed(id)) return line;
  return line.replaceAll(immortalText(id, "name"), byname);
}
