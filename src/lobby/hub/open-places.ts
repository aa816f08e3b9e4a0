import { PanelType } from "../../ui/panel-type";

/** The places that are built. `lobby-panels.ts` has the panel of each. */
const OPEN_PLACES = [
  PanelType.ACHIEVEMENT,
  PanelType.CHEST,
  PanelType.EQUIPMENT,
  PanelType.DEV_PROGRESS,
  PanelType.IMMORTAL,
  PanelType.PET,
  PanelType.SHOP,
  PanelType.SEALED_IMMORTAL,
  PanelType.SETTINGS,
  PanelType.SKILL_LIBRARY,
  PanelType.SPIRIT_ROOT,
  PanelType.STORY_REVIEW,
] as const;

export type OpenPlace = (typeof OPEN_PLACES)[number];

/** Whether it's worth pointing somebody there. */
export const isPlaceOpen = (place: PanelType): boolean =>
  (OPEN_PLACES as readonly PanelType[]).includes(place);
