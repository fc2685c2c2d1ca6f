/*
 * Checks that the manager leaves texts as they are while its list can't be loaded, and masks them
 * once a later `Init` succeeds.
 */
import { expect, test } from "vitest";
import { Json } from "@/engine";
import { addSource } from "@/engine/resource/resources";
import { expectError } from "@/testing/stage";
import { SensitiveWordsManager } from "./SensitiveWordsManager";

test("texts are clean until the list has loaded", async () => {
  const words = SensitiveWordsManager.Instance;
  expectError(/no resource "sensitive_words_gen"/);
  await words.Init();
  expect(words.check("笨蛋")).toBe(true);
  expect(words.replace("笨蛋")).toBe("笨蛋");

  // The failed `Init` left no matcher behind, so the next call loads again.
  const list = new Json({ SensitiveWordsTable: [{ SensitiveWords: "笨蛋" }] });
  addSource(Json, { find: () => async () => list, list: () => [] });
  await words.Init();
  expect(words.check("笨蛋")).toBe(false);
  expect(words.replace("你是笨*蛋，他笨，蛋好吃")).toBe("你是***，他笨，蛋好吃");
});
