/*
 * Builds the farm's buttons in two kinds. Those that open a screen are described by data and made
 * by addSideButton, either in the owner's column or alone at a given place. Those that act on all
 * nests are made by deedButton and run the click they are given. The column's red dots and
 * visibility are handled by ButtonsgroupNode_Farm, to which the callbacks here lead.
 */
import type { Node } from "@/engine";
import { button, heading, label, picture, row } from "@/kit";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { addColumn } from "@/Logic/Main/battle/ButtonGroups.part";
import { addSideButton, type ButtonLine } from "@/Logic/Main/battle/buttons/SideButton.part";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import {
  ButtonName_Farm,
  ButtonsgroupNode_Farm,
  LevelGiftButton,
  refreshFarmList,
  updateFarmRed,
} from "./ButtonsgroupNode_Farm";

/**
 * Keyed by ButtonName_Farm, so a new name there doesn't compile until it has its line here.
 */
const lines: Readonly<Record<ButtonName_Farm, ButtonLine>> = {
  blackMan: {
    name: "黑市",
    icon: "farm/button/market",
    screen: "prefab/FarmBlackMarketViewNode",
    openedBy: LOCAL_MESSAGE.LocalMsg_FarmSkin_ToGetSkin,
    dots: [RedDotType.FarmBlackMarketRed],
  },
  giftlv: {
    name: "等级礼包",
    icon: "farm/button/gift",
    screen: "prefab/FarmLvGiftViewNode",
    dots: [RedDotType.FarmLvGiftRed],
    component: LevelGiftButton,
  },
  zhuangban: {
    name: "装扮",
    icon: "farm/button/skins",
    screen: "prefab/FarmSkinViewNode",
    forMoney: true,
  },
  recored: { name: "记录", icon: "farm/button/records", screen: "prefab/FarmRecordViewNode" },
  visiter: { name: "访客", icon: "farm/button/visitors", screen: "prefab/FarmVisiterViewNode" },
};

/** What the owner finds at the side. */
export function addFarmColumn(parent: Node, top: number, bottom: number): void {
  addColumn(parent, ButtonsgroupNode_Farm, { right: 4, top, bottom }, (to) => {
    // The enum's order is the order in which the buttons are added to the column; the order of the
    // lines above has no effect.
    for (const key of Object.values(ButtonName_Farm))
      addSideButton(to, key, lines[key], {
        // Each button passes on its own key, since updateFarmRed serves the whole column.
        setRed: (red) => updateFarmRed(key, red),
        refresh: refreshFarmList,
      });
  });
}

/** To what everybody finds below, and what the owner does. */
export function addFriendsButton(place: Node): void {
  // Stands outside the column, so it stays when the view hides the column at other farms and
  // visitors can still go on from there.
  addSideButton(place, "pickOther", {
    name: "好友",
    icon: "farm/button/friends",
    screen: "prefab/FarmFriendViewNode",
    dots: [RedDotType.Farm_Pick_Other],
  });
}

export function addHomeButton(place: Node): void {
  addSideButton(place, "shop", {
    name: "精灵屋",
    icon: "farm/button/home",
    screen: "prefab/FarmSpriteHomeNode",
  });
}

interface Deed {
  readonly name: string;
  readonly width: number;
  readonly color?: "green";
  click(): void;
}

/** For what is done with all nests at once. */
export function deedButton(parent: Node, text: string, icon: string, options: Deed): Node {
  // The button's own text stays empty because icon and words are laid out together in a row inside
  // it. A Deed has no height, so 98 holds for all; the node is returned because callers only
  // switch it on and off.
  const { node } = button(parent, "", { height: 98, ...options });
  const line = row(node, { y: 5, spacing: 4 });
  picture(line, `farm/button/${icon}`, { width: 64, height: 64 });
  label(line, { ...heading, text });
  return node;
}
