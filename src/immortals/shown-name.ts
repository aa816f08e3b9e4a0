import { immortalText } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";

/** A name is a reveal: until then an immortal goes by its title. */
export const getShownName = (id: string): string =>
  immortalText(id, lastWishSystem.isNameRevealed(id) ? "name" : "title");
