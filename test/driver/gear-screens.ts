/*
 * Brings the game to a named state of the gear panel, or of a battle's recipe card, and leaves it
 * standing there. Each entry of the table takes a driver. The gear entries fill the shared
 * inventory first, then open the lobby with its equipment panel on one tab, and some go on by
 * tapping labels. Since the inventory outlives a screen, both ways of filling it start with a
 * reset.
 */
import { getDataText } from "../../src/core/locale";
import { inventorySystem } from "../../src/items/inventory-system";
import type { EquipmentPanel, EquipmentTab } from "../../src/items/panel/equipment-panel";
import type { LobbyScene } from "../../src/lobby/lobby-scene";
import { PanelType } from "../../src/ui/panel-type";
import type { BattleDriver } from "./battle-driver";
import { dress } from "./wardrobe";

/**
 * The result is `unknown` because some screens resolve to the panel and others to nothing.
 */
type Screen = (game: BattleDriver) => Promise<unknown>;

/** Somebody who has fought for some days. */
function fillBag(): void {
  inventorySystem.reset();
  inventorySystem.ensureBaseRecipesUnlocked();
  dress(
    "weapon_yinling_orb+2 weapon_hanbing_staff+1 weapon_poyao_sword fanren hat_yinqi_cloth accessory1_longwen_amulet",
  );
  // Undoes one part of the outfit put on just before, so the hat's slot is empty while the others
  // stay as dressed.
  inventorySystem.unequipItem("hat");
  const items = {
    mat_lingmian: 12,
    mat_yaoshoupi: 5,
    mat_yaogu: 9,
    mat_judu: 2,
    mat_yinhun: 2,
    geng_jing: 11,
    mat_ziling_jing: 3,
    mat_tianwai_xuantie: 1,
    refine_stone: 2,
    pet_food_small: 4,
    recipe_poyao_sword: 1,
    recipe_jifeng: 1,
    recipe_tianyuan_jian: 2,
    recipe_jiuyou_jian: 1,
  };
  for (const [id, count] of Object.entries(items)) inventorySystem.addItem(id, count);
  inventorySystem.addSpiritStones(640);
}

/**
 * `prepare` replaces `fillBag` rather than adding to it, and runs before the lobby opens, so the
 * panel is built from the finished inventory.
 */
async function openPanel(game: BattleDriver, tab: EquipmentTab, prepare = fillBag): Promise<EquipmentPanel> {
  prepare();
  await game.open("LobbyScene");
  const panel = game.game.scene
    .getScene<LobbyScene>("LobbyScene")
    .panelManager.open(PanelType.EQUIPMENT) as unknown as EquipmentPanel;
  panel.tabs.show(tab);
  await game.run(1);
  return panel;
}

/** What is worn, owned and made. */
export const GEAR_SCREENS: Readonly<Record<string, Screen>> = {
  "gear-beginner": (game) =>
    openPanel(game, "equipped", () => {
      inventorySystem.reset();
      inventorySystem.ensureBaseRecipesUnlocked();
      inventorySystem.addItem("hat_yinqi_cloth");
    }),
  "gear-worn": (game) => openPanel(game, "equipped"),
  "gear-choice": async (game) => {
    const panel = await openPanel(game, "equipped");
    panel.selectedSlot = "weapon";
    // The slot was set directly on the panel, so the tab is told to refresh. No frame runs here:
    // whoever goes on from this screen runs its own.
    panel.tabs.refresh();
  },
  "gear-piece": async (game) => {
    await GEAR_SCREENS["gear-choice"]!(game);
    await game.run(0.1);
    await game.tapText(game.word("equipment.currentEquip"));
  },
  "gear-bag": (game) => openPanel(game, "inventory"),
  "gear-thing": async (game) => {
    await openPanel(game, "inventory");
    await game.tapText(getDataText("materials", "mat_yaogu", "name"));
  },
  "gear-craft": (game) => openPanel(game, "craft"),
  "gear-recipe": async (game) => {
    await openPanel(game, "craft");
    await game.tapText(getDataText("equipment", "weapon_poyao_sword", "name"));
  },
  "gear-made": async (game) => {
    await openPanel(game, "craft");
    const craft = game.word("buttons.synthesize");
    // Sorted from top to bottom, the second label is taken: with labels at y 90, 300 and 420, the
    // tap lands at 300.
    const [, first] = game
      .texts()
      .filter(({ text }) => text.trim() === craft)
      .sort((one, other) => one.y - other.y);
    await game.tap(first!.x, first!.y);
    await game.run(0.8);
    await game.run(0.3);
  },
  "gear-enhance": (game) => openPanel(game, "enhance"),
  "battle-boon": async (game) => {
    // Goes before the battle starts, so no mark from an earlier run is left when the event is
    // emitted.
    game.storage.removeItem("zovavid_recipe_boon_tutorial_seen");
    await game.startBattle("fanren", { god: true });
    await game.walkToRemains();
    game.events.emit("recipe:boonAcquired", {
      recipeId: "recipe_poyao_sword",
      equipmentId: "weapon_poyao_sword",
    });
    await game.waitFor(() => game.shows(game.word("tutorial.recipeBoon.body3")), "the card");
    await game.run(0.9);
    while (await game.answer());
  },
};
