import { PullCardType } from "@/Table/enums";
import type { Rows } from ".";

const { PullCardType_Free, PullCardType_Normal, PullCardType_HighClass, PullCardType_Honour } =
  PullCardType;

/** Boxes that can be opened without winning them; each costs what is in it on average. */
const pulls = [
  { type: PullCardType_Free, group: 2, box: 1, price: 0 },
  { type: PullCardType_Normal, group: 3, box: 2, price: 80 },
  { type: PullCardType_HighClass, group: 4, box: 3, price: 300 },
  { type: PullCardType_Honour, group: 5, box: 4, price: 850 },
];

export default {
  PullCardTable: pulls.map(({ type, group, price }) => ({
    PullType: type,
    BoxGroupID: group,
    CostDiamond: price,
  })),
  /** The same box in all grades. */
  RankBoxTable: pulls.map(({ group, box }) => ({
    BoxGroupID: group,
    BoxLevel: [box, box, box, box],
  })),
  /** The newest, which can't be chosen as a rebate yet. */
  UnpackRebateExclusiveCardTable: [{ CardID: 14092 }, { CardID: 14170 }],
  TipsTable: { OpenBoxCountUsedUp: "选择次数已用完" },
} satisfies Rows;
