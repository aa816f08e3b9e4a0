/*
 * Runs a warning in two steps of 500 ms and expects a dodge only from a player who walks out of
 * the ring.
 */
import { expect, test } from "vitest";
import type { BossEnemy } from "../boss-enemy";
import type { BossSkill } from "../boss-types";
import { SkillWarning } from "./skill-warning";

const SKILL = { warningShape: "area", reach: 100, telegraphType: "aoe_drop" } as unknown as BossSkill;

test.each([
  { who: "walks out of the ring", playerX: 120, bossX: 0, isDodged: true },
  { who: "walks, but not far enough", playerX: 80, bossX: 0, isDodged: false },
  { who: "stands still while the ring goes away", playerX: 50, bossX: -200, isDodged: false },
])("has whoever $who dodged? $isDodged", ({ playerX, bossX, isDodged }) => {
  const boss = { worldX: 0, worldY: 0, field: { add() {} } };
  const warning = new SkillWarning(boss as unknown as BossEnemy, SKILL, 50, 0);
  warning.update(500, 50, 0);
  // With the boss at -200 the ring of 100 reaches from -300 to -100, so the player at 50 is
  // outside without having taken a step.
  boss.worldX = bossX;
  warning.update(500, playerX, 0);
  expect(warning.isDodged).toBe(isDodged);
});
