import { hurt } from "../../src/combat/health";
import { seededDice, setRandom } from "../../src/core/random";
import type { EquipAbilityId } from "../../src/items/equip-ability-catalogue";
import type { BattleDriver } from "./battle-driver";
import { standAmongSturdy, takeStrip } from "./skill-strip";

type Cause = (game: BattleDriver) => void;

const attack: Cause = ({ view }) => void Object.assign(view.scene.combatSystem, { attackCooldown: 0 });
const touch =
  (damage: number): Cause =>
  ({ view }) => {
    view.scene.player.removeInvulnerability("hit");
    hurt(damage, "touch");
  };
const kill =
  (count: number): Cause =>
  ({ view }) => {
    for (const enemy of [...view.scene.enemySpawner.getEnemies()].slice(-count)) enemy.takeDamage(1e9);
  };

/** What calls each ability up. Those that only change a number can't be seen. */
const CAUSES: Readonly<Partial<Record<EquipAbilityId, Cause>>> = {
  poyao: attack,
  tiebi: touch(10),
  mingxin: ({ view }) => view.scene.equipAbilityManager.update(30_000),
  qingshen: kill(1),
  xuanwu: ({ state }) => state.updatePlayerHp(20),
  zhanhun: kill(10),
  jinchan: touch(1e6),
  tianyan: ({ view }) => view.scene.equipAbilityManager.onBossStart(),
  lingbo: ({ view }) => view.scene.equipAbilityManager.onDodge(),
  fumo: touch(300),
  fentian: attack,
  hanbing: attack,
};

const REACHES_FAR: ReadonlySet<EquipAbilityId> = new Set(["zhanhun", "fumo"]);

export const SEEN_ABILITIES = Object.keys(CAUSES);

/** How one ability of worn pieces looks. */
export async function takeAbilityStrip(game: BattleDriver, id: string): Promise<string> {
  // One who neither dodges nor bears touches for the player.
  const surround = await standAmongSturdy(game, { immortal: "lian_wujin" });
  // What the immortal has begun ends first.
  await game.run(2);
  surround();
  const ability = id as EquipAbilityId;
  game.view.scene.equipAbilityManager.activateBoon(ability);
  // Whatever happens by chance happens.
  setRandom(() => 0);
  CAUSES[ability]?.(game);
  await game.frame();
  setRandom(seededDice(1));
  return takeStrip(game, id, REACHES_FAR.has(ability) ? 390 : 170);
}
