/*
 * Lets a player watch adverts to speed up boxes, and tells how many were used.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { advertsUsed, useAdvert } from "../players/adverts";
import type { Player } from "../players/Player";
import { lastSeasonOf } from "../players/season";

const { AdvertPosType_AddBoxSpeedUpTime } = tab.AdvertPosType;

const timesOf = (player: Player): number => advertsUsed(player, AdvertPosType_AddBoxSpeedUpTime);

answer(Ptl.LookADAddBoxSpeedUpTimeInfoReq, (_message, player) => {
  player.send(Ptl.LookADAddBoxSpeedUpTimeInfoRsp, { times: timesOf(player) });
});

answer(Ptl.LookADAddBoxSpeedUpTimeReq, (_message, player) => {
  // If the advert can't be used, the reward is empty, yet both replies below still go out. The
  // reward's id carries the hours from the configuration, while its count stays at 1.
  const reward = useAdvert(player, AdvertPosType_AddBoxSpeedUpTime)
    ? player.give([
        new proto.RewardSimpleInfo({
          rewardType: tab.RewardType.RewardType_BagSpeedUp,
          rewardId: tab.Data.GetKeyValue_ConfigTable().BoxSpeedUpTimeHour,
          rewardCount: 1,
        }),
      ])
    : [];
  // Nothing else tells the client how long it goes on now.
  const { rankData, isDemonPass } = player.role;
  const { lastSeasonRank } = lastSeasonOf(player);
  // Sent after the reward was given and before the advert's own answer, so the client has the new
  // state first.
  player.send(Ptl.OpenRankRewardRsp, { rankData, isDemonPass, lastSeasonRank });
  // The count is read again here and so includes the advert just used.
  player.send(Ptl.LookADAddBoxSpeedUpTimeRsp, { times: timesOf(player), reward });
});
