/*
 * Lays out the market: a merchant before his wall and below him a list, whose rows hold three
 * goods each. The view gets the list and `rowPrefab`, and fills the rows itself.
 */
import {
  addPart,
  easeInOut,
  type Node,
  prefab,
  repeatForever,
  runAction,
  scaleTo,
  sequence,
} from "@/engine";
import {
  button,
  caption,
  heading,
  inset,
  label,
  list,
  picture,
  popup,
  row,
  simpleItem,
} from "@/kit";
import { FarmBlackMarketItem, FarmBlackMarketItemGroup } from "./FarmBlackMarketItem";
import { FarmBlackMarketViewNode } from "./FarmBlackMarketViewNode";

const GOOD = { width: 182, height: 216 } as const;
const BUTTON = { y: -70, width: 152, height: 60 } as const;

const good = (parent: Node, x: number): FarmBlackMarketItem =>
  addPart(parent, FarmBlackMarketItem, { x, ...GOOD }, (it, root) => {
    inset(root, GOOD);
    // The button has no text of its own, because diamond and price stand in a row inside it and
    // vanish with it.
    const btn_confirm = button(root, "", { ...BUTTON, click: () => it.onClickBuy() });
    const price = row(btn_confirm.node, { y: 5, spacing: 6 });
    // Has the place and size of the button, which it replaces once nothing is left.
    const bought = picture(root, "UI/button_blue", { ...BUTTON, fit: "sliced" }).node;
    bought.grey = true;
    label(bought, { ...heading, text: "已购买", y: 5 });
    return {
      btn_confirm,
      item: simpleItem(root, { y: 54, size: 88 }),
      lblimit: label(root, { ...caption, y: -26, width: 170, height: 26 }),
      tb_jinbi3: picture(price, "ItemIcon/diamond", { width: 34, height: 34 }).node,
      lbprice: label(price, heading),
      cj_yiyongyou: bought,
      freeNode: picture(root, "UI/red_dot", { x: 80, y: 93, z: 1 }).node,
    };
  });

const ROW = { width: 580, height: GOOD.height } as const;

const rowPrefab = prefab(FarmBlackMarketItemGroup, ROW, (_, root) => ({
  items: [-194, 0, 194].map((x) => good(root, x)),
}));

export default popup(FarmBlackMarketViewNode, { title: "黑市", size: [620, 1064] }, (_, body) => {
  const wall = picture(body, "farm/bg/cj_sgbj1", { y: 334 }).node;
  // He leans on the counter.
  const merchant = picture(wall, "farm/bg/cj_shangren", { x: 150, y: -104, anchor: [0.5, 0] });
  // He gets a little wider and lower, then returns to 1, so the loop has no jump. The anchor at
  // his feet keeps him on the counter.
  const breathe = sequence(scaleTo(1.3, 1.01, 0.97), scaleTo(1.3, 1));
  runAction(merchant.node, repeatForever(easeInOut(2, breathe)));
  return { list: list(body, { y: -164, width: ROW.width, height: 676 }), rowPrefab };
});
