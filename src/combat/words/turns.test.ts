import { beforeEach, expect, test } from "vitest";
import { type Turn, Turns } from "./turns";

let turns: Turns;
let heard: string[];

/** Takes 1000 ms to be read, and says when it comes and goes. */
class Line implements Turn {
  private ageMs = 0;

  constructor(
    private readonly name: string,
    readonly rank: number,
    readonly patienceMs = Number.POSITIVE_INFINITY,
  ) {}

  get isRead(): boolean {
    return this.ageMs >= 800;
  }
  begin(): void {
    this.ageMs = 0;
    heard.push(this.name);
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

const wait = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 100) turns.update(100);
};

test("one speaks at a time; equals wait, and who waited too long is silent", () => {
  for (const line of [new Line("first", 1), new Line("late", 1, 900), new Line("second", 1)]) turns.ask(line);
  wait(3000);
  expect(heard).toEqual(["first", "/first", "second", "/second"]);
});

test("what matters more cuts the rest short, and only what wasn't read comes again", () => {
  turns.ask(new Line("news", 1));
  wait(300);
  turns.ask(new Line("alarm", 3));
  turns.ask(new Line("deed", 2));
  wait(3000);
  expect(heard).toEqual(["news", "/news", "alarm", "/alarm", "deed", "/deed", "news", "/news"]);

  heard = [];
  turns.ask(new Line("read", 1));
  wait(900);
  turns.ask(new Line("alarm", 3));
  wait(3000);
  expect(heard).toEqual(["read", "/read", "alarm", "/alarm"]);
});

test("a favoured rank goes first for as long as it is favoured", () => {
  turns.ask(new Line("warning", 4));
  turns.ask(new Line("deed", 2));
  turns.favour(2);
  wait(300);
  turns.favour(undefined);
  expect(heard).toEqual(["warning", "/warning", "deed", "/deed", "warning"]);
});

test("who takes a line back hears no more of it, whether it was waiting or being read", () => {
  const [shown, waiting] = [new Line("shown", 1), new Line("waiting", 1)];
  for (const line of [shown, waiting, new Line("last", 1)]) turns.ask(line);
  turns.withdraw(waiting);
  turns.withdraw(shown);
  turns.withdraw(shown);
  expect(heard).toEqual(["shown", "/shown", "last"]);
  turns.clear();
  expect(heard.at(-1)).toBe("/last");
  expect(turns.current).toBeUndefined();
});
