/*
 * Crosses every summon term with the same six gifts, putting that term's hero into those that
 * include copies. The rows are built once with their price and then split into the gifts and the
 * goods for money.
 */
import { RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import summonPools from "./summonPools";

const [GOLD, TICKET, SUMMON_STONE] = [1, 5, 14];

/** A gift for each level of the week's new hero. Its worth is four times its price. */
const gifts = [
  { yuan: 0, copies: 0, goods: [GOLD, 1000, TICKET, 1] },
  { yuan: 6, copies: 0, goods: [SUMMON_STONE, 2, GOLD, 2000] },
  { yuan: 12, copies: 1, goods: [GOLD, 4000] },
  { yuan: 18, copies: 1, goods: [SUMMON_STONE, 3, GOLD, 1000] },
  { yuan: 30, copies: 2, goods: [SUMMON_STONE, 3, GOLD, 5000] },
  { yuan: 68, copies: 5, goods: [SUMMON_STONE, 6, GOLD, 6000] },
] as const;

const rows = summonPools.NewHeroSummonTermTable.flatMap(({ TermID, CardId }) =>
  gifts.map(({ yuan, copies, goods }, i) => {
    // IDs and counts alternate here. The third gift becomes [CardId, 1, 1, 4000], which splits
    // into IDs [CardId, 1] and counts [1, 4000].
    const all = [...(copies > 0 ? [CardId, copies] : []), ...goods];
    const RewardIds = all.filter((_, place) => place % 2 === 0);
    // Term 1 gets 4110 to 4115. Ten numbers a term leave room for at most ten gifts.
    const ID = 4100 + 10 * TermID + i;
    return {
      ID,
      Lv: i + 1,
      NewHeroSummonTerm: TermID,
      Price: yuan,
      RechargeID: yuan > 0 ? ID : 0,
      MaxBuyCnt: yuan > 0 ? 2 : 1,
      RewardIds,
      RewardCounts: all.filter((_, place) => place % 2 === 1),
      RewardTypes: RewardIds.map(() => RewardType.RewardType_ItemType),
    };
  }),
);

export default {
  CardLvGiftTable: rows.map(({ Price: _, ...row }) => row),
  /** Each week has its own: nobody buys another hero's gift than they saw. */
  RechargeTable: rows
    .filter(({ Price }) => Price > 0)
    .map(({ ID, Price }) => ({
      ID,
      Price,
      GoodsDesc: "英雄升级礼包",
      GoodsType: RechargeGoodsType.RechargeGoodsType_CardLvGift,
    })),
} satisfies Rows;
