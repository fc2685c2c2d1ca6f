import { prefab, screen } from "@/engine";
import { EmotionPop } from "@/Logic/Common/EmotionPop";

export default prefab(EmotionPop, {}, (_, root) => {
  root.setSize(screen.width, screen.height);
  return {};
});
