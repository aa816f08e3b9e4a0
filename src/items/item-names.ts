import { getDataText } from "../core/locale";

const NAMES = ["materials", "consumables", "recipes", "equipment"] as const;

/** The name of anything that the bag can hold. */
export const nameOfItem = (id: string): string =>
  NAMES.map((category) => getDataText(category, id, "name")).find(Boolean) ?? id;
