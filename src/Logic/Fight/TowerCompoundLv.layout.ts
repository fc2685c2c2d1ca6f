/*
 * Builds the one label that setData fills, in small bold type with an outline.
 */
import { palette, textOutline } from "@/art/style";
import { prefab } from "@/engine";
import { label } from "@/kit";
import { TowerCompoundLv } from "./TowerCompoundLv";

export default prefab(TowerCompoundLv, {}, (_, root) => ({
  lblLevel: label(root, {
    fontSize: 18,
    bold: true,
    color: palette.highlight,
    outline: textOutline,
  }),
}));
