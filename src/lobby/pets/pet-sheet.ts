/*
 * Opens the sheet of one pet, with its head, its skills, its values and the buttons for what can
 * be done. DetailSheet gets a function instead of finished content, so each call of it works out
 * title, drawing and buttons from the pet's state at that time; only the line of skills is put
 * together beforehand. Feeding and evolving go back to the opener through `deeds`, while deploying
 * is done here with petManager. A button that can't do its deed turns grey, and some of these say
 * why when pressed.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { getExpToNextLevel, getMaxLevel, nextStage } from "../../pets/pet-growth";
import { addPetPicture } from "../../pets/pet-looks";
import { petManager } from "../../pets/pet-manager";
import type { PetData } from "../../pets/pet-types";
import { getPetName, getPetStyles, getPetText } from "../../pets/pet-words";
import { getSkillDisplayName } from "../../skills/catalogue/skill-lookup";
import { DetailSheet, type SheetAction } from "../../ui/detail-sheet";
import { fitText } from "../../ui/fit-text";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel } from "../../ui/label";
import type { ModalPanel } from "../../ui/modal-panel";
import { Pill } from "../../ui/pill";
import { say } from "../../ui/say";
import { expShare, kindOf, wordColorOf } from "./my-pets";
import { drawParts, drawStats, drawTelling, QUIET, TABS_END } from "./sheet-parts";

const PICTURE = 104;
/**
 * The picture's column of 104 and a gap of 14 put the words at 118.
 */
const TEXT_X = PICTURE + 14;

interface PetDeeds {
  readonly feed: () => void;
  readonly evolve: () => void;
  readonly onClose: () => void;
}

/** One pet: who it is, what it can do, and what can be done for it. */
export function openPetSheet(panel: ModalPanel, pet: PetData, deeds: PetDeeds): void {
  // The pet's own name for a skill goes first, then the catalogue's. With `||` an empty text falls
  // through as well, which `??` would keep.
  const nameOf = (id: string) => getPetText(pet, `skills.${id}.name`) || getSkillDisplayName(id);
  // No skills join to an empty string, so the words for "none" take over.
  const skills = pet.skills.map(nameOf).join(", ") || translate("pet.noSkills");
  new DetailSheet(panel, () => ({
    title: `${getPetName(pet)} ${translate("pet.detailSuffix")}`,
    draw: (face, width) =>
      drawParts(face, width, [
        (...place) => drawHead(pet, ...place),
        drawTelling(pet, `${translate("pet.skillLabel")}${skills}`),
        drawStats(pet),
      ]),
    actions: [feedingOf(pet, deeds.feed), deploymentOf(pet)],
    lastAction: evolutionOf(pet, deeds.evolve),
    top: TABS_END,
    onClose: deeds.onClose,
  }));
}

/**
 * Ignores the y it is given and draws at fixed heights, so it has to stay the first part, where y
 * is 0. It returns 104 + 20 = 124, and drawParts adds its gap of 12, so the next part begins at
 * 136.
 */
function drawHead(pet: PetData, face: Phaser.GameObjects.Container, _y: number, width: number): number {
  const { scene } = face;
  const isActive = pet.id === petManager.getActivePetId();
  const room = width - TEXT_X;
  const next = getExpToNextLevel(pet.level);
  // At the highest level there is no finite goal to write, so "MAX" stands there, beside the full
  // bar that expShare() gives.
  const progress = Number.isFinite(next) ? `${translate("pet.expLabel")}${pet.exp} / ${next}` : "MAX";
  const picture = addPetPicture(scene, pet, PICTURE / 2, PICTURE / 2 + 18, PICTURE - 8);
  const write = (y: number, text: string, size: "SM" | "XS", color: string, bold = false) =>
    fitText(addLabel(scene, TEXT_X, y, text, { size, bold, color }).setOrigin(0, 0.5), room);
  const name = getPetName(pet);
  const styles = getPetStyles(pet).join(" · ");
  // Chosen as one set, so that status, hint and colour can't be mixed. `as const` keeps the keys
  // as literals instead of widening them to strings.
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
    new Pill(scene, TEXT_X, 80, 8, UI_COLORS.BAR.EXP).setLength(room * expShare(pet)),
    write(98, translate(status, { name }), "XS", color, true),
    write(115, translate(hint), "XS", QUIET),
  ]);
  // Started from the picture's own y, 52 + 18 = 70, which makes 66 the other end of the movement.
  keepMoving(picture, { y: picture.y - 4, duration: 1400 });
  return PICTURE + 20;
}

function feedingOf({ level, stage }: PetData, feed: () => void): SheetAction {
  const label = translate("pet.feedBtn");
  // The limit belongs to the stage, not to the pet for good: if it is 10, a pet at level 9 can be
  // fed, and at level 10 the button only explains the refusal.
  if (level < getMaxLevel(stage)) return { label, kind: "main", act: feed };
  return { label, kind: "grey", stays: true, act: () => say(translate("pet.feedBlockedMax")) };
}

function deploymentOf(pet: PetData): SheetAction {
  // The active pet's button has no act: there is nothing left to deploy.
  if (pet.id === petManager.getActivePetId()) return { label: translate("pet.deployed"), kind: "grey" };
  return {
    label: translate("pet.deployBtn"),
    kind: "deploy",
    stays: true,
    act: () => {
      petManager.setActivePet(pet.id);
      say(translate("pet.deploySuccess", { name: getPetName(pet) }), "success");
    },
  };
}

/** Offered to whoever can't grow any further at its stage. */
function evolutionOf({ id, level, stage }: PetData, evolve: () => void): SheetAction | undefined {
  // Asked before the level, since a pet at its last stage has nothing to become, whatever its
  // level.
  if (!nextStage(stage)) return { label: `⚠ ${translate("petReason.alreadyMaxEvolution")}`, kind: "grey" };
  // Below the stage's highest level there is no button at all, not even a grey one.
  if (level < getMaxLevel(stage)) return undefined;
  const label = `★ ${translate("pet.evolveButton")}`;
  // Reaching the level isn't enough: the manager has the last word, and its reason is what the
  // grey button says.
  const evolution = petManager.canEvolve(id);
  if (evolution.can) return { label, kind: "evolve", act: evolve };
  return { label, kind: "grey", stays: true, act: () => say(evolution.reason, "error") };
}
