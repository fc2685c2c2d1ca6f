/*
 * Checks the moving numbers and the floating text, stepping time by hand with run to look at a
 * label midway and at the end.
 */
import { beforeEach, expect, test } from "vitest";
import { addNode, Label } from "@/engine";
import { emptyScene, run, textOf } from "@/testing/stage";
import { createActionLable, ScrollNum, setTextWithAction } from "./numberEffects";

let label: Label;

beforeEach(() => {
  label = addNode(emptyScene(), { name: "number" }).add(Label);
  label.text = 40;
});

test("a number rolls on from what is shown, up or down, until it is stopped", async () => {
  ScrollNum(label, 1, 20);
  await run(0.5);
  // A precision of -1 allows a difference of less than 5, so the halfway value needn't be exact.
  expect(Number(label.text)).toBeCloseTo(30, -1);
  await run(0.6);
  expect(label.text).toBe("20");
  // The fourth argument is the number to start from, in place of the 20 on show.
  const rolling = ScrollNum(label, 1, 100, 0);
  expect(label.text).toBe("0");
  await run(0.5);
  rolling.stop();
  const { text } = label;
  await run(1);
  expect([Number(text) > 40, label.text]).toEqual([true, text]);
});

test("a count up ends with its callback; when there is nothing to count it comes at once", async () => {
  const done: string[] = [];
  // The count ends at the second argument, 0. Without a label the callback never comes.
  setTextWithAction(label.node, 0, -30, 0.5, () => done.push("counted"));
  setTextWithAction(addNode(label.node), 5, 1, 0.5, () => done.push("no label"));
  setTextWithAction(label.node, 3, 3, 0.5, () => done.push("equal"));
  expect([done, label.text]).toEqual([["equal"], "40"]);
  await run(0.6);
  expect([done, label.text]).toEqual([["equal", "counted"], "0"]);
});

test("what has become stronger floats up and is gone", async () => {
  const board = addNode(emptyScene());
  createActionLable(board, { x: 0, y: 0 }, false, true, true, false);
  // With every flag off nothing is added, so the text below comes from the first call alone.
  createActionLable(board, { x: 0, y: 0 }, false, false, false, false);
  expect(textOf(board)).toBe("攻速增加");
  await run(1.2);
  expect(board.children).toEqual([]);
});
