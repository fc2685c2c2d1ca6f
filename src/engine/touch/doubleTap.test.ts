/*
 * Checks which second taps are refused, using a window that lies over another blocker: hiding it
 * changes what is under the same point. The tap remembered from one call decides the next, so the
 * order of the calls matters.
 */
import { expect, test } from "vitest";
import { clock, emptyScene, run } from "@/testing/stage";
import { addNode } from "../layout";
import { InputBlocker } from "../widget/InputBlocker";
import { endTap, isStrayTap } from "./doubleTap";

const here = { x: 50, y: 50 };
const beside = { x: 150, y: 50 };

test("the second tap of two doesn't press what the first has laid open", async () => {
  const scene = emptyScene();
  const place = { ...here, width: 300, height: 100 };
  addNode(scene, place).add(InputBlocker);
  const window = addNode(scene, place);
  window.add(InputBlocker);
  // The same button, as often as the player likes.
  expect([isStrayTap(here), isStrayTap(here)]).toEqual([false, false]);
  window.active = false;
  await run(0.2);
  // 0.2 s is within the 0.35 s of a double tap. The refused tap leaves the first one remembered;
  // the other, 100 units away and beyond the reach of 40, takes its place.
  expect([isStrayTap(here), isStrayTap(beside)]).toEqual([true, false]);
  window.active = true;
  await run(0.4);
  expect(isStrayTap(beside)).toBe(false);
});

test("it counts from the end of the first, however late a busy client hears of the second", async () => {
  const scene = emptyScene();
  const place = { ...here, width: 300, height: 100 };
  addNode(scene, place).add(InputBlocker);
  const window = addNode(scene, place);
  window.add(InputBlocker);
  isStrayTap(here);
  await run(0.3);
  window.active = false;
  endTap(here);
  await run(0.2);
  const secondTap = clock.now();
  await run(0.5);
  // The first tap counts from its end at 0.3 s, so a finger down at 0.5 s is 0.2 s late and
  // refused. Counted from 0 s it would pass, as the tap at 1 s does.
  expect([isStrayTap(here, secondTap), isStrayTap(here)]).toEqual([true, false]);
});
