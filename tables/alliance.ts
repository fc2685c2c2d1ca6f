/*
 * Defines three study items of one type, plus two notices. The study tables in `allianceStudy.ts`
 * repeat the IDs 201 to 203 as plain numbers, so a change here has to be made there as well.
 */
import { ItemQuality, ItemType } from "@/Table/enums";
import type { Rows } from ".";

export default {
  /** What any member can hand in for the alliance's study. */
  ItemTable: [
    {
      ID: 201,
      Name: "研究手稿",
      Icon: "ItemIcon/study_notes",
      Type: ItemType.ItemType_AllianceStudyBoss,
    },
    {
      ID: 202,
      Name: "研究卷轴",
      Icon: "ItemIcon/study_scroll",
      Type: ItemType.ItemType_AllianceStudyBoss,
      Quality: ItemQuality.ItemQuality_Blue,
    },
    {
      ID: 203,
      Name: "研究典籍",
      Icon: "ItemIcon/study_book",
      Type: ItemType.ItemType_AllianceStudyBoss,
      Quality: ItemQuality.ItemQuality_Violet,
    },
  ],
  TipsTable: {
    NoAllianceTip: "请先加入联盟",
    Msg_AllianceHotspringBoxRsp_BoxCountNoAvail: "宝箱已被领完",
  },
} satisfies Rows;
