/*
 * Checks that a trip to the lobby or into a fight ends in one of two ways: nothing of the loading
 * screen stays behind, or the connection is cut. Each test starts connected, logged in and on an
 * empty scene called FightScene.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { LoadScene, showMainScene } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { breakLoad } from "@/testing/brokenLoads";
import { connect, isConnected, prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { slowLoads } from "@/testing/slowLoads";
import { emptyScene, expectError, run } from "@/testing/stage";
import { LoadingPrefab } from "./LoadingPrefab";

/* Nobody stays under the loading screen. */

beforeAll(async () => {
  await prepareClient();
  slowLoads(() => 0.5);
});
afterAll(() => vi.restoreAllMocks());

beforeEach(() => {
  connect();
  logIn();
  emptyScene("FightScene");
});

test.each(["LoadingScene", "LoginScene"])(
  "a way to the lobby that another one to the %s crosses leaves nothing behind",
  async (scene) => {
    const cross = () => LoadScene(scene);
    // The crossing load starts when a scene reports that it is loaded, so it cuts into a trip
    // already under way.
    Net.listenLoaclMessage(LOCAL_MESSAGE.SceneLoaded, cross, undefined, true);
    showMainScene();
    await run(5);
    expect(runningScene()?.name).toBe(scene);
    LoadScene("MainScene");
    await run(1);
    expect(runningScene()?.getBelow(LoadingPrefab)).toBeNull();
  },
);

test("a lobby that can't be opened brings up the dialog for lost connections", async () => {
  expectError(/offline/);
  const mend = breakLoad("scene/MainScene");
  showMainScene();
  await run(3);
  mend();
  expect(isConnected()).toBe(false);
});

test("so does a way that leads nowhere", async () => {
  // This promise never settles, so only a time limit can end the wait.
  vi.spyOn(FightLoader.Instance, "loadFightBaseData").mockReturnValue(new Promise(() => {}));
  FightLoader.Instance.MatchTraining();
  await run(80);
  expect(isConnected()).toBe(true);
  // The limit lies between 80 and 100: still connected at the first, cut by the second.
  await run(20);
  expect(isConnected()).toBe(false);
});
