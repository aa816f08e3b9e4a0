/** What secrets have in common to look at. All of it lies under whatever lives, warns or hurts. */
import { GameConfig } from "../../core/config";
import { around, between } from "../../effects/flicker";
import type { BattleScene } from "../battle-scene";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const EMBERS = 9;
const EMBER_MS = 900;
/** Turned by this each time, no two come after another on the same way. */
const GOLDEN_ANGLE = 2.4;

/** From 0 to 1 and back: how much is there of something that comes, stays and goes. */
export const presence = (ageMs: number, lifeMs: number, comesMs: number, goesMs: number): number =>
  Math.max(0, Math.min(1, ageMs / comesMs, (lifeMs - ageMs) / goesMs));

/** Colours the ground as far as the eye reaches, at once if not told otherwise, and lets it fade. */
export function lightGround(
  { skillSystem, player }: BattleScene,
  color: number,
  alpha: number,
  lifeMs: number,
  comesMs = 1,
  goesMs = lifeMs,
): void {
  skillSystem.fieldDrawings.follow(
    player,
    lifeMs,
    (layer, x, y, progress) => {
      const seen = alpha * presence(progress * lifeMs, lifeMs, comesMs, goesMs);
      layer.stamp("pixel", x, y, 1.3 * WIDTH, color, seen, 0, 1.2 * HEIGHT);
    },
    "ground",
  );
}

/** A power that the player wears: a glow around the feet that beats, and embers that rise from it. */
export function wearAura(
  { skillSystem, player }: BattleScene,
  lifeMs: number,
  beatMs: number,
  [near, far]: readonly [number, number],
  embers: readonly number[],
): () => void {
  return skillSystem.fieldDrawings.follow(
    player,
    lifeMs,
    (layer, x, y, progress) => {
      const ageMs = progress * lifeMs;
      const beat = (1 + Math.cos((Math.PI * ageMs) / beatMs)) / 2;
      const size = 100 + 25 * (1 - beat);
      layer.stamp("glow", x, y + 8, 1.5 * size, far, 0.35 + 0.25 * beat);
      layer.stamp("glow", x, y + 8, size, near, 0.4 + 0.4 * beat);
      for (let i = 0; i < EMBERS; i++) {
        const turns = ageMs / EMBER_MS + i / EMBERS;
        const way = turns % 1;
        const angle = GOLDEN_ANGLE * (EMBERS * Math.floor(turns) + i);
        const [atX, atY] = [x + 32 * Math.cos(angle), y + 10 + 18 * Math.sin(angle) - 42 * way];
        layer.stamp("dot", atX, atY, 8 * (1 - way) + 1, embers[i % embers.length]!, 1 - way);
      }
    },
    "ground",
  );
}

/** Small lights leave the ground one after the other, from somewhere around a place. */
export function raiseMotes(
  { skillSystem, player }: BattleScene,
  color: number,
  count: number,
  everyMs: number,
  [width, height]: readonly [number, number],
  offsetY = 0,
): void {
  for (let i = 0; i < count; i++) {
    const [waitsMs, risesMs] = [everyMs * i, between(1500, 2800)];
    const [size, way] = [between(5, 12), between(100, 220)];
    const lifeMs = waitsMs + risesMs;
    skillSystem.fieldDrawings.add(
      player.worldX + around(width / 2),
      player.worldY + offsetY + around(height / 2),
      lifeMs,
      (layer, x, y, progress) => {
        const risen = (progress * lifeMs - waitsMs) / risesMs;
        if (risen > 0) layer.stamp("dot", x, y - way * risen, size, color, 0.8 * (1 - risen));
      },
      "ground",
    );
  }
}
