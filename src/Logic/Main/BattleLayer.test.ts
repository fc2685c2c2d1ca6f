import { beforeAll, beforeEach, expect, test } from "vitest";
import { setLocalData } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ChannelType } from "@/Table/enums";
import { connect, prepareClient, unread } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { openLobby } from "@/testing/lobby";
import { run } from "@/testing/stage";

beforeAll(prepareClient);
beforeEach(connect);

/** What the page asks for while something happens. */
async function asked(happen: () => unknown): Promise<string[]> {
  const before = unread().length;
  await happen();
  return unread().slice(before);
}

const plan = [
  "GetRaidPveBossInfoReq",
  "TaskInfoReq",
  "BossBoxInfoReq",
  "SharedGameReq",
  "LimitActivityReq",
  "GetPveStatusReq",
  "HeroLoadTaskListReq",
  "OverBagGiftReq",
  "GetLimitedTimeGiftDataReq",
  "LiveRoomListReq",
  "GetContinuousWinBoxRewardStatusReq",
  "GetDTSBoxRewardStatusReq",
];

test("the page asks for all that it shows, then how the season stands", async () => {
  const allianceData = new proto.RoleAllianceData({ allianceID: "a1" });
  await openLobby({ allianceData, rankData: { historyMaxScore: 320 } });
  const atStart = [...plan, "OpenRankRewardReq", "QueryAllianceInfoReq"];
  expect((await asked(run)).filter((name) => atStart.includes(name))).toEqual(atStart);

  const reconnect = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  const again = await asked(reconnect);
  expect(again.filter((name) => atStart.includes(name))).toEqual([
    "QueryAllianceInfoReq",
    ...plan,
    "OpenRankRewardReq",
  ]);
  // A phone that slept over midnight doesn't hear of the new day.
  const ofToday = ["HeroIllustrateInfoReq", "HeroGiftInfoReq", "GetSeasonSignInInfoReq"];
  expect(again).toEqual(expect.arrayContaining(ofToday));
});

test("a new day brings new gifts, fights and rewards", async () => {
  await openLobby({ rankData: { historyMaxScore: 99999 } });
  await run();
  const news = [
    "SearchSpringFestivalInfoReq",
    "OverBagGiftReq",
    "GetLimitedTimeGiftDataReq",
    "GetPveStatusReq",
    "GetPvpRankListLikesInfoReq",
    "LimitActivityReq",
    "GetContinuousWinBoxRewardStatusReq",
    "GetDTSBoxRewardStatusReq",
    "GetPeakMatchInfoReq",
    "PeakMatchMarketInfoReq",
    "HeroIllustrateInfoReq",
    "HeroGiftInfoReq",
    "AdCouponInfoReq",
    "GetSeasonSignInInfoReq",
  ];
  const requests = await asked(() => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay));
  expect(requests.filter((name) => news.includes(name))).toEqual(news);
});

test("on WeChat, a new day forgets who came by the player's card yesterday", async () => {
  runInside({ wx: {} }, ChannelType.ChannelType_WechatGame);
  await openLobby();
  await run();
  const requests = await asked(() => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay));
  expect(requests).toContain("DailyShareInviteReq");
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
  setLocalData("player_pvp_rank", "true");
  await openLobby();
  expect(told.slice(2)).toEqual(["pveRanking"]);
});
