/*
 * Lays out the popup of the gifts and the row that its list repeats. The objects returned by the
 * two builders fill the fields that CardLvGiftViewNode and CardLvGiftItem declare, so their keys
 * have to match those names. The row takes its common parts from giftRow and adds the two labels
 * for free and limited gifts.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, prefab, Sprite } from "@/engine";
import { caption, heading, label, list, picture, popup } from "@/kit";
import { BANNER, ROW, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { HeroStand } from "@/Logic/SummonCard/HeroStand";
import { CardLvGiftItem } from "./CardLvGiftItem";
import { CardLvGiftViewNode } from "./CardLvGiftViewNode";
import { giftRow } from "./giftRow.part";

const row = prefab(CardLvGiftItem, ROW, (it, root) => {
  const parts = giftRow(it, root);
  // The same x as the buttons in giftRow, 56 higher. Both labels share this place, as
  // UpdateContent shows one or the other.
  const place = { x: ROW.width / 2 - 86, y: 42 } as const;
  const lbLimit = label(root, { ...caption, ...place });
  return {
    ...parts,
    freeNode: label(root, { ...caption, ...place, text: "免费", color: palette.good }).node,
    limitNode: lbLimit.node,
    lbLimit,
  };
});

export default popup(CardLvGiftViewNode, { title: "英雄升级礼包", size: [624, 980] }, (_, body) => {
  const top = picture(body, "Activity/cardLvGift", { ...BANNER, y: 336 }).node;
  const stand = addNode(top, { x: -190, y: -38, scale: 1.7 });
  label(top, { ...heading, text: "升级英雄，领取好礼", x: 96, y: -6 });
  // The fields are built in this order, so the banner comes after the hero's stand but before the
  // name and the time left.
  return {
    hero: stand.add(HeroStand),
    banner: addNode(top, BANNER).add(Sprite),
    lbHero: label(top, {
      ...heading,
      x: 96,
      y: 44,
      color: palette.highlight,
      fontSize: fontSizes.title,
    }),
    lbTimeLeft: timeLeft(top, { x: BANNER.width / 2 - 16, y: -62 }),
    list: list(body, { y: -102, width: ROW.width, height: 690, spacing: 8 }),
    giftRow: row,
  };
});
