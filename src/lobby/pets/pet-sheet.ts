import type Phaser from "phaser";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { inventorySystem } from "../../items/inventory-system";
import { CONSUMABLE_ITEMS } from "../../items/material-catalogue";
import { getExpToNextLevel, getMaxLevel, nextStage, PET_FOODS, type PetFood } from "../../pets/pet-growth";
import { addPetPicture } from "../../pets/pet-looks";
import { petManager } from "../../pets/pet-manager";
import type { PetData } from "../../pets/pet-types";
import { getPetName, getPetStyles, getPetText } from "../../pets/pet-words";
import { getSkillDisplayName } from "../../skills/catalogue/skill-lookup";
import { DetailSheet, type SheetAction } from "../../ui/detail-sheet";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel, outline } from "../../ui/label";
import type { ModalPanel } from "../../ui/modal-panel";
import { Pill } from "../../ui/pill";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { say } from "../../ui/say";
import { askToEvolve } from "./evolve-sheet";
import { expShare, kindOf, wordColorOf } from "./my-pets";
import { drawParts, drawStats, drawTelling, QUIET } from "./sheet-parts";

const PICTURE = 104;
const TEXT_X = PICTURE + 14;
const GAP = 12;

const FOOD_LOOKS = {
  pet_food_small: { label: "pet.foodSmall", iconSize: 20 },
  pet_food_large: { label: "pet.foodLarge", iconSize: 30 },
} as const;

/** One pet: who it is, what it can do, and what it's given to eat. */
export class PetSheet {
  private readonly sheet: DetailSheet;
  /** What it has just been given, until that was shown. */
  private eaten = 0;
  /** How far its bar was filled when it was last drawn. */
  private shownShare: number;

  constructor(
    private readonly panel: ModalPanel,
    private readonly pet: PetData,
    private readonly deeds: { readonly onClose: () => void; readonly reopen: () => void },
  ) {
    this.shownShare = expShare(pet);
    this.sheet = new DetailSheet(panel, () => ({
      title: `${getPetName(pet)} ${translate("pet.detailSuffix")}`,
      draw: (face, width) =>
        drawParts(face, width, [
          (...place) => this.drawHead(...place),
          // What is touched most lies where no drag is needed.
          (...place) => this.drawFoods(...place),
          drawTelling(pet, `${translate("pet.skillLabel")}${this.skillNames}`),
          drawStats(pet),
        ]),
      actions: this.actions(),
      onClose: deeds.onClose,
    }));
  }

  private get skillNames(): string {
    const nameOf = (id: string) => getPetText(this.pet, `skills.${id}.name`) || getSkillDisplayName(id);
    return this.pet.skills.map(nameOf).join(", ") || translate("pet.noSkills");
  }

  private drawHead(face: Phaser.GameObjects.Container, _y: number, width: number): number {
    const { scene } = face;
    const { pet } = this;
    const isActive = pet.id === petManager.getActivePetId();
    const room = width - TEXT_X;
    const next = getExpToNextLevel(pet.level);
    const progress = Number.isFinite(next) ? `${translate("pet.expLabel")}${pet.exp} / ${next}` : "MAX";
    const picture = addPetPicture(scene, pet, PICTURE / 2, PICTURE / 2 + 18, PICTURE - 8);
    const bar = new Pill(scene, TEXT_X, 80, 8, UI_COLORS.BAR.EXP);
    const write = (y: number, text: string, size: "SM" | "XS", color: string, bold = false) =>
      fitText(addLabel(scene, TEXT_X, y, text, { size, bold, color }).setOrigin(0, 0.5), room);
    const name = getPetName(pet);
    const styles = getPetStyles(pet).join(" · ");
    const [status, hint, color] = isActive
      ? (["pet.currentActivePet", "pet.activeHint", "#C9A6FF"] as const)
      : (["pet.currentSelectedPet", "pet.selectedHint", "#FFE08A"] as const);
    face.add([
      picture,
      fitText(addLabel(scene, 0, 6, styles, { size: "SM", color: "#F0E6C8" }).setOrigin(0, 0.5), width),
      write(30, kindOf(pet), "SM", wordColorOf(pet), true),
      addLabel(scene, TEXT_X, 56, `Lv.${pet.level}`, { size: "XL", bold: true }).setOrigin(0, 0.5),
      addLabel(scene, width, 59, progress, { size: "XS", color: QUIET }).setOrigin(1, 0.5),
      new Pill(scene, TEXT_X, 80, 8, 0x11111f).setLength(room),
      bar,
      write(98, translate(status, { name }), "XS", color, true),
      write(115, translate(hint), "XS", QUIET),
    ]);
    this.fill(bar, room);
    keepMoving(picture, { y: picture.y - 4, duration: 1400 });
    if (this.eaten > 0) face.add(this.showMeal(picture));
    return PICTURE + 20;
  }

