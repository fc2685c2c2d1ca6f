/*
 * Pins down how values are put into texts and how numbers are written as numerals or letters.
 */
import { expect, test } from "vitest";
import { changeNumberToChinaese, exchangePlayerSimulatorUUID, getFormatString } from "./texts";

// Surplus values are ignored and missing ones leave nothing. Decimals are cut, not rounded:
// 2.71999 gives 2.71.
test.each<[string, unknown[], string]>([
  ["%d%%", [50], "50%"],
  ["%s/%s 次", [3, 10, "surplus"], "3/10 次"],
  ["%3d|%2d|%10d", [7, 123, 4], "007|123|4"],
  ["%.2f|%.2f|%.2f", [5, 1.5, 2.71999], "5.00|1.50|2.71"],
  ["%.1f|%f", [-1.25, 5.25], "-1.2|5"],
  ["还差%d个%s", [2], "还差2个"],
])("%j filled with %j", (format, values, text) => {
  expect(getFormatString(format, ...values)).toBe(text);
});

test("numerals reach up to ten", () => {
  expect([0, 10, 11, -1].map(changeNumberToChinaese)).toEqual(["零", "十", "", ""]);
});

// 675 is 25 * 26 + 25, hence "YZ"; from 676 on the high part reaches 26 and is itself written in
// letters.
test.each([
  [3, "D"],
  [26, "AA"],
  ["51", "AZ"],
  [675, "YZ"],
  [676, "AAA"],
  [702, "ABA"],
])("%j in letters is %s", (id, text) => {
  expect(exchangePlayerSimulatorUUID(id)).toBe(text);
});
