import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ItemQuality } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { clock, emptyScene, run, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { heroIllustrateManager as manager } from "./HeroIllustrateManager";
import {
  HeroIllustrate_EnergeBoxNumber,
  HeroIllustrate_KeyNumber,
  HeroIllustrateSignStatus,
} from "./HeroIllustrateUtil";

const { HeroGiftType_Prometheus, HeroGiftType_Skynet, HeroGiftType_Treasure } = tab.HeroGiftType;
const { HeroGiftType_EnergyBox } = tab.HeroGiftType;
const { yiqian, buqian, keqian, weidao } = HeroIllustrateSignStatus;

beforeAll(prepareClient);

beforeEach(() => {
  emptyScene();
  useRows({
    HeroGiftSkynetActiveTable: [{ ID: 1 }, { ID: 2 }],
    HeroGiftTreasureAwardTable: [{ ID: 1 }, { ID: 2 }, { ID: 3 }],
    HeroGiftEnergyBoxTable: [
      { ID: 1, Quality: ItemQuality.ItemQuality_Golden },
      { ID: 2, Quality: ItemQuality.ItemQuality_White },
      { ID: 3, Quality: ItemQuality.ItemQuality_White },
    ],
  });
  logIn();
});

/** Seconds of a moment in the device's own time; the server has the same clock. */
const at = (day: number, hour = 0, minute = 0, second = 0): number =>
  new Date(2030, 4, day, hour, minute, second).getTime() / 1000;

function setTime(moment: number): void {
  clock.startOfWallClock += moment * 1000 - clock.wall();
}

const END = at(15);

/** Bought on the first of the month, to end with the fourteenth. */
const gift = (id: number, parts: Partial<proto.HeroGiftInfo> = {}) =>
  new proto.HeroGiftInfo({
    id,
    startTimestamp: at(1, 10),
    endTimestamp: END,
    prometheus: new proto.HeroGiftPrometheusInfo(),
    skynet: new proto.HeroGiftSkynetInfo(),
    treasure: new proto.HeroGiftTreasureInfo(),
    energy: new proto.HeroGiftEnergyBoxInfo(),
    ...parts,
  });

const signIn = (...signInDays: number[]) =>
  gift(HeroGiftType_Prometheus, {
    prometheus: new proto.HeroGiftPrometheusInfo({ signInDays }),
  });

test.each([
  ["a second before it", at(2) - 1, [keqian, weidao, weidao]],
  ["at midnight itself", at(2), [buqian, keqian, weidao]],
  ["two days later", at(3, 9), [buqian, buqian, keqian]],
  ["in the last second", END - 1, [buqian, buqian, buqian]],
  ["at the end", END, [weidao, weidao, weidao]],
])("a day can be signed until midnight: %s", (_, moment, statuses) => {
  setTime(at(1, 12));
  manager.setGiftList([signIn()]);
  setTime(moment);
  expect([1, 2, 3].map((day) => manager.getSignStatus(day))).toEqual(statuses);
});

test("the final reward waits for all days, in whatever order", () => {
  setTime(at(14, 12));
  const { HeroGiftLastRewardID: last } = tab.Data.GetKeyValue_ConfigTable();
  const days = Array.from({ length: last - 1 }, (_, i) => last - 1 - i);
  manager.setGiftList([signIn(...days.slice(1))]);
  expect([manager.getSignStatus(last), manager.getSignStatus(1)]).toEqual([weidao, yiqian]);
  manager.updatePrometheus({ signDay: days[0] });
  expect(manager.getSignStatus(last)).toBe(keqian);

  let wasBought = false;
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_Activity_End, () => {
    wasBought = manager.isBuy(HeroGiftType_Prometheus);
  });
  manager.updatePrometheus({ isLastReward: true });
  expect([wasBought, manager.isBuy(HeroGiftType_Prometheus)]).toEqual([true, false]);
});

