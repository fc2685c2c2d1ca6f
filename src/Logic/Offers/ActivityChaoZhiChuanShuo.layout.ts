/*
 * Builds the popup for a legendary hero: its picture over golden rays, an eye button that leads to
 * `onCheckCard`, and two lines of text. The fields it returns come from `offerGoods` alone.
 */
import { headline, iconButton, label, picture, popup, remark } from "@/kit";
import { offerGoods } from "./offer.part";
import { SpecialRateActivity } from "./SpecialRateActivity";

export default popup(SpecialRateActivity, { title: "超值传说", size: [590, 720] }, (it, body) => {
  picture(body, "quality/golden/rays", { y: 160, width: 320, height: 320 });
  picture(body, "offer/legend", { y: 176 });
  iconButton(body, "cardDetail/eye", {
    name: "look",
    x: 130,
    y: 120,
    click: () => it.onCheckCard(),
  });
  label(body, { ...headline, text: "传说英雄，一步到位！", y: 60, fontSize: 34 });
  label(body, { ...remark, text: "每位召唤师限购一次", y: 24 });
  return offerGoods(it, body, -96);
});
