/*
 * Lays out the details of a collection entry: banner, title, story, heroes and reward tiers. The
 * heroes' row starts empty, and HeroIllustrateItem fills it from the `hero` prefab as entries need
 * it. The tiers are all made here and are later just shown or hidden.
 */
import { Button, prefab } from "@/engine";
import {
  caption,
  heading,
  inset,
  label,
  picture,
  popup,
  row,
  simpleItem,
  smallPortrait,
} from "@/kit";
import { itemCall } from "@/kit/itemFace";
import { HeroIllustrateItem } from "./HeroIllustrateItem";
import { HeroIllustrateItem_playcard } from "./HeroIllustrateItem_playcard";
import { HeroIllustrateItem_Reward } from "./HeroIllustrateItem_Reward";

/** As many as an entry has at most. */
const TIERS = 5;

const hero = prefab(HeroIllustrateItem_playcard, { width: 120, height: 184 }, (_, root) => ({
  portrait: smallPortrait(root),
}));

const tier = prefab(HeroIllustrateItem_Reward, { width: 102, height: 140 }, (it, root) => {
  const button = root.add(Button);
  // setInfo makes the button non-interactable whenever there is nothing to claim; the item's own
  // marks tell the state then.
  button.greysOut = false;
  button.onClick = () => it.toGetReward();
  inset(root, { width: 102, height: 140 });
  const item = simpleItem(root, { y: 16, size: 84 });
  return {
    button,
    item,
    canReceiveNode: itemCall(item.node, "UI/item_claimable", { width: 92, height: 92 }).node,
    lblevel: label(root, { ...caption, y: -50 }),
  };
});

export default popup(HeroIllustrateItem, { title: "英雄图鉴", size: [610, 920] }, (_, body) => {
  const banner = picture(body, "", { y: 290, width: 550, height: 200 });
  label(body, { ...heading, text: "成员", y: 74 });
  label(body, { ...heading, text: "全英雄等级达标奖励", y: -212 });
  // A full row is 5 × 102 plus 4 gaps of 10, which is 550 and fits the popup's width of 610.
  const tiers = row(body, { y: -316, spacing: 10 });
  return {
    banner,
    lbtitle: label(body, { ...heading, x: -251, y: 360, align: "left" }),
    lbcontent: label(body, { x: -270, y: 138, width: 540, height: 92, align: "left" }),
    playCardNode: row(body, { y: -50, spacing: 16 }),
    playcardPre: hero,
    rewardItems: Array.from({ length: TIERS }, () => {
      // The order counts: showTiers gives the item at index i the tier at CardLv[i].
      const item = tier.instantiate();
      tiers.addChild(item.node);
      return item;
    }),
  };
});
