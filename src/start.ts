import { type Asset, Json, load, loadScene, type Node, Prefab, ScriptBundle } from "@/engine";
import { addResources } from "./resources";

/** What the player needs after the title, in this order. With the shop come all other screens. */
const neededSoon = [
  [ScriptBundle, "Script"],
  [Json, "tabledata/table_gen"],
  [Prefab, "scene/MainScene"],
  [Prefab, "prefab/ShopLayer"],
] as const;

/** Starts the client once the host's services are in place. */
export function startClient(): Promise<Node> {
  addResources();
  loadAhead();
  return loadScene("UpdateScene");
}

/**
 * While the player reads. One after the other: on a slow line the first is there sooner. What fails
 * is loaded again by whoever needs it.
 */
async function loadAhead(): Promise<void> {
  for (const [type, path] of neededSoon) await load<Asset>(type, path).catch(() => {});
}

/** For tests and the developers' page: the game's scripts without the scene that loads them. */
export async function prepareClient(): Promise<void> {
  addResources();
  await load(ScriptBundle, "Script");
}