  private showMeal(picture: Phaser.GameObjects.Container): Phaser.GameObjects.Text {
    const { tweens } = picture.scene;
    const label = addLabel(picture.scene, PICTURE / 2 + 24, 40, `+${this.eaten}`, {
      size: "LG",
      bold: true,
      color: colorToHex(UI_COLORS.BAR.EXP),
      ...outline(3),
    });
    this.eaten = 0;
    tweens.add({ targets: picture, scale: { from: 1.2, to: 1 }, duration: 260, ease: "Back.easeOut" });
    tweens.add({ targets: label, y: 6, alpha: 0, duration: 700, ease: "Quad.easeIn" });
    return label;
  }

  /** From where it was to where it is; a new level begins at the left. */
  private fill(bar: Pill, room: number): void {
    const share = expShare(this.pet);
    const from = share < this.shownShare ? 0 : this.shownShare;
    this.shownShare = share;
    bar.setLength(room * from);
    if (share === from) return;
    bar.scene.tweens.addCounter({
      from,
      to: share,
      duration: 260,
      ease: "Cubic.easeOut",
      onUpdate: (tween) => {
        if (bar.active) bar.setLength(room * (tween.getValue() ?? share));
      },
    });
  }

  private drawFoods(face: Phaser.GameObjects.Container, y: number, width: number): number {
    const tile = (width - GAP) / 2;
    const height = 56;
    PET_FOODS.forEach((food, i) => {
      face.add(this.addFood(food, i * (tile + GAP) + tile / 2, y + height / 2, tile, height));
    });
    return y + height;
  }

  private addFood(food: PetFood, x: number, y: number, width: number, height: number) {
    const { scene } = this.panel;
    const { label, iconSize } = FOOD_LOOKS[food];
    const count = inventorySystem.getItemCount(food);
    const isWanted = count > 0 && this.pet.level < getMaxLevel(this.pet.stage);
    const [fill, border] = isWanted ? [0x2b5d3c, 0x6fdc92] : [0x35354a, 0x55556c];
    const write = (size: "SM" | "XS", at: number, text: string, color: string) =>
      fitText(
        addLabel(scene, 44 - width / 2, at, text, { size, bold: true, color }).setOrigin(0, 0.5),
        width - 52,
      );
    const look = scene.add.container(x, y, [
      RoundedRectTextureCache(scene, width, height, 10, fill, 1, border, 1).setOrigin(0.5),
      iconManager.createIcon(scene, CONSUMABLE_ITEMS[food].icon, 24 - width / 2, 0, iconSize),
      write("SM", -10, translate(label), isWanted ? "#FFFFFF" : "#A8A8B8"),
      write(
        "XS",
        11,
        `×${count}  ${translate("pet.feedBtn")} +${CONSUMABLE_ITEMS[food].effectValue}`,
        count > 0 ? "#9CF0B4" : "#FF9090",
      ),
    ]);
    const area = scene.add.zone(0, 0, width, height).setInteractive({ useHandCursor: true });
    look.add(area);
    applyButtonPressFeedback(area, look);
    onClick(area, () => this.feed(food));
    return look;
  }

  private feed(food: PetFood): void {
    const { pet } = this;
    if (pet.level >= getMaxLevel(pet.stage)) {
      say(translate(nextStage(pet.stage) ? "pet.feedBlockedMax" : "petReason.alreadyMaxEvolution"));
      return;
    }
    const growth = petManager.feedPet(pet.id, food);
    if (!growth) {
      say(translate("pet.noFood"), "error");
      return;
    }
    const name = getPetName(pet);
    if (growth.levelUp) {
      audioSystem.playSFXIfExists(SFX_KEYS.levelUp);
      say(translate("pet.levelUpMsg", { name, level: growth.newLevel }), "success");
    } else audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
    this.eaten = CONSUMABLE_ITEMS[food].effectValue;
    this.sheet.refresh();
  }

  private actions(): SheetAction[] {
    const { pet } = this;
    const isActive = pet.id === petManager.getActivePetId();
    const evolution = petManager.canEvolve(pet.id);
    const deploy: SheetAction = {
      label: translate(isActive ? "pet.deployed" : "pet.deployBtn"),
      kind: "deploy",
      stays: true,
      act: () => this.deploy(),
      refusal: isActive ? translate("pet.currentActivePet", { name: getPetName(pet) }) : undefined,
    };
    const next = nextStage(pet.stage);
    if (next && pet.level < getMaxLevel(pet.stage)) return [deploy];
    const evolve: SheetAction = {
      label: next ? `★ ${translate("pet.evolveButton")}` : `⚠ ${translate("petReason.alreadyMaxEvolution")}`,
      kind: "evolve",
      act: () => askToEvolve(this.panel, pet, this.deeds.reopen),
      refusal: evolution.can ? undefined : evolution.reason,
    };
    return [evolve, deploy];
  }

  private deploy(): void {
    const { pet } = this;
    const name = getPetName(pet);
    if (petManager.setActivePet(pet.id)) say(translate("pet.deploySuccess", { name }), "success");
    else say(translate("petReason.notFound"), "error");
  }
}
