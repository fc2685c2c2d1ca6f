import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { login, seasonEnd } from "../occasions";
import { settings } from "../settings";
import { now } from "../time";
import { type PlainReward, plainRewards, sendMail } from "./mails";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { eachOnce, itemReward } from "./rewards";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

interface LastSeason {
  number: number;
  score: number;
  maxScore: number;
  rewards: readonly PlainReward[];
  /** On this connection the player was told of it, or will be. */
  news: "to tell" | "told" | "known";
}

/** How the last season ended in which the player took part, and their place in it. */
export const lastSeasonOf = keep<{ lastSeasonRank: number; lastSeason: LastSeason }>({
  lastSeasonRank: 0,
  lastSeason: { number: 0, score: 0, maxScore: 0, rewards: [], news: "known" },
});

// The line may have broken before the player heard of it.
login.on((player) => {
  const { lastSeason } = lastSeasonOf(player);
  if (lastSeason.news === "told") lastSeason.news = "to tell";
});

/** What there is to tell of it, once. Whoever asks again on the same connection has heard it. */
export function newsOfLastSeason(player: Player): LastSeason | null {
  const { lastSeason } = lastSeasonOf(player);
  const isNews = lastSeason.news === "to tell";
  lastSeason.news = isNews ? "told" : "known";
  return isNews ? lastSeason : null;
}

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
 * Takes a player who is still in an earlier season into the one that runs. `place`: on the board of
 * the earlier one.
 */
export function changeSeason(player: Player, place: number): void {
  const { role } = player;
  const { fightId, score, maxScore } = role.rankData;
  if (fightId >= currentSeason()) return;
  const won = maxScore > 0 ? rewardsFor(score) : [];
  Object.assign(lastSeasonOf(player), {
    lastSeasonRank: place,
    lastSeason: { number: fightId, score, maxScore, rewards: [], news: "known" },
  });
  seasonEnd.happen(player, won);
  const start = Math.min(score, firstScore());
  role.rankData = new proto.RankData({
    ...role.rankData,
    fightId: currentSeason(),
    score: start,
    maxScore: start,
    // Nobody can win back what the last fight of the season before has cost.
    oldScore: start,
    gotSocreRewardId: [],
    gotSocreExtraRewardId: [],
    boughtScoreGift: new Map(),
  });
  // Of one that brings nothing there is nothing to tell.
  if (won.length === 0) return;
  const rewards = plainRewards(eachOnce(won));
  sendMail(player, { title: "赛季奖励", content: "赛季结束了！这是你赢得的全部奖励。", rewards });
  Object.assign(lastSeasonOf(player).lastSeason, { rewards, news: "to tell" });
}

function rewardsFor(score: number): proto.RewardSimpleInfo[] {
  const grade = gradeOfScore(score);
  return [itemReward(CTI_Gold, 500 * (grade + 1)), itemReward(CTI_Diamond, 20 * (grade + 1))];
}
