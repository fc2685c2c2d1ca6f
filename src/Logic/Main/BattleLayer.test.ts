/*
 * Opens the whole lobby against a test connection and watches the home page from outside. One test
 * compares the names of the requests sent, one the scores handed to WeChat's cloud storage, and
 * one the animations that the hero begins. Each test gets a fresh connection first.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { setLocalData } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ChannelType } from "@/Table/enums";
import { connect, prepareClient, unread } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { openLobby } from "@/testing/lobby";
import { run } from "@/testing/stage";
import { BattleLayer } from "./BattleLayer";

beforeAll(prepareClient);
beforeEach(connect);

/** What the page shows of others' doings and of today. */
const shown = [
  "AdCouponInfoReq",
  "BossBoxInfoReq",
  "GetContinuousWinBoxRewardStatusReq",
  "GetDTSBoxRewardStatusReq",
  "GetFirstRechargeLoginRewardInfoReq",
  "GetLimitedTimeGiftDataReq",
  "GetPeakMatchInfoReq",
  "GetPveStatusReq",
  "GetPvpRankListLikesInfoReq",
  "HeroGiftInfoReq",
  "HeroIllustrateInfoReq",
  "HeroLoadTaskListReq",
  "LimitActivityReq",
  "LiveRoomListReq",
  "OpenRankRewardReq",
  "OverBagGiftReq",
  "QueryAllianceInfoReq",
  "SearchSpringFestivalInfoReq",
  "SharedGameReq",
  "TaskInfoReq",
];

test("the page asks for all that it shows: at the start, after a lost line, and at midnight", async () => {
  runInside({ wx: {} }, ChannelType.ChannelType_WechatGame);
  const allianceData = new proto.RoleAllianceData({ allianceID: "a1" });
  await openLobby({ allianceData, rankData: { historyMaxScore: 99999 } });
  await run();
  // Counts the requests already looked at, so that each call of `asked` returns just the newer
  // ones: after a first call that found 30, the next starts at index 30.
  let seen = 0;
  const asked = () => {
    const requests = unread().slice(seen);
    seen += requests.length;
    return requests;
  };
  expect(asked()).toEqual(expect.arrayContaining([...shown, "DailyShareInviteReq"]));
  for (const event of [LOCAL_MESSAGE.LocalMsg_Reconnect, LOCAL_MESSAGE.LocalMsg_NewDay] as const) {
    Net.pushLoaclMessage(event);
    const again = asked();
    // Further requests may be among them here. The comparison below is strict, though: it sorts
    // what was asked, so `shown` has to stay in alphabetical order and free of duplicates.
    expect(again).toEqual(expect.arrayContaining([...shown, "GetSeasonSignInInfoReq"]));
    // Nothing is asked for twice.
    expect(again.filter((name) => shown.includes(name)).sort()).toEqual(shown);
  }
});

test("friends on WeChat hear of scores that no fight has told them yet", async () => {
  const told: unknown[] = [];
  const wx = {
    setUserCloudStorage: ({ KVDataList }: { KVDataList: readonly { key: string }[] }) => {
      told.push(...KVDataList.map(({ key }) => key));
    },
  };
  runInside({ wx }, ChannelType.ChannelType_WechatGame);
  await openLobby();
  expect(told).toEqual(["pvpRanking", "pveRanking"]);
  // Marks the score of fights against players as told already, so the second lobby hands over only
  // the other one.
  setLocalData("player_pvp_rank", "true");
  await openLobby();
  // Skips the two keys that the first lobby told.
  expect(told.slice(2)).toEqual(["pveRanking"]);
});

test("the hero moves smoothly, and isn't disturbed when the player's look comes anew", async () => {
  await openLobby();
  const { body } = BattleLayer.instance!.portrait;
  expect(body.realTime).toBe(true);
  const begun: string[] = [];
  // Hooked in only after the lobby has opened, so the hero's first animation isn't counted. The
  // first message then changes nothing and begins nothing; the second follows a new `showCardID`
  // and begins "idle" once.
  body.whenStarted = (animation) => begun.push(animation);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame);
  expect(begun).toEqual([]);
  Role.Instance.RoleData.showCardID = 14092;
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeHeadFrame);
  expect(begun).toEqual(["idle"]);
});
