/*
 * Holds three tabs about pets and keeps them in step with the event bus while the panel is open.
 * Most events lead to one shared refresh a moment later, which renews the essence total and the
 * tabs; a finished hatching turns to the player's own pets instead. From there a pet's sheet is
 * opened, and `selected` remembers whose it is, so that it can come back with the tab. The sheets
 * for feeding and evolving take its place and return to it by the pet's id.
 */
import type Phaser from "phaser";
import { BusListeners } from "../../core/bus/bus-listeners";
import { GameConfig } from "../../core/config";
import { getDataText, translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { petManager } from "../../pets/pet-manager";
import { formatAmount } from "../../ui/amount";
import { addLabel } from "../../ui/label";
import { ModalPanel, type Room } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { settleTap } from "../../ui/press";
import { TAB_BAR_HEIGHT } from "../../ui/tab-bar";
import { Tabs } from "../../ui/tabs";
import { Collection } from "./collection";
import { askToEvolve } from "./evolve-sheet";
import { openFeeding } from "./feed-sheet";
import { Hatchery } from "./hatchery";
import { MyPets } from "./my-pets";
import { openPetSheet } from "./pet-sheet";
import { TABS_END } from "./sheet-parts";

const { STANDARD_WIDTH, STANDARD_HEIGHT } = UI_COLORS.PANEL_DIMENSIONS;

/**
 * The type and the check at run time both come from this list, so they can't drift apart.
 */
const TABS = ["myPets", "hatching", "collection"] as const;
export type PetTab = (typeof TABS)[number];

const isTab = (tab: string): tab is PetTab => (TABS as readonly string[]).includes(tab);

/** Who has hatched, what is about to, and what could. */
export class PetPanel extends ModalPanel {
  private readonly tabs: Tabs<PetTab>;
  private readonly essence: Phaser.GameObjects.Text;
  /**
   * Filled at each opening and emptied at each closing, so a closed panel hears nothing and
   * reopening doesn't double the handlers.
   */
  private readonly listeners = new BusListeners();
  /**
   * Undefined until its tab has been built, which is why select() reaches it with `?.`.
   */
  private myPets: MyPets | undefined;
  /** Whose sheet is open, or was when the panel closed or turned to another tab. */
  private selected: string | undefined;
  private isRefreshPending = false;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      y: GameConfig.GAME_HEIGHT / 2 + 28,
      width: STANDARD_WIDTH,
      height: STANDARD_HEIGHT,
      title: translate("pet.panelTitle"),
      titleIcon: "pet",
      toasts: "foot",
    });
    const { width, height } = this.config;
    const style = { size: "SM", bold: true, color: "#FFD700" } as const;
    // Positions count from the panel's middle: 70 - height / 2 lies 70 below the upper edge, or at
    // -230 if the panel is 600 high. The text stays empty until showEssence() fills it.
    this.essence = addLabel(scene, width / 2 - 80, 70 - height / 2, "", style);
    this.addContent(this.essence);
    this.tabs = new Tabs<PetTab>(
      this,
      [
        {
          key: "myPets",
          label: translate("pet.tabMyPets"),
          build: (page, room) => this.buildMyPets(page, room),
        },
        {
          key: "hatching",
          label: translate("pet.tabHatching"),
          build: (page, room) => {
            // `refresh` is an arrow field, so it keeps its `this` when handed over, and it is
            // already set here because fields are filled right after super().
            const hatchery = new Hatchery(page, room, this.refresh);
            return () => hatchery.refresh();
          },
        },
        {
          key: "collection",
          label: translate("pet.tabCollection"),
          build: (page, room) => {
            const collection = new Collection(page, room, this);
            return () => collection.refresh();
          },
        },
      ],
      { top: TABS_END - TAB_BAR_HEIGHT - height / 2 },
    );
  }

  switchToTab(tab: string): void {
    // Takes any string; one that names no tab changes nothing.
    if (isTab(tab)) this.tabs.show(tab);
  }

  protected override onOpen(): void {
    this.listeners
      .on("pet:activated", this.refreshSoon)
      .on("pet:levelUp", this.refreshSoon)
      .on("pet:evolved", this.refreshSoon)
      .on("pet:added", this.refreshSoon)
      .on("hatch:eggAdded", this.refreshSoon)
      .on("hatch:complete", () => this.showNewcomer());
    this.showEssence();
  }

  protected override onClose(): void {
    this.listeners.removeAll();
  }

  private buildMyPets(page: Phaser.GameObjects.Container, room: Room): () => void {
    const myPets = new MyPets(page, room, ({ id }) => this.openPet(id));
    this.myPets = myPets;
    return () => {
      myPets.refresh();
      // Brings back the remembered sheet. Without the look at `sheet`, a refresh during feeding
      // would open the pet's sheet over it.
      if (this.selected && !this.sheet) this.openPet(this.selected);
    };
  }

  private openPet(petId: string): void {
    // Looked up afresh by id, so the sheet gets the manager's present pet. If there is none, the
    // mark is cleared and nothing opens.
    const pet = petManager.getPetById(petId);
    this.select(pet?.id);
    if (!pet) return;
    /** Another sheet takes the pet's place, and leads back to it. */
    const leadTo = (openSheet: typeof openFeeding) => () => {
      // The pet sheet's onClose may have cleared the choice by now; this keeps the pet marked and
      // remembered while the other sheet is open.
      this.select(petId);
      openSheet(this, pet, () => {
        settleTap();
        if (this.opened) this.openPet(petId);
      });
    };
    openPetSheet(this, pet, {
      feed: leadTo(openFeeding),
      evolve: leadTo(askToEvolve),
      onClose: () => {
        // The panel and its tabs close the sheet, too: then the pet is there again on the way back.
        if (this.opened && this.tabs.current === "myPets") this.select(undefined);
      },
    });
  }

  private select(petId: string | undefined): void {
    // The panel's memory and the mark in the list change together here; setting only the field
    // would leave them at odds.
    this.selected = petId;
    this.myPets?.select(petId);
  }

  private showEssence(): void {
    const name = getDataText("consumables", "pet_essence", "name");
    this.essence.setText(`${name}: ${formatAmount(petManager.getPetEssence())}`);
  }

  private readonly refresh = (): void => {
    this.showEssence();
    this.tabs.refresh();
  };

  /** What one deed changes is often told several times. */
  private readonly refreshSoon = (): void => {
    // If a level-up and an evolution are told in the same moment, the first plans the refresh and
    // the second ends here, so the tabs are redrawn once.
    if (this.isRefreshPending) return;
    this.isRefreshPending = true;
    this.scene.time.delayedCall(0, () => {
      // Cleared before the look at `opened`: if the panel has closed meanwhile, this refresh is
      // dropped, but later events can still plan one.
      this.isRefreshPending = false;
      if (this.opened) this.refresh();
    });
  };

  /** Whoever has hatched stands among the others. */
  private showNewcomer(): void {
    if (this.tabs.current === "myPets") return;
    this.tabs.show("myPets");
  }
}

/** For the lobby's panel manager. */
export const createPetPanel: PanelFactory = (scene) => new PetPanel(scene);
