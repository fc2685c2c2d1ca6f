/*
 * Lays out one grade's presents: a badge with its title, the row of cards with a claim button, and
 * below them an inset with the gift row and its buy button. Every node is handed back under the
 * field name that `SeasonUnlockCardModel` expects, and both buttons call back into that model. The
 * claim button and its tick take the same spot, as do the buy button and the bought label, so
 * which of each pair is seen is left to the model.
 */
import { fontSizes, palette } from "@/art/style";
import { addPart, type Node, type NodeOptions } from "@/engine";
import { button } from "@/kit/button";
import { label } from "@/kit/label";
import { inset, panel } from "@/kit/panel";
import { picture } from "@/kit/picture";
import { starsNode } from "@/kit/starsNode";
import { heading, remark, strong } from "@/kit/texts";
import { SeasonGiftGroup, SeasonUnlockCardGroup } from "./SeasonItemRow";
import { seasonItemRow } from "./SeasonItemRow.part";
import { SeasonUnlockCardModel } from "./SeasonUnlockCardModel";

/** Stands where a grade begins: 510 x 330. */
export function seasonPresents(parent: Node, place: NodeOptions): SeasonUnlockCardModel {
  // The size comes after the spread, so a width or height in `place` is overridden.
  const box = { ...place, width: 510, height: 330 };
  return addPart(parent, SeasonUnlockCardModel, box, (it, root) => {
    panel(root, { width: box.width, height: box.height });
    const gift = inset(root, { y: -88, width: 478, height: 122 });
    // Kept in a constant because the price label is put on this button's node below and so moves
    // with it.
    const buy = button(gift, "", {
      x: 150,
      y: 12,
      width: 150,
      height: 66,
      click: () => it.onClickGift(),
    });
    const done = { width: 56, height: 56 };
    return {
      starsNode: starsNode(root, { x: -182, y: 84, size: 126 }),
      lbl_title: label(root, { ...heading, x: -182, y: -4 }),
      cards: seasonItemRow(root, SeasonUnlockCardGroup, { x: 57, y: 98, size: 76 }),
      btn_receive: button(root, "领取", {
        x: 72,
        y: 6,
        width: 180,
        height: 62,
        fontSize: fontSizes.text,
        color: "green",
        click: () => it.onClickReceive(),
      }),
      spr_already_received: picture(root, "UI/item_tick", { x: 72, y: 8, ...done }).node,
      node_gift: gift,
      gifts: seasonItemRow(gift, SeasonGiftGroup, { x: -84, y: 12, size: 76 }),
      btn_gift: buy,
      lbl_price: label(buy.node, { ...heading, y: 4 }),
      lbl_limit: label(gift, { ...remark, x: 150, y: -40 }),
      spr_bought_out: label(gift, { ...strong, text: "已购买", x: 150, color: palette.good }).node,
    };
  });
}
