/*
 * Answers the requests of the usual summon: telling the progress, drawing cards and opening the
 * boxes earned by draws. A summon is checked, paid, counted, drawn and given, in this order,
 * before the answer goes out. Two counters of the player are kept apart: the one of all summons
 * decides when a card of the assured pool is due, the one of today is held against the daily
 * limit.
 */
import { cardsOfSeason, qualityOfPool } from "@/Logic/cardpool/cardsOfSeason.rules";
import { drawsOf } from "@/Logic/SummonCard/summonCosts.rules";
import { BIG_BOX, SMALL_BOX } from "@/Logic/SummonCard/timesBoxes.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";
import { drawHero, drawQuality, GOLDEN_EVERY, giveCards } from "../players/summonDraws";
import {
  boxesLeft,
  progressOf,
  summonsOf,
  summonsToday,
  tellProgress,
} from "../players/summonProgress";

const { Succeed, Failed } = proto.CommonErrorCode;
const { CTI_SummonXingshi, CTI_Diamond } = proto.ConstItemID;
const { SummonPoolType_Normal, SummonPoolType_Assure } = tab.SummonPoolType;

answer(Ptl.GetSummonCardInfoReq, (_message, player) => tellProgress(player));

answer(Ptl.SummonCardReq, ({ summonType, useXingshi }, player) => {
  const count = drawsOf(summonType);
  const { DrawCardLimit } = tab.Data.GetKeyValue_ConfigTable();
  const today = summonsToday(player);
  const isAllowed = count > 0 && today.summons + count <= DrawCardLimit;
  // Paying comes last in the condition, since it takes the goods: a request that isn't allowed
  // must not reach it. One that would exceed the limit is refused whole.
  if (!isAllowed || !player.pay(priceOf(player, count, useXingshi))) {
    player.send(Ptl.SummonCardRsp, { result: Failed, summonType });
    return;
  }
  // Has to be read before the draws are counted, as the answer names a small box if there are more
  // of them afterwards.
  const boxesBefore = boxesLeft(player, SMALL_BOX);
  const summons = summonsOf(player);
  // The count rises before each draw, so a card knows its own number even within a ten: after 7
  // summons, the ten draws are numbers 8 to 17.
  const cards = Array.from({ length: count }, () => draw(player, ++summons.summons));
  today.summons += count;
  giveCards(player, cards);
  player.send(Ptl.SummonCardRsp, {
    result: Succeed,
    cards,
    summonType,
    progress: progressOf(player),
    addBox: boxesLeft(player, SMALL_BOX) > boxesBefore ? SMALL_BOX : 0,
    todaySummon: today.summons,
  });
});

answer(Ptl.OpenSummonCardTimesBoxReq, ({ cardId, boxId, openCount }, player) => {
  const box = tab.Data.SummonTimesBoxTableByID.getValue(boxId);
  // Ten at once are possible for the big box alone.
  const isAllowed = openCount === 1 || (openCount === 10 && boxId === BIG_BOX);
  const pool = cardsOfSeason(player.role.rankData.fightId, qualityOfPool(boxId));
  // The card must be of the season and the box's quality, and already owned.
  const isChoice = pool.includes(cardId) && player.item(cardId);
  if (!box || !isAllowed || !isChoice || boxesLeft(player, boxId) < openCount) {
    player.send(Ptl.OpenSummonCardTimesBoxRsp, { result: Failed });
    return;
  }
  const { summonBoxes } = summonsOf(player);
  // Opened boxes are counted up, not taken away; boxesLeft must see this before the next request.
  summonBoxes[boxId] = (summonBoxes[boxId] ?? 0) + openCount;
  const Awards = player.give([itemReward(cardId, openCount * box.CardCount)]);
  player.send(Ptl.OpenSummonCardTimesBoxRsp, { result: Succeed, Awards });
});

/** Diamonds stand in for missing stones. */
function priceOf(player: Player, count: number, useStones: boolean) {
  const owned = player.item(CTI_SummonXingshi)?.count ?? 0;
  // For ten draws with 8 stones, this is 8, and the other 2 are charged in diamonds.
  const stones = useStones ? Math.min(count, owned) : 0;
  const { OneSummonCardDiamond } = tab.Data.GetKeyValue_ConfigTable();
  return { [CTI_SummonXingshi]: stones, [CTI_Diamond]: (count - stones) * OneSummonCardDiamond };
}

/** `number`: the how manieth of the player's it is. */
const draw = (player: Player, number: number): proto.CardInfo =>
  drawHero(
    player,
    drawQuality(number % GOLDEN_EVERY === 0 ? SummonPoolType_Assure : SummonPoolType_Normal),
  );
