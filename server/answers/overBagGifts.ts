/*
 * Puts a gift up for sale for a day when a ranked fight lifts the player to a grade above their
 * best so far. The fight's handler hands the gift's id to offer, and the handler registered under
 * the same name stores the gift and tells the client. The player then chooses a golden hero, which
 * makes the gift buyable, and delivery takes it off the list. A gift that has run out stays in the
 * list but is filtered out when gifts are shown, chosen for or sold.
 */
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { rankedFight } from "../occasions";
import { sell } from "../players/deliveries";
import { offer, onOffer } from "../players/newOffers";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { now } from "../time";

const { ItemQuality_Golden } = tab.ItemQuality;

/** Seconds. */
const DURATION = 24 * 3600;

interface Gift {
  /**
   * Serves as the gift's row, its condition and its recharge alike.
   */
  readonly id: number;
  /**
   * At this very second the gift is already over.
   */
  readonly end: number;
  /** The hero that the player has chosen; 0 for none yet. */
  card: number;
}

const giftsOf = keep<{ bestGiftGrade: number; overBagGifts: Gift[] }>({
  bestGiftGrade: 0,
  overBagGifts: [],
});

const openGifts = (player: Player): Gift[] =>
  giftsOf(player).overBagGifts.filter(({ end }) => now() < end);

const infoOf = ({ id, end }: Gift): proto.OverBagGift =>
  new proto.OverBagGift({ overBagGiftId: id, conditionId: id, endUTC: end });

rankedFight.on((player) => {
  const kept = giftsOf(player);
  const grade = gradeOfScore(player.role.rankData.score);
  if (grade <= kept.bestGiftGrade) return;
  // Raised even if the grade has no gift. After grade 3, a fall to 2 and a return to 3 bring
  // nothing, but 4 does.
  kept.bestGiftGrade = grade;
  // Their ids end with the grade.
  const gift = tab.Data.OverBagGiftTable.find(({ ID }) => ID % 10 === grade);
  if (gift) offer(player, "over-bag gift", gift.ID);
});

onOffer("over-bag gift", (player, id) => {
  // The day is counted from this call, not from the fight.
  const gift = { id, end: now() + DURATION, card: 0 };
  giftsOf(player).overBagGifts.push(gift);
  player.send(Ptl.PushOverBagGift, { bagGifts: [infoOf(gift)] });
});

answer(Ptl.OverBagGiftReq, (_message, player) => {
  player.send(Ptl.OverBagGiftRsp, { bagGifts: openGifts(player).map(infoOf) });
});

answer(Ptl.PreSelectCardBySelfReq, ({ cardID, rechargeID }, player) => {
  const gift = openGifts(player).find(({ id }) => id === rechargeID);
  const pool = cardsOfSeason(player.role.rankData.fightId, ItemQuality_Golden);
  // A card from outside the pool leaves the earlier choice in place, and the reply is the same
  // either way.
  if (gift && pool.includes(cardID)) gift.card = cardID;
  player.send(Ptl.PreSelectCardBySelfRsp);
});

sell(tab.RechargeGoodsType.RechargeGoodsType_OverBagGift, {
  left: (player, { ID }) =>
    openGifts(player).some(({ id, card }) => id === ID && card > 0) ? 1 : 0,
  contents(player, { ID }) {
    // Looks through the gifts that have ended, too, or an order made in time would have no
    // contents afterwards.
    const gift = giftsOf(player).overBagGifts.find(({ id }) => id === ID);
    const count = tab.Data.OverBagGiftTableByID.getValue(ID)?.OptionalCardCount ?? 0;
    return gift?.card ? [itemReward(gift.card, count)] : [];
  },
  deliver(player, { ID }, _count, contents) {
    const kept = giftsOf(player);
    // Once it is off the list, left finds no gift of this id and gives 0.
    kept.overBagGifts = kept.overBagGifts.filter(({ id }) => id !== ID);
    const awards = player.give([...contents]);
    player.send(Ptl.BuyOverBagGiftRsp, { rewardList: [new proto.VecRewardSimpleInfo({ awards })] });
  },
});
