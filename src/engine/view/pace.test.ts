/*
 * Plays evenly spaced refreshes to a pace and checks both how many frames it grants and that their
 * lengths add up to the time that passed.
 */
import { expect, test } from "vitest";
import { startPace } from "./pace";

test.each([6, 30, 60, 75, 90, 120, 144, 240])(
  "a screen of %i hertz shows up to 60 frames a second",
  (rate) => {
    const pace = startPace(0);
    let frames = 0;
    let time = 0;
    for (let refresh = 1; refresh <= rate * 10; refresh++) {
      const dt = pace(refresh / rate);
      if (dt === null) continue;
      frames++;
      time += dt;
    }
    expect(frames / 10).toBeCloseTo(Math.min(rate, 60), 0);
    expect(time).toBeCloseTo(10, 1);
  },
);

test("a pause isn't made up for", () => {
  const pace = startPace(0);
  // The minute is cut to the longest frame.
  expect(pace(60)).toBe(0.2);
  expect(pace(60 + 1 / 144)).toBeNull();
});
