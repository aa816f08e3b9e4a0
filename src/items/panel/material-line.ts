/*
 * Draws one line of a price, for an item or for spirit stones, with an icon, the amount owned and
 * the amount needed. Both kinds are first turned into a `Cost`, so they share one layout and one
 * rule for the colour.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { formatAmount } from "../../ui/amount";
import { iconManager } from "../../ui/icons/icon-manager";
import type { Cost } from "../../ui/price-button";
import { itemsOf, stones } from "../prices";
import { addNote } from "./piece-parts";

/** What is short is red. */
const addNeed = (
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  { icon, color, amount, owned }: Cost,
  text: string,
): Phaser.GameObjects.Container =>
  scene.add.container(x, y, [
    iconManager.createIcon(scene, icon, 8, 0, 16, color),
    addNote(scene, 22, 0, width - 22, text, owned < amount ? 0xff9090 : 0xd8d8e4).setOrigin(0, 0.5),
  ]);

/** "妖骨碎片: 3/8" */
export function addMaterial(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  id: string,
  need: number,
): Phaser.GameObjects.Container {
  const cost = itemsOf(id, need);
  // Owning 3 of 8 is written in red, while 8 of 8 is already enough and stays pale. The owned
  // amount goes through `formatAmount`, the needed one is written as it is.
  return addNeed(scene, x, y, width, cost, `${cost.name}: ${formatAmount(cost.owned)}/${need}`);
}

export function addStones(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  need: number,
): Phaser.GameObjects.Container {
  const cost = stones(need);
  const amounts = { current: formatAmount(cost.owned), cost: formatAmount(need) };
  return addNeed(scene, x, y, width, cost, translate("equipment.lingshiCost", amounts));
}
