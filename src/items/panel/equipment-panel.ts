/*
 * Builds the equipment window with its four tabs and keeps them in step with the bag while it is
 * open. Inventory and enhancement events ask for one delayed redraw, which refreshes the tabs, and
 * each page then reads the current state anew. The pages share `selectedSlot`: the worn page
 * switches between its overview and a slot's candidates by it, while the other tabs reset it.
 */
import type Phaser from "phaser";
import { BusListeners } from "../../core/bus/bus-listeners";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { ModalPanel, type Room } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { type Tab, Tabs } from "../../ui/tabs";
import { CraftingEvents } from "../crafting-system";
import { isBetterPieceOwned, isPieceWorthMaking, piecesWorthEnhancing } from "../gear-choice";
import { InventoryEvents } from "../inventory-system";
import type { EquipmentSlot } from "../item-types";
import { buildBagPage } from "./bag-page";
import { buildCraftPage } from "./craft-page";
import { buildEnhancePage } from "./enhance-page";
import { buildWornPage } from "./worn-page";

export type EquipmentTab = "equipped" | "inventory" | "craft" | "enhance";

/** Fills a page, and returns what brings it up to date. */
export type BuildPage = (
  panel: EquipmentPanel,
  page: Phaser.GameObjects.Container,
  room: Room,
) => (isNewVisit: boolean) => void;

const { STANDARD_WIDTH, STANDARD_HEIGHT } = UI_COLORS.PANEL_DIMENSIONS;

/** What the player wears, owns, makes and improves. */
export class EquipmentPanel extends ModalPanel {
  /** Whose pieces are being chosen from; none while all six slots are seen. */
  selectedSlot: EquipmentSlot | null = null;
  readonly tabs: Tabs<EquipmentTab>;
  private readonly listeners = new BusListeners();
  private redraw: Phaser.Time.TimerEvent | undefined;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: STANDARD_WIDTH,
      height: STANDARD_HEIGHT,
      title: translate("equipment.navTitle"),
      titleIcon: "equipment",
      toasts: "foot",
    });
    this.tabs = new Tabs(this, [
      {
        key: "equipped",
        label: translate("equipment.tabEquipped"),
        hasNews: isBetterPieceOwned,
        // Built without `sideTab`, since a refresh of this page must keep the chosen slot: it is
        // what the page is showing.
        build: (page, room) => buildWornPage(this, page, room),
      },
      this.sideTab("inventory", "equipment.tabInventory", buildBagPage),
      {
        ...this.sideTab("craft", "equipment.tabCraft", buildCraftPage),
        hasNews: isPieceWorthMaking,
      },
      {
        ...this.sideTab("enhance", "equipment.tabEnhance", buildEnhancePage),
        hasNews: () => piecesWorthEnhancing().length > 0,
      },
    ]);
  }

  /** Who looks elsewhere has finished choosing. */
  private sideTab(
    key: EquipmentTab,
    label: "equipment.tabInventory" | "equipment.tabCraft" | "equipment.tabEnhance",
    build: BuildPage,
  ): Tab<EquipmentTab> {
    return {
      key,
      label: translate(label),
      build: (page, room) => {
        const refresh = build(this, page, room);
        // The slot is cleared on every refresh of such a page and not just on the first visit, so
        // coming back to the worn page starts at the overview.
        return (isNewVisit) => {
          this.selectedSlot = null;
          refresh(isNewVisit);
        };
      },
    };
  }

  protected override onOpen(): void {
    this.listeners
      .on(InventoryEvents.ITEM_ADDED, this.refreshSoon)
      .on(InventoryEvents.ITEM_REMOVED, this.refreshSoon)
      .on(InventoryEvents.ITEM_EQUIPPED, this.refreshSoon)
      .on(InventoryEvents.ITEM_UNEQUIPPED, this.refreshSoon)
      .on(CraftingEvents.ENHANCE_SUCCESS, this.refreshSoon);
  }

  protected override onClose(): void {
    this.listeners.removeAll();
    // A redraw still waiting would otherwise refresh the pages of a closed panel.
    this.redraw?.remove();
    // Were the old timer kept here, `??=` would take it for a pending one and no later event could
    // schedule a redraw.
    this.redraw = undefined;
  }

  /** One craft changes several things at once, and the pressed button must outlive its own press. */
  private readonly refreshSoon = (): void => {
    // Three events in one go make one timer: the first sets the field and the other two find it
    // filled. Even with a delay of 0 the call waits for the scene's clock, by which time the press
    // handler has returned.
    this.redraw ??= this.scene.time.delayedCall(0, () => {
      // Emptied before the refresh, so that an event raised during it can ask for another.
      this.redraw = undefined;
      this.tabs.refresh();
    });
  };
}

export const createEquipmentPanel: PanelFactory = (scene) => new EquipmentPanel(scene);
