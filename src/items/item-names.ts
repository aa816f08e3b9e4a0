import { getDataText, translate } from "../core/locale";
import { KEPT_FOR_LATER } from "./material-catalogue";

const NAMES = ["materials", "consumables", "recipes", "equipment"] as const;

/** The name of anything that the bag can hold. */
export const nameOfItem = (id: string): string =>
  NAMES.map((category) => getDataText(category, id, "name")).find(Boolean) ?? id;

export const tellKept = (name: string): string => translate("equipment.keptForLater", { name });

/** Said wherever it is met: nobody has to look for a use that isn't there yet. */
export const nameOfKept = (id: string): string | undefined =>
  KEPT_FOR_LATER.includes(id) ? tellKept(nameOfItem(id)) : undefined;
