/*
 * Packs seeded random texts with lz-string and checks that `unpack` restores them.
 */
import { compressToEncodedURIComponent } from "lz-string";
import { expect, it } from "vitest";
import { randomInt, seededDice, setRandom } from "../random";
import { unpack } from "./unpack";

it("reads whatever was packed, and stops at its limit", () => {
  setRandom(seededDice(1));
  for (let length = 0; length < 400; length++) {
    // Even lengths repeat a few characters of 8 bits; odd ones mostly need 16.
    const last = length % 2 ? 0xffff : 0x40;
    const text = String.fromCharCode(...Array.from({ length }, () => randomInt(0, last)));
    const packed = compressToEncodedURIComponent(text);
    expect(unpack(packed, length)).toBe(text);
    // Length 0 is left out: its end token returns before the limit is compared.
    if (length > 0) expect(() => unpack(packed, length - 1)).toThrow();
  }
  setRandom();
});
