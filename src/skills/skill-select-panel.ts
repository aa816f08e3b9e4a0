import type { BattleScene } from "../battle/battle-scene";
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

  show(_options: readonly SkillOption[], _specialIndices?: ReadonlySet<number>): void {}
  addSpecialOption(_option: SkillOption, _special = false): void {}
  hide(): void {}
  destroy(): void {}
}
