/*
 * Checks the order in which directions are offered for an angle, and that no distance means no
 * direction.
 */
import { expect, test } from "vitest";
import { AnimationDirection, getAnimationDirection } from "./Config.rules";

const { RIGHT, RIGHTBOTTOM, BOTTOM, RIGHTTOP, LEFT_BOTTOM, TOP, LEFT, LEFTTOP, MAX } =
  AnimationDirection;

/**
 * Angles run clockwise while y points up, so y is negated: 90 degrees gives (0, -1), straight
 * down.
 */
const at = (degrees: number) => ({
  x: Math.cos((degrees * Math.PI) / 180),
  y: -Math.sin((degrees * Math.PI) / 180),
});

test("a figure looks where it should, or as near to it as it can", () => {
  expect(getAnimationDirection(at(30))).toEqual([
    RIGHTBOTTOM,
    RIGHT,
    BOTTOM,
    RIGHTTOP,
    LEFT_BOTTOM,
    TOP,
    LEFT,
    LEFTTOP,
    MAX,
  ]);
  expect([21, 22.5, 180, 350].map((angle) => getAnimationDirection(at(angle))[0])).toEqual([
    RIGHT,
    RIGHTBOTTOM,
    LEFT,
    RIGHT,
  ]);
  const place = { x: 5, y: 5 };
  expect(getAnimationDirection(place, place)).toEqual([MAX]);
});
