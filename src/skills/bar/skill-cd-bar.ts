import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { shineThrough } from "../../combat/shine-through";
import { GameConfig } from "../../core/config";
import type { CooldownEntry } from "../skill-types";
import { CooldownSlot, SLOT_SIZE } from "./cooldown-slot";

const GAP = 4;
const SLOTS_PER_ROW = 8;
const MAX_SLOTS = 24;
const DEPTH = 1000;
const STEP = SLOT_SIZE + GAP;
/** Skills strike by themselves: the bar can be looked up, and draws no eye. */
const CALM = 0.7;
/** Over whoever may kill the hero. */
const OVER_FOE = 0.2;
/** How far a great enemy reaches from its middle. */
const FOE = 30;

/** What the hero can do, at the lower edge of the screen: one slot a skill, with what is left of its cooldown. */
export class SkillCDBar {
  private readonly container: Phaser.GameObjects.Container;
  /** Made when first needed, then kept. */
  private readonly slots: CooldownSlot[] = [];
  private placedCount = 0;
  private readonly maxSlots: number;

  constructor(
    private readonly scene: BattleScene,
    { x, y, maxSlots = MAX_SLOTS }: { x: number; y: number; maxSlots?: number },
  ) {
    this.maxSlots = maxSlots;
    this.container = scene.add.container(x, y).setDepth(DEPTH);
    // Every hero has a first skill, and with it all that slots are painted with.
    this.slotAt(0).setVisible(false);
  }

  /** Runs in every frame: each slot writes only what has changed. */
  update(skills: readonly CooldownEntry[]): void {
    const { container, scene } = this;
    const boss = scene.enemySpawner.getAdvancedBoss();
    const count = Math.min(skills.length, this.maxSlots);
    for (let i = 0; i < count; i++) this.slotAt(i).show(skills[i]!, boss?.isAlive === true);
    if (count !== this.placedCount) this.place(count);
    // Whoever is about to be struck looks at the ground, all of it.
    const givesWay = this.isOverFoe || boss?.field.threatens(scene.player) === true;
    shineThrough(container, givesWay ? OVER_FOE : CALM);
  }

  /** The fight is over. */
  hide(): void {
    this.container.setVisible(false);
  }

  /** A boss or somebody else who has a name stands behind it. */
  private get isOverFoe(): boolean {
    const { enemySpawner, hooks } = this.scene;
    const { GAME_WIDTH: width, GAME_HEIGHT: bottom } = GameConfig;
    const top = this.top - SLOT_SIZE / 2;
    const side = (width - Math.min(this.placedCount, SLOTS_PER_ROW) * STEP) / 2;
    if (enemySpawner.getAdvancedBoss()?.isBehind(top, bottom, side, width - side)) return true;
    return enemySpawner.getEnemies().some(({ isAlive, type, worldX, worldY }) => {
      if (!isAlive || type === "normal") return false;
      const { x, y } = hooks.worldToScreen(worldX, worldY);
      return y + FOE > top && y - FOE < bottom && x + FOE > side && x - FOE < width - side;
    });
  }

  /** The upper edge of its highest row on the screen. */
  get top(): number {
    const rows = Math.max(1, Math.ceil(this.placedCount / SLOTS_PER_ROW));
    return this.container.y - (rows - 1) * STEP;
  }

  private slotAt(index: number): CooldownSlot {
    let slot = this.slots[index];
    if (!slot) {
      slot = new CooldownSlot(this.scene);
      this.slots.push(slot);
      this.container.add(slot);
    }
    return slot;
  }

  /** The last row stands on the anchor, the others on top of it, each about the middle. */
  private place(count: number): void {
    this.placedCount = count;
    const rows = Math.ceil(count / SLOTS_PER_ROW);
    this.slots.forEach((slot, i) => {
      slot.setVisible(i < count);
      const row = Math.floor(i / SLOTS_PER_ROW);
      const inRow = Math.min(SLOTS_PER_ROW, count - row * SLOTS_PER_ROW);
      const left = -(inRow * STEP - GAP) / 2;
      slot.setPosition(left + (i % SLOTS_PER_ROW) * STEP, -(rows - 1 - row) * STEP);
    });
  }

  destroy(): void {
    this.container.destroy();
  }
}
