/*
 * Checks that describeAbsence words the same six absences in the units of each of three languages,
 * on both sides of the points where its wording changes.
 */
import { afterEach, expect, test } from "vitest";
import { setLocale } from "../../core/locale";
import { describeAbsence } from "./absence";

afterEach(() => setLocale("zh_TW"));

test.each([
  ["zh_TW", ["1 分鐘", "14 分鐘", "3 刻鐘", "半個時辰", "1 個時辰", "3 個時辰"]],
  ["en", ["1 minute", "14 minutes", "45 minutes", "an hour", "2 hours", "6 hours"]],
  ["ja", ["1分", "14分", "45分", "1時間", "2時間", "6時間"]],
])("%s tells 1, 14, 45, 60, 120 and 360 minutes truly", (locale, told) => {
  setLocale(locale);
  expect([1, 14, 45, 60, 120, 360].map(describeAbsence)).toEqual(told);
});
