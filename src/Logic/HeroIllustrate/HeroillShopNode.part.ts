import { addNode, Button, LayoutBox, prefab } from "@/engine";
import { amount, button, headline, inset, label, panel, picture, ribbon, strong } from "@/kit";
import { HeroillShopItem } from "./HeroillShopItem";
import { HeroillShopNode } from "./HeroillShopNode";

const offer = prefab(HeroillShopItem, { width: 270, height: 300 }, (it, root) => {
  root.add(Button).onClick = () => it.onClick();
  inset(root, { width: 270, height: 300 });
  const btnUnlock = addNode(root, { y: -96 });
  button(btnUnlock, "解 锁", { y: -12, width: 180, height: 76, touchable: false });
  const discount = picture(root, "HeroIllustrate/discount", { x: -84, y: 124, z: 1 });
  return {
    icon: picture(root, "", { y: 54 }),
    lbzk: label(discount.node, { ...strong, y: 2 }),
    redNode: picture(root, "UI/red_dot", { x: 126, y: 140, z: 1, active: false }).node,
    btnUnlock,
    lbprice: label(btnUnlock, { ...amount, ...strong, y: 46 }),
    unlocked: label(root, { ...headline, y: -108, text: "已解锁", active: false }).node,
  };
});

/** For the shop's `addShopNode`, with the room that its sections leave around their panels. */
export const heroillShopNode = prefab(HeroillShopNode, { width: 614, height: 776 }, (_, root) => {
  panel(root, { y: -16, width: 614, height: 720 });
  ribbon(root, "英雄礼包", 340);
  const content = addNode(root, { y: -36 });
  content.add(LayoutBox).setStyle({ kind: "grid", columns: 2, spacing: 16 });
  return { content, itemPrefab: offer };
});
