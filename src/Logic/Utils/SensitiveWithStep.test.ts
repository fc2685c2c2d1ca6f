/*
 * Checks which texts the matcher masks, which it leaves alone, and what it reports. `matcher`
 * builds a fresh one with step 2 and "*" neglected, so up to two stars may stand between the
 * characters of a keyword. The tables run it on keywords and texts; the last test looks at the
 * logged errors instead.
 */
import { expect, test, vi } from "vitest";
import { SensitiveWithStep } from "./SensitiveWithStep.rules";

function matcher(...keywords: string[]): SensitiveWithStep {
  const made = new SensitiveWithStep({ keywords, step: 2 });
  made.neglectwords = ["*"];
  return made;
}

// In "ushers", SHE covers 1 to 3 and HERS 2 to 5, which together makes five stars. "ß" turns into
// two letters that share index 0, so the mask still begins at 1.
test.each([
  ["in the middle of a text", ["坏蛋"], "你这个坏蛋！", "你这个**！"],
  ["in any case", ["Cheat"], "no cHEATs", "no *****s"],
  ["inside a longer word that breaks off", ["ABCDE", "CD"], "ABCDX", "AB**X"],
  ["at the end of another word", ["SHE", "HERS", "HE"], "ushers", "u*****"],
  ["with a sign of its own", ["A*B&C"], "xa*b&cx", "x*****x"],
  ["behind a few neglected signs", ["坏蛋"], "坏**蛋", "****"],
  ["next to letters that grow in upper case", ["坏蛋"], "ß坏蛋", "ß**"],
])("masks a word %s", (_, keywords, text, shown) => {
  const found = matcher(...keywords).filterSync(text);
  expect(found).toMatchObject({ text: shown, pass: false });
  expect(matcher(...keywords).everySync(text)).toBe(false);
});

test.each([
  ["other characters part it", "坏了一个蛋"],
  ["blanks part it", "坏 蛋"],
  ["too many neglected signs part it", "坏***蛋"],
  ["only its start is there", "坏"],
])("leaves a text alone when %s", (_, text) => {
  expect(matcher("坏蛋").filterSync(text)).toEqual({
    text,
    filter: [],
    sensitiveWordIndexs: [],
    pass: true,
  });
});

test("tells what it found and where, without masking it", () => {
  const found = matcher("坏蛋", "蠢").filterSync("蠢蠢的坏蛋", false);
  expect(found).toEqual({
    text: "蠢蠢的坏蛋",
    filter: ["蠢", "坏蛋"],
    sensitiveWordIndexs: [0, 1, 3, 4],
    pass: false,
  });
});

test("complains about missing options and works on", () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  expect(new SensitiveWithStep({ keywords: [] }).everySync("anything")).toBe(true);
  // `insert` drops the empty keyword, and the missing step brings the second message.
  expect(new SensitiveWithStep({ keywords: ["", "x"] })).toMatchObject({ step: 3 });
  expect(log.mock.calls).toEqual([
    ["Sensitive-word：未将过滤词数组传入！"],
    ["Sensitive-word：step 必须是非负整数, 传入数据有误，目前 step 已初始化为 3 !"],
  ]);
});
