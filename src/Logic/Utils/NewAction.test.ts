/*
 * Checks that plain and rich text are typed out at the same pace.
 */
import { expect, test } from "vitest";
import { addNode, Label, RichText, runAction } from "@/engine";
import { emptyScene, run, textOf } from "@/testing/stage";
import { TextPrinter } from "./NewAction";

test.each([
  [Label, "abcdef"],
  [RichText, "a<color=red>bcd</color>ef"],
])("types out what a %o shows", async (type, content) => {
  const { node } = addNode(emptyScene()).add<Label | RichText>(type);
  runAction(node, new TextPrinter(0.6, content));
  const shown: string[] = [];
  for (let i = 0; i < 3; i++) {
    // Of six letters, 0.21 / 0.6 gives 2, 0.42 / 0.6 gives 4, and past the end all show.
    await run(0.21);
    shown.push(textOf(node).replaceAll("\n", ""));
  }
  expect(shown).toEqual(["ab", "abcd", "abcdef"]);
});
