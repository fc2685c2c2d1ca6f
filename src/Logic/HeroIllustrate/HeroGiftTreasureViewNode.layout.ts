/*
 * Builds the treasure window: the common gift frame, the places for boxes in rows of differing
 * length, the number of keys, and an unseen button over the totals that opens the box counts. The
 * window hands out table rows by a place's position in slots, so a change to ROWS also changes
 * which reward lies where.
 */
import { addNode, addPart, Button, type Node } from "@/engine";
import { label, picture, popup, row, simpleItem, strong } from "@/kit";
import { HeroGiftTreasureItem } from "./HeroGiftTreasureItem";
import { HeroGiftTreasureViewNode } from "./HeroGiftTreasureViewNode";
import { GIFT_SIZE, giftFrame, giftTitle } from "./HeroGiftWindow.part";

/** Boxes in each row. */
const ROWS = [2, 3, 4, 3, 2];

const SLOT = { width: 116, height: 104 } as const;

const slot = (parent: Node) =>
  addPart(parent, HeroGiftTreasureItem, SLOT, (it, root) => {
    root.add(Button).onClick = () => it.onClickBtn();
    return {
      icon: picture(root, ""),
      item: simpleItem(root, { size: 78, named: false, touchable: false }),
      mask: picture(root, "UI/veil", { ...SLOT, z: 1, fit: "sliced" }).node,
    };
  });

const options = { title: "时光宝藏", size: GIFT_SIZE } as const;

export default popup(HeroGiftTreasureViewNode, options, (it, body) => {
  const { ground, shared } = giftFrame(it, body);
  giftTitle(body, "用钥匙打开你选中的宝箱", "每天获得一把钥匙 （购买后限时获得全部奖励）");
  // One flat list of 2 + 3 + 4 + 3 + 2 = 14 places, top row first: 0 and 1 lie in the first row, 2
  // to 4 in the second.
  const slots = ROWS.flatMap((count, i) => {
    const line = row(body, { y: 222 - 110 * i, spacing: 14 });
    return Array.from({ length: count }, () => slot(line));
  });
  picture(body, "HeroIllustrate/HeroGiftTreasure/key", { x: -40, y: -316, width: 56, height: 56 });
  // Over the totals.
  addNode(body, { x: -130, y: 322, width: 270, height: 56 }).add(Button).onClick = () =>
    it.showContents();
  return {
    ...shared,
    sgzbz_beijing: ground,
    slots,
    lbkey: label(body, { ...strong, x: 0, y: -316, align: "left" }),
  };
});
