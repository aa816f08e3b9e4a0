/*
 * Sends two touches through the real defence chain and checks what the player and the attacker
 * lose. The defences have to be joined before the first touch, while skills may be gained or
 * changed afterwards, since they are looked up at each blow.
 */
import { expect, it } from "vitest";
import type { Enemy } from "../../battle/enemies/enemy";
import { hurt } from "../../combat/health";
import { setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { PublicSkillCaster } from "../casters/public/public-skill-caster";
import { createTarget, startSkillBattle } from "../skill-battle.fixture";
import { joinDefence } from "./skill-defence";

it("an iron shirt dulls a touch, thorns give a part of it back, and evolved it outlives the last one", () => {
  setRandom(() => 0.1);
  const { core, damage, bonus, own } = startSkillBattle("lianqi");
  joinDefence(core, damage, bonus, new PublicSkillCaster(core, damage, bonus));
  gameState.updatePlayerHp(100, 100);
  const shirt = own("iron_shirt", 2);
  own("lianqi_iron_thorns");
  const wolf = createTarget("wolf");
  const touch = (amount: number) => hurt(amount, "touch", { attacker: wolf as unknown as Enemy });

  // Of the 50, 46 get through, and the wolf takes a single hit of 9.
  expect([touch(50), gameState.battleState?.playerHp, wolf.hits]).toEqual(["hurt", 54, [9]]);
  // The instance is the one held by the core, so evolving it here works at once.
  shirt.isEvolved = true;
  expect([touch(500), gameState.battleState?.playerHp]).toEqual(["skillEndurance", 1]);
});
