/*
 * Sells three kinds of packs to newcomers and keeps their progress in one record per player: a
 * first recharge with a reward for that day and the days after it, a set of heroes, and boxes
 * bought in stages. For each kind, left reads the record to say whether it can be bought, and
 * deliver changes the record so that the same pack can't be bought again. Either of the first two
 * purchases opens the sale of the boxes.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { goodsOf, sell } from "../players/deliveries";
import { giveInGroups } from "../players/give";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { boxReward, itemReward } from "../players/rewards";
import { today } from "../time";

const { RechargeGoodsType, RewardType } = tab;
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;
const { Succeed, Failed } = proto.Msg_GetFirstRechargeLoginRewardRsp.ErrorCode;

/** 慧眼识珠 */
const TITLE = 601;
/** The boxes of the stages follow each other. */
const FIRST_BOX = 11;

/** On the days after the first recharge. */
const days = (): proto.RewardSimpleInfo[][] => [
  [
    new proto.RewardSimpleInfo({
      rewardType: RewardType.RewardType_Title,
      rewardId: TITLE,
      rewardCount: 1,
    }),
    itemReward(CTI_Diamond, 200),
  ],
  [itemReward(CTI_Gold, 10_000)],
  [itemReward(CTI_Diamond, 200)],
];

/** `firstRecharge`: the day of it, 0 before. */
const packsOf = keep<{
  firstRecharge: number;
  /**
   * The numbers of the claimed days, counted from 1, in the order of claiming, which need not be
   * ascending.
   */
  rechargeDays: number[];
  hasFirstHeroes: boolean;
  /**
   * How many boxes were bought, and so also the index of the next row in RookieBoxStagePackTable.
   */
  newcomerStage: number;
}>({ firstRecharge: 0, rechargeDays: [], hasFirstHeroes: false, newcomerStage: 0 });

// --- The first recharge, and what each day after it brings ---

const canClaim = (player: Player, day: number): boolean => {
  const { firstRecharge, rechargeDays } = packsOf(player);
  // After a first recharge on day 100, reward 1 can be claimed from day 100 on and reward 3 from
  // day 102 on. There is no last day, so a reward that was missed stays open.
  return (
    firstRecharge > 0 &&
    day >= 1 &&
    day <= days().length &&
    today() >= firstRecharge + day - 1 &&
    !rechargeDays.includes(day)
  );
};

answer(Ptl.GetFirstRechargeLoginRewardInfoReq, (_message, player) => {
  const { firstRecharge, rechargeDays } = packsOf(player);
  const { RechargeGoodsType_FirstRechargeLoginReward } = RechargeGoodsType;
  player.send(Ptl.GetFirstRechargeLoginRewardInfoRsp, {
    rechargeID: goodsOf(RechargeGoodsType_FirstRechargeLoginReward)?.ID ?? 0,
    isBuy: firstRecharge > 0,
    rewardsInfo: days().map(
      (rewards, i) =>
        new proto.FirstRechargeLoginRewardCell({
          rewards,
          canReceive: canClaim(player, i + 1),
          received: rechargeDays.includes(i + 1),
        }),
    ),
  });
});

answer(Ptl.GetFirstRechargeLoginRewardReq, ({ day }, player) => {
  if (!canClaim(player, day)) {
    player.send(Ptl.GetFirstRechargeLoginRewardRsp, { result: Failed });
    return;
  }
  // This entry makes canClaim refuse a second request for the same day.
  packsOf(player).rechargeDays.push(day);
  // canClaim has bounded the day by the length of the list, so the index finds an entry.
  const rewards = player.give(days()[day - 1]!);
  player.send(Ptl.GetFirstRechargeLoginRewardRsp, { result: Succeed, rewards });
});

sell(RechargeGoodsType.RechargeGoodsType_FirstRechargeLoginReward, {
  left: (player) => (packsOf(player).firstRecharge > 0 ? 0 : 1),
  deliver(player) {
    // Today becomes day 1, so the first reward can be claimed at once. The purchase itself gives
    // no goods, it just opens the claims.
    packsOf(player).firstRecharge = today();
    player.send(Ptl.BuyFirstRechargeLoginRewardRsp);
  },
});

// --- The heroes beside it ---

answer(Ptl.FirstRechargeBuyCardInfoReq, (_message, player) => {
  player.send(Ptl.FirstRechargeBuyCardInfoRsp, {
    bBuyed: packsOf(player).hasFirstHeroes,
    cardIDs: tab.Data.GetKeyValue_ConfigTable().FirstBuyCard,
  });
});

sell(RechargeGoodsType.RechargeGoodsType_FisrtRechargeBuyCard, {
  left: (player) => (packsOf(player).hasFirstHeroes ? 0 : 1),
  deliver(player) {
    packsOf(player).hasFirstHeroes = true;
    const { FirstBuyCard, FirstBuyCardNum } = tab.Data.GetKeyValue_ConfigTable();
    // Ids and counts are parallel lists. A hero without a count of its own is given once.
    const heroes = FirstBuyCard.map((id, i) => itemReward(id, FirstBuyCardNum[i] ?? 1));
    player.send(Ptl.FirstRechargeBuyCardRsp, { Rewards: player.give(heroes) });
  },
});

// --- The boxes, for whoever has bought one of the two ---

const isCustomer = (player: Player): boolean => {
  const { firstRecharge, hasFirstHeroes } = packsOf(player);
  return firstRecharge > 0 || hasFirstHeroes;
};

answer(Ptl.RookieBoxStagePackInfoReq, (_message, player) => {
  const stages = tab.Data.RookieBoxStagePackTable;
  // Past the last row this is undefined, and the reply then says that the boxes have ended, with 0
  // for the stage and the recharge.
  const next = stages[packsOf(player).newcomerStage];
  player.send(Ptl.RookieBoxStagePackInfoRsp, {
    ending: next === undefined,
    stage: next?.ID ?? 0,
    rechargeID: next?.RechargeID ?? 0,
    rewards: stages.map((_, i) => boxReward(FIRST_BOX + i)),
  });
});

sell(RechargeGoodsType.RechargeGoodsType_RookieBoxStagePack, {
  left(player, { ID }) {
    const next = tab.Data.RookieBoxStagePackTable[packsOf(player).newcomerStage];
    // The row of the current stage is the one that matches, so a box can be neither skipped nor
    // bought twice. At stage 1 that is the second row.
    return isCustomer(player) && next?.RechargeID === ID ? 1 : 0;
  },
  deliver(player) {
    const kept = packsOf(player);
    // Read before the stage is raised: at stage 0 this is box 11, and the other order would hand
    // out box 12.
    const box = boxReward(FIRST_BOX + kept.newcomerStage);
    kept.newcomerStage++;
    player.send(Ptl.BuyRookieBoxStagePackRsp, { rewardList: giveInGroups(player, [box]) });
  },
});
