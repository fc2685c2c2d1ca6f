import { beforeAll, expect, test } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive } from "@/testing/client";
import { pass } from "@/testing/clock";
import { logIn } from "@/testing/player";
import { emptyScene, run, textOf } from "@/testing/stage";
import { summonCardManager } from "./SummonCardManager";

const { CTI_SummonXingshi } = proto.ConstItemID;

beforeAll(prepareClient);

const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewCardSummon_Red);

test("new heroes call whoever can pay for ten, as long as they are there", async () => {
  emptyScene();
  connect();
  logIn({ diamond: 0, items: [{ staticId: CTI_SummonXingshi, count: 10 }] });
  expect([summonCardManager.getEndTime(), isRed()]).toEqual([0, false]);
  receive(Ptl.NewCardSummonInfoRsp, { endTimestamp: getServerUtcTime() + 60 });
  expect([summonCardManager.checkIsValidity(), isRed()]).toEqual([true, true]);

  pass(61);
  expect([summonCardManager.checkIsValidity(), isRed()]).toEqual([false, false]);
  await run();
  expect(textOf("BlackTips")).toBe("活动失效");
});

test("whoever taps the sixth deck is told where it comes from", async () => {
  emptyScene();
  logIn();
  summonCardManager.onReleaseSixCardGroup();
  await run();
  expect(openedPopup("prefab/ConfirmTips")!.lblTips.text).toContain("第六个卡组");
});
