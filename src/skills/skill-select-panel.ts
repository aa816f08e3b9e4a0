/*
 * Turns a level-up choice into an immediate pick: show passes the id of the first option to
 * onSelect through a zero-delay after, while the other methods have empty bodies.
 */
import type { BattleScene } from "../battle/battle-scene";
import { after } from "../core/time";
import type { SkillOption } from "./skill-types";

export interface SkillSelectPanelConfig {
  x: number;
  y: number;
  width: number;
  height: number;
  onSelect: (skillId: string) => void;
  onRandom: () => void;
  onReroll: () => void;
}

export class SkillSelectPanel {
  /** Also true while it fades out. */
  readonly visible: boolean = false;

  constructor(
    protected readonly scene: BattleScene,
    protected readonly config: SkillSelectPanelConfig,
  ) {}

  /** Takes the first card until there are cards to see. */
  show([first]: readonly SkillOption[], _specialIndices?: ReadonlySet<number>): void {
    // An empty list leaves first undefined, so onSelect isn't called.
    if (first) after(0, () => this.config.onSelect(first.config.id));
  }
  addSpecialOption(_option: SkillOption, _special = false): void {}
  hide(): void {}
  destroy(): void {}
}
