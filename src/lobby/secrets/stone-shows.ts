/*
 * Plays the two surprise shows, one for a fortune of 9999 stones and one for exactly 711. Each
 * show darkens the scene, throws a light over it and then speaks its lines one after the other.
 * The order is kept by callbacks: `tell` fades a text in and out, destroys it and only then calls
 * the next step. The last step marks the secret as completed and calls the function that `dim`
 * returned, so the night lifts after the final words. Callers pick a show from the table at the
 * end by its secret.
 */
import type Phaser from "phaser";
import { completeSecret } from "../../account/achievements/complete-secret";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig } from "../../core/config";
import { translate, type UiKey } from "../../core/locale";
import { buildTextStyle } from "../../core/screen/theme";
import { gameState } from "../../core/state/game-state";
import { getCurrentSpeakerName } from "../../story/sealed/speakers";
import { storyProgressSystem } from "../../story/sealed/story-progress-system";
import { addFieldShape } from "../../ui/field-shapes";
import { onChange } from "../../ui/on-change";
import { wrapAt } from "../../ui/wrap-text";
import type { StoneSecret } from "./stone-secrets";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const X = WIDTH / 2;
const Y = HEIGHT / 2;
/**
 * Night lies lowest, the coloured light above it and the words on top, so neither layer can cover
 * the text.
 */
const DEPTH = { night: 4690, light: 4700, words: 4800 };
/**
 * The counter stops here even if the player owns more. The same number is the hoarder's threshold
 * in stone-secrets, so the two must change together.
 */
const FORTUNE = 9999;
/** The stage of favour from which on the first line names her instead of a miser. */
const FAMILIAR = 3;
const GIFT_HP = 30;

interface Style {
  readonly size: number;
  readonly color: string;
  readonly outline: number;
  readonly width?: number;
}

const HOARDER: Style = { size: 26, color: "#FFEEAA", outline: 4, width: 320 };
const NEIGHBOUR = { size: 13, outline: 3, width: 280 };

/**
 * Centres a text on the middle column at height `y`. Without a `width` the spread adds nothing, so
 * the text gets no word wrap.
 */
function write(scene: Phaser.Scene, y: number, text: string, { size, color, outline, width }: Style) {
  const style = buildTextStyle({
    fontSize: `${size}px`,
    color,
    stroke: "#222222",
    strokeThickness: outline,
    align: "center",
    ...(width && { wordWrap: wrapAt(width) }),
  });
  return scene.add.text(X, y, text, style).setOrigin(0.5).setDepth(DEPTH.words);
}

/** Darkens the lobby. What it returns brings it back. */
function dim(scene: Phaser.Scene): () => void {
  // Twice the game's width and height around the centre, so the dark also reaches half a screen
  // beyond each edge.
  const night = scene.add.rectangle(X, Y, 2 * WIDTH, 2 * HEIGHT, 0x07060f).setDepth(DEPTH.night);
  // Hands the tween back, because the way out has to wait for its end before the rectangle may be
  // destroyed.
  const fade = (alpha: number) => scene.tweens.add({ targets: night, alpha, duration: 400 });
  night.setAlpha(0);
  fade(0.6);
  return () => void fade(0).once("complete", () => night.destroy());
}

/** Words that come, stay and go. */
function tell(
  scene: Phaser.Scene,
  label: Phaser.GameObjects.Text,
  [come, stay, go]: readonly [number, number, number],
  then: () => void,
): void {
  // The pause is the delay of the second tween. With 300, 2500 and 300 a line is gone after 3100
  // ms, and the next step starts then.
  scene.tweens.chain({
    targets: label.setAlpha(0),
    tweens: [
      { alpha: 1, duration: come },
      { alpha: 0, delay: stay, duration: go },
    ],
    // The old label goes first, since the next step may write a new one in the same place.
    onComplete: () => {
      label.destroy();
      then();
    },
  });
}

