import { random } from "./random";
import { now } from "./time";

/** A name for one thing among many of its kind: "egg_1767607200000_k3x9". */
export const newId = (kind: string): string => `${kind}_${now()}_${random().toString(36).slice(2, 11)}`;
