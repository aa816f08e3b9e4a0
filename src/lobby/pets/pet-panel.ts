import type Phaser from "phaser";
import { BusListeners } from "../../core/bus/bus-listeners";
import { GameConfig } from "../../core/config";
import { getDataText, translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { petHatchSystem } from "../../pets/pet-hatch-system";
import { petManager } from "../../pets/pet-manager";
import { formatAmount } from "../../ui/amount";
import { addLabel } from "../../ui/label";
import { ModalPanel, type Room } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { Tabs } from "../../ui/tabs";
import { Collection } from "./collection";
import { Hatchery } from "./hatchery";
import { HatchingShow } from "./hatching-show";
import { MyPets } from "./my-pets";
import { PetSheet } from "./pet-sheet";

const { STANDARD_WIDTH, STANDARD_HEIGHT } = UI_COLORS.PANEL_DIMENSIONS;

const TABS = ["myPets", "hatching", "collection"] as const;
export type PetTab = (typeof TABS)[number];

const isTab = (tab: string): tab is PetTab => (TABS as readonly string[]).includes(tab);

/** Who has hatched, what is about to, and what could. */
export class PetPanel extends ModalPanel {
  private readonly tabs: Tabs<PetTab>;
  private readonly essence: Phaser.GameObjects.Text;
  private readonly listeners = new BusListeners();
  private myPets: MyPets | undefined;
  /** Whose sheet is open, or was when the panel closed. */
  private selected: string | undefined;
  private show: HatchingShow | undefined;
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
    const [left, top] = [18 - this.config.width / 2, -this.config.height / 2];
    const name = getDataText("consumables", "pet_essence", "name");
    this.essence = addLabel(scene, left, top + 41, "", { size: "BASE", bold: true, color: "#FFD700" });
    this.addContent(this.essence.setOrigin(0, 0.5));
    this.addContent(
      addLabel(scene, left, top + 24, name, { size: "XXS", color: "#D8C890" }).setOrigin(0, 0.5),
    );
    this.tabs = new Tabs<PetTab>(this, [
      {
        key: "myPets",
        label: translate("pet.tabMyPets"),
        build: (page, room) => this.buildMyPets(page, room),
      },
      {
        key: "hatching",
        label: translate("pet.tabHatching"),
        build: (page, room) => {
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
    ]);
    this.atOpening.push(() => this.lookIn());
  }

  switchToTab(tab: string): void {
    if (isTab(tab)) this.tabs.show(tab);
  }

  protected override onOpen(): void {
    this.listeners
      .on("pet:activated", this.refreshSoon)
      .on("pet:levelUp", this.refreshSoon)
      .on("pet:evolved", this.refreshSoon)
      .on("pet:added", this.refreshSoon)
      .on("hatch:eggAdded", this.refreshSoon)
      .on("hatch:complete", () => this.lookIn());
    this.showEssence();
  }

  protected override onClose(): void {
    this.listeners.removeAll();
    this.endShow();
  }

  private buildMyPets(page: Phaser.GameObjects.Container, room: Room): () => void {
    const myPets = new MyPets(page, room, ({ id }) => this.openPet(id));
    this.myPets = myPets;
    return () => {
      myPets.refresh();
      if (this.selected && !this.sheet) this.openPet(this.selected);
    };
  }

  private openPet(petId: string): void {
    const pet = petManager.getPetById(petId);
    this.selected = pet?.id;
    this.myPets?.select(pet?.id);
    if (!pet) return;
    new PetSheet(this, pet, {
      reopen: () => this.openPet(petId),
      onClose: () => {
        // The panel closes its sheet, too: then the pet is there again when it opens.
        if (!this.opened) return;
        this.selected = undefined;
        this.myPets?.select(undefined);
      },
    });
  }

  private showEssence(): void {
    this.essence.setText(formatAmount(petManager.getPetEssence()));
  }

  private readonly refresh = (): void => {
    this.showEssence();
    this.tabs.refresh();
  };

  /** What one deed changes is often told several times. */
  private readonly refreshSoon = (): void => {
    if (this.isRefreshPending) return;
    this.isRefreshPending = true;
    this.scene.time.delayedCall(0, () => {
      this.isRefreshPending = false;
      if (this.opened) this.refresh();
    });
  };

  /** Shows what has hatched, one egg after the other. */
  private lookIn(): void {
    const [unseen] = petHatchSystem.getUnseen();
    if (!unseen || this.show) return;
    const pet = petManager.getPetById(unseen.petId);
    if (!pet) {
      petHatchSystem.markSeen(unseen.petId);
      this.lookIn();
      return;
    }
    this.sheet?.close();
    this.show = new HatchingShow(this.scene, unseen.egg, pet, {
      shown: () => petHatchSystem.markSeen(pet.id),
      deploy: () => petManager.setActivePet(pet.id),
      done: () => {
        this.show = undefined;
        this.tabs.show("myPets");
        this.myPets?.flash(pet.id);
        this.lookIn();
      },
    });
  }

  private endShow(): void {
    this.show?.destroy();
    this.show = undefined;
  }
}

/** For the lobby's panel manager. */
export const createPetPanel: PanelFactory = (scene) => new PetPanel(scene);
