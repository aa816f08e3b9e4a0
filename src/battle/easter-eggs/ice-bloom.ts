/*
 * Waits in `update` for eight seconds of standing still, late enough and with the right companion,
 * and then plays a scene once per battle. After that nothing is checked any more: `begin`, `bloom`
 * and `end` follow one another by delayed calls, so moving doesn't break it off. The attack bonus
 * and the achievement come only at the end.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import { gameState } from "../../core/state/game-state";
import { msSince, now } from "../../core/time";
import { anyAngle, between } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import { BattleSecret } from "./battle-secret";
import { lightGround, raiseMotes } from "./secret-looks";

const FROM_MS = 240_000;
const STILL_MS = 8000;
const FLOWERS = { COUNT: 20, EVERY_MS: 300, NEAR: 30, FAR: 210, OPEN_MS: 400 };
/** Since the title is read. */
const SCENE = { TITLE_MS: 2400, WORD_MS: 1500, MEMORIES_MS: 5000, END_MS: 10_000 };
const ATTACK = 30;
const ICE = 0x87cefa;
const PALE = 0xe0f0ff;
const PETAL = 0xadd8e6;

function drawFlower(layer: ShapeLayer, x: number, y: number, arm: number, turn: number, alpha: number): void {
  for (let i = 0; i < 6; i++) {
    // Six arms, 60 degrees apart. Each carries one barb, which starts a little past its middle and
    // always leans to the same side, so the flower seems to turn.
    const angle = turn + (i * Math.PI) / 3;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const [barbX, barbY] = [Math.cos(angle + 0.9), Math.sin(angle + 0.9)];
    const [midX, midY] = [x + 0.55 * arm * cos, y + 0.55 * arm * sin];
    layer.line(x, y, x + arm * cos, y + arm * sin, 1.6, PETAL, alpha);
    layer.line(midX, midY, midX + 0.4 * arm * barbX, midY + 0.4 * arm * barbY, 1.2, PETAL, alpha);
  }
  layer.stamp("dot", x, y, 4, PALE, alpha);
}

/** Late in a battle with Ling Shuangyue, whoever stands still for a while sees flowers of ice and hits harder. */
export class IceBloom extends BattleSecret {
  private stillSince: number | undefined;
  private isSpent = false;

  override update(): void {
    if (this.isSpent) return;
    const { velocityX, velocityY } = this.scene.player;
    // Without a battle state the time counts as 0, which is too early.
    const isLate = (gameState.battleState?.elapsedTime ?? 0) >= FROM_MS;
    if (!isLate || velocityX !== 0 || velocityY !== 0 || !this.isWith("ling_shuangyue")) {
      // Any break starts the eight seconds from zero; they aren't added up.
      this.stillSince = undefined;
      return;
    }
    this.stillSince ??= now();
    if (msSince(this.stillSince) >= STILL_MS) this.begin();
  }

  private begin(): void {
    // Set before anything is shown, or the next frame would begin the scene again.
    this.isSpent = true;
    // The light has to outlast the whole scene, which takes 2.4 s for the title and 10 s from
    // there.
    lightGround(this.scene, ICE, 0.16, 13_000, 1000, 1000);
    this.announce("easterEgg.iceBloom.trigger", ICE);
    this.later(SCENE.TITLE_MS, () => this.bloom());
  }

  private bloom(): void {
    // The last of the twenty opens after 5.7 s, well before the end.
    for (let i = 0; i < FLOWERS.COUNT; i++) this.later(FLOWERS.EVERY_MS * i, () => this.addFlower(i));
    this.later(SCENE.WORD_MS, () => this.say("easterEgg.iceBloom.bloom", ICE));
    this.later(SCENE.MEMORIES_MS, () => {
      raiseMotes(this.scene, ICE, 30, 150, [390, 250], 210);
      for (const line of [1, 2, 3] as const) this.say(`easterEgg.iceBloom.emotion${line}`, PALE);
    });
    this.later(SCENE.END_MS, () => this.end());
  }

  private addFlower(index: number): void {
    const { player, skillSystem } = this.scene;
    const [angle, turn, arm] = [anyAngle(), anyAngle(), between(8, 13)];
    // Later flowers open farther out: the first at 30 pixels, the eleventh at 120, the last at
    // 201.
    const away = FLOWERS.NEAR + (index / FLOWERS.COUNT) * (FLOWERS.FAR - FLOWERS.NEAR);
    const fadesMs = between(800, 1200);
    // The later a flower opens, the shorter it lives, so that all begin to fade together at the
    // end of the scene. The first has 10 s before fading, the last 4.3 s.
    const lifeMs = SCENE.END_MS - FLOWERS.EVERY_MS * index + fadesMs;
    skillSystem.fieldDrawings.add(
      player.worldX + away * Math.cos(angle),
      player.worldY + away * Math.sin(angle),
      lifeMs,
      (layer, x, y, progress) => {
        const ageMs = progress * lifeMs;
        const open = Math.min(1, ageMs / FLOWERS.OPEN_MS);
        // Stays 0 until only `fadesMs` are left and then rises to 1, while the flower floats up 50
        // pixels and pales.
        const gone = Math.max(0, 1 - (lifeMs - ageMs) / fadesMs);
        drawFlower(layer, x, y - 50 * gone, arm * open, turn, 0.9 * (1 - gone));
      },
      "ground",
    );
  }

  private end(): void {
    this.say("easterEgg.iceBloom.ending", ICE);
    this.scene.skillSystem.addBonusStat("attack", ATTACK);
    completeSecret("ice_bloom");
  }
}
