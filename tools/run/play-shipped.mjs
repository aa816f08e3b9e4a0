// Plays the built game with real touches, as a new player would: title, start, the story, the first battle, and back
// after leaving. Fails on any error that the page reports.
import { join } from "node:path";
import { root } from "../setup/packages.mjs";
import { openShippedGame, waitForTitle } from "./shipped-game.mjs";

/**
 * CSS pixels in the phone's 390 x 844 viewport, so x 195 is its middle.
 */
const START_BUTTON = { x: 195, y: 549 };
const THUMB = { x: 195, y: 640 };
/** The button that ends the story. Before it is there, a touch turns the page, and in a battle it ends a lesson. */
const ONWARDS = { x: 195, y: 464 };

const game = await openShippedGame();
const { page, context, address } = game;
/**
 * Filled by the page's listeners and by failing steps; `step` reads it after its action, so an
 * error between steps fails the next one.
 */
const faults = [];
page.on("pageerror", (error) => faults.push(error.stack ?? String(error)));
page.on("console", (message) => {
  if (message.type() === "error") faults.push(`${message.text()} (${message.location().url})`);
});

/**
 * `touchscreen.tap` lifts at once; a finger that stays down and moves needs the DevTools protocol.
 */
const phone = await context.newCDPSession(page);
const press = (type, points) => phone.send("Input.dispatchTouchEvent", { type, touchPoints: points });

async function step(name, action) {
  const start = performance.now();
  try {
    await action();
  } catch (error) {
    faults.push(`${name}: ${error.message}`);
  }
  if (faults.length > 0) {
    const picture = join(root, "tools/out/failed.png");
    await page.screenshot({ path: picture }).catch(() => {});
    console.error(`Failed at: ${name}\n${faults.join("\n")}\nThe screen as it was: ${picture}`);
    await game.close();
    process.exit(1);
  }
  console.log(`${name}: ${((performance.now() - start) / 1000).toFixed(1)} s`);
}

/** How many colours a coarse look at the screen finds: a screen that shows nothing has one. */
async function countColours() {
  const picture = (await page.screenshot({ scale: "css" })).toString("base64");
  // The picture is decoded in a blank page of its own, so the game's page isn't touched.
  const canvasPage = await context.newPage();
  const colours = await canvasPage.evaluate(async (data) => {
    const image = new Image();
    image.src = `data:image/png;base64,${data}`;
    await image.decode();
    const canvas = new OffscreenCanvas(image.width, image.height);
    const pen = canvas.getContext("2d");
    pen.drawImage(image, 0, 0);
    const { data: pixels } = pen.getImageData(0, 0, image.width, image.height);
    const found = new Set();
    // Every seventh pixel, four bits a channel: reds 0x12 and 0x1f count as one, so slight shading
    // adds no colours.
    for (let i = 0; i < pixels.length; i += 4 * 7)
      found.add(((pixels[i] >> 4) << 8) | ((pixels[i + 1] >> 4) << 4) | (pixels[i + 2] >> 4));
    return found.size;
  }, picture);
  await canvasPage.close();
  return colours;
}

async function expectPicture() {
  const colours = await countColours();
  if (colours < 20) throw new Error(`the screen shows next to nothing (${colours} colours)`);
}

const stored = (key) => page.evaluate((name) => localStorage.getItem(name), key);

async function until(what, seconds, condition, meanwhile) {
  // The condition comes first, so nothing is tapped once it holds. An error in either callback
  // ends the wait at once.
  for (const end = performance.now() + seconds * 1000; performance.now() < end; ) {
    if (await condition()) return;
    await meanwhile?.();
    await page.waitForTimeout(400);
  }
  throw new Error(`${what} didn't come within ${seconds} s`);
}

await step("title", async () => {
  const scripts = [];
  page.on("request", (request) => request.url().endsWith(".js") && scripts.push(request.url()));
  let engine;
  const holdBack = (route) => {
    engine = route;
  };
  // Holds the engine's first request unanswered, so the loading bar can be caught part full;
  // `engine.continue()` below lets it go.
  await page.route("**/phaser-*.js", holdBack, { times: 1 });
  // Returns once the navigation is committed: waiting for the load event could hang on the script
  // held back.
  await page.goto(address, { waitUntil: "commit" });
  const isHalfFull = () =>
    page.evaluate(() => {
      // Without a bar or a width this is NaN, which fails both comparisons, and the wait goes on.
      const percent = Number.parseInt(document.getElementById("loading-fill")?.style.width ?? "", 10);
      return percent > 10 && percent < 80;
    });
  await until("a loading bar that follows what arrives", 30, isHalfFull);
  await engine.continue();
  await waitForTitle(page);
  // Keeps repeats only: for a, b, a the last has `indexOf` 0 < 2.
  const twice = scripts.filter((file, i) => scripts.indexOf(file) < i);
  if (twice.length > 0) throw new Error(`loaded more than once: ${twice.join(", ")}`);
  // The preload's full bar stays a moment, and the title fades in.
  await page.waitForTimeout(2500);
  await expectPicture();
});

await step("story", async () => {
  await page.touchscreen.tap(START_BUTTON.x, START_BUTTON.y);
  await until(
    "the story's end",
    180,
    () => stored("intro_completed"),
    () => page.touchscreen.tap(ONWARDS.x, ONWARDS.y),
  );
});

await step("first battle", async () => {
  await page.waitForTimeout(2000);
  // Twenty rounds of four moves, 300 ms each, hold the thumb down for about 24 s in all.
  for (let round = 0; round < 20; round++) {
    await press("touchStart", [THUMB]);
    for (let i = 0; i < 4; i++) {
      // Up to the remains, then round and round.
      const angle = round < 6 ? -Math.PI / 2 : (round * 4 + i) / 3;
      // 45 pixels from the thumb's start: first straight up to y 595, then a third of a radian
      // further with each move. Round 6 ends at 27/3 and round 7 begins at 28/3, so the circle
      // goes on across rounds.
      await press("touchMove", [{ x: THUMB.x + Math.cos(angle) * 45, y: THUMB.y + Math.sin(angle) * 45 }]);
      await page.waitForTimeout(300);
    }
    await press("touchEnd", []);
    await page.touchscreen.tap(ONWARDS.x, ONWARDS.y);
  }
  await expectPicture();
  await page.screenshot({ path: join(root, "tools/out/first-battle.png") });
});

await step("leaving and coming back", async () => {
  // Leaves the game's page altogether; the storage belongs to the context and outlasts it.
  await page.goto("about:blank");
  await page.goto(address);
  await waitForTitle(page);
  const slot = await stored("zovavid_save_slot0");
  // The `\b` keeps 10 or 12 from passing as 1; a missing save counts as empty text and fails.
  if (!/"totalGamesPlayed":1\b/.test(slot ?? "")) throw new Error(`the battle isn't in the save: ${slot}`);
});

await step("a page from before an update", async () => {
  const old = await context.newPage();
  await old.route(
    address,
    async (route) => {
      const response = await route.fetch();
      // Renames the entry files in the HTML, `/index-abc.js` to `/index-old-abc.js`, so they
      // aren't found. Only the first answer is altered: the title can still come if the page loads
      // itself again. `faults` doesn't listen to this page.
      await route.fulfill({ response, body: (await response.text()).replaceAll("/index-", "/index-old-") });
    },
    { times: 1 },
  );
  await old.goto(address);
  await waitForTitle(old);
});

await game.close();
console.log("The shipped game was played without an error.");
