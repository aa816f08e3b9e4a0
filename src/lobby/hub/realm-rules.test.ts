/*
 * Checks the rules of realm selection without a scene: how the arrows look for a given progress,
 * and where a step leads.
 */
import { expect, test } from "vitest";
import type { RealmId } from "../../core/config";
import { selectorLook, stepRealm } from "./realm-rules";

/**
 * Turns the flags into words in a fixed order and drops the false ones, so an expectation reads as
 * one short string. Without a third argument, no realm is known yet.
 */
const look = (selected: RealmId, cleared: RealmId[], known: RealmId[] = []) => {
  const { canGoLeft, canGoRight, isNextLocked, isNextNews } = selectorLook(selected, cleared, (realm) =>
    known.includes(realm),
  );
  return [canGoLeft && "left", canGoRight && "right", isNextLocked && "lock", isNextNews && "news"]
    .filter(Boolean)
    .join(" ");
};

test("the arrows tell where the player may go, and what is new", () => {
  // The first realm has nothing to its left. The next one is locked but within the open realms, so
  // its arrow is off and the lock shows.
  expect(look("fanren", [])).toBe("lock");
  expect(look("fanren", ["fanren"])).toBe("right news");
  expect(look("fanren", ["fanren"], ["lianqi"])).toBe("right");
  // Zhuji isn't built: its arrow answers all the same.
  expect(look("lianqi", ["fanren"])).toBe("left right");
  expect(look("lianqi", ["fanren", "lianqi"])).toBe("left right news");
});

test("a step leads to a realm, to what is missing, or past the open world to the credits", () => {
  expect(stepRealm("fanren", -1, [])).toEqual({ to: "nowhere" });
  expect(stepRealm("fanren", 1, [])).toEqual({ to: "locked", realm: "lianqi", before: "fanren" });
  expect(stepRealm("fanren", 1, ["fanren"])).toEqual({ to: "realm", realm: "lianqi" });
  expect(stepRealm("lianqi", -1, ["fanren"])).toEqual({ to: "realm", realm: "fanren" });
  // The lock is tested before the limit of the open realms: until lianqi is cleared the answer is
  // "locked", and only then "credits".
  expect(stepRealm("lianqi", 1, ["fanren"])).toEqual({ to: "locked", realm: "zhuji", before: "lianqi" });
  expect(stepRealm("lianqi", 1, ["fanren", "lianqi"])).toEqual({ to: "credits" });
});
