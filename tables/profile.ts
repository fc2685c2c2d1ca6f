import { ItemQuality, ItemType, RoleTitleType } from "@/Table/enums";
import type { Rows } from ".";

export default {
  HeadTable: [{ headId: 1, headDir: "card/11010" }],
  HeadFramTable: [{ headFramId: 1, headFramDir: "headFrame/1" }],
  /** Where a level begins: each takes 100 points of experience more than the one before. */
  RoleLevelTable: Array.from({ length: 60 }, (_, i) => ({
    RoleLv: i + 1,
    ExpLv: 50 * i * (i + 1),
  })),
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
      Icon: "headFrame/3",
      Type: ItemType.ItemType_HeadFrame,
      Quality: ItemQuality.ItemQuality_Blue,
    },
  ],
} satisfies Rows;
