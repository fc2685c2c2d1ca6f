/*
 * Samples of activity windows whose rewards come at rising goals: invited players, raids, and the
 * challenges and summons of the world's boss. The entries fill protocol messages by hand and pass
 * them to openActivity, and cells gives the goals their statuses by position. The ranking sample
 * goes further: it opens the raid page, waits until the page exists, then switches its tab and
 * fills the list with made-up players.
 */
import type { Samples } from "@/dev/samples";
import { after } from "@/engine";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { ActivityRaidPveBoss } from "./ActivityRaidPveBoss";

const { AIncomplete, ACanReceive, AReceived } = proto.ActivityRewardStatus;

/** One taken, one to take, and the rest still to reach. */
const cells = (targets: readonly number[]) =>
  targets.map(
    (cnt, i) =>
      new proto.ActivityRewardStatusCell({
        cnt,
        status: [AReceived, ACanReceive][i] ?? AIncomplete,
      }),
  );

/**
 * The statuses don't follow from the names given: goal 1 is taken and goal 2 can be taken even
 * when the list is empty.
 */
const invites = (InvitedPlayers: string[]) =>
  openActivity(tab.LimitActivityID.LimitActivityID_InvitePve, {
    invitePveInfo: new proto.InvitePve({
      InvitedPlayers,
      awardStatus: cells([1, 2, 3, 5, 7, 10]).map(
        ({ cnt, status: bget }) => new proto.ActivityInvitePveHomeCell({ cnt, bget }),
      ),
    }),
  });

const raids = () =>
  openActivity(tab.LimitActivityID.LimitActivityID_RaidPveBoss, {
    RaidPveBoss: new proto.RaidPveBossData({ cnt: 5, rewardStatus: cells([1, 3, 6, 10, 15, 20]) }),
  });

const names = ["小红", "不爱吃香菜的猫", "阿强", "陪练流萤101", "月下独酌"];

async function ranking(): Promise<void> {
  await raids();
  showRanking();
}

/**
 * Tries again every 0.1 seconds while the popup is open without its page. Once the popup is gone,
 * window is empty as well and the retries end.
 */
function showRanking(): void {
  const window = openedPopup("prefab/ActivityLayer");
  const page = window?.node.getBelow(ActivityRaidPveBoss);
  // It is still being loaded.
  if (window && !page) after(0.1, showRanking);
  if (!page) return;
  page.togRanking.checked = true;
  page.onClickTab();
  // Scores fall by 70 from 500 to 220, and players 0, 2 and 4 have an alliance, so rows with and
  // without one are both seen.
  const players = names.map((roleName, i) => ({
    roleData: new proto.RankingBaseRoleData({
      roleUUID: `player ${i}`,
      roleName,
      headID: [14050, 13040, 12041, 11010, 14170][i],
      allianceName: i % 2 === 0 ? "星光学院" : "",
    }),
    score: 500 - 70 * i,
  }));
  page.ranking.show(players, 51, 40);
}

export default {
  invites: () => invites(["小红", "不爱吃香菜的猫", "阿强", "陪练流萤101", "月下独酌", "山茶"]),
  "nobody invited yet": () => invites([]),
  "the world's boss": () =>
    openActivity(tab.LimitActivityID.LimitActivityID_WorldBoss, {
      activityWorldBoss: new proto.ActivityWorldBoss({
        challengeAwardStatus: cells([1, 3, 5, 8, 12, 16]),
        summonAwardStatus: cells([1, 2, 3, 4, 5, 6]),
        curTotalChallengeTimes: 4,
        curTotalSummonTimes: 2,
      }),
    }),
  raids,
  "the ranking of raids": ranking,
} satisfies Samples;
