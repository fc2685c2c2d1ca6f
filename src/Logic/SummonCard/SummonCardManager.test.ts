/*
 * Checks the rules of `summonCardManager` in a simulated client: server answers are fed in with
 * `receive`, time is moved by `pass`, and red dots, tips and popups are read back.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive } from "@/testing/client";
import { pass } from "@/testing/clock";
import { runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { emptyScene, run, textOf } from "@/testing/stage";
import { summonCardManager } from "./SummonCardManager";

const { CTI_SummonXingshi, CTI_ZhaoHuanXingChen } = proto.ConstItemID;

beforeAll(prepareClient);

/**
 * A function, since the dot has to be read afresh after each step.
 */
const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewCardSummon_Red);

test("new heroes call whoever can pay for ten, as long as they are there", async () => {
  emptyScene();
  connect();
  logIn({ diamond: 0, items: [{ staticId: CTI_SummonXingshi, count: 10 }] });
  // Ten stones would pay, but without pool data the end time is 0, so the dot stays off.
  expect([summonCardManager.getEndTime(), isRed()]).toEqual([0, false]);
  receive(Ptl.NewCardSummonInfoRsp, { endTimestamp: getServerUtcTime() + 60 });
  expect([summonCardManager.checkIsValidity(), isRed()]).toEqual([true, true]);

  // The pool lasts 60 seconds, so 61 is just past its end. Below, `checkIsValidity` has to be
  // called before `isRed`, as it puts the dot out itself.
  pass(61);
  expect([summonCardManager.checkIsValidity(), isRed()]).toEqual([false, false]);
  await run();
  expect(textOf("BlackTips")).toBe("活动失效");
});

test("star dust calls only where the star members' summons are open", () => {
  connect();
  logIn({
    rankData: { historyMaxScore: 5000 },
    items: [{ staticId: CTI_ZhaoHuanXingChen, count: 100 }],
  });
  let isRed = false;
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_StarVipSummonCardRed, (red) => {
    isRed = red;
  });
  // Returns the last value heard, so the message must arrive within `receive`.
  const tell = () => {
    receive(Ptl.StarVipSummonCardInfoRsp, { endTimestamp: getServerUtcTime() + 60 });
    return isRed;
  };
  expect(tell()).toBe(true);
  // Dust and deadline stay good; only paying is shut off, on iOS here, and that closes the star
  // summons.
  vi.spyOn(SdkManager.Instance, "IsShowPay").mockReturnValue(false);
  runInside({ wx: { getSystemInfoSync: () => ({ platform: "ios", screenHeight: 800 }) } });
  expect(tell()).toBe(false);
});

test("whoever taps the sixth deck is told where it comes from", async () => {
  emptyScene();
  logIn();
  summonCardManager.onReleaseSixCardGroup();
  // The dialog is looked up only after `run` has let it open.
  await run();
  expect(openedPopup("prefab/ConfirmTips")!.lblTips.text).toContain("第六个卡组");
});
