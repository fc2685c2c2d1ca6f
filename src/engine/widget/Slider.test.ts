/*
 * Checks in one test how the finger and code each move the slider, counting what `onSlide` is
 * told.
 */
import { expect, test } from "vitest";
import { drag, emptyScene, tap } from "@/testing/stage";
import { addNode, addPart } from "../layout";
import { Slider } from "./Slider";

test("a slider follows the finger and stops at its ends; code moves it in silence", async () => {
  const place = { name: "volume", x: 300, y: 100, width: 200, height: 40 };
  const slider = addPart(emptyScene(), Slider, place, (it, root) => {
    it.progress = 1;
    return { handle: addNode(root) };
  });
  const told: number[] = [];
  slider.onSlide = (progress) => told.push(progress);
  expect(slider.handle?.x).toBe(100);
  // The setter turns NaN into 0 by `value || 0`, and calls nobody.
  slider.progress = Number.NaN;
  expect([slider.progress, told]).toEqual([0, []]);
  tap("volume");
  expect([slider.handle?.x, told]).toEqual([0, [0.5]]);
  await drag("volume", 500, 0);
  expect([slider.progress, told.at(-1)]).toEqual([1, 1]);
  // One from the tap, two from the drag: a move that leaves the clamped progress as it was tells
  // nothing.
  expect(told).toHaveLength(3);
});
