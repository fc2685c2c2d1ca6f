/*
 * Builds the popup of the daily pack: a bag over rays, with a sign for its worth and the time
 * left. Both labels on the sign are tilted by the same 8 degrees, so they read as one.
 */
import { headline, label, picture, popup, strong } from "@/kit";
import { DiscountsGiftBag } from "./DiscountsGiftBag";
import { offerGoods, timeLeft } from "./offer.part";

export default popup(DiscountsGiftBag, { title: "每日特惠", size: [590, 700] }, (it, body) => {
  picture(body, "quality/violet/rays", { y: 150, width: 280, height: 280 });
  picture(body, "offer/bag", { y: 156 });
  const worth = picture(body, "seasonPass/worth", { x: 160, y: 196 }).node;
  label(worth, { ...strong, text: "超值", y: 24, angle: 8 });
  return {
    ...offerGoods(it, body, -92),
    lbl_discounts_num: label(worth, { ...headline, y: -8, angle: 8, fontSize: 34 }),
    lbl_cutdown_time: timeLeft(body, 0, 272),
  };
});
