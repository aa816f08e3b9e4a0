/*
 * Turns the player's pets into cards for a CardList and reports a chosen pet through the `choose`
 * callback; no sheet is opened and no pet is changed here. Each refresh reads petManager anew, so
 * borders, badges and words follow the data of that moment. The chosen id is kept here as well as
 * told to the list, because the drawing of a card needs it for the badge. The helpers for kind,
 * colour and progress also serve the pet's sheet, so both places tell the same.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { getExpToNextLevel } from "../../pets/pet-growth";
import { addPetPicture, PET_FUNCTION_ICONS } from "../../pets/pet-looks";
import { petManager } from "../../pets/pet-manager";
import { PET_QUALITY_COLORS, type PetData } from "../../pets/pet-types";
import { getPetName, getPetQualityLabel, getPetStageLabel } from "../../pets/pet-words";
import { type Card, CardList } from "../../ui/card-list";
import { addBadge } from "../../ui/card-parts";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import type { Room } from "../../ui/modal-panel";
import { Pill } from "../../ui/pill";

const PICTURE = 58;
const TEXT_X = 82;
/**
 * Spread into a card after its quality border, so for the active pet this purple replaces the
 * quality's colour.
 */
const ACTIVE = { fill: 0x33265a, border: UI_COLORS.THEME.PURPLE };

/** "靈品 · 幼生期" */
export const kindOf = ({ quality, stage }: PetData): string =>
  `${getPetQualityLabel(quality)} · ${getPetStageLabel(stage)}`;

/** A grey of its own for words: the common quality's is too dark to be read. */
export const wordColorOf = ({ quality }: PetData): string =>
  quality === "common" ? "#C0C0CC" : colorToHex(PET_QUALITY_COLORS[quality]);

/** How far it is to the next level, from 0 to 1; 1 at the highest of all. */
export function expShare({ exp, level }: PetData): number {
  const next = getExpToNextLevel(level);
  // Dividing by an endless need would give 0 and an empty bar, hence the 1. Otherwise 30 exp of
  // 120 gives 0.25, and exp beyond the need stays at 1.
  return Number.isFinite(next) ? Math.min(1, exp / next) : 1;
}

/** What it does above all, at the edge of its picture. */
function addFunctionSign(scene: Phaser.Scene, x: number, y: number, { functions }: PetData) {
  // Only the first of the pet's functions gets a sign. The disc comes before the icon so that it
  // lies beneath it.
  return scene.add.container(x, y, [
    addFieldShape(scene, "disc", 0, 0, 22, 0x11111f, 0.9),
    iconManager.createIcon(scene, PET_FUNCTION_ICONS[functions[0]], 0, 0, 14, 0xffffff),
  ]);
}

function drawCard(
  face: Phaser.GameObjects.Container,
  width: number,
  height: number,
  pet: PetData,
  isSelected: boolean,
): void {
  const { scene } = face;
  const isActive = pet.id === petManager.getActivePetId();
  // Made before the other words, since its width is taken off the line to its left.
  const level = addLabel(scene, width - 12, height - 24, `Lv.${pet.level}`, { size: "MD", bold: true });
  // Width left for words: a card 300 wide gives 300 - 82 - 12 = 206.
  const room = width - TEXT_X - 12;
  const write = (y: number, text: string, style: Parameters<typeof addLabel>[4], most: number) =>
    fitText(addLabel(scene, TEXT_X, y, text, style).setOrigin(0, 0.5), most);
  const addSign = (...look: [text: string, color: number, textColor?: string]) =>
    addBadge(scene, width - 10, 18, ...look);
  // A pet that is both active and selected shows only the deployed badge. One that is neither
  // leaves `false` here, and no badge is added.
  const badge = isActive
    ? addSign(translate("pet.deployed"), UI_COLORS.THEME.PURPLE)
    : isSelected && addSign(translate("pet.selected"), UI_COLORS.THEME.GOLD, "#2A1E00");
  // A badge 50 wide takes 58 from the name's room.
  const badgeRoom = badge ? badge.width + 8 : 0;
  // Later children lie on top: the sign over the picture, and the exp bar over the dark one of
  // full length.
  face.add([
    addPetPicture(scene, pet, 42, height / 2, PICTURE),
    addFunctionSign(scene, 64, height - 16, pet),
    write(22, getPetName(pet), { size: "MD", bold: true }, room - badgeRoom),
    write(height - 25, kindOf(pet), { size: "SM", color: wordColorOf(pet) }, room - level.width - 8),
    level.setOrigin(1, 0.5),
    new Pill(scene, TEXT_X, height - 9, 4, 0x11111f).setLength(room),
    new Pill(scene, TEXT_X, height - 9, 4, UI_COLORS.BAR.EXP).setLength(room * expShare(pet)),
    ...(badge ? [badge] : []),
  ]);
}

/** All of the player's pets, in the order in which they came. */
export class MyPets {
  private readonly list: CardList;
  private selected: string | undefined;

  constructor(
    page: Phaser.GameObjects.Container,
    room: Room,
    private readonly choose: (pet: PetData) => void,
  ) {
    const empty = { icon: "egg", text: translate("pet.noPets") } as const;
    this.list = new CardList(page.scene, { ...room, cardHeight: 76, empty });
    page.add(this.list.container);
  }

  /**
   * The constructor shows no pets; the cards come with the first call of this.
   */
  refresh(): void {
    this.list.show(
      petManager.getAllPets().map((pet): Card => {
        const isActive = pet.id === petManager.getActivePetId();
        return {
          key: pet.id,
          border: PET_QUALITY_COLORS[pet.quality],
          ...(isActive && ACTIVE),
          act: () => this.choose(pet),
          // Reads `selected` when the card is drawn, not when it is listed, so a later redraw
          // shows the present choice.
          draw: (face, width, height) => drawCard(face, width, height, pet, pet.id === this.selected),
        };
      }),
    );
  }

  /** Marks a pet. */
  select(petId: string | undefined): void {
    // Set before the list is told, so that a card drawn during that call already sees the new id.
    this.selected = petId;
    this.list.select(petId);
  }
}
