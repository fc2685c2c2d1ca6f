import { boxOfGroup } from "@/Logic/PullCard/boxOfGroup.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { useAdvert } from "../players/adverts";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { boxReward } from "../players/rewards";
import { countSuperBox, leftToPick } from "../players/unpackRebate";

const { Free, Honour } = proto.PullCardType;
const { Succeed, Failed, NoPullCount } = proto.Msg_PullCardRsp.ErrorCode;
const { CTI_Diamond } = proto.ConstItemID;
const { PullCardType_Free } = tab.PullCardType;
const { AdvertPosType_DevilBox: ADVERT } = tab.AdvertPosType;

/** By kind. */
const pullsToday = keepToday<{ pulls: Record<number, number> }>({ pulls: {} });

answer(Ptl.PullCardInfoReq, (_message, player) => {
  const { [Free]: free = 0, ...paid } = pullsToday(player).pulls;
  player.send(Ptl.PullCardInfoRsp, {
    dayPullCount: free,
    freePullCount: free,
    pullTypeCount: new Map(Object.entries(paid).map(([type, count]) => [Number(type), count])),
  });
});

answer(Ptl.PullCardReq, ({ pullCardType }, player) => {
  const { pulls } = pullsToday(player);
  const pullCount = pulls[pullCardType] ?? 0;
  const row = tab.Data.PullCardTable.find(({ PullType }) => Number(PullType) === pullCardType);
  const result = row ? payFor(player, row, pullCount) : Failed;
  if (!row || result !== Succeed) {
    player.send(Ptl.PullCardRsp, { result, pullCardType, pullCount });
    return;
  }
  pulls[pullCardType] = pullCount + 1;
  const box = boxOfGroup(row.BoxGroupID, gradeOfScore(player.role.rankData.score));
  if (pullCardType === Honour) countSuperBox(player);
  const cards = player.give([boxReward(box)]);
  player.send(Ptl.PullCardRsp, {
    result,
    pullCardType,
    cards,
    pullCount: pullCount + 1,
    leftBuySuperBoxCount: leftToPick(player),
  });
});

function payFor(player: Player, { PullType, CostDiamond }: tab.PullCardTable, pullCount: number) {
  const { FreePullCardCount, PullCardDailyMaxCount } = tab.Data.GetKeyValue_ConfigTable();
  const limit = PullType === PullCardType_Free ? FreePullCardCount : PullCardDailyMaxCount;
  if (pullCount >= limit) return NoPullCount;
  if (PullType === PullCardType_Free) return useAdvert(player, ADVERT) ? Succeed : NoPullCount;
  return player.pay({ [CTI_Diamond]: CostDiamond }) ? Succeed : Failed;
}

brings("free boxes", "sign-ins and shop", () => {
  const group = tab.Data.PullCardTableByPullType.getValue(PullCardType_Free)?.BoxGroupID ?? 0;
  const { FreePullCardCount } = tab.Data.GetKeyValue_ConfigTable();
  return FreePullCardCount * worthOf(boxReward(boxOfGroup(group, 1)));
});
