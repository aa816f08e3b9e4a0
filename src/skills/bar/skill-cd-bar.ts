import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { LAYER } from "../../combat/layers";
import type { CooldownEntry } from "../skill-types";
import { CooldownSlot, SLOT_SIZE } from "./cooldown-slot";

const GAP = 4;
const SLOTS_PER_ROW = 8;
const MAX_SLOTS = 24;
const STEP = SLOT_SIZE + GAP;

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
    this.container = scene.add.container(x, y).setDepth(LAYER.HUD);
    // Every hero has a first skill, and with it all that slots are painted with.
    this.slotAt(0).setVisible(false);
  }

  /** Runs in every frame: each slot writes only what has changed. */
  update(skills: readonly CooldownEntry[]): void {
    const count = Math.min(skills.length, this.maxSlots);
    for (let i = 0; i < count; i++) this.slotAt(i).show(skills[i]!);
    if (count !== this.placedCount) this.place(count);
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
