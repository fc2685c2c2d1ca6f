/*
 * Sells draws from the new hero's pool and tells the client about that hero and the end of the
 * pool's week. A request is priced by its summon type, paid for, and then drawn card by card. A
 * kept count of the player's draws in this pool runs on across requests and decides which draws
 * are guaranteed.
 */
import { drawsOf, priceOf } from "@/Logic/SummonCard/summonCosts.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { login, newDay } from "../occasions";
import { isOpen } from "../players/gates";
import { newHeroNow, tellNewHero } from "../players/newHeroes";
import type { Goods, Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { copiesOf, drawHero, drawQuality, GOLDEN_EVERY, giveCards } from "../players/summonDraws";
import { nextWeek } from "../time";

const { Succeed, Failed } = proto.Msg_NewCardSummonRsp.ErrorCode;
const { CTI_SummonXingshi, CTI_Diamond } = proto.ConstItemID;
const { SummonPoolType_Normal, SummonPoolType_Assure } = tab.SummonPoolType;

/** Every so many draws bring the new hero for sure, whoever it was before. */
const FEATURED_EVERY = 30;

const drawsMade = keep<{ newHeroDraws: number }>({ newHeroDraws: 0 });

function tellPool(player: Player): void {
  tellNewHero(player);
  player.send(Ptl.NewCardSummonInfoRsp, { endTimestamp: nextWeek() });
}

// The client doesn't ask again at midnight.
login.on(tellPool);
newDay.on(tellPool);
answer(Ptl.NewCardSummonInfoReq, (_message, player) => tellPool(player));

answer(Ptl.NewCardSummonReq, ({ summonType, useXingshi }, player) => {
  const count = drawsOf(summonType);
  const { stones, diamonds } = priceOf(summonType);
  const price: Goods = useXingshi ? { [CTI_SummonXingshi]: stones } : { [CTI_Diamond]: diamonds };
  // A summon type with no draws is turned down here, before anything is paid.
  const isAllowed = count > 0 && isOpen(player, tab.OpenFunctionName.OpenFunctionName_CardLvGift);
  if (!isAllowed || !player.pay(price)) {
    player.send(Ptl.NewCardSummonRsp, { result: Failed, summonType });
    return;
  }
  const made = drawsMade(player);
  // The count is raised before the draw, so the first one has the number 1. With 25 made, ten more
  // get the numbers 26 to 35, and the fifth of them, number 30, is the featured one.
  const cards = Array.from({ length: count }, () => draw(player, ++made.newHeroDraws));
  giveCards(player, cards);
  player.send(Ptl.NewCardSummonRsp, { result: Succeed, cards, summonType });
});

/** `number`: the how manieth of the player's it is. */
function draw(player: Player, number: number): proto.CardInfo {
  const hero = newHeroNow();
  // Comes before the golden guarantee, so a number that is a multiple of both brings the new hero.
  // While there is no such hero, the ordinary rules below apply.
  if (hero && number % FEATURED_EVERY === 0) return copiesOf(hero);
  const isSure = number % GOLDEN_EVERY === 0;
  return drawHero(player, drawQuality(isSure ? SummonPoolType_Assure : SummonPoolType_Normal));
}
