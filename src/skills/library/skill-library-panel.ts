/*
 * Shows the library panel with one tab for each hall, each a list of skill cards and a recipe
 * card. A tap goes from a card to the skill library's functions, then the hall's list is built
 * anew from the stored state. The panel itself remembers two things: what was bought since it was
 * opened, and the order of the cards on a tab. The line with stones and seals is refreshed with
 * every list and whenever the currency changes while the panel is open.
 */
import type Phaser from "phaser";
import { eventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { gameManager } from "../../core/state/game-manager";
import { InventoryEvents, inventorySystem } from "../../items/inventory-system";
import { formatAmount } from "../../ui/amount";
import { CardList } from "../../ui/card-list";
import { addLabel } from "../../ui/label";
import { ModalPanel, type Room } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { TAB_BAR_HEIGHT } from "../../ui/tab-bar";
import { type Tab, Tabs } from "../../ui/tabs";
import type { PublicSkillId } from "../skill-types";
import { libraryCard } from "./library-card";
import { areRecipesCollected, recipeCard } from "./recipe-card";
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

const COUNTS_HEIGHT = 24;

/**
 * The lobby's library: skills and recipes are bought here, and skills that a player never wants to see are sealed.
 */
class SkillLibrary extends ModalPanel {
  private readonly tabs: Tabs<LibraryRealm>;
  private readonly stones: Phaser.GameObjects.Text;
  private readonly seals: Phaser.GameObjects.Text;
  /**
   * Skills bought since the panel was opened. Their cards show a check mark instead of the seal
   * button until the next opening.
   */
  private readonly bought = new Set<PublicSkillId>();

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: 350,
      height: 560,
      title: translate("scriptLibrary.panelTitle"),
      titleIcon: "scroll",
    });
    const { x, y, width } = this.room;
    const middle = y + TAB_BAR_HEIGHT + 4 + COUNTS_HEIGHT / 2;
    this.stones = addLabel(scene, x + width - 4, middle, "", { size: "SM", bold: true, color: "#FFD700" });
    this.seals = addLabel(scene, x + 4, middle, "", { size: "SM", color: "#AAAAAA" });
    this.addContent(this.stones.setOrigin(1, 0.5)).addContent(this.seals.setOrigin(0, 0.5));
    const [fanren, ...others] = LIBRARY_REALMS.map((hall) => this.hallTab(hall));
    this.tabs = new Tabs(this, [fanren!, ...others]);
  }

  protected override onOpen(): void {
    eventBus.on(InventoryEvents.CURRENCY_CHANGED, this.showCounts);
    // Emptied before a tab is selected, so that the lists shown from here on offer sealing for
    // earlier purchases.
    this.bought.clear();
    this.tabs.bar.select(libraryRealmOf(gameManager.playerData.realm));
  }

  protected override onClose(): void {
    eventBus.off(InventoryEvents.CURRENCY_CHANGED, this.showCounts);
  }

  private hallTab(hall: LibraryRealm): Tab<LibraryRealm> {
    return {
      key: hall,
      label: translate(`realms.${hall}`),
      closed: () => (isHallOpen(hall) ? undefined : translate("skillLibrary.realmLocked")),
      build: (page, room) => this.buildHall(hall, page, room),
    };
  }

  private buildHall(hall: LibraryRealm, page: Phaser.GameObjects.Container, room: Room) {
    const { scene } = this;
    // The list gives up a strip at its top, where the line with the counts lies.
    const [y, height] = [room.y + COUNTS_HEIGHT, room.height - COUNTS_HEIGHT];
    const list = new CardList(scene, { ...room, y, height, cardHeight: 0 });
    page.add(list.container);
    // Made afresh at every showing, because a card reads its seal and its newness when it is
    // built.
    const card = (id: PublicSkillId) =>
      libraryCard(scene, room.width, id, {
        isNew: this.bought.has(id),
        unlock: () => {
          // A refused purchase leaves the list as it is. Otherwise the id must be noted before
          // show, or the new card would offer sealing right under the finger.
          if (!unlockSkill(id)) return;
          this.bought.add(id);
          show();
          list.flash(id);
        },
        seal: () => {
          sealSkill(id);
          // Shown again without asking whether the seal was accepted; a refused one gives the same
          // card as before.
          show();
        },
        unseal: () => {
          unsealSkill(id);
          show();
        },
      });
    // Set on a new visit and kept by later showings, so that no card moves under the finger. When
    // the last recipe is bought, its card therefore stays on top and goes to the end on the next
    // visit.
    let order: readonly (PublicSkillId | "recipe")[] = [];
    const show = (isNewVisit = false) => {
      if (isNewVisit) {
        const skills = skillsOfHall(hall);
        order = areRecipesCollected(hall) ? [...skills, "recipe"] : ["recipe", ...skills];
        list.scrollTo(0);
      }
      // The callback may name the constant it helps to define, because it runs after a purchase,
      // long after the assignment. The list is shown first, so that the flash falls on the new
      // card.
      const recipe = recipeCard(hall, () => {
        show();
        list.flash(recipe.key);
      });
      list.show(order.map((key) => (key === "recipe" ? recipe : card(key))));
      this.showCounts();
    };
    return show;
  }

  /**
   * An arrow function in a field keeps its "this" on the event bus and is one and the same value
   * for on and off; a function made anew for each call could not be unsubscribed.
   */
  private readonly showCounts = (): void => {
    const amount = formatAmount(inventorySystem.getCurrency("spiritStones"));
    const count = gameManager.playerData.sealedSkills.length;
    this.stones.setText(translate("skillLibrary.lingshiDisplay", { amount }));
    this.seals.setText(translate("skillLibrary.sealCount", { count, limit: sealLimit() }));
  };
}

export const createSkillLibrary: PanelFactory = (scene) => new SkillLibrary(scene);
