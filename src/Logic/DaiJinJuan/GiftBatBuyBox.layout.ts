/*
 * Lays out the popup for buying several boxes: the contents of one box in a grid, above the shared
 * controls for count and payment.
 */
import { inset, label, popup, scrollArea, simpleItemPrefab, strong } from "@/kit";
import { batchPurchase } from "./batchPurchase.part";
import { GiftBatBuyBox } from "./GiftBatBuyBox";

export default popup(GiftBatBuyBox, { title: "批量购买", size: [580, 640] }, (it, body) => {
  label(body, { ...strong, text: "每份包含", x: -255, y: 240, align: "left" });
  inset(body, { y: 132, width: 530, height: 150 });
  // Four items fill a row: 4 × 104 + 3 × 14 + 2 × 18 = 494 of 510.
  const rewards = scrollArea(body, {
    y: 132,
    width: 510,
    height: 140,
    kind: "grid",
    columns: 4,
    spacing: 14,
    padding: 18,
  });
  return {
    awardNode: rewards.content,
    itemaward: simpleItemPrefab({ size: 104, named: false }),
    ...batchPurchase(body, it, { top: 240, bottom: -240 }),
  };
});