/** For 9999 stones: a counter runs up to them, and two lines are said. */
function showHoarder(scene: Phaser.Scene): void {
  const brighten = dim(scene);
  const light = addFieldShape(scene, "disc", X, Y, 1, 0xffd700, 0.6).setDepth(DEPTH.light);
  scene.tweens.add({
    targets: light,
    displayWidth: 400,
    displayHeight: 400,
    alpha: 0,
    duration: 1000,
    onComplete: () => light.destroy(),
  });
  const counter = write(scene, Y - 60, "0000", { size: 48, color: "#FFD700", outline: 6 });
  // Pads to four digits, so the number keeps its length while it runs: 7 shows as "0007".
  const count = onChange((stones: number) => void counter.setText(String(stones).padStart(4, "0")));
  scene.tweens.addCounter({
    from: 0,
    to: FORTUNE,
    duration: 1500,
    ease: "Cubic.easeOut",
    onUpdate: (tween) => count(Math.floor(tween.getValue() ?? 0)),
    // Sets the last value outright, so that rounding down cannot leave the counter short of 9999.
    onComplete: () => count(FORTUNE),
  });
  const isFamiliar = storyProgressSystem.getFavorabilityStage().level >= FAMILIAR;
  const address = isFamiliar ? getCurrentSpeakerName() : translate("easterEgg.hoarder.defaultAddress");
  const say = (key: UiKey, then: () => void) =>
    tell(scene, write(scene, Y + 60, translate(key, { address }), HOARDER), [300, 2500, 300], then);
  // The count takes 1500 ms, so the first line comes 300 ms after the number has come to rest.
  scene.time.delayedCall(1800, () =>
    say("easterEgg.hoarder.line1", () =>
      say("easterEgg.hoarder.line2", () => {
        completeSecret("easter_hoarder");
        brighten();
        scene.tweens.add({
          targets: counter,
          alpha: 0,
          duration: 400,
          onComplete: () => counter.destroy(),
        });
      }),
    ),
  );
}

/** For 711 stones: orange and green light, two lines, and a rice ball. */
function showSevenEleven(scene: Phaser.Scene): void {
  const brighten = dim(scene);
  const y = 0.35 * HEIGHT;
  const light = scene.add.rectangle(X, Y, 2 * WIDTH, 2 * HEIGHT, 0xff6600, 0.25).setDepth(DEPTH.light);
  // The light starts orange and changes three times, as `repeat: 2` means one call and two more:
  // green at 240 ms, orange at 480, green at 720. It is destroyed at 800, after the last change.
  let flashes = 0;
  scene.time.addEvent({
    delay: 240,
    repeat: 2,
    callback: () => light.setFillStyle(++flashes % 2 === 0 ? 0xff6600 : 0x00aa44, 0.25),
  });
  scene.time.delayedCall(800, () => light.destroy());

  const say = (key: UiKey, color: string, stay: number, go: number, then: () => void) => {
    const text = translate(key);
    eventBus.emit(GameEvents.IMMORTAL_TALK, { text, duration: stay });
    tell(scene, write(scene, y, text, { ...NEIGHBOUR, color }), [200, stay, go], then);
  };
  say("easterEgg.sevenEleven.line1", "#FF9900", 1500, 200, () =>
    say("easterEgg.sevenEleven.line2", "#AAFFAA", 2000, 300, () => {
      // The rice ball heals only in a running battle. Elsewhere the gift is just the label below.
      if (gameState.battleState?.isActive)
        eventBus.emit("easterEgg:healPlayer", { amount: GIFT_HP, source: "onigiri" });
      const gift = `+${translate("easterEgg.sevenEleven.itemName")} 🍙`;
      const label = write(scene, y + 30, gift, { ...NEIGHBOUR, color: "#FFEECC" });
      // Moves the label up by 20 while `tell` fades it in. The two tweens can overlap because one
      // changes `y` and the other `alpha`.
      scene.tweens.add({ targets: label, y: y + 10, duration: 400 });
      tell(scene, label, [400, 1500, 300], () => {
        completeSecret("easter_seven_eleven");
        brighten();
      });
    }),
  );
}

export const STONE_SHOWS: Readonly<Record<StoneSecret, (scene: Phaser.Scene) => void>> = {
  hoarder: showHoarder,
  sevenEleven: showSevenEleven,
};
