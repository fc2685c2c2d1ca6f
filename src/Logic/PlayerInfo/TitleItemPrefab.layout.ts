import { prefab } from "@/engine";
import { label, picture, strong } from "@/kit";
import { TitleItemPrefab } from "./TitleItemPrefab";

const size = { width: 104, height: 36 } as const;

export default prefab(TitleItemPrefab, size, (_, root) => ({
  qv_bg: picture(root, "quality/white/level", { ...size, fit: "sliced" }),
  lbtitle: label(root, { ...strong, width: 90, height: 28, fontSize: 20 }),
}));
