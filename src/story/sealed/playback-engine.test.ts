/*
 * Checks the engine that tells a segment by turning each callback into a short word in one shared
 * list, so that what was told, and in what order, can be compared with a plain string. Time passes
 * only where a test calls update, so nothing waits for a real clock. Reading the news empties the
 * list, and each test begins with an empty one.
 */
import { beforeEach, expect, test } from "vitest";
import { type StoryPlaybackCallbacks, StoryPlaybackEngine } from "./playback-engine";
import type { StoryChoice, StoryLine, StorySegment } from "./segments";

let told: string[] = [];
beforeEach(() => {
  told = [];
});

/**
 * The arrows look up told when they are called, so one object serves every test though beforeEach
 * puts a new array there. A line "ab" typed to its end reads "ab: 1 2 .".
 */
const tell: StoryPlaybackCallbacks = {
  onPlayBgm: (tag) => told.push(tag),
  onPlayAmb: (tag) => told.push(tag),
  onPlaySfx: (tag) => told.push(tag),
  onPlayFx: (fx) => told.push(fx),
  onBgChange: (background) => told.push(background),
  onScreenShake: () => told.push("shake"),
  onLineStart: ({ text }) => told.push(`${text}:`),
  onCharTyped: (count) => told.push(String(count)),
  onLineComplete: () => told.push("."),
  onChoicesShow: (choices) => told.push(`${choices.length}?`),
  onSegmentComplete: () => told.push("end"),
};

function play(lines: readonly StoryLine[], choices: readonly StoryChoice[] = []): StoryPlaybackEngine {
  const engine = new StoryPlaybackEngine(tell);
  engine.playSegment({ lines, choices } as StorySegment);
  return engine;
}

/** What has happened since it was last asked. */
const news = (): string => told.splice(0).join(" ");

test("a line's cues come before its silence, and a tap ends that without repeating them", () => {
  const line = {
    text: "ab",
    sfx: ["SFX-01"],
    bgChange: "black",
    pauseBefore: 1200,
    pauseAfter: 5000,
  } as const;
  const engine = play([line, { text: "cd", speed: "slow" }]);
  expect(news()).toBe("black SFX-01");
  engine.update(1199);
  expect(news()).toBe("");
  // Ends the last millisecond of the 1200. Just words follow, as the cues went out before the
  // silence.
  engine.handleTap();
  expect(news()).toBe("ab: 1");
  engine.handleTap();
  expect(news()).toBe("2 .");
  engine.update(4999);
  expect(news()).toBe("");
  engine.update(1);
  expect(news()).toBe("cd: 1");
  engine.hurry();
  expect(news()).toBe("2 .");
  engine.update(50);
  expect([news(), engine.state]).toEqual(["end", "complete"]);
});

test("letters keep their pace however long the frames are", () => {
  const engine = play([{ text: "abcdefghij" }]);
  for (const ms of [17, 17, 100, 17]) engine.update(ms);
  // 151 ms have passed at 18 a letter. The first came at 0 and eight more by 144; the 7 ms left
  // over must count towards the tenth.
  expect(news()).toBe("abcdefghij: 1 2 3 4 5 6 7 8 9");
  // 11 ms bring the tenth letter at 162, and its own 18 end the line at 180.
  engine.update(11 + 18);
  expect(news()).toBe("10 .");
});

test("she asks after the last line, hears one answer, and replies", () => {
  const replies = ["x", "y"].map((text) => ({ text, reply: [{ text, speed: "instant" } as const] }));
  const engine = play([{ text: "a", speed: "instant" }], replies);
  // Too early: the line's silence still lasts, and nothing has been asked.
  engine.selectChoice(0);
  engine.update(300);
  expect(news()).toBe("a: 1 . 2?");
  engine.handleTap();
  engine.selectChoice(2);
  expect(news()).toBe("");
  engine.selectChoice(1);
  // The first answer has emptied the choices, so a second finds nothing.
  engine.selectChoice(0);
  expect(news()).toBe("y: 1 .");
  engine.update(300);
  expect(news()).toBe("end");
});

test("whoever skips is asked nothing and hears nothing more", () => {
  const engine = play([{ text: "ab" }], [{ text: "x", reply: [{ text: "y" }] }]);
  engine.skipSegment();
  engine.update(10_000);
  expect(news()).toBe("ab: 1 end");
});

test.each(["onPlaySfx", "onLineStart", "onCharTyped", "onLineComplete"] as const)(
  "whoever stops it in %s hears nothing more",
  (moment) => {
    const stop = () => {
      told.push("stop");
      engine.stop();
    };
    const engine = new StoryPlaybackEngine({ ...tell, [moment]: stop });
    engine.playSegment({ lines: [{ text: "a", sfx: ["SFX-01"] }], choices: [] } as unknown as StorySegment);
    // Far longer than the line needs, so that anything still waiting would be heard after "stop".
    engine.update(10_000);
    expect([told.at(-1), engine.state]).toEqual(["stop", "idle"]);
  },
);

test("what is stopped can begin anew, what is over can't", () => {
  const engine = play([{ text: "ab" }], [{ text: "x", reply: [{ text: "y" }] }]);
  engine.stop();
  engine.update(10_000);
  expect([news(), engine.state]).toEqual(["ab: 1", "idle"]);
  const segment = { lines: [{ text: "c" }], choices: [] } as unknown as StorySegment;
  engine.playSegment(segment);
  expect(news()).toBe("c: 1");
  engine.destroy();
  engine.playSegment(segment);
  engine.skipSegment();
  expect(news()).toBe("");
});
