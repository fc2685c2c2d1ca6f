/*
 * Lays out a phrase bubble, a sliced speech picture with a bold label on it. The label is smaller
 * than the picture on both axes, which leaves a margin around the words.
 */
import { palette } from "@/art/style";
import { prefab } from "@/engine";
import { label, picture } from "@/kit";
import { FightEmojeTXT } from "./FightEmojeTXT";

const size = { width: 168, height: 60 };

export default prefab(FightEmojeTXT, size, (_, root) => {
  picture(root, "UI/speech", { ...size, fit: "sliced" });
  return {
    emojitxt: label(root, { width: 146, height: 40, y: 4, bold: true, color: palette.ink }),
  };
});
