/*
 * Holds the game's catalogues against the things their entries depend on: words in the
 * dictionaries, picture files, code that acts on an id, recipes, pools. `CATALOGUES` pairs each
 * table with named needs, and one test per table collects the unmet ones as "id: need" and
 * compares them with its `waiting` list. The tables and the source text searched by `namedIn` are
 * read when the module loads; the needs themselves run inside the tests. The last test looks for
 * the classes of realm events in the table that names them.
 */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join, resolve } from "node:path";
import { afterEach, expect, test } from "vitest";
import { getAchievements } from "../src/account/achievements/achievement-catalogue";
import { CHEST_CATALOGUE } from "../src/account/chests/chest-catalogue";
import {
  ALL_ENEMY_TEMPLATES,
  LEGACY_FANREN_BOSS_TEMPLATE,
  LEGACY_UPPER_BOSS_TEMPLATE,
} from "../src/battle/enemies/enemy-catalogue";
import { BOSS_PICTURES } from "../src/bosses/boss-catalogue";
import { FALLEN_SKILLS } from "../src/bosses/catalogue/fallen-boss-catalogue";
import { FOG_DEMON_SKILLS } from "../src/bosses/catalogue/fog-demon-catalogue";
import { FOX_DEMON_SKILLS } from "../src/bosses/catalogue/fox-demon-catalogue";
import { BGM_ASSETS, SFX_ASSETS, STORY_SFX_ASSETS } from "../src/core/audio/audio-assets";
import { entryOf } from "../src/core/entry-of";
import { getDataText } from "../src/core/locale";
import { seededDice, setRandom } from "../src/core/random";
import { OPPORTUNITY_VISUALS } from "../src/events/opportunities/opportunity-catalogue";
import { FANREN_CHAIN_EVENTS } from "../src/events/realm/fanren-chain-events";
import { FANREN_REALM_EVENTS } from "../src/events/realm/fanren-events";
import { LIANQI_REALM_EVENTS } from "../src/events/realm/lianqi-events";
import { LocaleDictionaries } from "../src/i18n";
import { IMMORTALS } from "../src/immortals/immortal-catalogue";
import { EQUIP_ABILITIES, EQUIP_ABILITY_BY_ITEM } from "../src/items/equip-ability-catalogue";
import { EQUIPMENT_ITEMS } from "../src/items/equipment-catalogue";
import { EQUIPMENT_SETS } from "../src/items/equipment-sets";
import { ALL_RECIPES } from "../src/items/item-registry";
import { CONSUMABLE_ITEMS, MATERIAL_ITEMS } from "../src/items/material-catalogue";
import { remainsOf } from "../src/items/material-drops";
import { RECIPE_ITEMS } from "../src/items/recipe-catalogue";
import { EGG_QUALITIES } from "../src/pets/egg-rolls";
import { PET_MECHANIC_HANDLERS } from "../src/pets/mechanics/pet-mechanics";
import { petOf } from "../src/pets/pet.fixture";
import { hurtsEnemies } from "../src/pets/pet-battle-rules";
import { PET_CATALOGUE, type PetId } from "../src/pets/pet-catalogue";
import { PublicSkillCaster } from "../src/skills/casters/public/public-skill-caster";
import { IMMORTAL_SKILLS } from "../src/skills/catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "../src/skills/catalogue/public-skills";
import { SKILL_COMBOS } from "../src/skills/catalogue/skill-combos";
import { SKILL_EVOLUTIONS } from "../src/skills/catalogue/skill-evolutions";
import { getSkillDisplayName } from "../src/skills/catalogue/skill-lookup";
import { IMMORTAL_SKILL_POOLS } from "../src/skills/catalogue/skill-pools";
import { SKILL_SIGNS } from "../src/skills/catalogue/skill-signs";
import { createTarget, startSkillBattle } from "../src/skills/skill-battle.fixture";
import type { PublicSkillId, SkillId } from "../src/skills/skill-types";

