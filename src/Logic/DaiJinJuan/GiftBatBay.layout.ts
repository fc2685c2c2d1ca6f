/*
 * Puts a single item, without its name, above the shared controls for count and payment.
 */
import { popup, simpleItem } from "@/kit";
import { batchPurchase } from "./batchPurchase.part";
import { GiftBatBay } from "./GiftBatBay";

export default popup(GiftBatBay, { title: "批量购买", size: [580, 620] }, (it, body) => ({
  item: simpleItem(body, { y: 110, size: 140, named: false }),
  ...batchPurchase(body, it, { top: 235, bottom: -230 }),
}));
