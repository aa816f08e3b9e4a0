import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate } from "../../core/locale";
import { EVOLUTION_REQUIREMENTS, nextStage } from "../../pets/pet-growth";
import { addPetPicture } from "../../pets/pet-looks";
import { petManager } from "../../pets/pet-manager";
import type { PetData } from "../../pets/pet-types";
import { getPetName, getPetStageLabel } from "../../pets/pet-words";
import { addValueLine } from "../../ui/card-parts";
import { DetailSheet } from "../../ui/detail-sheet";
import { addLabel } from "../../ui/label";
import type { ModalPanel } from "../../ui/modal-panel";
import { say } from "../../ui/say";
import { wrapAt } from "../../ui/wrap-text";
import { statsOf } from "./pet-stats";

/** What a pet would become, and what that takes. `back` follows, whatever the answer is. */
export function askToEvolve(panel: ModalPanel, pet: PetData, back: () => void): void {
  const { scene } = panel;
  const stage = nextStage(pet.stage);
  if (!stage) return;
  const name = getPetName(pet);
  const before = statsOf(pet);
  const after = new Map(statsOf({ ...pet, stage }));
  new DetailSheet(panel, {
    title: translate("pet.evolveTitle"),
    draw: (face, width) => {
      const write = (y: number, text: string, color: string) =>
        addLabel(scene, width / 2, y, text, {
          size: "BASE",
          color,
          align: "center",
          wordWrap: wrapAt(width),
        }).setOrigin(0.5, 0);
      const question = write(
        122,
        translate("pet.evolveDesc", { pet: name, nextStage: getPetStageLabel(stage) }),
        "#FFFFFF",
      );
      const top = 122 + question.height + 20;
      const lines = before.map(([label, value], i) =>
        addValueLine(scene, 40, top + 24 * i, width - 80, label, value, after.get(label)),
      );
      const end = top + 24 * lines.length;
      const cost = write(end, translate("pet.evolveCost", EVOLUTION_REQUIREMENTS[stage]), "#F0E6C8");
      face.add([addPetPicture(scene, pet, width / 2, 56, 104), question, ...lines, cost]);
      return end + cost.height;
    },
    actions: [
      { label: translate("pet.confirmNo"), act: back },
      {
        label: translate("pet.confirmYes"),
        kind: "main",
        act: () => {
          const evolution = petManager.evolvePet(pet.id);
          if (evolution.can) {
            audioSystem.playSFXIfExists(SFX_KEYS.levelUp);
            scene.cameras.main.flash(500, 255, 215, 0);
            say(translate("pet.evolveSuccess", { pet: name }), "success");
          } else say(translate("pet.evolveFailed", { reason: evolution.reason }), "error");
          back();
        },
      },
    ],
  });
}
