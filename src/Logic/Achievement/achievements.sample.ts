/*
 * Sets up the achievements pop-up in several states for a look at it. Each sample logs in, opens
 * the pop-up and hands the manager a made-up answer, as if the server had sent it. The board's
 * twenty players are shared by all of them.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { lendTitleBadges } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import type { AchievementViewNode } from "./AchievementViewNode";
import { achieventManager } from "./achieventManager";

const heads = [14050, 13090, 12050, 11010, 13050];

/**
 * Already sorted as a board is: from 5940 victories down to 1950, in steps of 210. Heads, frames,
 * titles and alliances repeat at different intervals, so that the rows differ; every fourth player
 * has no alliance.
 */
const players = Array.from({ length: 20 }, (_, i) => ({
  pvpWinCount: 5940 - 210 * i,
  roleBaseData: new proto.RankingBaseRoleData({
    roleUUID: `player ${i}`,
    roleName: `陪练晨星${199 - i}`,
    headID: heads[i % heads.length],
    avatarFrame: 301 + (i % 4),
    titleID: [401, 402, 403, 107, 104, 0][i % 6],
    ...(i % 4 < 3 && { allianceName: "星光学院", allianceIconIdx: i % 12 }),
  }),
}));

async function show(
  winCount: number,
  { claimed = [], roleRank = 0 }: { claimed?: number[]; roleRank?: number } = {},
): Promise<AchievementViewNode | null> {
  logIn();
  lendTitleBadges();
  const view = await openPopup("prefab/AchievementViewNode", { showAction: false });
  achieventManager.req_Msg_GetAchievementInfoReq();
  // Without a rank given, it stays 0, and the view looks for the player in the list instead.
  achieventManager.onInfo(
    new proto.Msg_GetAchievementInfoRsp({
      isWithRankInfo: true,
      haveAwardAchievements: claimed,
      fightAchievement: new proto.AchievementFightInfo({ winCount, roleRank, ranklist: players }),
      levelAchievement: new proto.AchievementLevelInfo({ roleLv: 5 }),
    }),
  );
  return view;
}

/**
 * Ids count from 1: 3 gives [1, 2, 3].
 */
const firstSteps = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

export default {
  "some steps to claim": () => show(95, { claimed: firstSteps(5), roleRank: 312 }),
  "nothing reached yet": () => show(4),
  "battles of many": async () => {
    const view = await show(95);
    if (!view) return;
    // Dividing by 30 keeps whole numbers, 198 down to 65, in steps of 7.
    const ranklist = players.map(
      ({ roleBaseData, pvpWinCount }) =>
        new proto.AchievementTaoShaRankCell({ roleBaseData, top1Count: pvpWinCount / 30 }),
    );
    const taoshaAchievement = new proto.AchievementTaoShaInfo({ top1Count: 2, ranklist });
    achieventManager.onInfo(
      new proto.Msg_GetAchievementInfoRsp({ isWithRankInfo: true, taoshaAchievement }),
    );
    // It opens with its first tab.
    view.scheduleOnce(() => {
      view.tog_dts.checked = true;
      view.onSelectTog();
    });
  },
  "all claimed": () => show(5400, { claimed: firstSteps(200), roleRank: 3 }),
} satisfies Samples;
