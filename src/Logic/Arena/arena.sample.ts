/*
 * Opens arena popups filled with made-up data, so that each state can be looked at. An entry logs
 * a player in, opens a popup and, where the popup waits for an answer, either hands it one
 * directly or pushes the local message that would follow it. Most entries share enter, which
 * prepares both the player and the manager.
 */
import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { RewardType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { fighter } from "@/testing/fight";
import { lendTitleBadges } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import { arenaContestManager } from "./arenaContestManager";

const { Succeed: result } = proto.CommonErrorCode;

/**
 * Names and heads belong together index by index. Both hold five, which the % 5 in summary relies
 * on.
 */
const names = ["陪练海棠178", "小红", "不爱吃香菜的猫", "阿强", "陪练流萤101"];
const heads = [14050, 13040, 12041, 11010, 14170];

/**
 * Meant for 0 to 4, and each step up is a stronger opponent: 0 gives rank 98 with 1020 points, 4
 * gives rank 54 with 1460. Only even indexes have an alliance name, so both kinds of row are seen.
 */
function opponent(i: number): proto.ArenaContestHomeItem {
  const { deckData, lordData } = fighter();
  return new proto.ArenaContestHomeItem({
    roleId: `player ${i}`,
    name: names[i],
    headIcon: heads[i],
    avatarFrame: 302,
    deckData,
    lordData,
    title: [0, 401, 102, 0, 201][i],
    curRank: 98 - 11 * i,
    curScore: 1020 + 110 * i,
    allianceName: i % 2 === 0 ? "星光学院" : "",
    allianceIcon: i,
  });
}

/**
 * Names and heads start over after five, so the ranking can ask for twelve players. From index 3
 * on, frame and title fall back to 302 and 0. Indexes divisible by 3 get no alliance name.
 */
const summary = (i: number) =>
  new proto.RankingBaseRoleData({
    roleUUID: `player ${i}`,
    roleName: names[i % 5],
    headID: heads[i % 5],
    avatarFrame: [304, 303, 303][i] ?? 302,
    titleID: [401, 0, 102][i] ?? 0,
    allianceName: i % 3 ? "月下茶会" : "",
    allianceIconIdx: i,
  });

/** Five fights a day, of which some are left. */
function enter(availCnt = 3): void {
  logIn({
    diamond: 60,
    defendDeckData: fighter().deckData,
    defendLordData: fighter().lordData,
    items: [{ staticId: proto.ConstItemID.CTI_ArenaCoin, count: 45 }],
  });
  lendTitleBadges();
  // Read after logIn, because the view finds the player's own row by this id.
  const { id: roleId } = Role.Instance.RoleData;
  const own = new proto.ArenaContestHomeItem({ roleId, curRank: 109, curScore: 930 });
  // Stored in the manager as if the server had answered. With refreshTime 20 seconds ahead, the
  // refresh button starts out counting down.
  arenaContestManager.setBaseInfo(
    new proto.Msg_ArenaContestHomeRsp({
      result,
      availCnt,
      buyCnt: 1,
      refreshTime: getServerUtcTime() + 20,
      list: [own, ...names.map((_, i) => opponent(i))],
    }),
  );
  arenaContestManager.selfScore = 930;
}

/**
 * The argument is the name of the popup's own method, so one body serves four samples.
 */
async function rewards(
  fill: "setList_ex" | "setListDST" | "setLegendList" | "setAllianceRankList",
) {
  // Each row begins right after the one before: the ends 1, 2, 3, 10 and 50 give the ranges 1, 2,
  // 3, 4-10 and 11-50. The counts fall from 60 and 1000 in the first row to 20 and 400 in the
  // last.
  const rows = [1, 2, 3, 10, 50].map((EndRank, i, all) => ({
    ID: i + 1,
    FromRank: (all[i - 1] ?? 0) + 1,
    EndRank,
    RewardTypeArr: [RewardType.RewardType_ItemType, RewardType.RewardType_ItemType],
    RewardIDArr: [2, 1],
    RewardCountArr: [60 - 10 * i, 1000 - 150 * i],
  }));
  useRows({
    RaidPveBossActivitytWeeklyRankReward: rows,
    LimitActivityLegendGameRankReward: rows,
    AllianceStudyRankTable: rows,
  });
  logIn();
  (await openPopup("prefab/ArenaContestRewardViewNode"))?.[fill]();
}

export default {
  home: async () => {
    enter();
    await openPopup("prefab/ArenaContestViewNode");
    // Opening only sends the request; this message makes the view draw what enter has stored.
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_ArenaContestHomeRsp);
  },
  "before the fight": async () => {
    enter();
    // Ranks 5, 6 and 7 get 1300, 1260 and 1220 points, so the order by rank is also the order by
    // score.
    const list = [5, 6, 7].map(
      (i) =>
        new proto.ArenaContestFightItem({ rank: i, roleInfo: summary(i), score: 1500 - 40 * i }),
    );
    const look = await openPopup("prefab/ArenaContestFightListNode");
    look?.setView(new proto.Msg_ArenaContestGetFightListRsp({ roleName: names[2], list }));
  },
  climbed: async () => {
    enter();
    (await openPopup("prefab/ArenaContestUpTipNode"))?.setView(109, 87);
  },
  "more fights": async () => {
    // No fights are left here, the case in which a player would want to buy more.
    enter(0);
    await openPopup("prefab/ArenaContestBuyCntNode");
  },
  defence: async () => {
    enter();
    await openPopup("prefab/ArenaContestSetDefencePop");
  },
  "no defence yet": async () => {
    // Logs in without the defence deck that enter would provide.
    logIn();
    await openPopup("prefab/ArenaContestSetDefencePop");
  },
  "ready-made defences": async () => {
    // The player owns just the cards and the lord of the first ready-made deck. With an empty
    // table, a single item with id 0 would remain.
    const [whole] = tab.Data.DelegateRobot;
    const ids = [...(whole?.CardID ?? []), whole?.LordID ?? 0];
    logIn({ items: ids.map((staticId) => ({ staticId, level: 3 })) });
    await openPopup("prefab/ArenaContestSetDefenceNode");
  },
  log: async () => {
    enter();
    const view = await openPopup("prefab/ArenaContestLogViewNode");
    const list = [true, false, true, false].map((IsWin, i) => {
      // summary(4) takes part in each fight, attacking in rows 0 and 2 and defending in rows 1 and
      // 3.
      const [atk, defend] = i % 2 ? [summary(i), summary(4)] : [summary(4), summary(i)];
      // The first fight was 300 seconds ago, and each further one lies 5000 seconds earlier.
      return new proto.ArenaContestFightLogItem({
        time: getServerUtcTime() - 300 - 5000 * i,
        IsWin,
        lastScore: 900,
        curScore: 926,
        atkName: atk.roleName,
        atkHeadIcon: atk.headID,
        atkAllianceName: atk.allianceName,
        defendName: defend.roleName,
        defendHeadIcon: defend.headID,
        defendAllianceIcon: 3,
        defendAllianceName: defend.allianceName,
        atkAvatarFrameId: 302,
      });
    });
    view?.setFights(new proto.Msg_ArenaContestFightLogRsp({ result, list }));
  },
  ranking: async () => {
    enter();
    const view = await openPopup("prefab/ArenaContestRankViewNode");
    // Scores fall by 33 a row, from 2400 to 2037.
    const list = Array.from(
      { length: 12 },
      (_, i) =>
        new proto.ArenaContestRankingOfRoleData({ roleData: summary(i), score: 2400 - 33 * i }),
    );
    view?.setPlayers(new proto.Msg_ArenaContestRankRsp({ result, list, rankNum: 109 }));
  },
  rewards: async () => {
    enter();
    (await openPopup("prefab/ArenaContestRewardViewNode"))?.setList_ARenaContestRewardView();
  },
  "rewards of the raid": () => rewards("setList_ex"),
  "rewards of the battle of many": () => rewards("setListDST"),
  "rewards of legends": () => rewards("setLegendList"),
  "rewards of alliance studies": () => rewards("setAllianceRankList"),
  shop: async () => {
    enter();
    const shop = await openPopup("prefab/ArenaContestShopNode");
    // Goods come from the table, with one exception made by hand: the good with id 3 has its whole
    // MaxCount used up, so it can be compared with untouched ones.
    const list = tab.Data.ArenaContestShop.map(
      (row) =>
        new proto.ArenaContestShopInfo({
          id: row.ID,
          price: row.Price,
          maxCnt: row.MaxCount,
          onlyonce: row.OnlyOnce,
          curCnt: row.ID === 3 ? row.MaxCount : 0,
          rewards: [
            new proto.RewardSimpleInfo({
              rewardId: row.RewardID,
              rewardType: row.RewardType,
              rewardCount: row.RewardCount,
            }),
          ],
        }),
    );
    // 30,000 seconds are 8 hours and 20 minutes, enough for the countdown to show hours.
    const refreshTime = getServerUtcTime() + 30_000;
    shop?.setGoods(new proto.Msg_ArenaContestShopInfoRsp({ result, list, refreshTime }));
  },
  "before a purchase": async () => {
    enter();
    const rewards = [new proto.RewardSimpleInfo({ rewardId: 1003, rewardCount: 1 })];
    // The callback is empty, so agreeing only closes the popup.
    const question = await openPopup("prefab/ArenaContestShop_BuyConfirm");
    question?.setView(new proto.ArenaContestShopInfo({ rewards, price: 600 }), () => {});
  },
} satisfies Samples;
