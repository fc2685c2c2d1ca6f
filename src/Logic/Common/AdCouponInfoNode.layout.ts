/*
 * Lays out a pop-up that offers rewards without ads: a text, a centred row for items and a button
 * with the price.
 */
import { fontSizes, textOutline } from "@/art/style";
import { addNode, LayoutBox } from "@/engine";
import { button, label, popup, simpleItemPrefab } from "@/kit";
import { AdCouponInfoNode } from "./AdCouponInfoNode";

export default popup(AdCouponInfoNode, { title: "免广告礼包", size: [560, 440] }, (it, body) => {
  label(body, { text: "不看广告，也能领取奖励！", y: 125 });
  const itemGroup = addNode(body, { y: 35 });
  itemGroup.add(LayoutBox).setStyle({ kind: "row", spacing: 30 });
  const { node } = button(body, "", { name: "btnOk", y: -140, click: () => it.onBtnRecharge() });
  const text = { y: 5, fontSize: fontSizes.heading, bold: true, outline: textOutline } as const;
  // The unit stands still right of the middle, while the right-aligned price ends before it and
  // grows to the left.
  label(node, { ...text, text: "元", x: 4, align: "left" });
  return {
    itemPrefab: simpleItemPrefab(),
    itemGroup,
    lbprice: label(node, { ...text, x: -2, align: "right" }),
  };
});
