import { GameConfig } from "../../core/config";
import type { SkillSystemCore } from "../skill-system-core";

/** However much a hero casts at once, the eye gets no more than three flashes a second. */
const REST_MS = 340;

/** The whole field in one light for a moment; enemies still show. */
export function flashField(core: SkillSystemCore, color: number, lifeMs: number, alpha = 0.35): void {
  const { playTime } = core.scene.clock;
  if (playTime - core.flashedAt < REST_MS) return;
  core.flashedAt = playTime;
  const { GAME_WIDTH: width, GAME_HEIGHT: height } = GameConfig;
  const { light } = core.drawings.layers;
  core.drawings.add(0, 0, lifeMs, (_layer, _x, _y, progress) =>
    light.stamp(
      "pixel",
      width / 2,
      height / 2,
      width + 60,
      color,
      alpha * (1 - progress) ** 2,
      0,
      height + 60,
    ),
  );
}
