/*
 * Asks the player to confirm a pet's evolution and carries it out on a yes. The stage that comes
 * next picks both the gain and the cost shown, but neither is checked here: the pet manager
 * decides when yes is pressed. Its answer becomes a message of success or failure, and then the
 * sheet closes and hands control back to the caller.
 */
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate } from "../../core/locale";
import { EVOLUTION_REQUIREMENTS, nextStage } from "../../pets/pet-growth";
import { addPetPicture } from "../../pets/pet-looks";
import { petManager } from "../../pets/pet-manager";
import type { PetData } from "../../pets/pet-types";
import { getPetName, getPetStageLabel } from "../../pets/pet-words";
import { DetailSheet } from "../../ui/detail-sheet";
import { addLabel } from "../../ui/label";
import type { ModalPanel } from "../../ui/modal-panel";
import { say } from "../../ui/say";
import { wrapAt } from "../../ui/wrap-text";

/**
 * Keyed by the stage that the pet would reach, not by the one it's in.
 */
const GAINS = { growth: "pet.evolveStatPreview", perfect: "pet.evolveStatPreviewPerfect" } as const;

/** What a pet would become, and what that takes. `back` follows, whatever the answer is. */
export function askToEvolve(panel: ModalPanel, pet: PetData, back: () => void): void {
  const { scene } = panel;
  const stage = nextStage(pet.stage);
  // Without a next stage no sheet opens, and `back` isn't called either.
  if (!stage) return;
  const name = getPetName(pet);
  const question = translate("pet.evolveDesc", { pet: name, nextStage: getPetStageLabel(stage) });
  const sheet = new DetailSheet(panel, {
    title: translate("pet.evolveTitle"),
    isDialog: true,
    mustAnswer: true,
    draw: (face, width) => {
      face.add(addPetPicture(scene, pet, width / 2, 56, 104));
      let y = 122;
      for (const [text, color] of [
        [question, "#FFFFFF"],
        [`🌟 ${translate(GAINS[stage])}`, "#9CF0B4"],
        [translate("pet.evolveCost", EVOLUTION_REQUIREMENTS[stage]), "#F0E6C8"],
      ] as const) {
        const style = { size: "BASE", color, align: "center", wordWrap: wrapAt(width) } as const;
        const label = addLabel(scene, width / 2, y, text, style).setOrigin(0.5, 0);
        face.add(label);
        // Wrapped text pushes the rest down: a label 40 high at 122 puts the next one at 176.
        y += label.height + 14;
      }
      // The gap after the last label is taken off again, which leaves that label's lower edge.
      return y - 14;
    },
    actions: [
      { label: translate("pet.confirmNo"), act: () => {} },
      {
        label: translate("pet.confirmYes"),
        kind: "main",
        stays: true,
        act: () => {
          const evolution = petManager.evolvePet(pet.id);
          if (evolution.can) {
            audioSystem.playSFXIfExists(SFX_KEYS.levelUp);
            scene.cameras.main.flash(500, 255, 215, 0);
            say(translate("pet.evolveSuccess", { pet: name }), "success");
          } else say(translate("pet.evolveFailed", { reason: evolution.reason }), "error");
          // Closes after a refusal too, since `stays` leaves the closing to this action.
          sheet.close();
        },
      },
    ],
    onClose: back,
  });
}
