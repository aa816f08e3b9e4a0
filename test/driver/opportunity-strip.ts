import {
  OPPORTUNITY_TYPES,
  type OpportunityType,
} from "../../src/events/opportunities/opportunity-catalogue";
import type { ImmortalClass } from "../../src/immortals/immortal-catalogue";
import type { BattleDriver } from "./battle-driver";
import { standAmongSturdy, takeStrip } from "./skill-strip";

/** Who answers for each class. */
const MASTERS: Readonly<Record<ImmortalClass, string>> = {
  sword: "su_wangji",
  magic: "lian_wujin",
  body: "shi_gang",
  craft: "zhong_daniu",
  array: "zhuge_yunzhou",
};

/** From the last step before the touch on. */
const MOMENTS = [0.05, 0.35, 0.5, 0.75, 1.2, 2.2];
const VIEW = { width: 390, height: 700 };
const STEPS_AWAY = 100;

/** Every thing with every class: "treasure_chest-sword". */
export const REACTIONS = OPPORTUNITY_TYPES.flatMap((type) =>
  Object.keys(MASTERS).map((immortalClass) => `${type}-${immortalClass}`),
);

/** The player walks into a thing, and one immortal answers. */
export async function takeReactionStrip(game: BattleDriver, reaction: string): Promise<string> {
  const [type, immortalClass] = reaction.split("-") as [OpportunityType, ImmortalClass];
  const surround = await standAmongSturdy(game, { immortal: MASTERS[immortalClass] });
  const { opportunitySpawner, player, combatSystem } = game.view.scene;
  combatSystem.setPlayerAttackDisabled(true);
  combatSystem.setPlayerAttackDisabled = () => {};
  // What the summon has left in the air is gone by then.
  await game.run(3);
  surround();
  opportunitySpawner.place(type, player.worldX + STEPS_AWAY, player.worldY);
  await game.run(0.5);
  game.events.once("opportunity:resolved", () => game.release());
  game.hold(1, 0);
  return takeStrip(game, reaction, VIEW.width, MOMENTS, VIEW.height);
}
