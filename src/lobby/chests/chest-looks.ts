/*
 * Gives each chest type its colour as a 0xRRGGBB number.
 */
import type { ChestType } from "../../account/chests/chest-catalogue";

export const CHEST_COLORS: Readonly<Record<ChestType, number>> = {
  copper: 0xcd7f32,
  silver: 0xc0c0c0,
  gold: 0xffd700,
};
