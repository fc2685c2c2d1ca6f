/*
 * Lets the owner of the Prometheus gift sign its days and claim a final reward when all are
 * signed. Both answers work on the gift's taken list, which holds the signed days. The sign table
 * holds the daily rewards and the final one together, so the final row has to be kept out of
 * signing. Claiming it ends the gift.
 */
import { giftDay } from "@/Logic/HeroIllustrate/giftDays.rules";
import { type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { endHeroGift, heroGiftOf } from "../players/heroGifts";
import type { Player } from "../players/Player";
import { now } from "../time";

const { HeroGiftType_Prometheus } = tab.HeroGiftType;
const { Succeed, Failed, AppendNoDiamond, NoActive } = proto.Msg_HeroGiftSignInRsp.ErrorCode;
const LastReward = proto.Msg_HeroGiftLastRewardRsp.ErrorCode;

answer(Ptl.HeroGiftSignInReq, ({ signDay }, player) => {
  player.send(Ptl.HeroGiftSignInRsp, { signDay, ...sign(player, signDay) });
});

/** Today is free; a day that was missed costs diamonds. */
function sign(player: Player, day: number): Partial<MessageOf<typeof Ptl.HeroGiftSignInRsp>> {
  const gift = heroGiftOf(player, HeroGiftType_Prometheus);
  if (!gift) return { result: NoActive };
  const { HeroGiftLastRewardID, HeroGiftAppendSigninCost } = tab.Data.GetKeyValue_ConfigTable();
  const today = giftDay(gift, now());
  const reward = rewardOf(day);
  // These refusals come before the payment, so a future, signed or unknown day costs nothing.
  if (!reward || day === HeroGiftLastRewardID || day > today || gift.taken.includes(day))
    return { result: Failed };
  // Diamonds are asked for earlier days only: on day 3, day 2 costs the fee and day 3 skips the
  // payment.
  if (day < today && !player.pay({ [proto.ConstItemID.CTI_Diamond]: HeroGiftAppendSigninCost }))
    return { result: AppendNoDiamond };
  const awards = player.give([reward]);
  // The signed day is recorded here, both against a second signing and towards the final reward.
  gift.taken.push(day);
  return { result: Succeed, awards };
}

answer(Ptl.HeroGiftLastRewardReq, (_message, player) => {
  // Undefined without a gift, which equals no number and so leads to the refusal below.
  const signed = heroGiftOf(player, HeroGiftType_Prometheus)?.taken.length;
  const reward = rewardOf(tab.Data.GetKeyValue_ConfigTable().HeroGiftLastRewardID);
  // One row is the final reward itself: a table of 8 rows needs 7 signed days.
  if (!reward || signed !== tab.Data.HeroGiftSignInTable.length - 1) {
    player.send(Ptl.HeroGiftLastRewardRsp, { result: LastReward.Failed });
    return;
  }
  const awards = player.give([reward]);
  // With it, the gift has ended.
  endHeroGift(player, HeroGiftType_Prometheus);
  player.send(Ptl.HeroGiftLastRewardRsp, { result: LastReward.Succeed, awards });
});

/**
 * Null for a day without a row, and both callers treat that as a refusal. Of the row's reward
 * lists, the first element is used.
 */
function rewardOf(day: number): proto.RewardSimpleInfo | null {
  const row = tab.Data.HeroGiftSignInTableByID.getValue(day);
  if (!row) return null;
  return new proto.RewardSimpleInfo({
    rewardType: row.HeroGiftSignInRewardType[0],
    rewardId: row.HeroGiftSignInRewardId[0],
    rewardCount: row.HeroGiftSignInRewardCount[0],
  });
}
