/*
 * Lays out the arena shop popup and, as a separate prefab, the cell for one good. Each builder
 * returns an object whose keys are the field names its component works with, which is how the
 * logic reaches the widgets. The popup starts with an empty grid: it only passes the cell prefab
 * on, and ArenaContestShopNode creates the cells once goods arrive.
 */
import { fontSizes } from "@/art/style";
import { addNode, prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  inset,
  label,
  picture,
  popup,
  redDot,
  remark,
  row,
  scrollArea,
  simpleItem,
} from "@/kit";
import { ArenaContestShopItem } from "./ArenaContestShopItem";
import { ArenaContestShopNode } from "./ArenaContestShopNode";

const SIZE = { width: 180, height: 268 } as const;
const COIN = "ItemIcon/arena_coin";

const goods = prefab(ArenaContestShopItem, SIZE, (it, root) => {
  inset(root, SIZE);
  const item = simpleItem(root, { y: 66, size: 108 });
  const place = { y: -92, width: 152, height: 64 } as const;
  // Has no caption of its own, because the price row and the free label both lie on it at the same
  // height.
  const buy = button(root, "", { ...place, name: "btnBuy", click: () => it.onClickBuy() }).node;
  const priceNode = row(buy, { y: 5, spacing: 6 });
  picture(priceNode, COIN, { width: 34, height: 34 });
  const text = { ...heading, fontSize: fontSizes.text } as const;
  // Uses the same place as the button, so the mark for a bought good takes exactly its spot.
  const yilingqu = addNode(root, place);
  const ground = { width: place.width, height: place.height, fit: "sliced" } as const;
  picture(yilingqu, "UI/button_blue", ground).node.grey = true;
  label(yilingqu, { ...text, text: "已购买", y: 5 });
  return {
    item,
    RedDotPfb: redDot(root, { x: 80, y: 118, z: 1 }).node,
    freeTxt: label(buy, { ...text, text: "免费", y: 5 }).node,
    yilingqu,
    priceNode,
    lbprice: label(priceNode, text),
    avdrefrelefttimes: label(root, { ...caption, y: -42, width: 164, height: 28 }),
  };
});

/**
 * Three cells of 180 and two gaps of 10 make 560; recount this when the cell size, columns or
 * spacing change.
 */
const WIDTH = 560;

export default popup(ArenaContestShopNode, { title: "擂台商店", size: [600, 980] }, (_, body) => {
  const time = row(body, { x: -270, y: 396, anchor: [0, 0.5], spacing: 8 });
  label(time, { ...remark, text: "刷新倒计时" });
  const coins = row(body, { x: 270, y: 396, anchor: [1, 0.5], spacing: 6 });
  picture(coins, COIN, { width: 40, height: 40 });
  const goodsArea = { y: -44, width: WIDTH, height: 824 } as const;
  return {
    lbCoin: label(coins, heading),
    lbtime: label(time, amount),
    itemNode: scrollArea(body, { ...goodsArea, kind: "grid", columns: 3, spacing: 10 }),
    itemPrefab: goods,
  };
});
