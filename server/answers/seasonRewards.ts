/*
 * Gives out the rewards of the season's ladder, on request and, for what is left, at the season's
 * end. rewardsOf looks up what a step holds for a choice, and both ways use it, as does the
 * estimate for the economy. Claimed steps are kept in two lists of the player's rankData, one for
 * the steps' own rewards and one for those of the grades. Before a reward is handed out it passes
 * through orPetFood, which puts food in place of a pet or battle map the player already has.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { seasonEnd } from "../occasions";
import { orPetFood } from "../players/orPetFood";
import { currentSeason } from "../players/season";

const { Succeed, Failed } = proto.Msg_GetRankScoreRewardRsp.ErrorCode;

/** In place of the choice: what a grade gives besides the rewards of its steps. */
const OF_GRADE = 2;

answer(Ptl.GetRankScoreRewardReq, ({ rewardId: score, itemIdx }, player) => {
  const { rankData } = player.role;
  const { maxScore, gotSocreRewardId, gotSocreExtraRewardId } = rankData;
  // The list itself and not a copy, since the push below is what records the claim. Choices 0 and
  // 1 share a list, so of two heroes a player gets one.
  const taken = itemIdx === OF_GRADE ? gotSocreExtraRewardId : gotSocreRewardId;
  const isDue = score <= maxScore && !taken.includes(score);
  const rewards = isDue ? rewardsOf(score, itemIdx, rankData.fightId) : [];
  // Also covers a step that has nothing for this choice; it is refused without being marked as
  // taken.
  if (rewards.length === 0) {
    player.send(Ptl.GetRankScoreRewardRsp, { result: Failed });
    return;
  }
  const awards = player.give(rewards.map((reward) => orPetFood(player, reward)));
  taken.push(score);
  player.send(Ptl.GetRankScoreRewardRsp, {
    result: Succeed,
    rewardId: [score],
    awards: [new proto.VecRewardSimpleInfo({ awards })],
  });
});

/** Of a choice that nobody made comes the first. */
seasonEnd.on((player, rewards) => {
  const { maxScore, gotSocreRewardId, gotSocreExtraRewardId, fightId } = player.role.rankData;
  for (const { Score } of tab.Data.RankScoreRewardTable) {
    if (Score > maxScore) continue;
    // The two lists are checked apart: whoever took a step's reward but not that of its grade
    // still gets the latter.
    const left = [
      ...(gotSocreRewardId.includes(Score) ? [] : rewardsOf(Score, 0, fightId)),
      ...(gotSocreExtraRewardId.includes(Score) ? [] : rewardsOf(Score, OF_GRADE, fightId)),
    ];
    rewards.push(...left.map((reward) => orPetFood(player, reward)));
  }
});

/** Days. */
const SEASON = 30;

brings("season road", "season road and pass", ({ cups }) =>
  tab.Data.RankScoreRewardTable.filter(({ Score }) => Score <= cups)
    .flatMap(({ Score }) => [0, OF_GRADE].flatMap((i) => rewardsOf(Score, i, currentSeason())))
    .reduce((sum, reward) => sum + worthOf(reward) / SEASON, 0),
);

/**
 * An empty list means that there is nothing to give: no step at this score, an unknown choice, or
 * a reward whose id is 0.
 */
function rewardsOf(score: number, choice: number, season: number): proto.RewardSimpleInfo[] {
  const step = tab.Data.RankScoreRewardTableByScore.getValue(score);
  if (!step) return [];
  const reward = (rewardType: number, rewardId = 0, rewardCount = 0) =>
    rewardId > 0 ? [new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount })] : [];

  // The three columns belong together by index: the first id goes with the first type and the
  // first count.
  if (choice === OF_GRADE)
    return step.RewardID3.flatMap((id, i) =>
      reward(step.RewardType3[i] ?? 0, id, step.RewardCount3[i]),
    );
  if (choice === 1) return reward(step.RewardType2, step.RewardID2, step.RewardCount2);
  if (choice !== 0) return [];
  // Every season has something else for the top of the ladder.
  const top = tab.Data.MaxSeasonRewardCycleTableBySeasonID.getValue(season);
  // Compares the row objects themselves, so both tables must hold the same object for the last
  // step. Grade and second choice have returned before this; a season without a row falls through
  // to the step's own reward.
  if (top && step === tab.Data.RankScoreRewardTable.at(-1))
    return reward(top.RewardType, top.RewardID, 1);
  return reward(step.RewardType1, step.RewardID1, step.RewardCount1);
}
