/*
 * Places the loading layout under a bare sprite root.
 */
import { prefab, Sprite } from "@/engine";
import loading from "./LoadingPrefab.layout";

export default prefab(Sprite, {}, (_, root) => {
  root.addChild(loading.instantiate().node);
  return {};
});
