import { immortalText } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";

/** A name is a reveal: until then an immortal goes by its title. The last chapter may change the name. */
export function getShownName(id: string): string {
  if (!lastWishSystem.isNameRevealed(id)) return immortalText(id, "title");
  return (lastWishSystem.isAscended(id) && immortalText(id, "ascendedName")) || immortalText(id, "name");
}
