/*
 * Lays out the popup of the one-yuan offer and hands its parts to OneYuanToBuy.
 */
import { headline, label, picture, popup, remark } from "@/kit";
import { OneYuanToBuy } from "./OneYuanToBuy";
import { offerGoods, timeLeft } from "./offer.part";

export default popup(OneYuanToBuy, { title: "一元购", size: [590, 700] }, (it, body) => {
  picture(body, "quality/golden/rays", { y: 160, width: 280, height: 280 });
  picture(body, "offer/oneYuan", { y: 172 });
  label(body, { ...headline, text: "只要一元，十倍好礼！", y: 62, fontSize: 34 });
  label(body, { ...remark, text: "每位召唤师限购一次", y: 26 });
  // The countdown label is optional in OfferPopup and is given here because this offer ends.
  return {
    ...offerGoods(it, body, -92),
    lbl_cutdown_time: timeLeft(body, 0, 272),
  };
});
