/*
 * Lays out the ticket offer with an empty row for the rewards, which the class fills in start.
 */
import { button, heading, label, popup, row, simpleItemPrefab } from "@/kit";
import { AdCouponInfoNode } from "./AdCouponInfoNode";

export default popup(AdCouponInfoNode, { title: "免广告礼包", size: [560, 440] }, (it, body) => {
  label(body, { text: "不看广告，也能领取奖励！", y: 125 });
  const itemGroup = row(body, { y: 35, spacing: 30 });
  // The button has no text of its own; price and unit are two labels that meet near its middle.
  const { node } = button(body, "", { name: "btnOk", y: -140, click: () => it.onBtnRecharge() });
  const text = { ...heading, y: 5 } as const;
  label(node, { ...text, text: "元", x: 4, align: "left" });
  return {
    itemPrefab: simpleItemPrefab(),
    itemGroup,
    lbprice: label(node, { ...text, x: -2, align: "right" }),
  };
});
