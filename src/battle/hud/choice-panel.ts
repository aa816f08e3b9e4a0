import { eventBus } from "../../core/event-bus";
import type { BattleScene } from "../battle-scene";

/** What a realm event asks the player. */
export interface ChoiceEvent {
  id: string;
  name: string;
  choices: {
    scene_description: string;
    options: readonly { id: string; label: string; description?: string }[];
  };
}

/** Shows itself, answers with "realm:choice_result" and is gone. */
export class ChoicePanel {
  constructor(_scene: BattleScene, event: ChoiceEvent) {
    const choice = event.choices.options[0];
    if (choice) eventBus.emit("realm:choice_result", { eventId: event.id, choiceId: choice.id });
  }
}
