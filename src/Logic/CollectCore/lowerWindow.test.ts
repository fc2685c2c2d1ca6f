/*
 * Checks that the list of draws keeps its lower edge when an open room's screen shrinks from 1386
 * to 1136 in height.
 */
import { afterEach, beforeAll, expect, test } from "vitest";
import { fitScreen } from "@/engine/screen";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { connect, prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run } from "@/testing/stage";

beforeAll(prepareClient);
// The screen's size outlives a test, so it is put back even when an expectation fails.
afterEach(() => fitScreen(640, 1136));

test("whoever makes the window lower still sees the last cores that they drew", async () => {
  fitScreen(640, 1386);
  emptyScene();
  connect();
  logIn();
  const room = (await openPopup("prefab/CollectCoreViewNode", { showAction: false }))!;
  await run(1);
  // Below the list stands the chest.
  const lowerEdge = () => room.scroll_view.node.worldBox().y;
  const before = lowerEdge();
  fitScreen(640, 1136);
  await run(1);
  expect(lowerEdge()).toBeCloseTo(before);
});
