/*
 * Puts the season's ladder on show: the lobby at chosen scores, and the pop-ups for a changed
 * grade, for lost cups and for the end of a season. The player's data is set up first, and then
 * the screen is opened; pop-ups that need more are filled by a call on the component they return.
 */
import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/account/Role";
import { FailNotDownScore } from "@/Logic/Season/FailNotDownScore";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";

/** The lobby at a place on the ladder, `taken` being the rewards that are gone. */
const bar = (score: number, maxScore: number, taken: number[] = []) =>
  openLobby({ rankData: { score, maxScore, historyMaxScore: maxScore, gotSocreRewardId: taken } });

async function changeGrade(from: number, grade: number, score: number): Promise<void> {
  logIn({ rankData: { score } });
  const news = await openPopup("prefab/RankLevelPromote", { showAction: false });
  // The direction follows from the two grades: from 3 to 4 passes true, from 3 to 2 passes false.
  news?.playRankLevelChangeAnim(grade > from, grade);
}

const reward = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardId, rewardCount });

/**
 * Called without rewards, it sends an empty list. The long list numbers its counts by position, 40
 * * i + 1, so its seven rewards come as 1, 41, 81 and so on up to 241.
 */
async function endSeason(...seasonBoxRewards: proto.RewardSimpleInfo[]): Promise<void> {
  logIn();
  const summary = await openPopup("prefab/SeasonOver");
  const rankData = new proto.RankData({ oldScore: 715, fightId: 2 });
  const lastSeasonRank = 1284;
  summary?.initData(
    new proto.Msg_OpenRankRewardRsp({ rankData, lastSeasonRank, seasonBoxRewards }),
  );
}

export default {
  "rewards due": () => bar(215, 280),
  "a reward ahead": () => bar(160, 160, [30, 60, 100, 150]),
  "at the top": () => bar(3120, 3120),
  "back from a victory": async () => {
    // Not awaited yet: the gains of the fight are put on the role while the lobby is still
    // opening. Awaiting here would set them on a lobby that is already there.
    const lobby = bar(175, 175);
    Object.assign(Role.Instance, { FightType: proto.FightType.PvP, AddCup: 25, AddShanDian: 5 });
    await lobby;
  },
  "cups lost": async () => {
    logIn();
    // Set before the pop-up opens, so that it finds them when it loads.
    Object.assign(FailNotDownScore, { changeCup: 15, watchADTimes: 3 });
    await openPopup("prefab/FailNotDownScore");
  },
  "grade won": () => changeGrade(3, 4, 712),
  "grade lost": () => changeGrade(3, 2, 255),
  "season over": () => endSeason(reward(1, 2500), reward(2, 100)),
  "season over with much to claim": () =>
    endSeason(...[1, 2, 5, 14, 11000, 12000, 13000].map((id, i) => reward(id, 40 * i + 1))),
  "season over without a rank": () => endSeason(),
} satisfies Samples;
