import { load, loadScene, type Node, ScriptBundle } from "@/engine";
import { addResources } from "./resources";

/** Starts the client once the host's services are in place. */
export function startClient(): Promise<Node> {
  addResources();
  return loadScene("UpdateScene");
}

/** For tests and the developers' page: the game's scripts without the scene that loads them. */
export async function prepareClient(): Promise<void> {
  addResources();
  await load(ScriptBundle, "Script");
}
