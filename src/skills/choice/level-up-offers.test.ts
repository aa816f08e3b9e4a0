/*
 * Checks, with a started battle and the real catalogues, which skills a level-up can offer and
 * what owned skills grow into. Offers are random, so the first group draws hundreds of times with
 * seeded dice and looks at the set of ids that came up. The second group calls the checks for
 * evolutions and combinations directly, then reads the event bus, the player's data and the bonus
 * stats.
 */
import { afterEach, describe, expect, it, vi } from "vitest";
import { eventBus } from "../../core/bus/event-bus";
import { seededDice, setRandom } from "../../core/random";
import { gameManager } from "../../core/state/game-manager";
import { gameState } from "../../core/state/game-state";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { FANREN_SKILL_POOL, IMMORTAL_SKILL_POOLS } from "../catalogue/skill-pools";
import { startSkillBattle } from "../skill-battle.fixture";
import type { SkillId } from "../skill-types";

// Otherwise the seeded dice of drawOften would still be rolling in the next test.
afterEach(() => {
  setRandom();
  vi.restoreAllMocks();
});

type Battle = ReturnType<typeof startSkillBattle>;

/** All that can come up, and whether a draw ever held one skill twice. */
function drawOften({ selection }: Battle, times = 300): Set<SkillId> {
  // Seeded anew at each call, so two calls in one test differ only by what changed between them.
  setRandom(seededDice(1));
  const seen = new Set<SkillId>();
  for (let i = 0; i < times; i++) {
    const ids = selection.getAvailableSkillsForSelection(3).map(({ id }) => id);
    expect(new Set(ids).size).toBe(ids.length);
    for (const id of ids) seen.add(id);
  }
  return seen;
}

describe("level-up offers", () => {
  it("hold what the immortal and the realm teach, and nothing sealed, unpaid or complete", () => {
    const battle = startSkillBattle();
    gameState.summonImmortal("su_wangji");
    gameManager.updatePlayerData({ sealedSkills: ["fire_rain"], unlockedSkills: ["poison_gu"] });
    // Level 5 is this skill's last, so it can't come up again; the one at level 2 below still can,
    // as an upgrade.
    battle.own("wangji_slash", 5);
    battle.own("lightness_skill", 2);
    const seen = drawOften(battle);
    for (const id of ["swift_step", "lightness_skill", "poison_gu", "lingyun_arrow"] as const)
      expect(seen, id).toContain(id);
    // The iron shirt does come up where no immortal is, as a later test shows. Here it can't,
    // since the immortal's two pools replace the realm's.
    for (const id of ["fire_rain", "sword_control", "wangji_slash", "iron_shirt"] as const)
      expect(seen, id).not.toContain(id);
  });

  it("keep back what an immortal teaches only for a wish come true", () => {
    const battle = startSkillBattle();
    gameState.summonImmortal("su_wangji");
    expect(drawOften(battle)).not.toContain("sword_dance");
    // Claiming the stage lifts the lock: isSkillWishLocked looks for it among the immortal's
    // claimed stages.
    lastWishSystem.claimStageRewards("su_wangji", 2);
    expect(drawOften(battle)).toContain("sword_dance");
  });

  it("run out rather than repeat", () => {
    const battle = startSkillBattle();
    gameState.summonImmortal("shi_gang");
    const { corePool, extendedPool } = IMMORTAL_SKILL_POOLS.shi_gang;
    // With the core pool complete, each draw falls back on the extended one, whichever the dice
    // name first.
    for (const id of corePool) battle.own(id, 5);
    expect(battle.selection.getAvailableSkillsForSelection(3)).toHaveLength(3);
    // With all but the first sealed, three cards shrink to one, and then, with none left, to an
    // empty list.
    gameManager.updatePlayerData({ sealedSkills: extendedPool.slice(1) });
    expect(battle.selection.getAvailableSkillsForSelection(3)).toHaveLength(1);
    gameManager.updatePlayerData({ sealedSkills: [...extendedPool] });
    expect(battle.selection.getAvailableSkillsForSelection(3)).toEqual([]);
  });

  it("come from the realm before an immortal is there", () => {
    const seen = drawOften(startSkillBattle());
    expect([...seen].every((id) => (FANREN_SKILL_POOL as readonly SkillId[]).includes(id))).toBe(true);
    expect(seen).toContain("iron_shirt");
    expect(seen).not.toContain("sword_control");
  });
});

describe("growth", () => {
  it("evolves a skill once, into the form of its realm", () => {
    const evolved = vi.fn();
    eventBus.on("skill:evolved", evolved);
    for (const [realm, form] of [
      ["fanren", "jianzhen"],
      ["lianqi", "lianqi_sword_control_evolved"],
    ] as const) {
      const { own, selection } = startSkillBattle(realm);
      const skill = own("sword_control", 4);
      selection.checkSkillEvolution("sword_control");
      expect(skill.isEvolved).toBe(false);
      skill.level = 5;
      selection.checkSkillEvolution("sword_control");
      // This second call must do nothing, as isEvolved is set by now: the event may have come only
      // once.
      selection.checkSkillEvolution("sword_control");
      expect(skill.isEvolved).toBe(true);
      expect(evolved.mock.calls).toEqual([[{ skillId: "sword_control", evolvedSkillId: form }]]);
      expect(gameManager.playerData.evolvedSkills).toEqual(["sword_control"]);
      evolved.mockClear();
    }
    // The bus is shared, so the listener would outlive this test.
    eventBus.off("skill:evolved", evolved);
  });

  it("combines skills as soon as both are owned, each pair once", () => {
    const { own, selection, core } = startSkillBattle("lianqi");
    for (const id of ["sky_fire", "shadow_step", "lianqi_phantom_dash"] as const) own(id);
    selection.checkCombos();
    expect(core.activeCombos).toEqual([]);
    // Read while three skills are owned but nothing is combined, so that only the combinations'
    // own share is measured.
    const speed = core.bonusStats.get("moveSpeed")!;
    // The one skill that all three combinations still lack.
    own("fog_bomb");
    selection.checkCombos();
    selection.checkCombos();
    expect(core.activeCombos.map(({ combo }) => combo.id)).toEqual([
      "duhuo_liantian",
      "yingdu_wuzong",
      "huanying_duluo",
    ]);
    expect(core.bonusStats.get("damageBonus")).toBe(45);
    expect(core.bonusStats.get("moveSpeed")).toBe(speed + 8);
  });
});
