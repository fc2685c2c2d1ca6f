import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { nextWeek, thisWeek } from "../time";
import type { Player } from "./Player";
import { keepRound } from "./rounds";

/** One hero after the other, a week each. */
function termOf(week: number): tab.NewHeroSummonTermTable | undefined {
  const terms = tab.Data.NewHeroSummonTermTable;
  return terms[week % terms.length];
}

export const newHeroNow = (): number => termOf(thisWeek())?.CardId ?? 0;

/** By the levels that they are for, each as often as it was taken. */
export const giftsTaken = keepRound<{ levels: number[] }>(
  "cardLevelGifts",
  { levels: [] },
  {
    title: "英雄升级礼包",
    now: thisWeek,
    left: (player, { round, levels }) =>
      tab.Data.CardLvGiftTable.filter(
        (gift) => gift.RechargeID === 0 && leftIn(player, gift, round, levels) > 0,
      ).flatMap(({ RewardIds, RewardCounts, RewardTypes }) =>
        rewardsOf(RewardIds, RewardCounts, RewardTypes),
      ),
  },
);

function leftIn(
  player: Player,
  { Lv, MaxBuyCnt, NewHeroSummonTerm }: tab.CardLvGiftTable,
  week: number,
  taken: readonly number[],
): number {
  const term = termOf(week);
  const level = player.item(term?.CardId ?? 0)?.level ?? 0;
  if (term?.TermID !== NewHeroSummonTerm || level < Lv) return 0;
  return MaxBuyCnt - taken.filter((one) => one === Lv).length;
}

/** How many the player may still take: none of other heroes, and none that ask for more levels. */
export const leftOfGift = (player: Player, gift: tab.CardLvGiftTable): number =>
  leftIn(player, gift, thisWeek(), giftsTaken(player).levels);

export function tellNewHero(player: Player): void {
  player.send(Ptl.CardLvGiftInfoRsp, {
    TermId: termOf(thisWeek())?.TermID,
    buyLv: giftsTaken(player).levels,
    endTimeStamp: nextWeek(),
  });
}
