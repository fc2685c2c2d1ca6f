/*
 * Checks what reaches the analytics client and what reaches an installed app instead. The stub
 * client writes into `heard`, while the fake app keeps its own `calls`, and each test compares
 * what was recorded. A client has to be in place through `runInside` before `new Analytics()`,
 * since the constructor is what picks it up.
 */
import { beforeEach, expect, test } from "vitest";
import type { AnalyticsClient, MiniGame } from "@/engine";
import { fakeApp, runInside } from "@/testing/hosts";
import { expectError } from "@/testing/stage";
import { Analytics, CAEvtID, CAEvtName } from "./Analytics";

const { EventTracking } = CAEvtID;

/** What the analytics client heard. */
let heard: unknown[][];

/**
 * Gives a stub method that records its report's name followed by its arguments, so one comparison
 * covers both.
 */
const note =
  (report: string) =>
  (...values: unknown[]) =>
    heard.push([report, ...values]);

const analyticsClient: AnalyticsClient = {
  init: note("init"),
  eventStarted: note("started"),
  eventSucceeded: note("succeeded"),
  eventFailed: note("failed"),
  eventCancelled: note("cancelled"),
  loginStarted: note("login started"),
  loginSucceeded: note("login succeeded"),
  loginFailed: note("login failed"),
};

beforeEach(() => {
  // `note` reads the variable anew at each call, so the one shared stub writes into the new list.
  heard = [];
});

test("events go out with the channel, by name alone or with more", () => {
  runInside({ analyticsClient });
  const analytics = new Analytics();
  analytics.EventStart(EventTracking, CAEvtName.AdShow);
  // The host changes under the same `analytics`: the channel is worked out for each event, not
  // once in the constructor.
  runInside({ analyticsClient, wx: {} });
  analytics.EventFailed(EventTracking, { name: CAEvtName.Guide, guide_id: "7" }, "lost");
  expect(heard).toEqual([
    ["started", "evt_tracking", { name: "ad_show", channel: "tiktok" }],
    ["failed", "evt_tracking", { name: "guide", guide_id: "7", channel: "wechat" }, "lost"],
  ]);
});

test("an Android app reports by itself, one for iOS not at all", () => {
  for (const system of ["android", "ios"] as const) {
    const app = fakeApp(system);
    runInside({ analyticsClient, nativeBridge: app });
    const analytics = new Analytics();
    analytics.EventSuccess(EventTracking, CAEvtName.ClickShop);
    analytics.LoginSuccess({ age: 20, sex: 1, userID: "u1", channel: "store" });
    const text = "Ljava/lang/String;";
    const expected = [
      ["AnalyticsEventSuccess", `(${text}${text})V`, "evt_tracking", '{"name":"click_shop"}'],
      ["AnalyticsLoginSuccess", `(II${text}${text})V`, 20, 1, "u1", "store"],
    ];
    // The first value of each call, the package name, is left out of the comparison.
    expect(app.calls.map(([, ...call]) => call)).toEqual(system === "android" ? expected : []);
  }
  // `heard` isn't emptied between the two rounds, so this covers both systems.
  expect(heard).toEqual([]);
});

test("the store is the host's own, unless one is given", () => {
  const on = (platform: string): MiniGame => ({
    getSystemInfoSync: () => ({ platform, screenHeight: 0 }),
  });
  const init = (storeID = "") =>
    new Analytics().Init({ appID: "app", version: "1", storeID, engine: "e" });
  const hosts = [
    { wx: on("ios") },
    { wx: on("windows") },
    { tt: on("android") },
    {},
    { nativeBridge: fakeApp("ios") },
  ];
  for (const host of hosts) {
    runInside({ analyticsClient, ...host });
    init();
  }
  // Still inside the last host, the iOS app, so the given ID has to win over "tencent".
  init("mine");
  const stores = heard.map(([, options]) => (options as { storeID: string }).storeID);
  expect(stores).toEqual(["111267", "160186", "160519", "unkown", "tencent", "mine"]);
});

test("neither a missing client nor a broken one disturbs the game", () => {
  new Analytics().EventSuccess(EventTracking, CAEvtName.ClickShop);
  const broken = () => {
    throw new Error("out of order");
  };
  runInside({ analyticsClient: { ...analyticsClient, eventCancelled: broken } });
  expectError(/out of order/);
  new Analytics().EventCancelled(EventTracking, CAEvtName.ClickShop);
});
