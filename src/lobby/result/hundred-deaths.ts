/*
 * Honours a player whose count of deaths has reached the threshold: the screen goes black, a
 * title, a line for each summoned immortal and a final line fade in, fireworks follow, and the
 * caller goes on. The check sets the mark and starts the night, whose tween leads to the timetable
 * that everything else hangs on. All that is drawn shares one container, so a single destroy
 * clears it. The mark is set at the beginning and the achievement comes near the end, which is why
 * a later check asks for the achievement again.
 */
import type Phaser from "phaser";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { completeSecret } from "../../account/achievements/complete-secret";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { pick, randomBetween } from "../../core/random";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { gameState } from "../../core/state/game-state";
import { reactionLinesOf } from "../../immortals/emotion-lines";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { getShownName, inKnownWords } from "../../immortals/shown-name";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";
import { wrapAt } from "../../ui/wrap-text";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const DEPTH = 10_000;
const DEATHS = 100;
const DONE = "ee_hundred_deaths_done";
const ACHIEVEMENT = "easter_hundred_deaths";

/** Milliseconds between what is said. */
const TIMES = { title: 200, first: 800, each: 2200, fireworks: 500, achievement: 700, end: 2500 };
/** From one row's top to the next one's; a long row takes more. */
const ROW = 50;
const GAP = 10;
const BELOW_TITLE = 20;
const BURSTS = { count: 8, everyMs: 200, sparks: 8, reach: 60 };
const COLORS = [0xff4444, 0xffaa00, 0xffff00, 0x00ff88, 0x4488ff, 0xff44ff];

type Layer = Phaser.GameObjects.Container;

/** Whoever has lost a hundred battles and still comes back is honoured for it, once. */
export class HundredDeathsEasterEgg {
  /** True when it has begun; `next` runs when it is over. */
  static checkAndTrigger(scene: Phaser.Scene, next: () => void): boolean {
    if (achievementSystem.getMeta(DONE)) {
      // The page may have gone before the honours were over.
      completeSecret(ACHIEVEMENT);
      return false;
    }
    if (gameState.progressState.totalDeaths < DEATHS) return false;
    // Set before anything is drawn, so that a second check can't begin the honours again while
    // they run.
    achievementSystem.setMeta(DONE, true);
    HundredDeathsEasterEgg.trigger(scene, next);
    return true;
  }

  static trigger(scene: Phaser.Scene, next: () => void): void {
    // Interactive without a handler: it lies on top and keeps taps from what is beneath it.
    const night = scene.add.rectangle(0, 0, WIDTH, HEIGHT, 0x000000).setOrigin(0).setInteractive();
    const layer = scene.add.container(0, 0, [night]).setDepth(DEPTH);
    scene.tweens.add({
      targets: night,
      alpha: { from: 0, to: 1 },
      duration: 800,
      onComplete: () => HundredDeathsEasterEgg.showSequence(scene, layer, next),
    });
  }

  static showSequence(scene: Phaser.Scene, layer: Layer, next: () => void): void {
    const after = (ms: number, act: () => void) => scene.time.delayedCall(ms, act);
    const witnesses = lastWishSystem.getSummonedImmortalIds();
    // The witnesses speak one after the other. With three of them the lines come at 800, 3000 and
    // 5200 ms, and the final line at 800 + 3 * 2200 = 7400; with none it comes at 800.
    const last = TIMES.first + TIMES.each * witnesses.length;
    const rows = [
      { text: translate("easterEgg.hundredDeaths.title"), size: "MD", color: "#FFFFFF", at: TIMES.title },
      ...witnesses.map((id, k) => ({
        text: `【${getShownName(id)}】${inKnownWords(id, reactionLinesOf(id)?.hundredDeaths ?? translate("easterEgg.hundredDeaths.default"))}`,
        size: "BASE" as const,
        color: "#FFEEAA",
        at: TIMES.first + TIMES.each * k,
      })),
      {
        text: translate("easterEgg.hundredDeaths.finalLine"),
        size: "MD",
        color: colorToHex(UI_COLORS.THEME.GOLD),
        at: last,
      },
    ] as const;
    // The labels are made at y 0 and unseen, because their wrapped heights must be known before
    // any of them can be placed.
    const labels = rows.map(({ text, size, color, at }) => {
      const label = addLabel(scene, WIDTH / 2, 0, text, {
        size,
        color,
        align: "center",
        lineSpacing: 4,
        wordWrap: wrapAt(WIDTH - 60),
        ...outline(3),
      });
      layer.add(label.setOrigin(0.5, 0).setAlpha(0));
      scene.tweens.add({ targets: label, alpha: 1, delay: at, duration: 400 });
      return label;
    });
    // Whoever has met them all needs the whole screen.
    const steps = labels.map(({ height }, i) => Math.max(ROW, height + GAP) + (i === 0 ? BELOW_TITLE : 0));
    const total = steps.reduce((sum, step) => sum + step, 0);
    // Starts a fifth of the way down. Once the rows need more than 0.6 of the height, centring
    // them gives the smaller number, and the block moves up.
    let y = Math.min(0.2 * HEIGHT, (HEIGHT - total) / 2);
    labels.forEach((label, i) => {
      label.setY(y);
      y += steps[i]!;
    });
    // These three count from the final line. The last burst begins at 500 + 1400 = 1900 ms and its
    // sparks fly for 600, so they are gone when the layer starts to fade at 2500.
    after(last + TIMES.fireworks, () => HundredDeathsEasterEgg.showFireworks(scene, layer));
    after(last + TIMES.achievement, () => completeSecret(ACHIEVEMENT));
    after(last + TIMES.end, () => {
      scene.tweens.add({
        targets: layer,
        alpha: 0,
        duration: 600,
        onComplete: () => {
          // Takes the night and all labels with it, so the screen is free for taps before the
          // caller goes on.
          layer.destroy();
          next();
        },
      });
    });
  }

  static showFireworks(scene: Phaser.Scene, layer: Layer): void {
    const burst = () => {
      // The margin at the sides equals the reach of a spark, so its centre doesn't leave the
      // screen there.
      const x = randomBetween(60, WIDTH - 60);
      const y = randomBetween(80, 80 + HEIGHT / 2);
      const color = pick(COLORS);
      for (let k = 0; k < BURSTS.sparks; k++) {
        // Eight sparks stand 45 degrees apart: k = 2 gives a quarter turn.
        const angle = (k / BURSTS.sparks) * 2 * Math.PI;
        const spark = addFieldShape(scene, "glow", x, y, 14, color);
        layer.add(spark);
        scene.tweens.add({
          targets: spark,
          x: x + BURSTS.reach * Math.cos(angle),
          y: y + BURSTS.reach * Math.sin(angle),
          alpha: 0,
          duration: 600,
          ease: "Power2",
          // Otherwise the faded sparks, 64 over all bursts, would stay in the layer until its end.
          onComplete: () => spark.destroy(),
        });
      }
    };
    burst();
    // One burst has just been fired and a timer event runs once more than its repeat says: 1 + (6
    // + 1) = 8.
    scene.time.addEvent({ delay: BURSTS.everyMs, repeat: BURSTS.count - 2, callback: burst });
  }
}
