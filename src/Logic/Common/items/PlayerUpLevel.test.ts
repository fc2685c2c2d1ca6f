/*
 * Plays the celebration for an account or a farm level and follows it by the clock: when a tap
 * closes it, when it closes alone and whether it sends `CheckGuide` at its end. `celebrate` has
 * already used up 0.3 s when it returns.
 */
import { beforeAll, expect, test } from "vitest";
import { GetPopLayer, showPopLayerV2 } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { prepareClient } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { PlayerUpLevel } from "./PlayerUpLevel";

const PATH = "prefab/PlayerUpLevel";

beforeAll(prepareClient);

async function celebrate(level: number, farm = false): Promise<void> {
  emptyScene();
  logIn({ level });
  const popup = await showPopLayerV2(PATH, PlayerUpLevel);
  if (farm) popup?.farmLevelUp(7);
  else popup?.playRoleUpLevelEffect();
  await run(0.3);
}

test("it can't be missed by a hasty tap, and goes by itself", async () => {
  await celebrate(5);
  // The first animation is still running, so `_bTouch` is false.
  tap(GetPopLayer(PATH)!);
  await run(0.3);
  expect(GetPopLayer(PATH)).not.toBeNull();
  await run(0.4);
  tap(GetPopLayer(PATH)!);
  await run(0.2);
  expect(GetPopLayer(PATH)).toBeNull();

  await celebrate(5);
  await run(2);
  expect(GetPopLayer(PATH)).not.toBeNull();
  // It closes 2 s after the first animation completes, here between 2.3 s and 3.1 s.
  await run(0.8);
  expect(GetPopLayer(PATH)).toBeNull();
});

test.each([
  [2, false, ["CheckGuide"]],
  [1, false, []],
  [5, true, []],
])(
  "a new level %i (farm: %s) lets the tutorial look for a lesson: %j",
  async (level, farm, events) => {
    const heard = noteEvents(LOCAL_MESSAGE.CheckGuide);
    await celebrate(level, farm);
    // Long enough to close without a tap; the message is sent only at the end of the pop-up.
    await run(3);
    expect(heard).toEqual(events);
  },
);
