/*
 * Offers three profiles to look at during development: one's own, a strong player's and a
 * newcomer's. Each sample logs a player in, opens the profile window and hands it a made-up record
 * directly, instead of having it load one by role ID.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { lendTitleBadges } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { profileOf } from "@/testing/profile";

/**
 * Borrows the type of profileOf's first parameter, so the samples follow when that changes.
 */
async function show(...[record]: Parameters<typeof profileOf>): Promise<void> {
  logIn({ rankData: { score: 640 } });
  lendTitleBadges();
  const profile = await openPopup("prefab/PlayerInfo", { showAction: false });
  profile?.showRecord(profileOf(record));
}

const ofAlliance = {
  allianceUUID: "1",
  allianceName: "星光学院",
  allianceScore: 21450,
  allianceLevel: 4,
  allianceIconIdx: 3,
};
/**
 * Twelve days and two hours ahead, reckoned once when the module loads, so the countdown shrinks
 * while the page stays open.
 */
const overTimesUTC = getServerUtcTime() + 12 * 86400 + 7200;

/**
 * The win rates come out as 55.14%, 53.02% and 66.67%. For the last, 2 wins of 3 give 20000 / 3,
 * rounded to 6667 and divided by 100.
 */
export default {
  "one's own": () =>
    show({
      player: { roleId: "player", roleName: "小明", indexCard: 13040, title: 101 },
      season: { curScore: 640, curMaxScore: 700, historyMaxScore: 700, overTimesUTC },
      fights: {
        fightCount: 214,
        fightWinCount: 118,
        continuousWinCount: 4,
        infiniteDefendMaxCnt: 31,
        ownCardCount: 17,
        totalCardCount: 64,
      },
      alliance: ofAlliance,
    }),
  "one of the best": () =>
    show({
      player: {
        roleName: "陪练晨星198",
        roleLevel: 58,
        indexCard: 14050,
        avatarFrame: 304,
        title: 401,
      },
      season: {
        curScore: 2970,
        curMaxScore: 3000,
        historyScore: 2450,
        historyMaxScore: 3120,
        overTimesUTC,
      },
      fights: {
        fightCount: 11204,
        fightWinCount: 5940,
        continuousWinCount: 12,
        infiniteDefendMaxCnt: 108,
        ownCardCount: 64,
        totalCardCount: 64,
      },
      alliance: ofAlliance,
    }),
  "a newcomer without title and alliance": () =>
    show({
      season: { curScore: 12, curMaxScore: 12, historyMaxScore: 12, overTimesUTC },
      fights: { fightCount: 3, fightWinCount: 2, ownCardCount: 9, totalCardCount: 64 },
    }),
} satisfies Samples;
