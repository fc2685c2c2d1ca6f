import { ItemQuality, ItemType, RoleTitleType } from "@/Table/enums";
import type { Rows } from ".";

export default {
  TitleTable: [
    {
      ID: 101,
      Title: "初露锋芒",
      TitleType: RoleTitleType.RoleTitleType_FightTypeTitle,
      Quality: ItemQuality.ItemQuality_Blue,
    },
  ],
  ItemTable: [
    {
      ID: 301,
      Name: "守塔人头像框",
      Desc: "献给每一位守塔人",
      Icon: "headFrame/1",
      Type: ItemType.ItemType_HeadFrame,
      Quality: ItemQuality.ItemQuality_Blue,
    },
  ],
} satisfies Rows;
