/*
 * Covers the bounds of random numbers and how deep a copy goes.
 */
import { expect, test } from "vitest";
import { clock } from "@/testing/stage";
import { copy, getRandomInt } from ".";

test("random numbers cover everything but the upper end", () => {
  const chances = [0, 0.5, 0.9999];
  const drawn = chances.map((chance) => {
    clock.random = () => chance;
    // Bounds are rounded inwards: 1.2 to 4.8 becomes 2 up to but excluding 4. An empty range gives
    // its lower bound.
    return [getRandomInt(0, 10), getRandomInt(1.2, 4.8), getRandomInt(1, 1)];
  });
  expect(drawn).toEqual([
    [0, 2, 1],
    [5, 3, 1],
    [9, 3, 1],
  ]);
});

test("a copy has records of its own and shares all else", () => {
  const source = { deck: { lord: 1, cards: [1, 2] } };
  const copied = copy(source) as typeof source;
  copied.deck.lord = 2;
  expect(source.deck.lord).toBe(1);
  expect(copied.deck.cards).toBe(source.deck.cards);
  // Anything but a plain record yields an Error as the result; nothing is thrown.
  expect([copy([1]), copy(null), copy(new Map())].every((it) => it instanceof Error)).toBe(true);
});
