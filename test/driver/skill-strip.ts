import type { BossSkillId, FallenClass } from "../../src/bosses/boss-types";
import { FALLEN_SKILLS } from "../../src/bosses/catalogue/fallen-boss-catalogue";
import { FOX_DEMON_SKILLS } from "../../src/bosses/catalogue/fox-demon-catalogue";
import { BOSS_ROUTINES } from "../../src/bosses/skills/boss-routines";
import type { RealmId } from "../../src/core/config";
import { IMMORTALS } from "../../src/immortals/immortal-catalogue";
import { IMMORTAL_SKILLS } from "../../src/skills/catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "../../src/skills/catalogue/public-skills";
import type { BattleDriver, BattleWishes } from "./battle-driver";

/** Seconds after it began, and after the beginning of a boss's warning. */
const MOMENTS = [0.08, 0.2, 0.4, 0.8, 1.3, 2.2];
const BOSS_MOMENTS = [0.4, 1.4, 1.7, 2.2, 3, 4.5];
/** The screen's whole width, so that reach can be seen. */
const WIDE = 390;
/** How wide each picture of the strip is. */
const SIDE = 390;
const HORDE = 26;
/** What an evolution announces lies over the first cast: the second is the one to look at. */
const ANNOUNCED = 6;
const STURDY = { hp: 1e6, damage: 0, speed: 0, exp: 0 };

/** Whatever the player casts. */
export const CAST_SKILLS = [...Object.values(PUBLIC_SKILLS), ...Object.values(IMMORTAL_SKILLS)]
  .filter(({ type }) => type !== "passive")
  .map(({ id }) => id);
export const BOSS_SKILLS = Object.keys(BOSS_ROUTINES);

/** The player in the midst of enemies that withstand everything. What comes back puts them all in their places again. */
export async function standAmongSturdy(
  game: BattleDriver,
  wishes: BattleWishes = {},
  hp = 1e6,
): Promise<() => void> {
  await game.startBattle("fanren", { god: true, ...wishes });
  // A choice of skills would stand before it: a strong pet earns one on the way already.
  game.state.addExp = () => {};
  await game.walkToRemains();
  game.view.scene.skillSystem.learnedSkills.clear();
  const surround = () => surroundPlayer(game, hp);
  surround();
  await game.run(0.1);
  return surround;
}

function surroundPlayer({ view }: BattleDriver, hp: number): void {
  const { enemySpawner, player } = view.scene;
  enemySpawner.clearAllEnemies();
  for (let i = 0; i < HORDE; i++) {
    const [angle, distance] = [2.4 * i, 48 + 26 * Math.sqrt(i)];
    const [x, y] = [player.worldX + distance * Math.cos(angle), player.worldY + distance * Math.sin(angle)];
    const enemy = enemySpawner.spawnEnemyAt(x, y);
    enemy?.reset({ id: enemy.id, templateId: enemy.templateId!, type: "normal", x, y, ...STURDY, hp });
  }
}

/** A row of pictures of so many logical pixels around the player, as a PNG's data address. Square if not told. */
export async function takeStrip(
  game: BattleDriver,
  caption: string,
  view = WIDE,
  moments: readonly number[] = MOMENTS,
  viewHeight = view,
): Promise<string> {
  const strip = document.createElement("canvas");
  strip.width = moments.length * SIDE;
  strip.height = (SIDE * viewHeight) / view;
  const context = strip.getContext("2d")!;
  let passed = 0;
  for (const [i, moment] of moments.entries()) {
    await game.run(moment - passed);
    passed = moment;
    // The canvas keeps its picture only until the page has its next turn.
    game.game.step(performance.now(), 0);
    const { canvas } = game.game;
    const [width, height] = [(view * canvas.width) / 390, (viewHeight * canvas.width) / 390];
    const [left, top] = [(canvas.width - width) / 2, (canvas.height - height) / 2];
    context.drawImage(canvas, left, top, width, height, i * SIDE, 0, SIDE - 3, strip.height);
  }
  context.fillStyle = "#ffffff";
  context.font = "16px sans-serif";
  context.fillText(caption, 8, 20);
  Reflect.deleteProperty(game.state, "addExp");
  return strip.toDataURL("image/png");
}

/** How one skill looks. */
export async function takeSkillStrip(game: BattleDriver, id: string, level: number): Promise<string> {
  const surround = await standAmongSturdy(game);
  const { skillSystem, combatSystem } = game.view.scene;
  // Only the skill may strike, and nobody but its victims moves.
  combatSystem.setPlayerAttackDisabled(true);
  combatSystem.setPlayerAttackDisabled = () => {};
  while (skillSystem.getSkillLevel(id) < level && skillSystem.learnSkill(id));
  await game.run(level < 5 ? 1.5 : ANNOUNCED);
  // The first cast has pushed them away.
  surround();
  for (const skill of skillSystem.publicSkills.values()) skill.currentCooldown = 0;
  for (const skill of skillSystem.learnedSkills.values()) skill.currentCooldown = 0;
  return takeStrip(game, `${id} ${level}`);
}

/** Where the boss with this skill is met, and by whose pupil. */
export function whoCasts(id: BossSkillId): { realm: RealmId; master?: string } {
  if (id in FOX_DEMON_SKILLS) return { realm: "fanren" };
  const master = Object.values(IMMORTALS).find(
    (immortal) => immortal.realm === "fanren" && id in (FALLEN_SKILLS[immortal.class as FallenClass] ?? {}),
  );
  // Nobody who could fall leaves the fog demon.
  return { realm: "lianqi", master: master?.id ?? "ce_xuzi" };
}

/** The same for a boss's skill, from its warning on. */
export async function takeBossStrip(
  game: BattleDriver,
  id: BossSkillId,
  moments: readonly number[] = BOSS_MOMENTS,
): Promise<string> {
  const { view } = game;
  const { realm, master } = whoCasts(id);
  await game.startBattle(realm, { god: true, master });
  await game.walkToRemains();
  game.state.addExp = () => {};
  view.summonBoss();
  await game.waitFor(() => view.boss, "the boss", 5);
  const { enemySpawner, skillSystem, combatSystem, player } = view.scene;
  skillSystem.learnedSkills.clear();
  combatSystem.setPlayerAttackDisabled(true);
  combatSystem.setPlayerAttackDisabled = () => {};
  const boss = enemySpawner.getAdvancedBoss()!;
  // Its card closes, nobody else takes part, and whatever else is told has been read.
  boss.update = () => {};
  await game.run(9);
  Reflect.deleteProperty(boss, "update");
  surroundPlayer(game, STURDY.hp);
  await game.run(0.1);
  enemySpawner.setPaused(true);
  boss.moveTo(player.worldX + 50, player.worldY - 100);
  view.castBossSkill(id, true);
  return takeStrip(game, id, WIDE, moments);
}
