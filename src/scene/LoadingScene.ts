/*
 * A sprite prefab whose builder hangs one loading prefab instance under its root.
 */
import { prefab, Sprite } from "@/engine";
import loading from "@/prefab/LoadingPrefab";

export default prefab(Sprite, {}, (_, root) => {
  root.addChild(loading.instantiate().node);
  return {};
});
