/*
 * Supplies the rows for the alliance hot spring: a bathing picture for each hero and lord, the
 * chest that a visit can leave behind, and the rules and messages shown to players.
 */
import { HelpTitleName, ItemQuality } from "@/Table/enums";
import type { Rows } from ".";
import { heroes } from "./cards/heroes";
import { lords } from "./cards/lords";

/**
 * A card added to `heroes` or `lords` gets a row here by itself, but needs a picture at `bather/`
 * plus its id. The offsets are shared by all cards. Nothing removes duplicates, so the two lists
 * must not have an id in common. The chest's equal minimum and maximum fix its contents at 50 gold
 * and 3 diamonds.
 */
export default {
  /** How each card looks when it bathes. */
  AllianceHotRoleTable: [...heroes, ...lords].map(({ id }) => ({
    CardID: id,
    Head: `bather/${id}`,
    Head_y: 15,
    HotRed_x: 46,
    HotRed_y: 24,
  })),
  BoxTable: [
    {
      BoxID: 60,
      BoxName: "樱花宝箱",
      ItemIcon: "ItemIcon/box_blossom",
      ItemBigIcon: "ItemIcon/box_blossom",
      BoxSpineActionName: "wood",
      GoldCount: 50,
      GoldMaxCount: 50,
      CardType: [ItemQuality.ItemQuality_White],
      CardCount: [1],
      CardWeight: [1000],
      MinDiamond: 3,
      MaxDiamond: 3,
    },
  ],
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_Hotspring,
      Title: "公会温泉",
      Content: [
        "1. 在温泉里休息可以获得账号经验，最多休息30分钟",
        "2. 清澈温泉每天可以免费进入2次，樱花温泉的经验更多",
        "3. 每次樱花温泉都会留下一个宝箱，公会成员都可以领取",
        "4. 每人每天最多领取3个宝箱",
      ],
    },
  ],
  TipsTable: {
    AllianceHotspringEnterRsp_error: "暂时不能进入温泉",
    AllianceHotspringLeaveRsp_error: "您不在温泉中",
    AllianceHotspring_lessCount: "今日次数已用完",
    AllianceHotspring_Cannot_Repeat_Get: "您已领取过这个宝箱",
    Msg_AllianceHotspringBoxRsp_UserCountNoAvail: "今日领取次数已用完",
    Msg_AllianceHotspringBoxRsp_Fail: "宝箱已经不在了",
  },
} satisfies Rows;