/**
 * A need is met by any truthy result, so it may return a field of the entry as it is.
 */
type Needs<Entry> = Readonly<Record<string, (id: string, entry: Entry) => unknown>>;
interface Catalogue {
  entries: readonly (readonly [id: string, entry: unknown])[];
  /**
   * With `never`, needs written for different entry types fit into one table. The price is the
   * cast where they are called.
   */
  needs: Needs<never>;
  /** What isn't built yet. Whoever builds it takes it out. */
  waiting: readonly string[];
}

/** A catalogue, and what each of its entries must have besides what its type asks for. */
const catalogue = <Entry>(
  table: Readonly<Record<string, Entry>>,
  needs: Needs<Entry>,
  waiting: readonly string[] = [],
): Catalogue => ({ entries: Object.entries(table), needs, waiting });

/**
 * Gives the same form as the test's own messages: "easter_receipt" becomes "easter_receipt: deed".
 */
const deedsOf = (...ids: string[]): string[] => ids.map((id) => `${id}: deed`);

/**
 * Of two entries with the same id the later one wins, so just that one is checked.
 */
const byId = <Entry extends { readonly id: string }>(list: readonly Entry[]): Record<string, Entry> =>
  Object.fromEntries(list.map((entry) => [entry.id, entry]));

const root = resolve(import.meta.dirname, "..");
/**
 * For files served as they are, with their ending in the path; `hasPicture` looks among the
 * sources and adds ".svg" itself.
 */
const hasFile = (path: string): boolean => existsSync(join(root, "public", path));
const hasPicture = (path: string): boolean => existsSync(join(root, "src/pictures/files", `${path}.svg`));

/** Words of the dictionaries, in every language. */
const words =
  (category: keyof typeof LocaleDictionaries.zh_TW.data, ...fields: string[]) =>
  (id: string): boolean =>
    Object.values(LocaleDictionaries).every(({ data }) => {
      // An id without an entry gives undefined here, and the `?.` below turns that into an unmet
      // need instead of an exception.
      const entry = (data[category] as Readonly<Record<string, Readonly<Record<string, unknown>>>>)[id];
      // An empty text counts as missing.
      return fields.every((field) => entry?.[field]);
    });

/** Whether the code in these folders names a thing: whoever acts for it has to. */
function namedIn(...folders: string[]): (id: string) => boolean {
  const files = folders.flatMap((folder) =>
    readdirSync(join(root, "src", folder), { recursive: true, encoding: "utf8" }).map((file) =>
      join(root, "src", folder, file),
    ),
  );
  // A catalogue names its own ids and a test may name any, so either would meet the need without
  // anything acting. The pattern is tried on the whole path, so folders with "catalogue" in their
  // name drop out too.
  const code = files.filter((file) => file.endsWith(".ts") && !/catalogue|\.test\.ts$/.test(file));
  const text = code.map((file) => readFileSync(file, "utf8")).join("\n");
  // An underscore belongs to the word, so "flame" isn't found in "flame_shield". The id goes into
  // the pattern unescaped and must hold no signs with a meaning there.
  return (id) => new RegExp(`\\b${id}\\b`).test(text);
}

const petsWith = (id: string): PetId[] =>
  (Object.keys(PET_CATALOGUE) as PetId[]).filter((pet) => PET_CATALOGUE[pet].mechanic === id);

/** Owns the skill among enemies: it is cast at them, or strikes them by itself. */
function actsAgainstEnemies(id: PublicSkillId): boolean {
  // The same dice for each skill, so the result doesn't depend on which skills were tried before.
  setRandom(seededDice(1));
  const { core, damage, bonus, own } = startSkillBattle();
  // Four targets in a row at growing distances, so that a short reach and a long one both find
  // somebody.
  const enemies = [30, 60, 120, 190].map((x) => createTarget(`${x}`, x, 0));
  Object.assign(core, { enemies });
  const caster = new PublicSkillCaster(core, damage, bonus);
  own(id);
  // A successful cast is enough; whether it hit isn't asked. Skills that aren't cast get the 300
  // updates below, and for them a hit on at least one target decides.
  if (caster.usePublicSkill(id, enemies as never[])) return true;
  for (let i = 0; i < 300; i++) caster.updateOrbitSkills(20, enemies as never[]);
  return enemies.some(({ hits }) => hits.length > 0);
}

