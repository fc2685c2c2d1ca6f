import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { seasonEnd } from "../occasions";
import { settings } from "../settings";
import { now } from "../time";
import { sendMail } from "./mails";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { eachOnce, itemReward } from "./rewards";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

/** How the last season ended in which the player took part: the place, and the cups. */
export const lastSeasonOf = keep<{
  lastSeasonRank: number;
  lastSeason: { number: number; score: number };
}>({ lastSeasonRank: 0, lastSeason: { number: 0, score: 0 } });

export function currentSeason(): number {
  if (settings.season > 0) return settings.season;
  const seasons = tab.Data.RankFightTable;
  return (seasons.find(({ EndTime }) => EndTime > now()) ?? seasons.at(-1))?.Id ?? 1;
}

/** When the one that runs ends. */
export const seasonsEnd = (): number => endOf(currentSeason());

export const endOf = (season: number): number =>
  tab.Data.RankFightTableById.getValue(season)?.EndTime ?? 0;

/** Where those begin who have been through the tutorial: at the first grade. */
export const firstScore = (): number =>
  tab.Data.RankScoreRewardTable.find(({ FightNum }) => FightNum > 0)?.Score ?? 0;

/** By a fight or a command. */
export function addCups(rankData: proto.RankData, count: number): void {
  const score = Math.max(0, rankData.score + count);
  rankData.oldScore = rankData.score;
  rankData.score = score;
  rankData.maxScore = Math.max(rankData.maxScore, score);
  rankData.historyMaxScore = Math.max(rankData.historyMaxScore, score);
}

/**
 * Takes a player who is still in an earlier season into the one that runs. Answers what is to be
 * told of the earlier one; nothing of one that brings nothing. `place`: on its board.
 */
export function changeSeason(
  player: Player,
  place: number,
): Pick<proto.Msg_OpenRankRewardRsp, "fightId" | "seasonBoxRewards"> | null {
  const { role } = player;
  const { fightId, score, maxScore } = role.rankData;
  if (fightId >= currentSeason()) return null;
  const rewards = maxScore > 0 ? rewardsFor(score) : [];
  Object.assign(lastSeasonOf(player), {
    lastSeasonRank: place,
    lastSeason: { number: fightId, score },
  });
  seasonEnd.happen(player, rewards);
  const start = Math.min(score, firstScore());
  role.rankData = new proto.RankData({
    ...role.rankData,
    fightId: currentSeason(),
    score: start,
    maxScore: start,
    oldScore: score,
    oldMaxScore: maxScore,
    gotSocreRewardId: [],
    gotSocreExtraRewardId: [],
    boughtScoreGift: new Map(),
  });
  if (rewards.length === 0) return null;
  sendMail(player, { title: "赛季奖励", content: "赛季结束了！这是你赢得的全部奖励。", rewards });
  return { fightId, seasonBoxRewards: eachOnce(rewards) };
}

function rewardsFor(score: number): proto.RewardSimpleInfo[] {
  const grade = gradeOfScore(score);
  return [itemReward(CTI_Gold, 500 * (grade + 1)), itemReward(CTI_Diamond, 20 * (grade + 1))];
}
