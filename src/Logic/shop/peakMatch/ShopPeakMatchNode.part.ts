/*
 * Builds the tournament's shop page from nested prefabs: the page holds the one for the store, and
 * the store holds the one for its articles. At first the page is only an empty column.
 * ShopPeakMatchNode makes the store when its setView first runs, and the store makes its cells
 * from the goods.
 */
import { addNode, addPart, Button, LayoutBox, type Node, prefab } from "@/engine";
import { caption, column, inset, label, picture, redDot, row, simpleItem, strong } from "@/kit";
import { staysFor } from "../sections/refresh.part";
import { sectionPanel } from "../sections/section.part";
import { PeakMatchStoreItem } from "./PeakMatchStoreItem";
import { PeakMatchStoreNode } from "./PeakMatchStoreNode";
import { ShopPeakMatchNode } from "./ShopPeakMatchNode";

const SIZE = { width: 180, height: 236 } as const;
const COIN = "ItemIcon/peak_coin";

const goods = prefab(PeakMatchStoreItem, SIZE, (it, root) => {
  inset(root, SIZE);
  root.add(Button).onClick = () => it.onClickBuy();
  const price = row(root, { y: -94, spacing: 6 });
  picture(price, COIN, { width: 34, height: 34 });
  return {
    item: simpleItem(root, { y: 40, size: 112, touchable: false }),
    RedDotPfb: redDot(root, { x: 80, y: 106, z: 1 }).node,
    yilingqu: label(root, { ...strong, y: -94, text: "已购买" }).node,
    priceNode: price,
    lbprice: label(price, strong),
    avdrefrelefttimes: label(root, { ...caption, y: -62 }),
  };
});

const store = prefab(PeakMatchStoreNode, { width: 624, anchor: [0.5, 1] }, (_, root) => {
  const panel = sectionPanel(root, "巅峰商店");
  const { line, time } = staysFor(panel, "刷新倒计时：");
  // The coins go beside the countdown's line, on its parent, or on the line itself if it has none.
  const coins = row(addNode(line.parent ?? line, { x: 230 }), { spacing: 6 });
  picture(coins, COIN, { width: 38, height: 38 });
  const listNode = column(panel);
  // The grid replaces the column's own layout: three cells of 180 and two gaps of 10 take 560 of
  // the store's 624.
  listNode.get(LayoutBox)?.setStyle({ kind: "grid", columns: 3, spacing: 10 });
  return { lbCoin: label(coins, strong), timeleft: time, listNode, itemPrefab: goods };
});

export const shopPeakMatchNode = (page: Node): ShopPeakMatchNode => {
  // The anchor is at the top edge, so the page grows downwards with its content.
  const place = { width: 624, anchor: [0.5, 1] } as const;
  return addPart(page, ShopPeakMatchNode, place, (_, root) => {
    root.add(LayoutBox).setStyle({ kind: "column" });
    return { viewPrefab: store };
  });
};
