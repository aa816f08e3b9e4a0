import type Phaser from "phaser";
import { PlayerFxPolicy } from "../../../effects/player-fx-policy";
import type { SkillSystemCore } from "../../skill-system-core";
import { linger } from "../lingering";
import { STEP_MS } from "./immortal-cast";

interface FlyingWords {
  readonly text: string;
  readonly size: number;
  readonly color: number;
  readonly lifeMs: number;
  /** Moves them: places are the world's. False ends them early. */
  readonly fly: (label: Phaser.GameObjects.Text, progress: number) => { x: number; y: number } | false;
}

/** Words that are a skill by themselves. They live by the battle's clock, like everything that strikes. */
export function sayInField(core: SkillSystemCore, { text, size, color, lifeMs, fly }: FlyingWords): void {
  const label = PlayerFxPolicy.register(core.popups.createWords(text, color, size));
  let place: { x: number; y: number } | false = fly(label, 0);
  if (!place) {
    label.destroy();
    return;
  }
  linger(core, {
    stepMs: STEP_MS,
    step: (ageMs) => {
      place = ageMs < lifeMs && fly(label, ageMs / lifeMs);
      if (!place) label.destroy();
      return place !== false;
    },
    draw: (_, originX, originY) => {
      if (place) label.setPosition(place.x + originX, place.y + originY);
    },
  });
}
