import { createSkillLibrary } from "../../skills/library/skill-library-panel";
import type { PanelFactory, PanelManager } from "../../ui/panel-manager";
import { PanelType } from "../../ui/panel-type";
import { createImmortalPanel } from "../codex/immortal-panel";

/** The places that are built. The others open too, and say that they aren't ready. */
const PLACES: Readonly<Partial<Record<PanelType, PanelFactory>>> = {
  [PanelType.IMMORTAL]: createImmortalPanel,
  [PanelType.SKILL_LIBRARY]: createSkillLibrary,
};

/** Whether it's worth pointing somebody there. */
export const isPlaceOpen = (place: PanelType): boolean => place in PLACES;

export function registerPlaces(manager: PanelManager): void {
  for (const [place, build] of Object.entries(PLACES)) manager.registerFactory(place as PanelType, build);
}
