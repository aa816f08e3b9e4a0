/*
 * Keeps a scene and a position within reach of subclasses; its own update and destroy do nothing.
 */
import type { BattleScene } from "../battle/battle-scene";
import type { CooldownEntry } from "./skill-types";

export class SkillCDBar {
  constructor(
    protected readonly scene: BattleScene,
    protected readonly position: { x: number; y: number },
  ) {}

  update(_skills: readonly CooldownEntry[]): void {}
  destroy(): void {}
}
