import { addNode, prefab, Skeleton } from "@/engine";
import { label, picture, strong } from "@/kit";
import { TitleItemPrefab } from "./TitleItemPrefab";

const size = { width: 128, height: 36 } as const;

export default prefab(TitleItemPrefab, size, (_, root) => ({
  qv_bg: picture(root, "title/white"),
  // Its own size: the words of some are as wide as the badge.
  qv_icon: picture(root, "title/fight"),
  lbtitle: label(root, { ...strong, x: 12, width: 84, height: 28, fontSize: 21 }),
  anim: addNode(root).add(Skeleton),
}));
