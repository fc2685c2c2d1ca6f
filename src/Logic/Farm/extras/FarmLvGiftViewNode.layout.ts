/*
 * Lays out the popup of level gifts: a decorated banner on top and the list of gifts below. The
 * row prefab made here goes to the view, which fills the list with it, and clicks in a row go to
 * its FarmLvGiftItem.
 */
import { prefab } from "@/engine";
import {
  button,
  caption,
  figure,
  inset,
  label,
  list,
  picture,
  popup,
  remark,
  row,
  simpleItemPrefab,
} from "@/kit";
import { FarmLvGiftItem } from "./FarmLvGiftItem";
import { FarmLvGiftViewNode } from "./FarmLvGiftViewNode";

const ROW = { width: 580, height: 124 } as const;

const gift = prefab(FarmLvGiftItem, ROW, (it, root) => {
  inset(root, ROW);
  const sign = picture(root, "farm/farmSkin/board_24", { x: -234 }).node;
  // Shared by both buttons and the note, because FarmLvGiftItem shows one of them at a time.
  const place = { x: 210, width: 136, height: 72 } as const;
  return {
    lbLV: label(sign, { ...caption, y: 4, width: 60, height: 28 }),
    itemGroup: row(root, { x: -174, anchor: [0, 0.5], spacing: 10 }),
    itemPrefab: simpleItemPrefab({ size: 88, named: false }),
    btnReceive: button(root, "领取", { ...place, color: "green", click: () => it.onBtnReceive() }),
    btnReceived: button(root, "已领取", {
      ...place,
      color: "blue",
      click: () => it.onBtnReceived(),
    }),
    inComplete: label(root, { ...remark, ...place, text: "等级不足" }).node,
  };
});

export default popup(FarmLvGiftViewNode, { title: "等级礼包", size: [620, 1000] }, (_, body) => {
  const party = picture(body, "farm/bg/gifts", { y: 372 }).node;
  picture(party, "farm/button/gift", { y: -14, width: 110, height: 110 });
  // Two figures, 92 to either side of the gift. Nothing in the banner is handed to the view.
  for (const x of [-92, 92])
    figure(party, "spine/farm/sprite/default_one", { x, y: -38 }).play("idle", true);
  // The list takes its width from ROW, so that rows fill it exactly.
  return {
    list: list(body, { y: -106, width: ROW.width, height: 756, spacing: 8 }),
    itemPrefab: gift,
  };
});
