/*
 * Checks where the share button is offered and what counts as having shared. A test picks a host
 * with runInside, taps the button, stays away for some seconds, and looks at the requests, the tip
 * and the button. Hosts that report a result are judged by that message, the others by the time
 * away.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { APP_HIDDEN, APP_SHOWN, events, type MiniGame } from "@/engine";
import { shareButton } from "@/kit";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ChannelType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, sent, unread } from "@/testing/client";
import { fakeApp, runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { ManagerShareType } from "./ManagerShareType";
import type { ShareBtnModel } from "./ShareBtnModel";

const { SharedType_PVP } = tab.SharedType;

let share: ShareBtnModel;

beforeAll(prepareClient);
beforeEach(() => {
  const scene = emptyScene();
  connect();
  logIn();
  share = shareButton(scene, { x: 300, y: 300 });
  share.initData(SharedType_PVP);
});

/**
 * The button notes the time at the first event and compares it at the second, so the clock has to
 * run between them. The last tenth of a second lets a tip appear.
 */
async function leaveFor(seconds: number): Promise<void> {
  events.emit(APP_HIDDEN);
  await run(seconds);
  events.emit(APP_SHOWN);
  await run(0.1);
}

/**
 * The tip is picked at random, so the text of any row will do.
 */
const isFailureTip = () =>
  tab.Data.ShareResultTipsTable.some(({ Tips }) => Tips === textOf("BlackTips"));

const nativeBridge = fakeApp("android");

test.each([
  [false, "a browser", {}, ChannelType.ChannelType_None],
  [false, "a publisher's app", { nativeBridge }, ChannelType.ChannelType_TARN],
  [true, "WeChat", { wx: {} }, ChannelType.ChannelType_WechatGame],
  [true, "mobile QQ", { qq: { shareAppMessage() {} } }, ChannelType.ChannelType_Shouq],
  [true, "Tencent's app", { nativeBridge }, ChannelType.ChannelType_Tencent_youxuan],
])("it is %s that players can show off in %s", (can, _, programs, channel) => {
  runInside(programs, channel);
  // The game is said to be worth sharing in every case, which leaves the host to decide.
  share.offer(true);
  expect(share.node.active).toBe(can);
});

test("whoever stays away for three seconds has shared; less is too little", async () => {
  const tt: MiniGame = { shareAppMessage: ({ success }) => success?.({}) };
  runInside({ tt }, ChannelType.ChannelType_TikTok);
  // Nobody has tapped yet, so even five seconds away are no sharing.
  await leaveFor(5);
  expect(unread()).toEqual([]);
  tap("btn_share");
  expect(sent(Ptl.SharePointEventReported)).toMatchObject({
    shareType: SharedType_PVP,
    shareDesc: "pvp_share",
  });
  // Two seconds are below the limit of three: a tip appears, and the button stays for another try.
  await leaveFor(2);
  expect([isFailureTip(), share.node.active, unread()]).toEqual([true, true, []]);

  tap("btn_share");
  // Takes the report of this tap off the list before the reward request is looked for.
  sent(Ptl.SharePointEventReported);
  // Exactly three seconds are enough, since the limit itself counts.
  await leaveFor(3);
  expect(sent(Ptl.AfterSharedRewardReq).shareType).toBe(SharedType_PVP);
  expect(share.node.active).toBe(false);
  expect(ManagerShareType.getInstance().getIsShared(SharedType_PVP)).toBe(true);
});

test("where the app tells whether something was shared, only that counts", async () => {
  runInside({ nativeBridge }, ChannelType.ChannelType_Tencent_youxuan);
  tap("btn_share");
  // Long enough elsewhere, but here the return is ignored until the host's message comes.
  await leaveFor(5);
  expect(unread()).toEqual([]);
  // Any code but 0 means that nothing was shared.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWxShareResult, 2);
  await run(0.1);
  expect(isFailureTip()).toBe(true);
  expect(unread()).not.toContain("AfterSharedRewardReq");
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWxShareResult, 0);
  expect(unread()).toContain("AfterSharedRewardReq");
});
