import type Phaser from "phaser";
import { eventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { gameManager } from "../../core/state/game-manager";
import { InventoryEvents, inventorySystem } from "../../items/inventory-system";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { ModalPanel } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { ScrollList } from "../../ui/scroll-list";
import type { PublicSkillId } from "../skill-types";
import { LibraryCard } from "./library-card";
import {
  isHallOpen,
  LIBRARY_REALMS,
  type LibraryRealm,
  libraryRealmOf,
  sealLimit,
  sealSkill,
  skillsOfHall,
  unlockSkill,
  unsealSkill,
} from "./skill-library";

const WIDTH = 350;
const HEIGHT = 560;
const TAB_HEIGHT = 30;
const TAB_TOUCH_HEIGHT = 44;
const GAP = 8;

/** The lobby's library: skills are bought here, and those that a player never wants to see are sealed. */
export class SkillLibrary extends ModalPanel {
  private readonly tabs: Phaser.GameObjects.Container;
  private readonly stones: Phaser.GameObjects.Text;
  private readonly seals: Phaser.GameObjects.Text;
  private readonly list: ScrollList;
  private hall: LibraryRealm = "fanren";

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: WIDTH,
      height: HEIGHT,
      title: translate("scriptLibrary.panelTitle"),
      titleIcon: "scroll",
    });
    const top = -this.config.height / 2;
    const edge = WIDTH / 2 - 20;
    this.tabs = scene.add.container(0, top + 84);
    this.stones = addLabel(scene, edge, top + 112, "", { size: "SM", bold: true, color: "#FFD700" });
    this.seals = addLabel(scene, -edge, top + 112, "", { size: "SM", color: "#AAAAAA" });
    this.list = new ScrollList(scene, {
      x: -WIDTH / 2 + 15,
      y: top + 128,
      width: WIDTH - 30,
      height: this.config.height - 142,
      gap: GAP,
    });
    const parts = [
      this.stones.setOrigin(1, 0.5),
      this.seals.setOrigin(0, 0.5),
      this.list.container,
      this.tabs,
    ];
    for (const part of parts) this.addContent(part);
  }

  protected override onOpen(): void {
    eventBus.on(InventoryEvents.CURRENCY_CHANGED, this.showCounts);
    this.enter(libraryRealmOf(gameManager.playerData.realm));
  }

  protected override onClose(): void {
    eventBus.off(InventoryEvents.CURRENCY_CHANGED, this.showCounts);
  }

  protected override onDestroy(): void {
    eventBus.off(InventoryEvents.CURRENCY_CHANGED, this.showCounts);
    this.list.destroy();
  }

  private enter(hall: LibraryRealm): void {
    this.hall = hall;
    this.showTabs();
    this.showSkills();
    this.list.scrollTo(0);
  }

  private showTabs(): void {
    this.tabs.removeAll(true);
    const width = (WIDTH - 40 - GAP) / 2;
    LIBRARY_REALMS.forEach((realm, i) => {
      const x = (i - 0.5) * (width + GAP);
      this.tabs.add(this.createTab(realm, width).setX(x));
    });
  }

  private createTab(realm: LibraryRealm, width: number): Phaser.GameObjects.Container {
    const { scene } = this;
    const isOpen = isHallOpen(realm);
    const isHere = realm === this.hall;
    const [fill, alpha, border, color] = isHere
      ? ([UI_COLORS.THEME.PURPLE, 0.9, undefined, "#FFFFFF"] as const)
      : isOpen
        ? ([0x333344, 0.7, 0x555566, "#BBBBBB"] as const)
        : ([0x222233, 0.5, 0x444455, "#777777"] as const);
    const plate = RoundedRectTextureCache(scene, width, TAB_HEIGHT, 5, fill, alpha, border, 1).setOrigin(0.5);
    const label = addLabel(scene, 0, 0, translate(`realms.${realm}`), { size: "BASE", bold: isHere, color });
    const hitArea = scene.add.zone(0, 0, width, TAB_TOUCH_HEIGHT).setInteractive({ useHandCursor: true });
    const tab = scene.add.container(0, 0, [plate, fitText(label, width - 12), hitArea]);
    applyButtonPressFeedback(hitArea, tab);
    onClick(hitArea, () => {
      if (!isOpen) this.say(translate("skillLibrary.realmLocked"));
      else if (!isHere) this.enter(realm);
    });
    return tab;
  }

  private showSkills(): void {
    this.list.clear();
    for (const id of skillsOfHall(this.hall)) {
      const card = this.createCard(id);
      this.list.addRow(card.setX(2), card.cardHeight);
    }
    this.showCounts();
  }

  private createCard(id: PublicSkillId): LibraryCard {
    const card: LibraryCard = new LibraryCard(this.scene, WIDTH - 34, id, {
      unlock: () => {
        // What it was bought among has changed its order.
        if (unlockSkill(id)) this.showSkills();
        else this.say(translate("skillLibrary.notEnoughLingshi"));
      },
      seal: () => {
        if (!sealSkill(id)) this.say(translate("skillLibrary.sealsUsedUp", { limit: sealLimit() }));
        card.refresh();
        this.showCounts();
      },
      unseal: () => {
        unsealSkill(id);
        card.refresh();
        this.showCounts();
      },
    });
    return card;
  }

  private readonly showCounts = (): void => {
    const amount = inventorySystem.getCurrency("spiritStones");
    const count = gameManager.playerData.sealedSkills.length;
    this.stones.setText(translate("skillLibrary.lingshiDisplay", { amount }));
    this.seals.setText(translate("skillLibrary.sealCount", { count, limit: sealLimit() }));
  };

  /** Why nothing has happened: a word that rises over the panel and is gone. */
  private say(text: string): void {
    const { scene } = this;
    const label = addLabel(scene, 0, 0, text, { size: "MD", bold: true, color: "#FF6666", ...outline(4) });
    this.container.add(fitText(label, WIDTH - 20));
    scene.tweens.add({
      targets: label,
      y: -30,
      alpha: 0,
      delay: 500,
      duration: 1500,
      onComplete: () => label.destroy(),
    });
  }
}

export const createSkillLibrary: PanelFactory = (scene) => new SkillLibrary(scene);
