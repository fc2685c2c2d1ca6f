import { prefab, Sprite } from "@/engine";
import { hills, sky } from "@/prefab/kit/landscape";
import loading from "@/prefab/LoadingPrefab";

export default prefab(Sprite, {}, (_, root) => {
  sky(root);
  hills(root);
  root.addChild(loading.instantiate().node);
  return {};
});
