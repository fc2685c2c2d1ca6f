/*
 * Checks who holds a loaded asset and when it is freed. Loads count for the scene that is running,
 * so the tests switch scenes by name and then release, watching the reference count or whether the
 * asset can still be found.
 */
import { expect, test } from "vitest";
import { getLoaded, Json } from "@/engine";
import { addSource } from "@/engine/resource/resources";
import { emptyScene, run } from "@/testing/stage";
import { LoadResAsync } from "./GameUtils";
import { ResManager } from "./ResManager";

// Any path under "data/" gives a new asset without a real file; other paths have none.
addSource(Json, {
  find: (path) => (path.startsWith("data/") ? async () => new Json(path) : null),
  list: () => [],
});

const isLoaded = (path: string) => getLoaded(Json, path) !== null;

test("an asset is counted once a scene, and freed when the last scene that asked lets it go", async () => {
  emptyScene("Lobby");
  const asset = await LoadResAsync("data/a", Json);
  await LoadResAsync("data/a", Json);
  expect(asset?.refCount).toBe(1);
  emptyScene("Fight");
  await LoadResAsync("data/a", Json);
  await LoadResAsync("data/b", Json);
  expect(asset?.refCount).toBe(2);
  // Lets go of what scenes other than the running one hold: Lobby's reference ends, Fight's stays.
  ResManager.releaseOtherScene();
  expect(asset?.refCount).toBe(1);
  emptyScene("Lobby");
  ResManager.releaseOtherScene();
  // Now Lobby runs again but has not asked anew, so Fight's references were the last.
  expect([isLoaded("data/a"), isLoaded("data/b")]).toEqual([false, false]);
});

test("what a loading screen loaded can be handed on to the scene that it opens", async () => {
  emptyScene("Loading");
  await LoadResAsync("data/c", Json);
  // Has to come before the release, which would otherwise free what Loading holds once Fight is
  // running.
  ResManager.mergeResTo("Fight");
  emptyScene("Fight");
  ResManager.releaseOtherScene();
  expect(isLoaded("data/c")).toBe(true);
  ResManager.releaseAllScene();
  expect(isLoaded("data/c")).toBe(false);
});

test("an extra reference outlives every scene and is taken once", async () => {
  emptyScene("Lobby");
  const asset = (await LoadResAsync("data/d", Json))!;
  ResManager.addExtraRef(asset);
  ResManager.addExtraRef(asset);
  ResManager.releaseAllScene();
  expect(isLoaded("data/d")).toBe(true);
  ResManager.defExtraRef(asset);
  // The second call finds no extra reference to take back, so the count stays at 0 instead of
  // going below.
  ResManager.defExtraRef(asset);
  expect([isLoaded("data/d"), asset.refCount]).toEqual([false, 0]);
});

test("two loads of one path under way both complete and both count", async () => {
  emptyScene("Lobby");
  const both = [LoadResAsync("data/e", Json), LoadResAsync("data/e", Json)];
  await run();
  const [first, second] = await Promise.all(both);
  expect(first).toBe(second);
  // Unlike two loads one after the other in a scene, which count once, these overlap and give two
  // references.
  expect(first?.refCount).toBe(2);
});

test("a path without a resource gives null", async () => {
  expect(await LoadResAsync("nowhere", Json)).toBeNull();
});