/** Whoever falls leaves something behind. */
const remains = (id: string): boolean => Object.keys(remainsOf(id)).length > 0;

/**
 * Reads its folders once, for both the public and the immortals' skills.
 */
const actsInBattle = namedIn("battle", "combat", "skills/casters", "skills/hits", "skills/passives");

/**
 * One list per immortal, of everything that can be offered to it.
 */
const POOLS = Object.values(IMMORTAL_SKILL_POOLS).map((pool) => [...pool.corePool, ...pool.extendedPool]);
const signOf = (id: SkillId) => {
  // A sign has either an icon or a stamp; whichever it is stands for the skill when signs are
  // compared.
  const sign = SKILL_SIGNS[id];
  return "icon" in sign ? sign.icon : sign.stamp;
};

/** A level-up offers it, and its sign tells it from whatever else can be offered in the same battle. */
const OFFERED: Needs<unknown> = {
  // One pool that offers the skill is enough.
  pool: (id) => POOLS.some((pool) => pool.includes(id as SkillId)),
  // Signs must differ within a pool, not between pools: two skills that no pool holds together may
  // share one. A skill in no pool passes, which is why the waiting lists below name just its
  // "pool".
  sign: (id) =>
    POOLS.every(
      (pool) =>
        !pool.includes(id as SkillId) ||
        !pool.some((other) => other !== id && signOf(other) === signOf(id as SkillId)),
    ),
};

/**
 * The keys become the names of the tests.
 */
