import { immortalText } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";

/** A name is a reveal: until then an immortal goes by its title. */
export const getKnownName = (id: string): string =>
  immortalText(id, lastWishSystem.isNameRevealed(id) ? "name" : "title");

/** As an immortal is called today: the last chapter may give it a new name. */
export const getShownName = (id: string): string =>
  (lastWishSystem.isAscended(id) && immortalText(id, "ascendedName")) || getKnownName(id);
