/*
 * Plays a week of gifts through a test client: the free one, those that wait for a feature, the
 * limits of the paid ones, and the skin. Each test looks at the list before it claims or pays,
 * because looking is what rolls the gifts. To reach the next week, the clock is moved to the
 * refresh time that the server sent.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const { Succeed, Failed, TimesNotEnough } = proto.Msg_BuyWeeklyGiftBagRsp.ErrorCode;

function visitor() {
  // Without diamonds at the start, the balance after the claim is just what the free gift brought.
  const client = new TestPlayer({ diamond: 0 });
  // Enough to open the shop page, without which the list is empty, but too little for the gift
  // that the second test waits for.
  client.player.role.rankData.historyMaxScore = 1000;
  return {
    client,
    look() {
      client.send(Ptl.GetWeeklyGiftBagInfoReq);
      return client.received(Ptl.GetWeeklyGiftBagInfoRsp);
    },
    claim(id: number) {
      client.send(Ptl.BuyWeeklyGiftBagReq, { id });
      return client.received(Ptl.BuyWeeklyGiftBagRsp).result;
    },
  };
}

test("the free gift comes once a week, and no other for nothing", () => {
  const { client, look, claim } = visitor();
  const { giftBagList, nextRefreshTime } = look();
  const [free, paid] = giftBagList;
  // The free claim refuses a paid gift with Failed, whereas a second claim of the free one gets
  // TimesNotEnough.
  expect(claim(paid!.id)).toBe(Failed);
  expect([claim(free!.id), claim(free!.id)]).toEqual([Succeed, TimesNotEnough]);
  expect(client.player.role.diamond).toBe(free!.reward.rewardCount);
  expect(look().giftBagList[0]?.buyTimes).toBe(1);

  // The server sends a point in time and pass takes a span, hence the difference.
  pass(nextRefreshTime - now());
  expect(look().giftBagList[0]?.buyTimes).toBe(0);
  expect(claim(free!.id)).toBe(Succeed);
});

test("what a feature needs is sold once that is open", () => {
  const { client, look } = visitor();
  const { CTI_YuanShi, CTI_SummonBiochemical } = proto.ConstItemID;
  const isSold = (id: number) => look().giftBagList.some(({ reward }) => reward.rewardId === id);
  expect([isSold(CTI_YuanShi), isSold(CTI_SummonBiochemical)]).toEqual([true, false]);
  // The week stays the same: the gift was already rolled and only hidden, so a higher score is
  // enough to show it.
  client.player.role.rankData.historyMaxScore = 1450;
  expect(isSold(CTI_SummonBiochemical)).toBe(true);
});

test("of the others there are some a week; vouchers buy several at once", () => {
  const { client, look } = visitor();
  const gifts = look().giftBagList.slice(1);
  expect(gifts).toHaveLength(9);
  // Index 3 without the free gift is index 4 in the whole list, which the last check reads.
  const gift = gifts[3]!;
  // Plenty of vouchers, so that a refusal can only come from the limit.
  client.player.add({ [proto.ConstItemID.CTI_Voucher]: 100_000 });
  const before = client.player.item(gift.reward.rewardId)?.count ?? 0;
  const buy = (rechargeTimes: number) => {
    client.send(Ptl.VoucherPayReq, { rechargeId: gift.rechargeID, rechargeTimes });
    return client.received(Ptl.VoucherPayRsp).result;
  };
  const refused = proto.Msg_VoucherPayRsp.ErrorCode.Failed;
  // Three a week are allowed: four at once are too many, two fit, and two more would again make
  // four.
  expect(buy(4)).toBe(refused);
  expect(buy(2)).not.toBe(refused);
  const { id, buyTimes, rewards } = client.received(Ptl.BuyWeeklyGiftBagRsp);
  expect([id, buyTimes, rewards[0]?.rewardCount]).toEqual([
    gift.id,
    2,
    2 * gift.reward.rewardCount,
  ]);
  expect(client.player.item(gift.reward.rewardId)?.count).toBe(
    before + 2 * gift.reward.rewardCount,
  );
  expect(buy(2)).toBe(refused);
  expect(look().giftBagList[4]?.buyTimes).toBe(2);
});

test("a skin is sold once, and the next week has another", () => {
  const { client, look } = visitor();
  const { RewardType_CardSkinType } = tab.RewardType;
  const skin = () =>
    look().giftBagList.find(({ reward }) => reward.rewardType === RewardType_CardSkinType)!;
  client.player.add({ [proto.ConstItemID.CTI_Voucher]: 100_000 });
  const { rechargeID, reward } = skin();
  const buy = (rechargeTimes: number) => {
    client.send(Ptl.VoucherPayReq, { rechargeId: rechargeID, rechargeTimes });
    return client.received(Ptl.VoucherPayRsp).result;
  };
  const { Succeed: Paid, Failed: Refused } = proto.Msg_VoucherPayRsp.ErrorCode;
  // Only one can be had, so two at once are refused without using up the one that is then paid
  // for.
  expect([buy(2), buy(1), buy(1)]).toEqual([Refused, Paid, Refused]);
  // A skin that the player lacks would give undefined; 0 is the value kept for one that is owned.
  expect(client.player.role.cardSkin.get(reward.rewardId)).toBe(0);
  const { buyTimes, maxBuyTimes } = skin();
  expect(buyTimes).toBe(maxBuyTimes);
  pass(look().nextRefreshTime - now());
  // The skin is owned by now, and owned skins are left out of the next draw.
  expect(skin().reward.rewardId).not.toBe(reward.rewardId);
});
