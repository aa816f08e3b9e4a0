/*
 * Joins the drawer tables of six modules into one lookup by icon key.
 */
import { COMBAT_ICON_DRAWERS } from "./combat-icons";
import { ELEMENT_ICON_DRAWERS } from "./element-icons";
import { EQUIPMENT_ICON_DRAWERS } from "./equipment-icons";
import type { IconKey } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";
import { MISC_ICON_DRAWERS } from "./misc-icons";
import { RESOURCE_ICON_DRAWERS } from "./resource-icons";
import { SYSTEM_ICON_DRAWERS } from "./system-icons";

/**
 * A key without a drawer does not compile here. If two tables held the same key, the later spread
 * would win silently.
 */
export const ICON_DRAWERS: Readonly<Record<IconKey, IconDrawer>> = {
  ...SYSTEM_ICON_DRAWERS,
  ...RESOURCE_ICON_DRAWERS,
  ...COMBAT_ICON_DRAWERS,
  ...ELEMENT_ICON_DRAWERS,
  ...EQUIPMENT_ICON_DRAWERS,
  ...MISC_ICON_DRAWERS,
};
