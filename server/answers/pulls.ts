/*
 * Sells and gives away card boxes, and tells how many were pulled today. A pull finds its row in
 * the table, goes through `payFor`, and only then is a box chosen by the player's score and
 * opened. Free pulls are counted with the adverts, paid ones in `pullsToday`, and `countOf` hides
 * that difference from the handlers.
 */
import { boxOfGroup } from "@/Logic/PullCard/boxOfGroup.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { advertsUsed, useAdvert } from "../players/adverts";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { boxReward } from "../players/rewards";
import { countSuperBox, leftToPick } from "../players/unpackRebate";

const { Free, Honour } = proto.PullCardType;
const { Succeed, Failed, NoPullCount } = proto.Msg_PullCardRsp.ErrorCode;
const { CTI_Diamond } = proto.ConstItemID;
const { PullCardType_Free } = tab.PullCardType;
const { AdvertPosType_DevilBox: ADVERT } = tab.AdvertPosType;

/** Those that cost diamonds, by kind. */
const pullsToday = keepToday<{ pulls: Record<number, number> }>({ pulls: {} });

/** A free one counts as an advert: for the day on which its skip was paid. */
const countOf = (player: Player, type: proto.PullCardType): number =>
  type === Free ? advertsUsed(player, ADVERT) : (pullsToday(player).pulls[type] ?? 0);

answer(Ptl.PullCardInfoReq, (_message, player) => {
  const free = countOf(player, Free);
  // Listing an object's entries gives its keys as strings, so they are turned back into numbers
  // for the map below.
  const { pulls } = pullsToday(player);
  player.send(Ptl.PullCardInfoRsp, {
    dayPullCount: free,
    freePullCount: free,
    pullTypeCount: new Map(Object.entries(pulls).map(([type, count]) => [Number(type), count])),
  });
});

answer(Ptl.PullCardReq, ({ pullCardType }, player) => {
  const row = tab.Data.PullCardTable.find(({ PullType }) => Number(PullType) === pullCardType);
  // Payment comes before the count is read, so the `pullCount` of a successful paid pull includes
  // that pull: the first one answers 1.
  const result = row ? payFor(player, row) : Failed;
  const pullCount = countOf(player, pullCardType);
  // Without a row the result is already `Failed`; testing `row` again lets TypeScript know that it
  // exists below.
  if (!row || result !== Succeed) {
    player.send(Ptl.PullCardRsp, { result, pullCardType, pullCount });
    return;
  }
  const box = boxOfGroup(row.BoxGroupID, gradeOfScore(player.role.rankData.score));
  // This has to come before the answer is put together, because `leftToPick` is read there and
  // should take this pull into account.
  if (pullCardType === Honour) countSuperBox(player);
  const cards = player.give([boxReward(box)]);
  player.send(Ptl.PullCardRsp, {
    result,
    pullCardType,
    cards,
    pullCount,
    leftBuySuperBoxCount: leftToPick(player),
  });
});

function payFor(player: Player, { PullType, CostDiamond }: tab.PullCardTable) {
  // Free pulls return before `pulls` is touched, so they never appear among the paid kinds.
  if (PullType === PullCardType_Free) return useAdvert(player, ADVERT) ? Succeed : NoPullCount;
  const { pulls } = pullsToday(player);
  const count = pulls[PullType] ?? 0;
  // The limit holds for each kind by itself and is checked before paying, so whoever has reached
  // it loses no diamonds.
  if (count >= tab.Data.GetKeyValue_ConfigTable().PullCardDailyMaxCount) return NoPullCount;
  if (!player.pay({ [CTI_Diamond]: CostDiamond })) return Failed;
  // Counted only after the payment went through; a player who is short of diamonds can try again
  // later that day.
  pulls[PullType] = count + 1;
  return Succeed;
}

brings("free boxes", "sign-ins and shop", () => {
  // The estimate takes the box of grade 1 and assumes that each free pull of the day is used.
  const group = tab.Data.PullCardTableByPullType.getValue(PullCardType_Free)?.BoxGroupID ?? 0;
  const { FreePullCardCount } = tab.Data.GetKeyValue_ConfigTable();
  return FreePullCardCount * worthOf(boxReward(boxOfGroup(group, 1)));
});
