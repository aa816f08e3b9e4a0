import type { IconKey } from "./icon-catalogue";
import type { IconDrawer } from "./icon-drawer";

export const ICON_DRAWERS: Partial<Record<IconKey, IconDrawer>> = {};
