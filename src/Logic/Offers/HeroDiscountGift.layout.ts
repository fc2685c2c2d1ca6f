/*
 * Builds the popup of a hero's offer: rays, a sign for the worth, the goods, and below them how
 * often it may be bought.
 */
import { addNode } from "@/engine";
import { caption, headline, label, picture, popup, strong } from "@/kit";
import { HeroDiscountGift } from "./HeroDiscountGift";
import { offerGoods } from "./offer.part";

export default popup(HeroDiscountGift, { title: "英雄特惠", size: [590, 800] }, (it, body) => {
  picture(body, "quality/golden/rays", { y: 186, width: 360, height: 360 });
  // Empty at first. `showPortrait` hangs the hero's figure here once it has loaded, and this node
  // gives it place and scale.
  const node_portrait_spine = addNode(body, { y: 106, scale: 0.8 });
  const worth = picture(body, "seasonPass/worth", { x: 196, y: 262 }).node;
  label(body, { ...strong, text: "英雄专属特惠，快速提升战力！", y: 12 });
  return {
    ...offerGoods(it, body, -126),
    node_portrait_spine,
    lbl_discounts_num: label(worth, { ...headline, angle: 8, fontSize: 34 }),
    gift_buy_num: label(body, { ...caption, y: -350 }),
  };
});
