/*
 * Shows a card for each kind of pet in the catalogue, under a row of tabs that narrow the list to
 * one function. Choosing a tab stores the filter and calls refresh, which matches the player's
 * pets with the kinds and hands new cards to the list. Cards of owned kinds open a sheet with
 * words, values and skills; the others show a shadow and can't be pressed. The constructor doesn't
 * fill the list, so the owner has to call refresh once.
 */
import type Phaser from "phaser";
import { getDataText, translate, type UiKey } from "../../core/locale";
import { PET_CATALOGUE, PET_IDS, type PetId } from "../../pets/pet-catalogue";
import {
  calculateAttack,
  calculateDefense,
  calculatePickupRange,
  calculateSpeed,
  calculateSupportPower,
  petIdOf,
} from "../../pets/pet-growth";
import { addPetPicture, addPetShadow, PET_FUNCTION_ICONS } from "../../pets/pet-looks";
import { petManager } from "../../pets/pet-manager";
import { PET_FUNCTIONS, type PetData, type PetFunction } from "../../pets/pet-types";
import { getPetFunctionLabel, getPetStageLabel } from "../../pets/pet-words";
import { type Card, CardList } from "../../ui/card-list";
import { DetailSheet } from "../../ui/detail-sheet";
import { addLabel } from "../../ui/label";
import type { ModalPanel, Room } from "../../ui/modal-panel";
import { TAB_BAR_HEIGHT, TabBar } from "../../ui/tab-bar";
import { wrapAt } from "../../ui/wrap-text";
import { drawParts, drawSkill, drawTelling, drawText, TABS_END } from "./sheet-parts";

/**
 * The type asks for an entry for each function, so a new one doesn't compile until it has a label
 * here.
 */
const FILTERS: Readonly<Record<PetFunction, UiKey>> = {
  attack: "pet.filterAttack",
  pickup: "pet.filterPickup",
  support: "pet.filterSupport",
  shield: "pet.filterShield",
  taunt: "pet.filterTaunt",
  enhance: "pet.filterEnhance",
};
const PICTURE = 76;

/**
 * Gives three lines: the heading, the three values side by side, then level and stage.
 */
const statLines = (pet: PetData): string => {
  const stats = [
    `${translate("pet.atkStat")} ${calculateAttack(pet)}`,
    `${translate("pet.defStat")} ${calculateDefense(pet)}`,
    `${translate("pet.spdStat")} ${calculateSpeed(pet)}`,
  ].join(" | ");
  const age = `${translate("pet.levelLabel")} ${pet.level} · ${getPetStageLabel(pet.stage)}`;
  return `${translate("pet.currentStats")}\n${stats}\n${age}`;
};

/** What else it gives the player. */
const giftsOf = (pet: PetData): string =>
  (
    [
      ["pet.pickupRange", calculatePickupRange(pet)],
      ["pet.supportPower", calculateSupportPower(pet)],
    ] as const
  )
    .filter(([, value]) => value > 0)
    .map(([label, value]) => `${translate(label)} ${value}`)
    .join(" | ");

/** Every kind of pet there is. Those whom the player has never had are black shapes. */
export class Collection {
  private readonly list: CardList;
  /**
   * Kept outside the tab bar, so that a refresh after a change to the pets keeps the chosen
   * filter.
   */
  private filter: PetFunction | "all" = "all";

