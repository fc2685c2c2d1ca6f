/*
 * Gives `TowerCompoundLv` one small outlined label, which has no text at first.
 */
import { palette, textOutline } from "@/art/style";
import { prefab } from "@/engine";
import { TowerCompoundLv } from "@/Logic/Fight/TowerCompoundLv";
import { label } from "./kit";

export default prefab(TowerCompoundLv, {}, (_, root) => ({
  lblLevel: label(root, {
    fontSize: 18,
    bold: true,
    color: palette.highlight,
    outline: textOutline,
  }),
}));
