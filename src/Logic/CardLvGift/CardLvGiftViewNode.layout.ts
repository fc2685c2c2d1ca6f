import { fontSizes } from "@/art/style";
import { addNode, prefab, Sprite } from "@/engine";
import { caption, heading, label, list, picture, popup } from "@/kit";
import { ROW, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { HeroStand } from "@/Logic/SummonCard/HeroStand";
import { CardLvGiftItem } from "./CardLvGiftItem";
import { CardLvGiftViewNode } from "./CardLvGiftViewNode";
import { giftRow } from "./giftRow.part";

const BANNER = { width: 572, height: 210 } as const;

const row = prefab(CardLvGiftItem, ROW, (it, root) => {
  const place = { x: ROW.width / 2 - 12, y: 46, align: "right" } as const;
  const lbLimit = label(root, { ...caption, ...place });
  return {
    ...giftRow(it, root),
    freeNode: label(root, { ...caption, ...place, text: "免费", color: "#4dff6e" }).node,
    limitNode: lbLimit.node,
    lbLimit,
  };
});

export default popup(CardLvGiftViewNode, { title: "英雄升级礼包", size: [624, 980] }, (_, body) => {
  const top = picture(body, "Activity/cardLvGift", { ...BANNER, y: 308 }).node;
  const stand = addNode(top, { x: -176, y: -84 });
  label(top, { ...heading, text: "升级英雄，领取好礼", x: 96, y: -6 });
  return {
    hero: stand.add(HeroStand),
    banner: addNode(top, BANNER).add(Sprite),
    lbHero: label(top, { ...heading, x: 96, y: 44, color: "#ffe14d", fontSize: fontSizes.title }),
    lbTimeLeft: timeLeft(top, { x: BANNER.width / 2 - 16, y: -80 }),
    list: list(body, { y: -140, width: ROW.width, height: 660, spacing: 8 }),
    giftRow: row,
  };
});