const CATALOGUES: Readonly<Record<string, Catalogue>> = {
  "public skills": catalogue(
    PUBLIC_SKILLS,
    {
      words: words("skills", "name", "description"),
      // An active skill is tried out in a small battle. Any other needs a `passiveEffect` in its
      // entry, or code in the battle folders that names it.
      deed: (id, { type, passiveEffect }) =>
        type === "active" ? actsAgainstEnemies(id as PublicSkillId) : passiveEffect || actsInBattle(id),
      ...OFFERED,
    },
    // The shoes lie in the grass; the others have given way to the skills that both realms share.
    [
      "hanpaopao_shoes",
      "lianqi_soul_banner",
      "lianqi_sword_control",
      "lianqi_thunder_palm",
      "lianqi_wuxing_orb",
    ].map((id) => `${id}: pool`),
  ),
  "immortals' skills": catalogue(
    IMMORTAL_SKILLS,
    {
      words: words("skills", "name", "description"),
      // Here only passive skills are looked into; the others pass without being cast.
      deed: (id, { type, passiveEffect }) => type !== "passive" || passiveEffect || actsInBattle(id),
      ...OFFERED,
    },
    // No immortal teaches these.
    ["flame_shield", "qin_pokong_jianqi", "qingling_shenfa", "yehuofenshen"].map((id) => `${id}: pool`),
  ),
  combinations: catalogue(byId(SKILL_COMBOS), {
    words: words("skillCombos", "name", "description", "effect"),
  }),
  evolutions: catalogue(byId(Object.values(SKILL_EVOLUTIONS).map((id) => ({ id }))), {
    words: words("skillEvolution", "name", "description"),
  }),
  bosses: catalogue(BOSS_PICTURES, {
    // The table's value is the name of the picture, not the boss's id, and three layers must exist
    // for it.
    pictures: (_id, picture) =>
      ["aura", "body", "eyes"].every((layer) => hasPicture(`bosses/${picture}_${layer}`)),
    remains,
  }),
  "bosses' skills": catalogue(
    {
      ...FOX_DEMON_SKILLS,
      ...FOG_DEMON_SKILLS,
      ...FALLEN_SKILLS.sword,
      ...FALLEN_SKILLS.magic,
      ...FALLEN_SKILLS.body,
    },
    { deed: namedIn("bosses/skills") },
  ),
  immortals: catalogue(IMMORTALS, {
    // Only readers of Chinese ever meet Ce Xuzi.
    words: (id) => id === "ce_xuzi" || words("immortals", "name", "title", "description", "dialogues")(id),
    portrait: (id) => hasFile(`assets/immortals/${id}.svg`),
  }),
  enemies: catalogue(byId(ALL_ENEMY_TEMPLATES), {
    // Normal enemies need no name; any other type does.
    words: (id, { type }) => type === "normal" || words("enemies", "name")(id),
    picture: (id) => hasPicture(`enemies/${id}`),
    remains,
  }),
  "bosses without a fight of their own": catalogue(
    byId([LEGACY_FANREN_BOSS_TEMPLATE, LEGACY_UPPER_BOSS_TEMPLATE]),
    { words: words("enemies", "name"), remains },
  ),
  pets: catalogue(PET_CATALOGUE, {
    // The last two texts are asked for just where the pet has such a skill or fusion.
    words: (id, { ultimateSkill, fusionConfig }) =>
      words(
        "pets",
        "name",
        "description",
        ...(ultimateSkill ? ["ultimateSkill"] : []),
        ...(fusionConfig ? ["fusionConfig"] : []),
      )(id),
    "skills' words": (id, { skills }) => {
      // Compares ids and their order: a skill that is missing, left over or in another place in
      // the dictionary fails. One language is looked at here.
      const { [id as PetId]: pet } = LocaleDictionaries.zh_TW.data.pets;
      return Object.keys(pet.skills).join() === skills.map((skill) => skill.id).join();
    },
    "name of what it can do when it hatches": (id) =>
      petOf(id as PetId).skills.every((skill) => getSkillDisplayName(skill) !== skill),
    picture: (id) => hasPicture(`pets/${id}`),
  }),
  "pets' mechanics": catalogue(PET_MECHANIC_HANDLERS, {
    // Also gives the need below its meaning: for a mechanic without pets, `every` would pass on an
    // empty list.
    pet: (id) => petsWith(id).length > 0,
    // Its sheet says what it can't hurt, as soon as it can hurt anybody.
    harm: (id, Handler) =>
      !/\.strike\(|\.takeDamage\(/.test(String(Handler)) ||
      petsWith(id).every((pet) => hurtsEnemies(petOf(pet, { stage: "perfect" }))),
  }),
  "things on the field": catalogue(OPPORTUNITY_VISUALS, {
    picture: (id) => hasPicture(`opportunities/${id}`),
  }),
  "realm events": catalogue(
    byId([...FANREN_REALM_EVENTS, ...LIANQI_REALM_EVENTS]),
    {
      // An event with choices needs their texts, one without needs the words of its objective.
      // Then each outcome is looked up by its position, as in
      // `choices.options[0].outcomes[1].description`, so the dictionary must keep the order of the
      // catalogue.
      words: (id, { choices }) =>
        words("realmEvents", "name", "dialogue", choices ? "choices" : "ui_objective")(id) &&
        (choices?.options ?? []).every(({ outcomes }, i) =>
          outcomes.every((_, j) =>
            getDataText("realmEvents", id, `choices.options[${i}].outcomes[${j}].description`),
          ),
        ),
      // A structure whose name begins with "objective" must bring an objective along; other
      // structures pass.
      objective: (_id, { structure, objective }) => !structure.startsWith("objective") || objective,
      "what it may lead to": (_id, { chain_event }) =>
        !chain_event || FANREN_CHAIN_EVENTS.some(({ id }) => id === chain_event.event_id),
    },
    ["LQ-001: what it may lead to"],
  ),
  "what events may lead to": catalogue(byId(FANREN_CHAIN_EVENTS), {
    words: words("realmEvents", "name", "description", "dialogue"),
  }),
  eggs: catalogue(byId(EGG_QUALITIES.map((id) => ({ id }))), { picture: (id) => hasPicture(`eggs/${id}`) }),
  equipment: catalogue(EQUIPMENT_ITEMS, {
    // The text of the special effect is asked for just where the item has an ability.
    words: (id) =>
      words(
        "equipment",
        "name",
        "description",
        ...(entryOf(EQUIP_ABILITY_BY_ITEM, id) ? ["specialEffect"] : []),
      )(id),
    // Each piece of equipment must be what some recipe makes.
    recipe: (id) => ALL_RECIPES.some(({ resultEquipmentId }) => resultEquipmentId === id),
  }),
  "equipment's abilities": catalogue(EQUIP_ABILITIES, {
    deed: namedIn("battle/gear"),
    // The other direction: an ability that no item carries is reported.
    piece: (id) => Object.values<string>(EQUIP_ABILITY_BY_ITEM).includes(id),
  }),
  materials: catalogue(MATERIAL_ITEMS, { words: words("materials", "name", "description") }),
  consumables: catalogue(CONSUMABLE_ITEMS, { words: words("consumables", "name", "description") }),
  recipes: catalogue(RECIPE_ITEMS, { words: words("recipes", "name", "description") }),
  sets: catalogue(EQUIPMENT_SETS, { words: words("sets", "name", "description") }),
  chests: catalogue(byId(CHEST_CATALOGUE), { words: words("chests", "name", "description") }),
  achievements: catalogue(
    byId(getAchievements()),
    {
      words: words("achievements", "name", "description"),
      deed: namedIn("account/achievements", "battle", "bosses", "events", "immortals", "lobby", "story"),
    },
    deedsOf("easter_receipt"),
  ),
  files: catalogue(
    byId([...SFX_ASSETS, ...STORY_SFX_ASSETS, ...BGM_ASSETS].map(({ path }) => ({ id: path }))),
    { file: hasFile },
  ),
};

// `actsAgainstEnemies` leaves its seeded dice in place, so each test ends by calling this without
// them.
afterEach(() => setRandom());

test.each(Object.entries(CATALOGUES))("%s", (_name, { entries, needs, waiting }) => {
  // A need that is met adds nothing, since `flatMap` drops the empty list; an unmet one adds its
  // message.
  const missing = entries.flatMap(([id, entry]) =>
    Object.entries(needs).flatMap(([need, isMet]) => (isMet(id, entry as never) ? [] : `${id}: ${need}`)),
  );
  // Equality works both ways: a new gap fails, and so does a waiting entry whose need is now met.
  // Both sides are sorted because order means nothing here, and `waiting` is copied first since
  // it's readonly.
  expect(missing.sort()).toEqual([...waiting].sort());
});

test("every kind of realm event is played by some event", () => {
  const folder = join(root, "src/events/realm");
  const table = readFileSync(join(folder, "event-kinds.ts"), "utf8");
  // The pattern takes classes that are exported and extend another. An `export abstract class`
  // doesn't match it, so abstract bases aren't asked for.
  const classes = readdirSync(join(folder, "kinds"), { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".ts") && !file.includes(".test."))
    .flatMap((file) =>
      Array.from(
        readFileSync(join(folder, "kinds", file), "utf8").matchAll(/export class (\w+) extends/g),
        ([, name = ""]) => name,
      ),
    );
  // Should the folder or the pattern stop matching, the list would be empty and the next check
  // would pass with nothing looked at.
  expect(classes.length).toBeGreaterThan(15);
  // Being named anywhere in the text of `event-kinds.ts` is enough; the word boundaries keep a
  // longer class name from standing in for a shorter one.
  expect(classes.filter((name) => !new RegExp(`\\b${name}\\b`).test(table))).toEqual([]);
});
