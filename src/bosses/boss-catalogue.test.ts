/*
 * Checks which boss `getBossForRealm` picks for a realm and a first master, when it falls back on
 * the fog demon, and that what it returns is complete and independent of earlier results. The
 * master comes from the argument or else from the shared player data, so that field is cleared
 * after each test.
 */
import { afterEach, expect, test } from "vitest";
import { REALM_IDS } from "../core/config";
import { gameManager } from "../core/state/game-manager";
import { getBossForRealm } from "./boss-catalogue";

afterEach(() => gameManager.updatePlayerData({ firstImmortalId: null }));

// The null row falls through to the player data, so it brings the fog demon only while no master
// is stored there.
test.each([
  ["fanren", "shi_gang", "fox_demon_baiji", false],
  ["lianqi", "su_wangji", "lianqi_boss_su_wangji", false],
  // Of another realm, no beginner's master, unknown, and none at all.
  ["lianqi", "qin_wuyou", "fog_demon_wuyin", true],
  ["lianqi", "ce_xuzi", "fog_demon_wuyin", true],
  ["lianqi", "nobody", "fog_demon_wuyin", true],
  ["lianqi", null, "fog_demon_wuyin", true],
] as const)("%s with %s brings %s", (realm, master, id, duelMode) => {
  const boss = getBossForRealm(realm, master);
  expect([boss?.id, Boolean(boss?.duelMode)]).toEqual([id, duelMode]);
});

test("the first master that the player ever met falls, and speaks as the fallen do", () => {
  gameManager.updatePlayerData({ firstImmortalId: "shi_gang" });
  const boss = getBossForRealm("lianqi");
  expect(boss).toMatchObject({
    id: "lianqi_boss_shi_gang",
    hp: 18000,
    damage: 110,
    color: 0x4a4a4a,
    size: 56,
  });
  expect(boss?.skills.every(({ id }) => id.startsWith("fallen_"))).toBe(true);
  for (const { lines } of boss?.dialogues ?? []) expect(lines[0]).toMatch(/^【.*（墮落）】./);
});

test("every boss has all its words, and a fight changes no other one's", () => {
  for (const realm of REALM_IDS) {
    const boss = getBossForRealm(realm, "");
    if (!boss) continue;
    expect([boss.name, boss.title, boss.backstory]).not.toContain("");
    // A skill without a text gets its own id as its name, so equality here means a missing word.
    for (const { id, name } of boss.skills) expect(name).not.toBe(id);
    for (const { lines } of boss.dialogues) expect(lines).not.toHaveLength(0);
    const { damage } = boss;
    // A fight writes to its config's damage, so this write must not reach the shared record.
    boss.damage = 1;
    expect(getBossForRealm(realm, "")?.damage).toBe(damage);
  }
});
