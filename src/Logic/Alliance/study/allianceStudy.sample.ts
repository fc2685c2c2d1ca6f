/*
 * Provides sample scenes of the alliance study: its page, its popups and a sheet of all its
 * pictures. Except for that sheet, each scene first calls study, which logs a player in and fills
 * the manager, because page and popups read their data from there. Cards and ranking, which a
 * popup would get from the server, are passed in through showPool and showRanking.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { panel, picture } from "@/kit";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { AllianceStudyManager } from "./AllianceStudyManager";
import { studyPage } from "./studyPage.part";

/**
 * In seconds, to be added to the server time.
 */
const DAY = 86_400;
const names = ["薄荷糖守塔人", "小红", "陪练海棠1234", "Luna77", "守夜人阿福"];

const reward = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardId, rewardCount });

/** So many cards, of which some are drawn. */
const pool = (cards: number) =>
  Array.from({ length: cards }, (_, i) => {
    // Every third card is drawn: in a pool of 12 these are 0, 3, 6 and 9. The others are left at
    // the message's defaults.
    if (i % 3 !== 0) return new proto.AllianceStudyWeekReward();
    // The division comes out whole, as i is a multiple of 3 here; card 3 gets the second name, and
    // after the fifth name the first returns.
    const roleName = names[(i / 3) % names.length]!;
    // Card 3, for instance, holds 200 of reward 2, and card 6 holds 350 of reward 1.
    return new proto.AllianceStudyWeekReward({
      roleId: `member${i}`,
      status: 1,
      rewards: [reward(1 + (i % 2), 50 * (i + 1))],
      roleData: new proto.AllianceStudyWeekRole({ roleName }),
    });
  });

/**
 * Each entry is task id, score and state. The states come mixed on purpose of the popup's sorting,
 * which has to bring them into order.
 */
const tasks = () =>
  [
    [11, 2, 0],
    [23, 1, 1],
    [34, 25, 0],
    [40, 1, 2],
    [66, 12, 0],
  ].map(
    ([taskId, score, state], i) =>
      new proto.AllianceStudyTask({ taskId, score, state, UUId: `task${i}` }),
  );

/**
 * The argument overrides parts of the role's data, as it is spread after the defaults. The items
 * matter to the exchange: 214 is in the bag, 212 is not.
 */
function study(role: Partial<proto.AllianceStudyRoleData> = {}): void {
  logIn({
    items: [
      { staticId: 201, count: 14 },
      { staticId: 202, count: 3 },
      { staticId: 211, count: 2 },
      { staticId: 213, count: 1 },
      { staticId: 214, count: 1 },
      { staticId: 218, count: 5 },
    ],
  });
  // Replaces the whole data, so nothing from an earlier scene remains. The week ends 2.4 days on,
  // which is 207,360 seconds.
  AllianceStudyManager.getInstance().allianceStudyData = new proto.Msg_AllianceStudyRoleGetInfoRsp({
    commonData: new proto.AllianceStudyCommonData({
      seasonId: 1,
      phaseId: 4,
      phaseVal: 320,
      lastWeekPhaseId: 6,
      overTime: getServerUtcTime() + 2.4 * DAY,
      lastWeekPlayers: ["player"],
      lastWeekRewards: pool(12),
    }),
    roleData: new proto.AllianceStudyRoleData({
      todayBossId: 4,
      todayPoint: 64,
      todayReward: reward(2, 20),
      todayTaskList: tasks(),
      ...role,
    }),
  });
}

/**
 * Needs study to have run, as the page is built over the manager's data.
 */
function page(scene: Node): void {
  const sheet = panel(scene, { edges: { left: 8, right: 8, top: 140, bottom: 116 } });
  const place = { left: 0, right: 0, top: 116, bottom: 12 };
  studyPage(sheet, place).node.active = true;
}

/**
 * Four alliances, already in falling order: the first has 31,200 points and phase 9, the second
 * 27,100 and phase 7, the last 18,900 and phase 3.
 */
const alliances = () =>
  ["星光守望者", "月下茶会", "铁塔联盟", "Cloud9"].map((name, i) => {
    const rankData = new proto.RankingOfAllianceData({
      allianceID: `a${i}`,
      name,
      icon: 3 * i,
      level: 6 - i,
      numberOfMember: 18 - 3 * i,
      score: 31_200 - 4100 * i,
    });
    // The alliance's data sits two levels deep, in a rankData within a rankData.
    return new proto.AllianceStudyRankingInfo({
      rankData: new proto.AllianceStudyRankData({ rankData }),
      phaseId: 9 - 2 * i,
    });
  });

/** In the view of whoever offers something, or of whoever takes it. */
async function exchange(viewType: number): Promise<void> {
  study();
  const popup = await openPopup("prefab/newAlliance/NewAllianceStudyChange");
  // The offering view wants 212 and has nothing picked yet. The taking view gives 214, of which
  // the player has one, and gets 217.
  const [needItemId, getItemId] = viewType === 0 ? [212, 0] : [214, 217];
  // The fields go in once the popup exists and must be there before its start runs, as that is
  // where they are read.
  if (popup) Object.assign(popup, { viewType, needItemId, getItemId });
}

export default {
  "in the middle of the week": (scene) => {
    study();
    page(scene);
  },
  "the day's work is done": (scene) => {
    // Full points and a reward status of 1 replace the defaults of 64 points and no status.
    study({ todayBossId: 2, todayPoint: 100, todayRewardStatus: 1 });
    page(scene);
  },
  tasks: async () => {
    study();
    await openPopup("prefab/newAlliance/NewAllianceStudyTask");
  },
  "a stage's rewards": async () => {
    study();
    await openPopup("prefab/newAlliance/NewAllianceStudyStage");
  },
  "last week's cards": async () => {
    study();
    (await openPopup("prefab/newAlliance/NewAllianceStudyAward"))?.showPool(pool(12));
  },
  ranking: async () => {
    study();
    (await openPopup("prefab/newAlliance/NewAllianceStudyRank"))?.showRanking(alliances());
  },
  "the ranking's rewards": async () => {
    study();
    (await openPopup("prefab/ArenaContestRewardViewNode"))?.setAllianceRankList();
  },
  "offering a material": () => exchange(0),
  "taking another's offer": () => exchange(1),
  "all stages and materials": (scene) => {
    // Stage pictures first, then the bosses' materials; an item that the table lacks leaves an
    // empty path, so the others keep their places.
    const paths = [
      ...tab.Data.AllianceStudyLevelTable.map(({ StudyRewardIcon }) => StudyRewardIcon),
      ...tab.Data.AllianceStudyBossTable.map(
        ({ NeedItem }) => tab.Data.ItemTableByID.getValue(NeedItem)?.Icon ?? "",
      ),
    ];
    // Five to a row, filled downwards: picture 7 is the third of the second row, at x 320 and y
    // 770.
    for (const [i, path] of paths.entries())
      picture(scene, path, {
        x: 90 + 115 * (i % 5),
        y: 900 - 130 * Math.floor(i / 5),
        width: 108,
        height: 108,
      });
  },
} satisfies Samples;
