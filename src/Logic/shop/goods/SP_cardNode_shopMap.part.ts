/*
 * Lays out the wide offer of a battle map and hands its labels and icon to the component. The
 * whole bag is a button that buys, and the small help button asks for details instead. Texts and
 * price stay empty until `setView` fills them.
 */
import { addNode, addPart, Button, type Node, type NodeOptions, Sprite } from "@/engine";
import { caption, heading, iconButton, inset, label, picture, row, strong } from "@/kit";
import { SP_cardNode_shopMap } from "./SP_cardNode_shopMap";

const SIZE = { width: 572, height: 200 };

export const spCardNodeShopMap = (parent: Node, place: NodeOptions = {}): SP_cardNode_shopMap =>
  addPart(parent, SP_cardNode_shopMap, { ...SIZE, ...place }, (it, root) => {
    // The call is made on the tap, so the goods are those of the last `setView`.
    root.add(Button).onClick = () => it.onClickBuy();
    picture(root, "shop/bag_green", { ...SIZE, fit: "sliced" });
    const frame = inset(root, { x: -196, width: 150, height: 150 });
    const text = { x: -104, align: "left" } as const;
    // Anchored at its left edge, so a longer attribute grows to the right and pushes the fixed
    // words along.
    const line = row(root, { x: -104, y: -58, anchor: [0, 0.5] });
    const attribute = label(line, caption);
    label(line, { ...caption, text: "，可叠加" });
    const tag = picture(root, "UI/button_yellow", {
      x: 200,
      y: 6,
      width: 140,
      height: 66,
      fit: "sliced",
    });
    const discount = picture(root, "HeroIllustrate/discount", { x: 242, y: 70, z: 1 });
    // Fixed text: the discount isn't worked out from the price.
    label(discount.node, { ...strong, y: 2, text: "8折" });
    iconButton(root, "UI/help", {
      x: -136,
      y: 62,
      z: 1,
      width: 40,
      height: 40,
      click: () => it.onDetailClick(),
    });
    return {
      icon: addNode(frame).add(Sprite),
      nameLabel: label(root, { ...heading, ...text, y: 58 }),
      desc: label(root, { ...caption, ...text, y: 4, width: 220 }),
      attribute,
      price: label(tag.node, { ...heading, y: 4 }),
    };
  });
