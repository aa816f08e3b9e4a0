/*
 * Checks that an id is made once, has the form of a version 4 UUID and is then kept.
 */
import { afterEach, expect, it, vi } from "vitest";
import { memoryStore, setStore } from "../core/storage/storage";
import { PlayerIdentity } from "./player-identity";

afterEach(() => vi.unstubAllGlobals());

it("names a player once, also where the page isn't served safely", () => {
  const { getRandomValues } = crypto;
  // Leaves out `randomUUID` to force the other path; unbound, `getRandomValues` would throw.
  vi.stubGlobal("crypto", { getRandomValues: getRandomValues.bind(crypto) });
  setStore(memoryStore());
  expect(PlayerIdentity.hasPlayerId()).toBe(false);
  const id = PlayerIdentity.getPlayerId();
  expect(id).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(PlayerIdentity.getPlayerId()).toBe(id);
});
