import { type Asset, loadScene, type Node, onButtonReleased } from "@/engine";
import { type AssetType, useWidgetLoader } from "@/engine/resource/resources";
import { Native2JsInterface } from "@/Logic/Common/Native2JsInterface";
import { LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { PlaySound } from "@/Logic/Utils/Sound";
import { Waiting } from "@/Logic/Utils/Waiting";
import { addResources } from "./resources";

/**
 * Everything that has to be in place before the first scene: where resources come from, and what
 * the toolkit hooks into the engine layer. No module does such a thing by being imported.
 */
export function prepareClient(): void {
  addResources();
  useWidgetLoader(<T extends Asset>(type: AssetType<T>, path: string) => LoadResAsync(path, type));
  onButtonReleased(() => PlaySound("Button"));
  Waiting.init();
  globalThis.native_to_js = Native2JsInterface.getInstance();
}

/** Starts the client once the host's services are in place. */
export function startClient(): Promise<Node> {
  prepareClient();
  return loadScene("StartScene");
}
