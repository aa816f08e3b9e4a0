/*
 * Boots the real game inside the current page with a clock, dice, store and device of the caller's
 * choosing, and hands back a driver for it. These are put in place first, and only then is the
 * main module imported. The start is awaited in machine time; once the engine's loop has begun it
 * is stopped, and the driver takes the game on to its first screen. Faults go into one array from
 * before the game loads, and the driver keeps that same array.
 */
import { TUTORIAL_SEQUENCES } from "../../src/account/tutorial/tutorial-sequences";
import { GameConfig } from "../../src/core/config";
import { seededDice, setRandom } from "../../src/core/random";
import { setDensity } from "../../src/core/screen/density";
import { setDevice } from "../../src/core/screen/device";
import { WITHOUT_CHIP } from "../../src/core/screen/without-chip";
import { gameManager } from "../../src/core/state/game-manager";
import { setStore, storage } from "../../src/core/storage/storage";
import { setWallClock } from "../../src/core/time";
import { loadEmotionLines } from "../../src/immortals/emotion-lines";
import type { AdSystem } from "../../src/platform/ads/ad-system";
import { loadSealedStory } from "../../src/story/sealed/segments";
import type { BattleDriver } from "./battle-driver";
import { ignoreFocus, realDelay, realNow, takeOverPage } from "./page-time";
import { type StartOptions, storeOf, withDefaults } from "./start-options";
import { SteppedClock } from "./stepped-clock";

const LESSONS_KEY = "zovavid_tutorial";

/**
 * Returns the live array, not a snapshot: faults that come after the return still land in it, so
 * the timeout in startDriver can quote them and the driver sees later ones.
 */
function collectFaults(): string[] {
  const errors: string[] = [];
  const describe = (value: unknown): string =>
    value instanceof Error
      ? (value.stack ?? value.message)
      : typeof value === "string"
        ? value
        : JSON.stringify(value);
  // Some error events carry no error object, only a message, so the message steps in.
  window.addEventListener("error", (event) => errors.push(describe(event.error ?? event.message)));
  window.addEventListener("unhandledrejection", (event) => errors.push(describe(event.reason)));
  // The real function is kept before it is replaced: calling console.error from within the new one
  // would recurse without end.
  const print = console.error;
  console.error = (...details: unknown[]) => {
    errors.push(details.map(describe).join(" "));
    print(...details);
  };
  return errors;
}

/** The game waits for these by its own clock, which flies here, while they come by the machine's. */
const fetchLateFiles = () =>
  Promise.all([
    import("../../src/behind-title"),
    import("../../src/platform/ads/create-ad-platform"),
    import("../../src/platform/crash-reports"),
    import("../../src/ui/canvas/draw-on-canvas"),
    loadEmotionLines(),
    loadSealedStory(),
  ]);

/** The game itself grants what an ad is for without showing it. */
function showAllAds(ads: AdSystem): void {
  // Taken out before they are overwritten, or the replacements would call themselves. Taking them
  // out loses their object, which call() gives back.
  const { showAd, watchFor } = ads;
  // Whatever the caller passes second is dropped and true goes in its place; the bypass is handed
  // on untouched.
  ads.showAd = (adType, _, bypass) => showAd.call(ads, adType, true, bypass);
  ads.watchFor = (adType, grant) => watchFor.call(ads, adType, grant, true);
}

/** Starts the game in this page and runs it to its first screen. */
export async function startDriver(options: StartOptions): Promise<BattleDriver> {
  const { seed, density: pixels, tier, canvas, time, locale, lessons, notch, phone } = withDefaults(options);
  const clock = new SteppedClock(time);
  takeOverPage(clock, seed);
  ignoreFocus();
  setWallClock(clock);
  setRandom(seededDice(seed));
  // A store given in the options is used itself, so what the game writes there is still found by
  // the next start with the same store.
  setStore(storeOf(options));
  setDevice({ memory: 8, cores: 8, userAgent: "", pixelRatio: pixels }, tier);
  setDensity(pixels);
  const { SAFE_AREA } = GameConfig;
  // A notch can only widen the safe area: the larger value wins, and without a notch the 0 leaves
  // the configured one as it is.
  SAFE_AREA.TOP = Math.max(SAFE_AREA.TOP, notch?.top ?? 0);
  SAFE_AREA.BOTTOM = Math.max(SAFE_AREA.BOTTOM, notch?.bottom ?? 0);
  if (locale) storage.setItem("game_locale", locale);
  // Marks every sequence as completed, but only where no record exists, so a store that comes from
  // an earlier page keeps its own.
  if (!lessons && storage.getItem(LESSONS_KEY) === null)
    storage.setItem(LESSONS_KEY, JSON.stringify({ completedSequences: Object.keys(TUTORIAL_SEQUENCES) }));

  if (!lessons) storage.setItem("zovavid_opportunity_tutorial_seen", "1");

  // Changing only the hash doesn't load the page anew, so all that was set up above survives.
  if (canvas) location.hash = WITHOUT_CHIP;
  const errors = collectFaults();
  if (phone) GameConfig.AD_UNITS.android = "unit";
  await import("../../src/main");
  // Measured by the machine's clock: the stepped one stands still until somebody moves it, so a
  // limit of 20 seconds by it would never run out.
  const start = realNow();
  while (!gameManager.isReady || !gameManager.game.loop.started) {
    if (realNow() - start > 20_000) throw new Error(`The game didn't start. ${errors.join("\n")}`);
    await realDelay(2);
  }
  const { game } = gameManager;
  // Ends the engine's own run of frames; from here on the game is moved through the driver.
  game.loop.stop();
  await fetchLateFiles();
  // The driver knows services, which read their records as soon as they are loaded: the store has to be there before.
  const { BattleDriver: Driver } = await import("./battle-driver");
  const driver = new Driver(game, clock, seed, errors);
  if (phone) {
    driver.phone = phone;
    const { adSystem } = await import("../../src/platform/ads/ad-system");
    showAllAds(adSystem);
  }
  // The boot and preload scenes don't count, so this ends with the first other scene the driver
  // lists.
  await driver.waitFor(
    () => driver.scenes.some((key) => key !== "BootScene" && key !== "PreloadScene"),
    "the first screen",
  );
  await driver.waitFor(() => game.scene.getScene("BattleScene"), "the screens behind the title");
  const { loadPictures } = await import("../../src/pictures/load-pictures");
  await Promise.all((["lobby", "battle", "pets"] as const).map((set) => loadPictures(game, set)));
  return driver;
}
