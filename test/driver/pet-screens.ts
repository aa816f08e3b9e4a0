/*
 * Maps screen names to functions that show the pet panel with a chosen set of pets, eggs and
 * incubators. keepPets writes the wishes into storage and has both pet systems read them again;
 * showPets then fills the bag, opens the panel on a tab and may tap one text. Longer screens run a
 * showPets function first and carry on from where it stops.
 */
import { getDataText } from "../../src/core/locale";
import { storage } from "../../src/core/storage/storage";
import { now } from "../../src/core/time";
import { inventorySystem } from "../../src/items/inventory-system";
import type { LobbyScene } from "../../src/lobby/lobby-scene";
import type { PetPanel, PetTab } from "../../src/lobby/pets/pet-panel";
import type { EggQuality } from "../../src/pets/egg-rolls";
import { petOf } from "../../src/pets/pet.fixture";
import type { PetId } from "../../src/pets/pet-catalogue";
import { petHatchSystem } from "../../src/pets/pet-hatch-system";
import { petManager } from "../../src/pets/pet-manager";
import type { PetData } from "../../src/pets/pet-types";
import type { BattleDriver } from "./battle-driver";

type Screen = (game: BattleDriver) => Promise<unknown>;

/**
 * Whatever is left out means none of it: no pets, no eggs and no essence, with one empty
 * incubator.
 */
interface PetWishes {
  /** The first is out with the player. */
  pets?: readonly (readonly [kind: PetId, changes?: Partial<PetData>])[];
  eggs?: readonly EggQuality[];
  /** For each incubator its egg and since how many minutes it has been warm, or nothing. */
  incubators?: readonly (readonly [egg: EggQuality, minutes: number] | null)[];
  essence?: number;
}

/** Gives the player exactly these pets and eggs. */
export function keepPets({ pets = [], eggs = [], incubators = [null], essence = 0 }: PetWishes): void {
  // The changes are spread last, so they win over the numbered id. Without any, the pets are
  // called pet_0, pet_1 and so on.
  const ownedPets = pets.map(([kind, changes], i) => petOf(kind, { id: `pet_${i}`, ...changes }));
  // Both systems keep the pets, so both records get the same list. An incubator's minutes become a
  // start in the past: 21 minutes are 1,260,000 milliseconds before now. An empty incubator stays
  // null.
  const records = {
    petManager: { activePetId: ownedPets[0]?.id ?? null, ownedPets, petEssence: essence },
    petHatchSystem: {
      eggs: eggs.map((quality, i) => ({ id: `egg_${i}`, quality })),
      hatchingSlots: incubators.map(
        (egg, i) => egg && { id: `warm_${i}`, quality: egg[0], startTime: now() - egg[1] * 60_000 },
      ),
      pets: ownedPets,
    },
  };
  // Each name above is also the storage key. The systems hold their own state in memory, so
  // without the two reloads the new records would go unnoticed.
  for (const [key, record] of Object.entries(records)) storage.setItem(key, JSON.stringify(record));
  petHatchSystem.reload();
  petManager.reload();
}

async function openPetPanel(game: BattleDriver, tab: PetTab = "myPets"): Promise<PetPanel> {
  await game.open("LobbyScene");
  // The panel manager belongs to the scene, so the lobby has to be open before it can be asked
  // for.
  const { panelManager } = game.game.scene.getScene<LobbyScene>("LobbyScene");
  const panel = panelManager.open("pet") as PetPanel;
  panel.switchToTab(tab);
  await game.run(0.6);
  return panel;
}

/**
 * The order matters, as keepPets sends the first one out with the player. Among the levels given
 * here 17 belongs only to the thunder_fox and 10 only to the spider, so tapping "Lv.17" or "Lv.10"
 * opens a certain sheet.
 */
const SOME_PETS: PetWishes["pets"] = [
  ["blood_jade_spider", { level: 10, exp: 200 }],
  ["flame_spirit", { level: 3, exp: 120 }],
  [
    "thunder_fox",
    { level: 17, exp: 900, quality: "earth", stage: "growth", skills: ["basic_attack", "lightning_speed"] },
  ],
  ["jade_butterfly", { quality: "heaven", level: 24, stage: "perfect" }],
  ["lingzhi_child", {}],
  ["swarm_bug", { level: 6 }],
  ["treasure_rat", { quality: "profound" }],
];

const showPets =
  (tab: PetTab, wishes: PetWishes, touch?: string): Screen =>
  async (game) => {
    // Pets and bag are filled before the panel opens, so that it is drawn from them. The reset
    // keeps the food at 12 and the stones at 12,000, however often this runs.
    keepPets(wishes);
    inventorySystem.reset();
    inventorySystem.addItem("pet_food_small", 12);
    inventorySystem.addSpiritStones(12_000);
    await openPetPanel(game, tab);
    if (touch) await game.tapText(touch);
    await game.run(0.5);
  };

/** From a pet's sheet; it gets the small food. */
export async function feedPet(game: BattleDriver): Promise<void> {
  await game.tapText(game.word("pet.feedBtn"));
  await game.run(0.5);
  // Takes the first such button. showPets puts no food but the small one into the bag, so that is
  // what gets eaten.
  const use = game.texts().find(({ text }) => text === game.word("pet.useBtn"));
  await game.tap(use?.x ?? 0, use?.y ?? 0);
  await game.run(0.5);
}

export const PET_SCREENS: Readonly<Record<string, Screen>> = {
  "pets-none": showPets("myPets", {}),
  "pets-mine": showPets("myPets", { pets: SOME_PETS, essence: 12 }),
  "pets-sheet": showPets("myPets", { pets: SOME_PETS, essence: 12 }, "Lv.17"),
  "pets-feed": async (game) => {
    // showPets only returns a function, so it is called a second time with the game to make it
    // run.
    await showPets("myPets", { pets: SOME_PETS, essence: 12 }, "Lv.17")(game);
    await game.tapText(game.word("pet.feedBtn"));
    await game.run(0.5);
  },
  "pets-fed": async (game) => {
    await showPets("myPets", { pets: SOME_PETS, essence: 12 }, "Lv.17")(game);
    await feedPet(game);
  },
  "pets-evolve": async (game) => {
    await showPets("myPets", { pets: SOME_PETS, essence: 12 }, "Lv.10")(game);
    // The star is part of the button's text and has to be put before the translated word.
    await game.tapText(`★ ${game.word("pet.evolveButton")}`);
    await game.run(0.5);
  },
  "pets-first-egg": showPets("hatching", { eggs: ["common"] }),
  "pets-hatchery": showPets("hatching", {
    eggs: ["rare", "legendary", "ancient"],
    incubators: [["advanced", 21], null],
  }),
  "pets-collection": showPets("collection", { pets: SOME_PETS }),
  "pets-kind": async (game) => {
    await showPets("collection", { pets: SOME_PETS })(game);
    await game.tapText(getDataText("pets", "flame_spirit", "name"));
    await game.run(0.5);
  },
};
