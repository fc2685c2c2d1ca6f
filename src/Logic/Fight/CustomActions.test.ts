/*
 * Runs FontChangeAction on a label in an empty scene, one frame at a time, and checks which
 * numbers appear and after how many frames it reports its end.
 */
import { expect, test } from "vitest";
import { addNode, Label, runAction } from "@/engine";
import { emptyScene, run } from "@/testing/stage";
import { FontChangeAction } from "./CustomActions";

const FRAME = 1 / 60;

/** What the label shows after each change, and the frame in which the count is over. */
async function count(from: number, to: number, seconds: number) {
  const label = addNode(emptyScene()).add(Label);
  let over = false;
  runAction(label.node, new FontChangeAction(from, to, seconds, () => (over = true)));
  const shown: string[] = [];
  let frames = 0;
  for (; !over && frames < 100; frames++) {
    await run(FRAME);
    if (label.text !== "" && label.text !== shown.at(-1)) shown.push(label.text);
  }
  return { shown, frames };
}

test("few steps are spread over half the time", async () => {
  // Ten steps are fewer than the 30 frames, so each takes 0.5 / 10 / 2 = 0.025 s, and all are over
  // after 0.25 s, which is 15 frames.
  const { shown, frames } = await count(0, 10, 0.5);
  expect(shown).toEqual(["1", "2", "3", "4", "5", "6", "7", "8", "9", "10"]);
  expect([15, 16]).toContain(frames);
});

test("many steps take one frame each, and the last one doesn't overshoot", async () => {
  // A step is 1000 / 30 rounded up, 34. After 29 frames that makes 986, and the next would make
  // 1020 but is cut to 1000.
  const { shown, frames } = await count(0, 1000, 0.5);
  expect([shown[0], shown[1], shown.at(-2), shown.at(-1)]).toEqual(["34", "68", "986", "1000"]);
  expect([30, 31]).toContain(frames);
});

test.each([
  [10, 10],
  [10, 7],
])("from %i to %i there is nothing to count", async (from, to) => {
  // Without a rise the interval is 0, so the first frame already shows the target and ends the
  // count.
  expect(await count(from, to, 0.5)).toEqual({ shown: [`${to}`], frames: 1 });
});
