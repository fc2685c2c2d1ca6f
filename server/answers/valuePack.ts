/*
 * Sells a pack once a day whose rewards are rolled one by one, and lets its buyer choose a hero.
 * Each delivery adds a pick to a lasting counter; a later request takes one pick and notes the
 * hero for the day. The day's record holds both the purchase and the chosen hero, so the
 * activity's info, the sale's limit and the choice all go by the same state.
 */
import { cardsOfSeason, qualityOfPool } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { worthOf } from "../economy";
import { goodsOf, sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { giveInGroups } from "../players/give";
import type { Player } from "../players/Player";
import { keep, keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { timedActivity } from "../players/timedActivities";
import { firstDayOf, nextWeek, thisWeek, today } from "../time";

const { Succeed, InvalidCard, TimesNotEnough } = proto.Msg_SevenDayValuePackSelectCardRsp.ErrorCode;
const { RechargeGoodsType_SevenDayValuePack: GOODS } = tab.RechargeGoodsType;

/** Heroes that the player may still choose, one a day: they don't end with the week. */
const picksOf = keep({ valuePackPicks: 0 });
/** `valuePackHero`: today's, 0 for none. */
const todayOf = keepToday({ hasValuePack: false, valuePackHero: 0 });

const entries = () =>
  tab.Data.SevenDayValuePackTable.map(
    ({ RewardType: rewardType, RewardID: rewardId, RewardCount: rewardCount, Probability }) => ({
      reward: new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount }),
      probability: Probability,
    }),
  );

function heroesFor({ role }: Player): number[] {
  const { PassCheckOptionalBoxPoolId } = tab.Data.GetKeyValue_ConfigTable();
  return cardsOfSeason(role.rankData.fightId, qualityOfPool(PassCheckOptionalBoxPoolId));
}

/** What a pack is worth on average, by its price. */
function multipleFor(player: Player, yuan: number): number {
  // Probability is in percent: a reward worth 200 with 25 adds 50 to the average.
  const worths = entries().map(({ reward, probability }) => (worthOf(reward) * probability) / 100);
  // The first hero of the pool gives the worth for whichever one the player will choose.
  const hero = worthOf(itemReward(heroesFor(player)[0] ?? 0, 1));
  // If the rewards average 400 and the hero is worth 200, a price of 6 gives 600 / 60 = 10.
  return Math.round((worths.reduce((sum, worth) => sum + worth, 0) + hero) / (10 * yuan));
}

timedActivity(tab.LimitActivityID.LimitActivityID_SevenDayValuePack, {
  end: nextWeek,
  show(player) {
    // There may be no goods. The price then counts as 1, which keeps the division in multipleFor
    // defined.
    const goods = goodsOf(GOODS);
    const { hasValuePack, valuePackHero } = todayOf(player);
    return {
      SevenDayValuePack: new proto.SevenDayValuePackInfo({
        day: today() - firstDayOf(thisWeek()) + 1,
        todayCanBuy: !hasValuePack,
        rechargeID: goods?.ID,
        rewards: entries().map((entry) => new proto.SevenDayValuePackRewardInfo(entry)),
        multiple: multipleFor(player, goods?.Price ?? 1),
        selectCardLeftCount: picksOf(player).valuePackPicks,
        todayReceivedCard: valuePackHero > 0,
        todayReceivedCardID: valuePackHero,
      }),
    };
  },
});

sell(GOODS, {
  left: (player) =>
    isOpen(player, tab.OpenFunctionName.OpenFunctionName_SevenDayValuePack) &&
    !todayOf(player).hasValuePack
      ? 1
      : 0,
  round: today,
  deliver(player, _goods, _count, _contents, isLate) {
    // A late delivery leaves today's pack for sale, but still adds a pick and rolls the rewards.
    if (!isLate) todayOf(player).hasValuePack = true;
    const selectCardLeftCount = ++picksOf(player).valuePackPicks;
    // Each reward is rolled on its own, so a pack can bring several or none. Math.random stays
    // below 1, so 100 is certain, and 0 never comes.
    const drawn = entries().filter(({ probability }) => 100 * Math.random() < probability);
    const rewardList = giveInGroups(
      player,
      drawn.map(({ reward }) => reward),
    );
    player.send(Ptl.BuySevenDayValuePackRsp, { selectCardLeftCount, rewardList });
  },
  refuse: (player) =>
    player.send(Ptl.BuySevenDayValuePackRsp, {
      result: proto.Msg_BuySevenDayValuePackRsp.ErrorCode.Failed,
    }),
});

answer(Ptl.SevenDayValuePackSelectCardReq, ({ selectCardID }, player) => {
  const refuse = (result: number) => player.send(Ptl.SevenDayValuePackSelectCardRsp, { result });
  // Within this handler the name hides the imported today(), which can't be called here.
  const today = todayOf(player);
  const picks = picksOf(player);
  // Saved picks don't lift the daily limit: three of them take three days to use.
  if (picks.valuePackPicks <= 0 || today.valuePackHero > 0) return refuse(TimesNotEnough);
  if (!heroesFor(player).includes(selectCardID)) return refuse(InvalidCard);
  // Nothing is written before both checks have passed, so a refusal costs no pick.
  picks.valuePackPicks--;
  today.valuePackHero = selectCardID;
  const reward = player.give([itemReward(selectCardID, 1)]);
  player.send(Ptl.SevenDayValuePackSelectCardRsp, { result: Succeed, reward, selectCardID });
});
