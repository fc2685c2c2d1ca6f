/*
 * Runs the summons with two featured heroes that change with the week. The pool is told on login
 * and on request, and a summon takes the price, draws the cards, hands them over and then counts
 * them towards the player's progress. Telling and drawing both ask `featuredNow`, so the page and
 * the odds agree on the heroes.
 */
import { ratesBeside } from "@/Logic/SummonCard/starRates.rules";
import { drawsOf } from "@/Logic/SummonCard/summonCosts.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { drawPlace } from "../draw";
import { login } from "../occasions";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { copiesOf, drawHero, giveCards } from "../players/summonDraws";
import { summonsOf, tellProgress } from "../players/summonProgress";
import { nextWeek, thisWeek } from "../time";

const { Succeed, Failed } = proto.Msg_StarVipSummonCardRsp.ErrorCode;
const { SummonOne, SummonTen } = proto.SummonCardType;
const { CTI_ZhaoHuanXingChen } = proto.ConstItemID;

/** The heroes of a week; the next one has others. */
const pools = [
  [14010, 14090],
  [14050, 14070],
  [14020, 14130],
  [14040, 14100],
];
/** How likely each of them is. */
const PERCENT = 6;

/**
 * The four pools take turns: week 6 gives 6 % 4 = 2, the third pair.
 */
const featuredNow = (): readonly number[] => pools[thisWeek() % pools.length] ?? [];

const isOpenTo = (player: Player): boolean =>
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_StarVip_SummonCard);

function tellPool(player: Player): void {
  // Players who haven't opened the feature get no message, not even to a request.
  if (!isOpenTo(player)) return;
  player.send(Ptl.StarVipSummonCardInfoRsp, {
    endTimestamp: nextWeek(),
    cards: featuredNow().map((cardId) => new proto.StarVipCardInfo({ cardId, percent: PERCENT })),
  });
}

// After a lost connection the pool may be another one.
login.on(tellPool);
answer(Ptl.StarVipSummonCardInfoReq, (_message, player) => tellPool(player));

answer(Ptl.StarVipSummonCardReq, ({ summonType }, player) => {
  const stars = priceOf(summonType);
  // Paying comes last in the condition, so a wrong type or a closed feature costs nothing. A price
  // of 0 would be refused, too.
  if (!stars || !isOpenTo(player) || !player.pay({ [CTI_ZhaoHuanXingChen]: stars })) {
    player.send(Ptl.StarVipSummonCardRsp, { result: Failed, summonType });
    return;
  }
  const count = drawsOf(summonType);
  // All cards are drawn before the first is handed over.
  const cards = Array.from({ length: count }, () => draw(player));
  giveCards(player, cards);
  summonsOf(player).starSummons += count;
  player.send(Ptl.StarVipSummonCardRsp, { result: Succeed, cards, summonType });
  tellProgress(player);
});

/** A hundred at once aren't offered. */
function priceOf(type: proto.SummonCardType): number | null {
  // A type without a price here gives null, which the handler turns into `Failed`.
  const { StarVipOneSummonCost, StarVipTenSummonCost } = tab.Data.GetKeyValue_ConfigTable();
  if (type === SummonOne) return StarVipOneSummonCost;
  return type === SummonTen ? StarVipTenSummonCost : null;
}

/** As the page tells. */
function draw(player: Player): proto.CardInfo {
  const featured = featuredNow();
  // Two heroes at 6 percent take 12 together, and the other rates are worked out beside that.
  const others = ratesBeside(PERCENT, featured.length * PERCENT);
  // Featured heroes come first in the list, so places 0 and 1 are theirs.
  const place = drawPlace([...featured.map(() => PERCENT), ...others]);
  const hero = featured[place];
  // Past the featured ones the place is shifted back: 2 becomes 0, the first of the other rates.
  // The featured heroes are passed along with it.
  return hero ? copiesOf(hero) : drawHero(player, place - featured.length, featured);
}
