/*
 * Ties panel types to the functions that build their panels and hands the pairs to a panel
 * manager. The table is plain data, and the one function walks it, so a panel added to the table
 * needs no further call here.
 */
import { createSpiritRootPanel } from "../../account/spirit-root/spirit-root-panel";
import { createEquipmentPanel } from "../../items/panel/equipment-panel";
import { createSkillLibrary } from "../../skills/library/skill-library-panel";
import type { PanelFactory, PanelManager } from "../../ui/panel-manager";
import { PanelType } from "../../ui/panel-type";
import { createAchievementPanel } from "../achievements/achievement-panel";
import { createChestPanel } from "../chests/chest-panel";
import { createImmortalPanel } from "../codex/immortal-panel";
import { createPetPanel } from "../pets/pet-panel";
import { createSealedImmortalPanel } from "../sealed/sealed-immortal-panel";
import { createStoryReviewPanel } from "../sealed/story-review-panel";
import { createSettingsPanel } from "../settings/settings-panel";
import { createShopPanel } from "../shop/shop-panel";
import { createDevProgressPanel } from "./dev-progress-panel";

/**
 * The record is partial: a panel type without an entry still compiles and simply gets no factory
 * from here. `OPEN_PLACES` in `open-places.ts` lists the same types by hand, so a change to one
 * belongs in the other too.
 */
const PLACES: Readonly<Partial<Record<PanelType, PanelFactory>>> = {
  [PanelType.ACHIEVEMENT]: createAchievementPanel,
  [PanelType.CHEST]: createChestPanel,
  [PanelType.DEV_PROGRESS]: createDevProgressPanel,
  [PanelType.IMMORTAL]: createImmortalPanel,
  [PanelType.PET]: createPetPanel,
  [PanelType.SHOP]: createShopPanel,
  [PanelType.EQUIPMENT]: createEquipmentPanel,
  [PanelType.SEALED_IMMORTAL]: createSealedImmortalPanel,
  [PanelType.SETTINGS]: createSettingsPanel,
  [PanelType.SKILL_LIBRARY]: createSkillLibrary,
  [PanelType.SPIRIT_ROOT]: createSpiritRootPanel,
  [PanelType.STORY_REVIEW]: createStoryReviewPanel,
};

export function registerPlaces(manager: PanelManager): void {
  // `Object.entries` gives its keys as plain strings. The cast holds because the table's type
  // admits no other keys.
  for (const [place, build] of Object.entries(PLACES)) manager.registerFactory(place as PanelType, build);
}
