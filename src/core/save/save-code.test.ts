import { expect, it } from "vitest";
import { checkOf, decodeSave, encodeSave } from "./save-code";
import { hashText, type SaveRecord } from "./save-record";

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
const emptied = encodeSave({ ...record, progressState: undefined as never });
it.each([
  ["nothing", "", "存檔碼格式錯誤，請確認是否完整複製"],
  ["another text", `GM|${code}`, "存檔碼格式錯誤，請確認是否完整複製"],
  ["a code cut short", code.slice(0, -5), "存檔碼格式不完整，請確認是否完整複製"],
  ["a field too many", `${code}|`, "存檔碼格式不完整，請確認是否完整複製"],
  ["a changed character", code.replace(payload[5] ?? "", "$"), "存檔碼校驗失敗，可能有字元被修改或遺漏"],
  ["an empty payload", withPayload(""), "存檔碼解壓失敗，資料可能已損壞"],
  ["a record without its progress", emptied, "存檔資料結構不完整"],
])("refuses %s", (_, text, message) => expect(() => decodeSave(text)).toThrow(message));

it("computes the published checks", () => {
  expect([hashText("abc"), checkOf("abc"), checkOf("")]).toEqual(["17862", "1786", "0000"]);
});