test("each day brings a key and an activation, to the last second", () => {
  const treasure = new proto.HeroGiftTreasureInfo({ rewards: [2] });
  const boxes = gift(HeroGiftType_Treasure, { treasure });
  const counts = [at(1, 10), at(3, 9), END - 1, END].map((moment) => {
    setTime(moment);
    return [HeroIllustrate_KeyNumber(boxes), HeroIllustrate_EnergeBoxNumber(boxes)];
  });
  expect(counts).toEqual([
    [0, 1],
    [2, 3],
    [13, 14],
    [0, 0],
  ]);
});

test("what has ended or is emptied is for sale again", () => {
  setTime(at(2, 9));
  const taken = { rewards: [1, 2] };
  manager.setGiftList([
    signIn(1, 2),
    gift(HeroGiftType_Skynet, { skynet: new proto.HeroGiftSkynetInfo(taken) }),
    gift(HeroGiftType_Treasure, { treasure: new proto.HeroGiftTreasureInfo(taken) }),
    gift(HeroGiftType_EnergyBox, { endTimestamp: at(2, 9) }),
  ]);
  const types = [1, 2, 3, 4];
  expect(types.map((type) => manager.isBuy(type))).toEqual([true, false, true, false]);
  expect(types.map((type) => manager.getGiftRedStatus(type))).toEqual([false, false, false, false]);
  manager.updateTreasure(3);
  expect(manager.isBuy(HeroGiftType_Treasure)).toBe(false);
});

test("while all gifts run, the first one's end is noticed", async () => {
  connect();
  setTime(END - 20);
  const all = [1, 2, 3, 4].map((id) => gift(id, id === 2 ? {} : { endTimestamp: END + 1000 }));
  receive(Ptl.HeroGiftInfoRsp, { heroGifts: all.slice(1) });
  await run(40);
  expect(unread()).toEqual([]);
  setTime(END - 20);
  receive(Ptl.HeroGiftInfoRsp, { heroGifts: all });
  await run(20);
  expect(unread()).toEqual([]);
  await run(20);
  sent(Ptl.HeroGiftInfoReq);
  expect(unread()).toEqual([]);
});

test("changed items are no reason for a new list while a draw plays", async () => {
  connect();
  manager.req_Msg_HeroGiftEnergyBoxRewardReq();
  sent(Ptl.HeroGiftEnergyBoxRewardReq);
  manager.checkRed();
  expect(unread()).toEqual([]);
  const { AllReward } = proto.Msg_HeroGiftEnergyBoxRewardRsp.ErrorCode;
  receive(Ptl.HeroGiftEnergyBoxRewardRsp, { result: AllReward });
  await run();
  expect(textOf("BlackTips")).toBe("奖励已全部领取");
  manager.checkRed();
  sent(Ptl.HeroGiftInfoReq);
});

test("the energy box tells what was drawn by quality", () => {
  setTime(at(2));
  const energy = new proto.HeroGiftEnergyBoxInfo({ rewards: [3, 1] });
  manager.setGiftList([gift(HeroGiftType_EnergyBox, { energy })]);
  const { ItemQuality_White, ItemQuality_Golden } = ItemQuality;
  expect(manager.getEnergyBoxRewardsByQuality(ItemQuality_White)).toEqual([3]);
  const isEmptied = [ItemQuality_White, ItemQuality_Golden].map((quality) =>
    manager.getEnergyBoxRewardsEndByQuality(quality),
  );
  expect(isEmptied).toEqual([false, true]);
});

test("where nothing may be sold, there are no gifts", () => {
  vi.spyOn(SdkManager.Instance, "IsShowPay").mockReturnValue(false);
  runInside({ wx: { getSystemInfoSync: () => ({ platform: "ios", screenHeight: 800 }) } });
  setTime(at(1, 12));
  manager.setGiftList([signIn()]);
  expect(manager.getGiftInfo(HeroGiftType_Prometheus)).toBeUndefined();
  const dots = ReddotManager.getInstance();
  expect(dots.GetRedDotVisible(RedDotType.HeroIllustrate_Gift_Red)).toBe(false);
});
