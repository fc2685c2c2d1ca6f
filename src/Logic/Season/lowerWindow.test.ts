/*
 * Checks that a screen that shrinks under open pop-ups keeps its old height until the last of them
 * has closed.
 */
import { afterEach, beforeAll, expect, test } from "vitest";
import { screen } from "@/engine";
import { fitScreen } from "@/engine/screen";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { connect, prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";

beforeAll(prepareClient);
afterEach(() => fitScreen(640, 1136));

test("whoever makes the window lower can still close what is as high as it was", async () => {
  fitScreen(640, 1386);
  emptyScene();
  connect();
  logIn();
  const open = [
    await openPopup("prefab/RainbowTaskLayer", { showAction: false }),
    await openPopup("prefab/PointsReward", { showAction: false }),
  ];
  await run(1);
  fitScreen(640, 1136);
  // Closes the pop-up opened last first. The height is checked before each tap, so closing just
  // one of the two must not yet lower the screen.
  for (const page of open.reverse()) {
    await run(1);
    expect(screen.height).toBe(1386);
    tap(page!.node.find("btn_closed", true)!);
  }
  await run(1);
  expect(screen.height).toBe(1136);
});
