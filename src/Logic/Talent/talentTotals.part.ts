/*
 * Builds the summary of talents: two titles, each with its list below, and the two prefabs that
 * fill the lists. Both prefabs come from the same function and differ in width alone, so either
 * can show a status talent, a special one or none.
 */
import { fontSizes, palette } from "@/art/style";
import {
  addNode,
  addPart,
  LayoutBox,
  type Node,
  type NodeOptions,
  type Prefab,
  prefab,
} from "@/engine";
import { label } from "@/kit/label";
import { column } from "@/kit/lines";
import { inset } from "@/kit/panel";
import { amount, strong } from "@/kit/texts";
import { TalentTotalCell } from "./TalentTotalCell";
import { TalentTotals } from "./TalentTotals";
import { talentIcon } from "./talentIcon.part";

const WIDTH = 536;
const GAP = 8;
const HEIGHT = 62;

/**
 * The special text starts 58 from the left edge and is 72 narrower than the cell, which leaves 14
 * on the right, the same margin as the value has.
 */
function cell(width: number): Prefab<TalentTotalCell> {
  return prefab(TalentTotalCell, { width, height: HEIGHT }, (_, root) => {
    inset(root, { width, height: HEIGHT });
    const left = -width / 2;
    // The status part hangs below the talent part, so hiding the talent hides both. The empty
    // label stays outside to be shown in their place.
    const talentPart = addNode(root);
    const statusPart = addNode(talentPart);
    const text = { x: left + 58, align: "left" } as const;
    return {
      talentPart,
      emptyPart: label(root, { text: "暂无", color: palette.softText }).node,
      face: talentIcon(talentPart, { x: left + 30, size: 48 }),
      statusPart,
      lbl_attr: label(statusPart, { ...text, fontSize: fontSizes.small }),
      lbl_value: label(statusPart, { ...amount, x: -left - 14, align: "right", fontSize: 22 }),
      lbl_special: label(talentPart, { ...text, width: width - 72, height: HEIGHT - 6 }),
    };
  });
}

/** As high as what it lists. */
export function talentTotals(parent: Node, place: NodeOptions = {}): TalentTotals {
  return addPart(parent, TalentTotals, { ...place, width: WIDTH }, (_, root) => {
    root.add(LayoutBox).setStyle({ kind: "column", spacing: 14 });
    const title = (text: string) => label(root, { ...strong, text });
    title("属性加成");
    const statusList = addNode(root, { width: WIDTH });
    // Two status cells of (536 - 8) / 2 = 264 and the gap of 8 fill the width exactly.
    statusList.add(LayoutBox).setStyle({ kind: "grid", columns: 2, spacing: GAP, align: "left" });
    title("特殊天赋");
    return {
      statusList,
      specialList: column(root, { width: WIDTH, spacing: GAP }),
      statusPrefab: cell((WIDTH - GAP) / 2),
      specialPrefab: cell(WIDTH),
    };
  });
}
