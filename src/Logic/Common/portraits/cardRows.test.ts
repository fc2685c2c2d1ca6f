/*
 * Checks that filling an area anew while rows from the last filling are still due drops those
 * rows, reuses the ones already there and hides the surplus.
 */
import { beforeAll, expect, test } from "vitest";
import { addNode, Component } from "@/engine";
import { prepareClient } from "@/testing/client";
import { clock, emptyScene, run } from "@/testing/stage";
import { cardRowPrefab } from "./cardRow.part";
import { fillCardRows } from "./cardRows";
import type { charactor_four } from "./charactor_four";

class Page extends Component {}

beforeAll(prepareClient);

test("cards that change while their rows still come are shown once, and only the new ones", async () => {
  const area = addNode(emptyScene());
  const owner = area.add(Page);
  const template = cardRowPrefab();
  const shown = new Map<charactor_four, number[]>();
  const fill = (cards: number[]) =>
    fillCardRows(owner, area, template, cards, (row, ids) => {
      // Makes drawing a row take two milliseconds on the test clock, so one row comes at once and
      // the rest wait.
      clock.moveTo(clock.now() + 0.002);
      shown.set(row, ids);
    });
  fill([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
  expect([...shown.values()]).toEqual([[1, 2, 3, 4, 5]]);
  await run();
  fill([21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31, 32, 33, 34, 35, 36]);
  await run(0.2);
  expect([...shown.values()].flat()).toEqual(Array.from({ length: 16 }, (_, i) => 21 + i));
  fill([41]);
  await run(0.1);
  // One card needs one row; the other three stay as hidden children, ready for reuse.
  expect(area.children.map(({ active }) => active)).toEqual([true, false, false, false]);
});
