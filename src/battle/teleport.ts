import { keepOnField, type Point, placeAround } from "../combat/field";
import type { BattleScene } from "./battle-scene";
import { enemiesWithin, strikeArea } from "./field-actions";
import { drawPassage } from "./field-looks";

export interface TeleportParams {
  mode: "forward" | "to_enemy_cluster" | "to_boss_or_elite" | "anchor" | "array_both_ends" | (string & {});
  distance?: number;
  damageOnPath?: number;
  invincibilityMs?: number;
  anchorDurationMs?: number;
  zoneDurationMs?: number;
}

const LEAP = 250;
const FACING: Readonly<Record<string, readonly [number, number]>> = {
  up: [0, -1],
  down: [0, 1],
  left: [-1, 0],
};

/** Takes the player elsewhere in an instant. */
export function teleport(scene: BattleScene, params: TeleportParams, from: Point): void {
  const { player, hooks } = scene;
  const target = keepOnField(targetOf(scene, params, from));

  if (params.mode === "forward" && params.damageOnPath) {
    const middle = { x: (from.x + target.x) / 2, y: (from.y + target.y) / 2 };
    strikeArea(scene, middle.x, middle.y, (params.distance ?? 200) / 2, params.damageOnPath);
  }
  if (params.mode === "anchor")
    scene.time.delayedCall(params.anchorDurationMs ?? 30000, () => {
      if (scene.deathManager.isDying) return;
      drawPassage(scene, { x: player.worldX, y: player.worldY });
      drawPassage(scene, from);
      player.setWorldPosition(from.x, from.y);
    });
  if (params.mode === "array_both_ends")
    for (const end of [from, target])
      hooks.opportunitySpawnAreaEffect(
        end.x,
        end.y,
        "gravity_zone",
        180,
        params.zoneDurationMs ?? 10000,
        150,
      );

  drawPassage(scene, from);
  drawPassage(scene, target);
  player.setWorldPosition(target.x, target.y);
  if (params.invincibilityMs) player.addInvulnerability("teleport", params.invincibilityMs);
}

function targetOf(scene: BattleScene, { mode, distance = 200 }: TeleportParams, from: Point): Point {
  if (mode === "forward") {
    const [x, y] = FACING[scene.player.direction] ?? [1, 0];
    return { x: from.x + x * distance, y: from.y + y * distance };
  }
  if (mode === "anchor" || mode === "array_both_ends") return placeAround(from, LEAP);

  const enemies = enemiesWithin(scene, from.x, from.y, Number.POSITIVE_INFINITY);
  if (mode === "to_enemy_cluster" && enemies.length > 0) {
    const sum = enemies.reduce((at, { worldX, worldY }) => ({ x: at.x + worldX, y: at.y + worldY }), {
      x: 0,
      y: 0,
    });
    return { x: sum.x / enemies.length, y: sum.y / enemies.length };
  }
  if (mode === "to_boss_or_elite") {
    const boss = scene.enemySpawner.getAdvancedBoss();
    if (boss?.isAlive) return { x: boss.worldX, y: boss.worldY - 50 };
    const away = (enemy: { worldX: number; worldY: number }) =>
      Math.hypot(enemy.worldX - from.x, enemy.worldY - from.y);
    const nearest = enemies.sort((a, b) => away(a) - away(b))[0];
    if (nearest) return { x: nearest.worldX, y: nearest.worldY };
  }
  return from;
}
