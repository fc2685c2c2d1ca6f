import { loadScene, type Node } from "@/engine";
import { addResources } from "./resources";

/** Starts the client, in a browser and in tests alike, once the host's services are in place. */
export function startClient(): Promise<Node> {
  addResources();
  return loadScene("StartScene");
}
