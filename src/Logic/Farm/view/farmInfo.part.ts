/*
 * Builds the sheet with the farm's facts and returns its labels to FarmInfoPanel, which writes and
 * clears them. A column layout stacks the lines in the order they are created, so moving a
 * statement moves a line on the screen. The rename button is left to the caller, who knows what a
 * tap on it does.
 */
import { fontSizes } from "@/art/style";
import { addPart, Button, type Edges, type Label, LayoutBox, type Node } from "@/engine";
import { amount, caption, column, iconButton, label, panel, remark, row, strong } from "@/kit";
import { FarmInfoPanel } from "./FarmInfoPanel";

const WIDTH = 240;
const PADDING = { left: 18, right: 12, top: 14, bottom: 18 } as const;

const value = { ...amount, fontSize: fontSizes.small } as const;

/** A name, and a place for what it is. */
function fact(parent: Node, text: string): Label {
  // The name is fixed; only the label for the value is returned, for the panel to fill.
  const line = row(parent);
  label(line, { ...remark, text });
  return label(line, value);
}

export const farmInfo = (
  parent: Node,
  edges: Edges,
  addRename: (line: Node) => void,
): FarmInfoPanel =>
  addPart(parent, FarmInfoPanel, { edges, width: WIDTH, anchor: [0, 1] }, (it, root) => {
    const sheet = panel(root, { width: WIDTH, anchor: [0, 1] });
    sheet.add(LayoutBox).setStyle({ kind: "column", align: "left", spacing: 3, padding: PADDING });
    const name = row(sheet, { spacing: 4 });
    const lbFarmName = label(name, { ...strong, width: 128, height: 32, align: "left" });
    // Called between the name and the next line, so that the button lands beside the name.
    addRename(name);
    const owner = row(sheet);
    owner.add(Button).onClick = () => it.checkRole();
    label(owner, { ...remark, text: "主人：" });
    const lbRoleName = label(owner, caption);
    const lbFarmLevel = fact(sheet, "等级：");
    const exp = row(sheet);
    label(exp, { ...remark, text: "经验：" });
    const midNode = column(sheet, { spacing: 3, align: "left" });
    // With the anchor at the top left, x 210 and y -30 lie in the upper right corner. It hangs on
    // the root, not on the sheet, so the layout doesn't treat it as one more line.
    const fold = { x: WIDTH - 30, y: -30, scale: 0.8, click: () => it.onClickInfo() };
    // The properties are evaluated from top to bottom and create labels as they go: lbExp must
    // precede lbExp1 to read as 80/150, and the three facts of midNode stack in this order.
    return {
      lbFarmName,
      lbRoleName,
      lbFarmLevel,
      midNode,
      lbExp: label(exp, value),
      lbExp1: label(exp, value),
      lbFarmLikes: fact(midNode, "点赞数："),
      lbProductionAddition: fact(midNode, "精灵产量提升："),
      lbvisiter: fact(midNode, "今日到访："),
      tb_shouqi: iconButton(root, "sideButtons/fold", fold).node,
    };
  });
