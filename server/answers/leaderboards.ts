/*
 * Answers the requests for the boards of players, alliances and co-op pairs, and handles the likes
 * for last season's best. The boards are kept elsewhere and read here, along with the player's own
 * place. Likes are remembered for the day by place in the list of the best, which both the info
 * and the like request use. When a season ends, a handler renews the player's season titles and
 * adds the rewards for their place to the list it is given.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import type { Pairs } from "../boards/Pairs";
import { recent } from "../boards/recent";
import { brings, worthOf } from "../economy";
import { seasonEnd } from "../occasions";
import { bestPairOf } from "../players/cooperation";
import { keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { currentSeason, lastSeasonOf } from "../players/season";
import { titlesOf } from "../players/titles";

const { Succeed, Failed } = proto.CommonErrorCode;
const { CTI_Gold } = proto.ConstItemID;

/** Gold for liking one of the last season's best. */
const LIKE = 100;

/** For the first three of a season, until the next one ends. */
const SEASON_TITLES = [401, 402, 403];

const likesToday = keepToday<{ likes: number[] }>({ likes: [] });

// The three best can each be liked once a day, which makes 300 gold.
brings("likes", "profile", () => 3 * worthOf(itemReward(CTI_Gold, LIKE)));

answer(Ptl.GetPvpRankingListReq, (_message, player, { boards }) => {
  player.send(Ptl.GetPvpRankingListRsp, {
    roleRankingData: [...boards.ofSeason(currentSeason())],
    preTop3RankingList: boards.best(),
    selfRankingLv: boards.season(currentSeason()).placeOf(player.role.id),
  });
});

answer(Ptl.GetAllianceRankingListReq, (_message, player, { alliances }) => {
  player.send(Ptl.GetAllianceRankingListRsp, { rankingList: [...alliances.ranking()] });
});

const bestPairs = recent((pairs: Pairs) =>
  pairs.top(tab.Data.GetKeyValue_ConfigTable().RankListPVEMaxCount),
);

answer(Ptl.GetCooperationRankingListReq, (_message, player, { boards }) => {
  const { ids } = bestPairOf(player).bestPair;
  // Somebody who has no ranked pair gets the list without an own record.
  const selfData = boards.pairs.find(ids);
  if (selfData) putFirst(player.role.id, selfData);
  player.send(Ptl.GetCooperationRankingListRsp, {
    rankingList: bestPairs(boards.pairs),
    selfRankLv: boards.pairs.placeOf(ids),
    ...(selfData && { selfData }),
  });
});

/** The player's own record shows whoever comes first. Both of a pair have the same one. */
function putFirst(id: string, pair: proto.CooperationBothRankingData): void {
  // Swaps the two when the player stands second. If they are first already, nothing happens, so
  // calling it again does no harm.
  const { leftPlayerData: first, rightPlayerData: second } = pair;
  if (second?.roleData.roleUUID === id)
    Object.assign(pair, { leftPlayerData: second, rightPlayerData: first });
}

answer(Ptl.GetPvpRankListLikesInfoReq, (_message, player, { boards }) => {
  const { likes } = likesToday(player);
  const preTop3RankingList = boards.best();
  // The places in likes count from 0, like the index of this list, so likes of [0, 2] show as
  // true, false, true.
  player.send(Ptl.GetPvpRankListLikesInfoRsp, {
    selfRank: boards.season(currentSeason()).placeOf(player.role.id),
    preTop3RankingList,
    preTop3LikesRecord: preTop3RankingList.map(
      (_, place) => new proto.PrePvpRankListLikesInfo({ gold: LIKE, like: likes.includes(place) }),
    ),
  });
});

answer(Ptl.PvpRankListLikesReq, ({ idx }, player, { boards }) => {
  const { likes } = likesToday(player);
  // An index outside the list, such as 3 or -1, finds nobody and fails just like a second like on
  // the same day.
  if (!boards.best()[idx] || likes.includes(idx)) {
    player.send(Ptl.PvpRankListLikesRsp, { result: Failed });
    return;
  }
  // Without this the same place could be liked again and again for gold.
  likes.push(idx);
  const reward = player.give([itemReward(CTI_Gold, LIKE)]);
  player.send(Ptl.PvpRankListLikesRsp, { result: Succeed, reward });
});

seasonEnd.on((player, rewards) => {
  const { lastSeasonRank: place, lastSeason } = lastSeasonOf(player);
  const { role } = player;
  const kept = titlesOf(player);
  // Last season's title goes before a new one is added, so nobody holds two of them. Other titles
  // stay.
  kept.titles = kept.titles.filter((title) => !SEASON_TITLES.includes(title));
  // A title that is worn is taken off too, even if the player wins the same one again below. They
  // then have to put it on anew.
  if (SEASON_TITLES.includes(role.titleID)) {
    role.titleID = 0;
    player.send(Ptl.SetRoleTitleRsp);
  }
  // Place 1 gives 401 and place 3 gives 403. Place 4, or 0 for no place, falls outside the list
  // and gives undefined.
  const title = SEASON_TITLES[place - 1];
  // Who comes back after several seasons isn't among the best of the last one.
  if (title && lastSeason.number === currentSeason() - 1) kept.titles.push(title);

  // Both ends of the range belong to it, and the score has to be high enough as well. A good place
  // with too few cups can therefore end up without a row, and so without rewards.
  const row = tab.Data.RankListEndingRewardTable.find(
    ({ RankingTop, RankingBottom, Score }) =>
      place >= RankingTop && place <= RankingBottom && lastSeason.score >= Score,
  );
  // The three columns belong together by index. Slots without an id or a count are skipped. The
  // type is compared with undefined because 0 may be a real type.
  for (const [i, rewardId] of (row?.RewardIDSet ?? []).entries()) {
    const rewardType = row?.RewardTypeSet[i];
    const rewardCount = row?.RewardCountSet[i];
    if (rewardId > 0 && rewardType !== undefined && rewardCount)
      rewards.push(new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount }));
  }
});
