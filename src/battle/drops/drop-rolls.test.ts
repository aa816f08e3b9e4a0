/*
 * Checks which materials enemies leave by rolling thousands of seeded deaths and counting the
 * results. One helper does the rolling and returns a count for each material id; the tests compare
 * its keys, and once a ratio, with what is expected. The dice are global state, so they are reset
 * after each test.
 */
import { afterEach, expect, test } from "vitest";
import { getBossForRealm } from "../../bosses/boss-catalogue";
import type { RealmId } from "../../core/config";
import { seededDice, setRandom } from "../../core/random";
import { rollDrops } from "./drop-rolls";

afterEach(() => setRandom());

/** What so many deaths leave, by material. */
function gather(id: string, finerMaterials = false, deaths = 4000): Record<string, number> {
  // New dice from the same seed at each call make the counts independent of the order in which
  // tests run.
  setRandom(seededDice(3));
  const found: Record<string, number> = {};
  // The remains are looked up by templateId. Being an elite, even for a boss's id, only changes
  // the tier drops, which carry no materialId and are not counted.
  const death = { id: "enemy_1", templateId: id, type: "elite", exp: 1, x: 0, y: 0 } as const;
  for (let i = 0; i < deaths; i++)
    for (const { materialId } of rollDrops(
      { ...death, isElite: true, isBoss: false },
      { all: 0, tierOnly: 0, finerMaterials },
    ))
      if (materialId) found[materialId] = (found[materialId] ?? 0) + 1;
  return found;
}

test.each<[RealmId, string | undefined, string[]]>([
  ["fanren", undefined, ["mat_huyao", "mat_judu", "mat_yinhun", "mat_zhaohun"]],
  ["lianqi", "su_wangji", ["mat_hanyu_sui", "mat_tianwai_xuantie", "mat_yanjing_shi", "mat_yaodan"]],
  ["lianqi", "ayuan", ["mat_hanyu_sui", "mat_tianwai_xuantie", "mat_yanjing_shi", "mat_yaodan"]],
])("the boss of %s (%s) leaves its materials", (realm, master, materials) => {
  // The expected lists have to be in sorted order, as the keys are.
  expect(Object.keys(gather(getBossForRealm(realm, master)!.id)).sort()).toEqual(materials);
});

test("the talent's last level turns some materials into finer ones of the same realm", () => {
  const wolf = gather("green_wolf", true, 100_000);
  // Gray becomes green, blue becomes purple; nothing of another realm is among them.
  expect(Object.keys(wolf).sort()).toEqual([
    "mat_hanyu_sui",
    "mat_tiancan_si",
    "mat_yanjing_shi",
    "mat_yaodan",
    "mat_yaogu",
    "mat_yaoshoupi",
    "mat_ziling_jing",
  ]);
  // With one digit, toBeCloseTo accepts a difference below 0.05, so a share between 0.1 and 0.2
  // passes.
  expect(wolf.mat_yaogu! / (wolf.mat_yaogu! + wolf.mat_yaoshoupi!)).toBeCloseTo(0.15, 1);
  // Purple stays purple, and orange orange.
  expect(Object.keys(gather("gu_swarm", true))).toEqual(["mat_tiancan_si"]);
});
