/*
 * Plays frames on a clock that moves only by hand, so the count of drawings follows from the time
 * budget alone.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { forgetDrawing, whenDrawn } from "../frame";
import { inTime, isFrameFull, isTimeLeft, startDrawingTime, startFrameTime } from "./drawingTime";

/**
 * Runs on from test to test, as the budget's own state does: set back to 0, it would make the next
 * frame's rest negative.
 */
let time = 0;
beforeEach(() => {
  vi.spyOn(performance, "now").mockImplementation(() => time);
});
afterEach(() => vi.restoreAllMocks());

/** A frame that needs so many milliseconds besides its drawings, of 5 ms each; how many it makes. */
function frame(rest: number): number {
  startFrameTime();
  time += rest;
  if (isFrameFull()) return 0;
  startDrawingTime();
  let drawings = 0;
  while (isTimeLeft()) {
    inTime(() => {
      time += 5;
    });
    drawings++;
  }
  return drawings;
}

test("a fast device stays fast: new drawings never hold a frame up for long", () => {
  // The 300 ms frame goes undrawn; the next one still counts 10 as usual, the lesser of the last
  // two rests, and gets 15 ms: three drawings.
  const drawings = [10, 10, 10, 300, 10, 10].map(frame);
  expect(Math.max(...drawings)).toBeLessThanOrEqual(5);
});

test("after a screen's hooks the next frame draws", () => {
  for (let i = 0; i < 30; i++) frame(10);
  expect([frame(40) > 0, frame(10) > 0]).toEqual([false, true]);
});

test("a cover that waits for the drawings is gone sooner", () => {
  const usual = [10, 10, 10].map(frame).at(-1)!;
  whenDrawn();
  expect(frame(10)).toBeGreaterThan(2 * usual);
  forgetDrawing();
  frame(10);
  expect(frame(10)).toBe(usual);
});

test("at a few frames a second a screen full of texts is there within seconds", () => {
  const start = time;
  let left = 400;
  // Half of 250 ms makes 25 drawings a frame, so 16 drawn frames take 6000 ms; an undrawn one adds
  // 250.
  while (left > 0) left -= frame(250);
  expect(time - start).toBeLessThan(8000);
});

test("where every frame takes long, hardly any goes undrawn", () => {
  // Three spare frames and 0.1 more for each frame allow about 13.
  const undrawn = Array.from({ length: 100 }, () => frame(40)).filter((drawings) => drawings === 0);
  expect(undrawn.length).toBeLessThan(15);
});
