/*
 * Plays the first scene through to the login or to a restart, both without an app and inside an
 * installed one for Android. `useHttp` answers the request for the configuration, and
 * `globalThis.nativeBridge` holds the fake app, which has to be there before `loadScene` because
 * the scene looks for it in `onLoad`. The seconds given to `run` follow the scene's own delays,
 * beginning with the one second before it loads the scripts.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { type HotUpdater, loadScene, runningScene, storage } from "@/engine";
import { useHttp } from "@/engine/host/http";
import { addResources } from "@/resources";
import { breakLoad } from "@/testing/brokenLoads";
import "@/testing/nodeHost";
import { run, textOf } from "@/testing/stage";
import { processValues } from "./processValues";

addResources();

let config: () => string;
const defaults = { ...processValues };

beforeEach(() => {
  // The scene writes into this shared object, so each test starts from the copy taken at import.
  Object.assign(processValues, defaults);
  config = () =>
    '{"serverID":{"debugSvrUrl":7,"releseSvrUrl":8},"native":{"debug_220926_18":true}}';
  useHttp(async () => ({ status: 200, bytes: new TextEncoder().encode(config()) }));
});

afterEach(() => {
  // Otherwise the next test would find itself inside the app.
  globalThis.nativeBridge = undefined;
});

test("takes the switches from the remote configuration and opens the login", async () => {
  await loadScene("UpdateScene");
  await run(2);
  expect(runningScene()?.name).toBe("LoginScene");
  expect(processValues).toMatchObject({
    debugSvrUrl: 7,
    releseSvrUrl: 8,
    nativeDebugVersion: true,
  });
});

test("a scene that can't be loaded is tried again, and the player knows", async () => {
  const mend = breakLoad("scene/LoginScene");
  await loadScene("UpdateScene");
  await run(2);
  expect(textOf("nodeInit")).toContain("正在重试");
  mend();
  // The first attempt fails after about 1 s and the next follows 5 s later, which 2 + 5 seconds of
  // running cover.
  await run(5);
  expect(runningScene()?.name).toBe("LoginScene");
});

test.each([
  ["can't be reached", () => Promise.reject(new Error("offline"))],
  ["is no JSON", async () => ({ status: 200, bytes: new TextEncoder().encode("<html>") })],
  ["never answers", () => new Promise<never>(() => {})],
])("a configuration that %s leaves the defaults and holds nobody up", async (_, answer) => {
  useHttp(answer);
  await loadScene("UpdateScene");
  // One second until the scripts load and 5 until the request times out fit into 7, even for the
  // answer that never comes.
  await run(7);
  expect(runningScene()?.name).toBe("LoginScene");
  expect(processValues.releseSvrUrl).toBe(1);
});

/** An installed app whose updater answers a check with one event. */
function installApp(onCheck: (updater: HotUpdater) => void) {
  const updater: HotUpdater = {
    version: "1.2.3",
    searchPaths: ["new", "old"],
    verify: () => true,
    onEvent: () => {},
    // Answers within the call, so the scene must have set `onEvent` before it checks. The field is
    // read at that moment, so the event reaches the scene's handler and not the empty one above.
    check: () => onCheck(updater),
    update: () => {},
  };
  const app = {
    system: "android" as const,
    call: () => {},
    pathOf: (file: string) => file,
    // Scene and test share this object, so a test can send further events later.
    openUpdater: () => updater,
    searchPaths: ["old", "first"],
    restarted: false,
    restart() {
      this.restarted = true;
    },
  };
  globalThis.nativeBridge = app;
  return { app, updater };
}

test("an app that is up to date goes on to its own login server", async () => {
  installApp((updater) => updater.onEvent({ kind: "up to date" }));
  await loadScene("UpdateScene");
  expect(textOf("lblVersion")).toBe("ver.1.2.3");
  await run(2);
  expect(runningScene()?.name).toBe("LoginScene");
  // The configuration says 7 and 8, but an Android app doesn't take them.
  expect(processValues).toMatchObject({ debugSvrUrl: 5002, releseSvrUrl: 5002 });
});

test("a failed update leaves the installed version to play with", async () => {
  installApp((updater) => updater.onEvent({ kind: "failed", reason: "ERROR_DOWNLOAD_MANIFEST" }));
  await loadScene("UpdateScene");
  await run(2);
  expect(runningScene()?.name).toBe("LoginScene");
});

test("a new version is downloaded under a bar, checked, and used after a restart", async () => {
  const { app, updater } = installApp((it) => it.onEvent({ kind: "new version" }));
  await loadScene("UpdateScene");
  await run(1.5);
  // 819,200 bytes are less than 1 MB, so both figures are in KB: 524,288 / 1024 = 512.
  updater.onEvent({ kind: "progress", done: 524_288, total: 819_200 });
  expect(textOf("lblPercent")).toBe("512.00KB / 800.00KB");
  updater.onEvent({ kind: "progress", done: 1_572_864, total: 3_145_728 });
  expect(textOf("lblPercent")).toBe("1.50MB / 3.00MB");
  const expected = { size: 3, hash: "abc" };
  // The size fits and the hash doesn't. The fake's own `verify` accepts everything, so false shows
  // that the scene has replaced it.
  expect(updater.verify({ path: "a.js", size: 3, hash: "abd", expected })).toBe(false);
  updater.onEvent({ kind: "finished" });
  await run(0.3);
  // "old" is on both lists and stays once, at its first place.
  expect(app.searchPaths).toEqual(["new", "old", "first"]);
  expect(JSON.parse(storage.get("HotUpdateSearchPaths") ?? "")).toEqual(app.searchPaths);
  expect(app.restarted).toBe(true);
});
