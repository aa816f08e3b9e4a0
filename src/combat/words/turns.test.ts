/*
 * Plays lines against Turns and SideBySide in steps of 20 ms and compares the order in which they
 * come and go. Each line writes its name into the shared list heard when it begins, and its name
 * after a slash when it ends, so one list shows overlaps as well as order. The list and turns are
 * made anew before each test.
 */
import { beforeEach, expect, test } from "vitest";
import { SideBySide } from "./side-by-side";
import { type Turn, Turns } from "./turns";

let turns: Turns;
let heard: string[];

/** Takes 800 ms to be read, and says when it comes and goes. */
class Line implements Turn {
  isTrue = true;
  hasRoom = true;
  /**
   * Each line is a kind of its own, so one without room doesn't keep the others from being tried,
   * unless a test gives them the same kind.
   */
  kind: unknown = this;
  tries = 0;
  private ageMs = 0;

  constructor(
    private readonly name: string,
    readonly rank: number,
    readonly patienceMs = Number.POSITIVE_INFINITY,
  ) {}

  get isRead(): boolean {
    return this.ageMs >= 800;
  }
  /**
   * A line with limited patience can be cut from its first moment, one that waits for ever only
   * after 800 ms.
   */
  get mayBeCut(): boolean {
    return this.isRead || this.patienceMs < Number.POSITIVE_INFINITY;
  }
  begin(): boolean {
    this.tries++;
    if (!this.hasRoom) return false;
    // A line that was cut and comes again gets its full time once more.
    this.ageMs = 0;
    heard.push(this.name);
    return true;
  }
  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    return this.ageMs < 1000;
  }
  end(): void {
    heard.push(`/${this.name}`);
  }
}

beforeEach(() => {
  turns = new Turns();
  heard = [];
});

const FRAME = 20;
/**
 * Time passes first, then the next one is called. A line therefore has age 0 in the frame it
 * begins, and ends 50 frames later, at 1000 ms.
 */
const wait = (ms: number, words: Turns | SideBySide = turns) => {
  for (let passed = 0; passed < ms; passed += FRAME) {
    words.update(FRAME);
    words.callNext();
  }
};

test("one speaks at a time; equals wait, and who waited too long is silent", () => {
  for (const line of [new Line("first", 1), new Line("late", 1, 900), new Line("second", 1)]) turns.ask(line);
  // The 900 ms of "late" run out before "first" is over at 1000 ms; "second" waits without limit.
  wait(3000);
  expect(heard).toEqual(["first", "/first", "second", "/second"]);
});

test("who speaks now or never is heard where nobody else speaks", () => {
  turns.ask(new Line("remark", 1, 0));
  // Elsewhere somebody has begun in this frame.
  turns.update(FRAME);
  wait(300);
  // Its equal rank can't cut the remark, and a patience of 0 doesn't outlast the first call, so it
  // is dropped.
  turns.ask(new Line("another", 1, 0));
  wait(1000);
  expect(heard).toEqual(["remark", "/remark"]);
});

test("what matters more waits until the rest is read, and then cuts it short", () => {
  turns.ask(new Line("news", 1));
  wait(300);
  turns.ask(new Line("deed", 2));
  turns.ask(new Line("alarm", 3));
  // At age 800 "news" can be cut. The alarm outranks "deed" and begins before "news" is taken
  // away, hence the order below.
  wait(1600);
  expect(heard).toEqual(["news", "alarm", "/news", "/alarm", "deed"]);
});

test("what needn't be read gives way at once, and comes again while it has the patience", () => {
  turns.ask(new Line("chatter", 0, 900));
  wait(300);
  turns.ask(new Line("news", 1));
  // Cut off, "chatter" waits again with its full 900 ms, too little for the 1000 ms of "news".
  // Further down, "hint" has 5000 ms and returns.
  wait(1200);
  expect(heard).toEqual(["chatter", "news", "/chatter", "/news"]);
  turns.ask(new Line("hint", 0, 5000));
  wait(FRAME);
  turns.ask(new Line("late news", 1));
  wait(1200);
  expect(heard.slice(4)).toEqual(["hint", "late news", "/hint", "/late news", "hint"]);
});

test("what isn't true any more is taken away, and never shown", () => {
  const [shown, waiting] = [new Line("shown", 1), new Line("waiting", 1)];
  for (const line of [shown, waiting]) turns.ask(line);
  wait(300);
  shown.isTrue = waiting.isTrue = false;
  wait(100);
  expect(heard).toEqual(["shown", "/shown"]);
});

test("who finds no room lets others speak meanwhile", () => {
  const large = new Line("large", 2);
  large.hasRoom = false;
  turns.ask(large);
  turns.ask(new Line("small", 1));
  wait(500);
  large.hasRoom = true;
  // Room alone isn't enough: "large" is tried again only when "small" is 800 ms old.
  wait(700);
  expect(heard).toEqual(["small", "large", "/small"]);
});

test("of one kind only the first looks for room", () => {
  const lines = ["first", "second", "third"].map((name) => new Line(name, 1));
  for (const line of lines) {
    line.kind = "deed";
    line.hasRoom = false;
    turns.ask(line);
  }
  wait(FRAME);
  expect(lines.map(({ tries }) => tries)).toEqual([1, 0, 0]);
  for (const line of lines) line.hasRoom = true;
  wait(1500);
  expect(heard).toEqual(["first", "/first", "second"]);
});

test("who takes a line back hears no more of it, whether it was waiting or being read", () => {
  const [shown, waiting] = [new Line("shown", 1), new Line("waiting", 1)];
  for (const line of [shown, waiting, new Line("last", 1)]) turns.ask(line);
  wait(FRAME);
  turns.withdraw(waiting);
  turns.withdraw(shown);
  // The second withdrawal finds nothing to end, so "/shown" is heard only once.
  turns.withdraw(shown);
  wait(FRAME);
  expect(heard).toEqual(["shown", "/shown", "last"]);
  turns.clear();
  expect(heard.at(-1)).toBe("/last");
  expect(turns.all).toEqual([]);
});

test("words side by side don't wait for each other, only for room, and go when they aren't true any more", () => {
  const words = new SideBySide();
  const [first, large, second, passing] = ["first", "large", "second", "passing"].map(
    (name) => new Line(name, 0),
  ) as [Line, Line, Line, Line];
  large.hasRoom = false;
  for (const line of [first, large, second, passing]) words.ask(line);
  wait(100, words);
  // Taking the entries out with splice leaves the list empty for the next check.
  expect(heard.splice(0)).toEqual(["first", "second", "passing"]);
  passing.isTrue = false;
  large.hasRoom = true;
  wait(2 * FRAME, words);
  expect(heard.splice(0)).toEqual(["/passing", "large"]);
  words.withdraw(second);
  wait(2000, words);
  expect(heard).toEqual(["/second", "/first", "/large"]);
  expect(words.all).toEqual([]);
});
