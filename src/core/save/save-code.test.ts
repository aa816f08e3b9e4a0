/*
 * Takes a small record through encodeSave and decodeSave, then spoils its code in one way after
 * another and looks at the reason that is thrown. The record, its code and the four fields are
 * made once and shared by the cases. Where a case has to get past the damage check, withPayload
 * computes a fitting check for the altered payload.
 */
import { expect, it } from "vitest";
import { hashText } from "../storage/hash-text";
import { checkOf, decodeSave, encodeSave } from "./save-code";
import type { SaveRecord } from "./save-record";

/**
 * Decoding doesn't migrate, so version 1.2.0 has to come back unchanged.
 */
const record: SaveRecord = {
  version: "1.2.0",
  timestamp: 1,
  playerData: { name: "道友 & <1>" },
  progressState: { totalKills: 3 },
};
const code = encodeSave(record);
const [tag = "", version = "", payload = "", check = ""] = code.split("|");

it("carries a record as one line of four fields", () => {
  expect([tag, version, check]).toEqual(["XXGM1", "1.2.0", checkOf(payload)]);
  expect(payload).toMatch(/^[\w+$-]+ $/);
  expect(decodeSave(code)).toEqual(record);
});

it.each([
  ["spread over lines", `\n${code.slice(0, 20)}\r\n${code.slice(20)}\n`],
  ["whose closing space a line break swallowed", `${tag}|${version}|${payload.trim()}\n|${check}`],
])("reads a code %s", (_, mailed) => expect(decodeSave(mailed)).toEqual(record));

const withPayload = (text: string) => [tag, version, text, checkOf(text)].join("|");

/** The letter "a" over and over: each token writes one more of it than the last. */
function packedLetters(tokens: number): string {
  const alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+-$";
  const backwards = (bits: string) => [...bits].reverse().join("");
  // In lz-string's format two zero bits announce an 8-bit character, whose bits follow with the
  // lowest first.
  let bits = `00${backwards("01100001")}`;
  // Each token names the dictionary entry that is just being made, which means the last text plus
  // its first letter. So 5000 tokens, in fewer than 10,000 characters, stand for 5001 × 5002 / 2 =
  // 12,507,501 letters, far over the limit of 2,000,000.
  for (let next = 4; next < 4 + tokens; next++) bits += backwards(next.toString(2));
  return (bits.match(/.{6}/g) ?? []).map((six) => alphabet[Number.parseInt(six, 2)]).join("");
}

/**
 * The 1000 nested lists sit inside a service's text, so only a look into that text finds them.
 */
const withDepth = encodeSave({
  ...record,
  externalSystems: { lastWish_stats: `{"nobody":${"[".repeat(1000)}${"]".repeat(1000)}}` },
});
/**
 * JSON.stringify leaves out an undefined field, so the code itself is sound and only its record is
 * incomplete.
 */
const emptied = encodeSave({ ...record, progressState: undefined as never });
it.each([
  ["nothing", "", "badFormat"],
  ["another text", `GM|${code}`, "badFormat"],
  ["a code cut short", code.slice(0, -5), "incomplete"],
  ["a field too many", `${code}|`, "incomplete"],
  ["a changed character", code.replace(payload[5] ?? "", "$"), "badCheck"],
  ["an empty payload", withPayload(""), "corrupt"],
  ["a record without its progress", emptied, "brokenRecord"],
  ["a record that could never be written again", withDepth, "brokenRecord"],
  ["a few characters that hold millions", withPayload(packedLetters(5000)), "tooLarge"],
])("refuses %s", (_, text, reason) => expect(() => decodeSave(text)).toThrow(`saveCode.${reason}`));

it("makes no code that nobody could read back", () => {
  // The name alone is one character over the limit.
  const playerData = { name: "a".repeat(2_000_001) };
  expect(() => encodeSave({ ...record, playerData })).toThrow("saveCode.tooLarge");
});

// Codes that players have already copied pass only while these values stay the same. The check is
// the hash's first four digits, filled up with zeros on the left.
it("computes the published checks", () => {
  expect([hashText("abc"), checkOf("abc"), checkOf("")]).toEqual(["17862", "1786", "0000"]);
});
