/*
 * Holds the rules that the shop's item and its purchase popup share, so that both read a good in
 * the same way.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export type Good = tab.LimitActivityTreasureDrawShopTable;

/**
 * Only the first reward counts for display; an empty set gives undefined.
 */
export const firstReward = (good: Good): proto.RewardSimpleInfo | undefined =>
  rewardsOf(good.RewardIDSet, good.RewardCountSet, good.RewardTypeSet)[0];

export const isForMoney = ({ PurchaseType }: Good): boolean =>
  PurchaseType === tab.PurchaseType.PurchaseType_Recharge;

/**
 * Any refresh other than none is labelled as a daily limit.
 */
export const limitText = ({ RefreshType }: Good): string =>
  RefreshType === tab.RefreshType.RefreshType_NoRefresh ? "终身限购：" : "今日限购：";

export const buyGood = ({ ID: goodsId }: Good, goodsNum: number): void =>
  Net.requestOnce(Ptl.BuyTreasureDrawGoodsReq, { goodsId, goodsNum });
