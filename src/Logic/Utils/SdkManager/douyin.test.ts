/*
 * Puts a fake `tt` object in the place of the host and drives payment, login, recording and
 * adverts through `SdkManager`. Each test hands over just the host functions it needs, then plays
 * the host by calling the callbacks or listeners that the client gave it. What the client did is
 * read from its messages to the server, the running scene or the recorded calls. Every test starts
 * with an empty scene, a connection and a player logged in.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { type MiniGame, runningScene } from "@/engine";
import { LoginData } from "@/Logic/Login/LoginData";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { ChannelType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { FakeVideo, runInside } from "@/testing/hosts";
import { logIn } from "@/testing/player";
import { emptyScene, run } from "@/testing/stage";
import { SdkManager } from "../SdkManager";

/* The client inside the Douyin host, as far as a stand-in can tell. */

const { ByteDance } = proto.GamePublishChannelType;
const SMALL_DIAMONDS = 1001;
const sdk = SdkManager.Instance;

/**
 * `tt` is spread last, so a test may replace the system information too.
 */
const runInDouyin = (tt: MiniGame, platform = "android") => {
  const system = { getSystemInfoSync: () => ({ platform, screenHeight: 0 }) };
  runInside({ tt: { ...system, ...tt } }, ChannelType.ChannelType_TikTok, true);
};

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
  // A payment is reported at once only if the order's buyer is the role now logged in.
  logIn();
});

test("the host takes the money, but for iOS", () => {
  const payments: unknown[] = [];
  const host: MiniGame = {
    requestGamePayment({ customId, zoneId, extraInfo, success }) {
      payments.push({ customId, zoneId, extraInfo });
      success?.({});
    },
  };
  // The part of the uid after the first underscore becomes the `openid`: "1_abc" gives "abc".
  Object.assign(LoginData.Instance, { uid: "1_abc", loginGroup: "3" });
  for (const platform of ["ios", "android"]) {
    runInDouyin(host, platform);
    // The server's answer opens the order and starts the payment at the host; nobody taps anything
    // here.
    receive(Ptl.PayStartRsp, { rechargeID: SMALL_DIAMONDS, orderID: "77" });
  }
  const extraInfo = '{"openid":"abc","svc_group":"3","price":6,"order_id":"77"}';
  // One payment for two orders: on iOS the player is refused before the host is asked.
  expect(payments).toEqual([{ customId: "77", zoneId: "3", extraInfo }]);
  expect(sent(Ptl.PayEndReq)).toMatchObject({ orderID: "77", dev: false, type: ByteDance });
  expect(unread()).toEqual([]);
});

test("who isn't logged in to the host any more has to log in before buying", async () => {
  runInDouyin({ checkSession: ({ success }) => success?.({}) });
  sdk.sendPayStartMsg(SMALL_DIAMONDS);
  expect(sent(Ptl.PayStartReq).type).toBe(ByteDance);
  await run(1.1);
  // The same purchase, but now the host says that its session has ended: no order goes out, and
  // the login scene comes instead.
  runInDouyin({ checkSession: ({ fail }) => fail?.({}) });
  sdk.sendPayStartMsg(SMALL_DIAMONDS);
  await run();
  expect(unread()).toEqual([]);
  expect(runningScene()?.name).toBe("LoginScene");
});

test("a recording that was interrupted is no good, the next one is", () => {
  const listeners: Record<string, (result: { videoPath: string }) => void> = {};
  const listenFor = (name: string) => (listener: (typeof listeners)[string]) => {
    listeners[name] = listener;
  };
  const idle = () => {};
  const recorder = {
    start: idle,
    // Answers within the call, so the path can be read right after `StopRecoreVideo`.
    stop: () => listeners.stopped?.({ videoPath: "video" }),
    pause: idle,
    resume: idle,
    onStop: listenFor("stopped"),
    onError: idle,
    onInterruptionBegin: listenFor("interrupted"),
    onInterruptionEnd: listenFor("resumed"),
  };
  runInDouyin({ getGameRecorderManager: () => recorder });
  sdk.initShare();
  sdk.BeginRecoreVideo();
  const flags = [sdk.getRecoreVideoFlag()];
  for (const event of ["interrupted", "resumed"]) {
    listeners[event]?.({ videoPath: "" });
    flags.push(sdk.getRecoreVideoFlag());
  }
  sdk.StopRecoreVideo();
  // 1 while recording, -1 from the interruption on, even after it ends, and 2 once stopped.
  expect([...flags, sdk.getRecoreVideoFlag()]).toEqual([1, -1, -1, 2]);
  expect(sdk.GetRecoreVideoPath()).toBe("video");
});

test("an advert that can't be shown leaves the connection alone", async () => {
  const video = new FakeVideo();
  runInDouyin({ createRewardedVideoAd: () => video });
  const heard: unknown[] = [];
  const show = () =>
    sdk.ShowAd(
      tab.AdvertPosType.AdvertPosType_DevilBox,
      (error) => heard.push(error?.message ?? "shown"),
      () => {},
    );
  // The first advert fails by its promise alone, which is only logged, so `heard` gets nothing
  // from it.
  video.isLoaded = false;
  show();
  await run(1);
  // A promise that never settles never reaches the `finally` that hides the spinner; only the
  // error listener can do it.
  video.show = () => new Promise(() => {});
  show();
  await run(1);
  video.fail({ errCode: 120002 });
  // Gives a spinner left up the time to harm the connection, which the last line then tries out.
  await run(16);
  expect(heard).toEqual(["ad error"]);
  expect(() => receive(Ptl.SyncRoleGold)).not.toThrow();
});
