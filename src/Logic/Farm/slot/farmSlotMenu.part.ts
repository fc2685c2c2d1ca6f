/*
 * Builds the menu under a nest, hidden at first, whose choices call the methods of `FarmSlotMenu`.
 * It returns the choices in two groups, so that the menu can show those of an owner or of a
 * visitor.
 */
import { addNode, addPart, Button, LayoutBox, type Node } from "@/engine";
import { bubble, caption, label, picture } from "@/kit";
import { FarmSlotMenu } from "./FarmSlotMenu";

const CHOICE = { width: 70, height: 68 } as const;

export const farmSlotMenu = (slot: Node): FarmSlotMenu =>
  addPart(slot, FarmSlotMenu, { y: -44, active: false }, (it, root) => {
    const sheet = bubble(root);
    sheet.add(LayoutBox).setStyle({ padding: { left: 10, right: 10, top: 6, bottom: 10 } });
    const choice = (name: string, text: string, icon: string, click: () => void): Node => {
      const node = addNode(sheet, { name, ...CHOICE });
      node.add(Button).onClick = click;
      picture(node, icon, { y: 10, width: 48, height: 48 });
      label(node, { ...caption, text, y: -22 });
      return node;
    };
    // The layout box takes the choices in the order they are added. The details, added last, are
    // in neither group and so serve both.
    const forOwner = [
      choice("btnSpeedUp", "加速", "ItemIcon/hatch_10", () => it.onSpeedUp()),
      choice("btnClear", "铲除", "farm/slot/clear", () => it.onClear()),
    ];
    const forVisitor = [choice("btnFlip", "翻一翻", "farm/button/flip", () => it.onFlip())];
    choice("btnDetail", "详情", "farm/slot/detail", () => it.onDetail());
    return { forOwner, forVisitor };
  });