  constructor(
    page: Phaser.GameObjects.Container,
    { x, y, width, height }: Room,
    private readonly panel: ModalPanel,
  ) {
    const { scene } = page;
    const bar = new TabBar<PetFunction | "all">(scene, {
      x: x + width / 2,
      y: y + TAB_BAR_HEIGHT / 2,
      width,
      current: this.filter,
      tabs: [
        { key: "all", label: translate("pet.filterAll"), icon: "pet" },
        ...PET_FUNCTIONS.map((key) => ({
          key,
          label: translate(FILTERS[key]),
          icon: PET_FUNCTION_ICONS[key],
        })),
      ],
      // Uses bar and this.list, which are assigned only after this object is built. That works
      // because it runs on a press, not during construction.
      choose: (filter) => {
        this.filter = filter;
        bar.select(filter);
        this.refresh();
        // Back to the top after the refresh: the new selection may be shorter than the place
        // scrolled to.
        this.list.scrollTo(0);
      },
    });
    // The list begins 10 below the tabs and gets what is left of the room's height.
    const top = TAB_BAR_HEIGHT + 10;
    this.list = new CardList(scene, {
      x,
      y: y + top,
      width,
      height: height - top,
      columns: 3,
      cardHeight: 122,
    });
    page.add([bar.container, this.list.container]);
  }

  refresh(): void {
    const owned = new Map<PetId, PetData>();
    // With several pets of one kind, the last one set stays in the map. Going backwards makes that
    // the first in the manager's order: of A1 and A2, A2 is set first and A1 replaces it.
    for (const pet of petManager.getAllPets().reverse()) {
      const id = petIdOf(pet);
      // A pet that no kind can be found for gets no card.
      if (id) owned.set(id, pet);
    }
    const { filter } = this;
    // The order is the catalogue's, so a card keeps its place when the player gets that pet.
    const ids = PET_IDS.filter((id) => filter === "all" || PET_CATALOGUE[id].functions.includes(filter));
    this.list.show(ids.map((id) => this.cardOf(id, owned.get(id))));
  }

  /**
   * Without a pet the spread adds nothing, so the card has no act at all, and tellOf can rely on a
   * pet being there.
   */
  private cardOf(id: PetId, pet: PetData | undefined): Card {
    return {
      key: id,
      fill: pet ? 0x1f3330 : 0x15152a,
      border: pet ? 0x44aa66 : 0x30304a,
      ...(pet && { act: () => this.tellOf(id, pet) }),
      draw: (face, width, height) => {
        const { scene } = face;
        const name = pet ? getDataText("pets", id, "name") : "???";
        // As a constant pair it can be spread into the x and y of either drawing function.
        const middle = [width / 2, 46] as const;
        face.add([
          pet ? addPetPicture(scene, pet, ...middle, PICTURE) : addPetShadow(scene, id, ...middle, PICTURE),
          addLabel(scene, width / 2, height - 20, name, {
            size: "XS",
            color: pet ? "#FFFFFF" : "#77778A",
            align: "center",
            wordWrap: wrapAt(width - 10),
          }),
        ]);
      },
    };
  }

  private tellOf(id: PetId, pet: PetData): void {
    const { functions, skills } = PET_CATALOGUE[id];
    const wordsOf = (field: string) => getDataText("pets", id, field);
    // Empty when neither value is above zero; the sheet then leaves out this part instead of
    // showing a blank line.
    const gifts = giftsOf(pet);
    new DetailSheet(this.panel, {
      title: `${wordsOf("name")} ${translate("pet.detailSuffix")}`,
      top: TABS_END,
      draw: (face, width) =>
        drawParts(face, width, [
          () => {
            // The picture is 112 high around 58, from 2 to 114. The 116 returned is the space it
            // takes, with 2 to spare on either side.
            face.add(addPetPicture(face.scene, pet, width / 2, 58, 112));
            return 116;
          },
          drawTelling(pet, wordsOf("description"), "#F0E6C8"),
          drawText(`${translate("pet.funcLabel")}${functions.map(getPetFunctionLabel).join(", ")}`),
          drawText(statLines(pet)),
          ...(gifts ? [drawText(gifts, "#FFD700")] : []),
          drawText(translate("pet.skillsLabel")),
          ...skills.map((skill) =>
            drawSkill(wordsOf(`skills.${skill.id}.name`), wordsOf(`skills.${skill.id}.description`)),
          ),
        ]),
    });
  }
}
