import { DAY, giftDay, HeroIllustrate_getFirstDay } from "@/Logic/HeroIllustrate/giftDays";
import { type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { now } from "../time";

const { HeroGiftType_Prometheus } = tab.HeroGiftType;
const { Succeed, Failed, AppendNoDiamond, NoActive } = proto.Msg_HeroGiftSignInRsp.ErrorCode;
const LastReward = proto.Msg_HeroGiftLastRewardRsp.ErrorCode;

interface SignInGift {
  startTimestamp: number;
  /** 0 without a gift. */
  endTimestamp: number;
  signInDays: number[];
}

const none: SignInGift = { startTimestamp: 0, endTimestamp: 0, signInDays: [] };

const dataOf = keep<{ heroSignInGift: SignInGift }>({ heroSignInGift: none });

/** The one that runs, if any. */
function giftOf(player: Player): SignInGift | null {
  const gift = dataOf(player).heroSignInGift;
  return now() < gift.endTimestamp ? gift : null;
}

sell(tab.RechargeGoodsType.RechargeGoodsType_HeroGift, {
  left: (player) => (giftOf(player) ? 0 : 1),

  deliver(player) {
    const startTimestamp = now();
    const { HeroGiftValidPeriod } = tab.Data.GetKeyValue_ConfigTable();
    const endTimestamp = HeroIllustrate_getFirstDay({ startTimestamp }) + HeroGiftValidPeriod * DAY;
    dataOf(player).heroSignInGift = { startTimestamp, endTimestamp, signInDays: [] };
    player.send(Ptl.BuyHeroGiftRsp, { result: proto.Msg_BuyHeroGiftRsp.ErrorCode.Succeed });
  },
});

// The client asks after each change of items: the answer must not change any.
answer(Ptl.HeroGiftInfoReq, (_message, player) => {
  const gift = giftOf(player);
  if (!gift) {
    player.send(Ptl.HeroGiftInfoRsp);
    return;
  }
  const { startTimestamp, endTimestamp, signInDays } = gift;
  const prometheus = new proto.HeroGiftPrometheusInfo({ signInDays: [...signInDays] });
  const info = { id: HeroGiftType_Prometheus, startTimestamp, endTimestamp, prometheus };
  player.send(Ptl.HeroGiftInfoRsp, { heroGifts: [new proto.HeroGiftInfo(info)] });
});

answer(Ptl.HeroGiftSignInReq, ({ signDay }, player) => {
  player.send(Ptl.HeroGiftSignInRsp, { signDay, ...sign(player, signDay) });
});

/** Today is free; a day that was missed costs diamonds. */
function sign(player: Player, day: number): Partial<MessageOf<typeof Ptl.HeroGiftSignInRsp>> {
  const gift = giftOf(player);
  if (!gift) return { result: NoActive };
  const { HeroGiftLastRewardID, HeroGiftAppendSigninCost } = tab.Data.GetKeyValue_ConfigTable();
  const today = giftDay(gift, now());
  const reward = rewardOf(day);
  if (!reward || day === HeroGiftLastRewardID || day > today || gift.signInDays.includes(day))
    return { result: Failed };
  if (day < today && !player.pay({ [proto.ConstItemID.CTI_Diamond]: HeroGiftAppendSigninCost }))
    return { result: AppendNoDiamond };
  const awards = player.give([reward]);
  gift.signInDays.push(day);
  return { result: Succeed, awards };
}

answer(Ptl.HeroGiftLastRewardReq, (_message, player) => {
  const signed = giftOf(player)?.signInDays.length;
  const reward = rewardOf(tab.Data.GetKeyValue_ConfigTable().HeroGiftLastRewardID);
  if (!reward || signed !== tab.Data.HeroGiftSignInTable.length - 1) {
    player.send(Ptl.HeroGiftLastRewardRsp, { result: LastReward.Failed });
    return;
  }
  const awards = player.give([reward]);
  // With it, the gift has ended.
  dataOf(player).heroSignInGift = structuredClone(none);
  player.send(Ptl.HeroGiftLastRewardRsp, { result: LastReward.Succeed, awards });
});

function rewardOf(day: number): proto.RewardSimpleInfo | null {
  const row = tab.Data.HeroGiftSignInTableByID.getValue(day);
  if (!row) return null;
  return new proto.RewardSimpleInfo({
    rewardType: row.HeroGiftSignInRewardType[0],
    rewardId: row.HeroGiftSignInRewardId[0],
    rewardCount: row.HeroGiftSignInRewardCount[0],
  });
}
