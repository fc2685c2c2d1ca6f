/*
 * Plays the way in from the login form to the next scene, while the test answers for the account
 * gateway through a replaced HTTP function and for the game server through `receive`. The helpers
 * build on each other: `call` goes as far as pressing btnEnter, `knock` adds the open line and the
 * login request, and `enterLobby` adds the role record and the login answer. Their order matters,
 * since the client drops login answers it isn't waiting for. `replies` and `asked` start empty for
 * each test.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { after, loadScene, type MiniGame, runningScene, storage } from "@/engine";
import { useHttp } from "@/engine/host/http";
import { useFileReader } from "@/engine/resource/fileReader";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { ChannelType } from "@/Table/enums";
import { breakLoad } from "@/testing/brokenLoads";
import { connect, disconnect, isConnected, prepareClient, receive, sent } from "@/testing/client";
import { fakeApp, runInside } from "@/testing/hosts";
import { closePopups } from "@/testing/lobby";
import { readClientFile } from "@/testing/nodeHost";
import { logIn } from "@/testing/player";
import { expectError, run, tap, textOf, typeText } from "@/testing/stage";
import { PreventIndulgeNode } from "./PreventIndulgeNode";

/* What can go wrong on the way in, with the test in the server's place. */

const { DuplicatedName, InvalidName } = proto.Msg_CreatRoleRsp.ErrorCode;
const { Forbid, PreventIndulgeTime } = proto.Msg_LoginRsp.ErrorCode;

const gateway = { Channel: 0, url: "ws://server", name: "1服", SvcGroup: "1", tag: 1 };
const welcome = { ret: 0, data: { uid: "u1", token: "t", gateway_addr: [gateway] } };

/** What the account gateway answers, by account; and who has asked. */
let replies: Record<string, object>;
let asked: string[];

beforeAll(prepareClient);
beforeEach(() => {
  storage.set("loginAgree", "true");
  replies = {};
  asked = [];
  useHttp(async ({ url }) => {
    // The account is read from the query, so `uid=full&...` is noted as "full". A request without
    // a uid would throw here.
    const account = /uid=([^&]*)/.exec(url)![1]!;
    asked.push(account);
    const reply = JSON.stringify(replies[account] ?? welcome);
    return { status: 200, bytes: new TextEncoder().encode(reply) };
  });
});

async function logInAs(account: string, password = "secret"): Promise<void> {
  typeText("ebAccount", account);
  typeText("ebPassword", password);
  tap("btnOk");
  await run(0.1);
}

/** As far as the game server. */
async function call(): Promise<void> {
  await loadScene("LoginScene");
  await run(0.1);
  await logInAs("me");
  tap("btnEnter");
}

/** It has let the client connect. */
async function knock(): Promise<void> {
  await call();
  connect();
  sent(Ptl.LoginReq);
}

async function enterLobby(): Promise<void> {
  await knock();
  // The record comes before the login answer, so `beginLoading` finds it there and needn't wait
  // for it.
  receive(Ptl.SyncRole, { data: logIn() });
  receive(Ptl.LoginRsp);
  await run(1);
}

/** The player doesn't want to connect again. */
async function giveUp(): Promise<void> {
  tap("btnCancel");
  await run(0.1);
  expect(hasForm()).toBe(true);
}

const hasForm = () => runningScene()?.find("nodeLogin", true) !== null;

test("tables that can't be had are asked for again", async () => {
  useFileReader(() => Promise.reject(new Error("offline")));
  expectError(/offline/);
  await loadScene("LoginScene");
  await run(1);
  expect(hasForm()).toBe(false);
  // Only the reader is exchanged; the scene isn't loaded again, so the form can appear only if the
  // client itself repeats the failed read.
  useFileReader(readClientFile);
  await run(5);
  expect(hasForm()).toBe(true);
});

test("a login that was told to come back later ends with the next one", async () => {
  replies.full = { ret: 3 };
  await loadScene("LoginScene");
  await run(0.1);
  await logInAs("full");
  // Long enough for one repeat by the client itself: "full" is asked for twice after a single
  // press.
  await run(15);
  expect(asked).toEqual(["full", "full"]);
  // The notice board says why.
  openedPopup("prefab/NoticePopLayer")!.hide();
  await run(0.1);
  await logInAs("me");
  // The same stretch again would show another repeat for "full" if the new login had left the old
  // one running.
  await run(16);
  expect(asked).toEqual(["full", "full", "me"]);
});

test("a name that is refused leads to others, until one is free", async () => {
  await knock();
  receive(Ptl.LoginRsp, { result: proto.Msg_LoginRsp.ErrorCode.NoRole });
  const names = [sent(Ptl.CreatRoleReq).name];
  // An invalid name is replaced by 8 random characters. A duplicate gives the nickname plus 4, and
  // since `createRole` leaves the nickname at "u1", the second duplicate again yields "u1" plus 4
  // and not a longer name.
  for (const result of [InvalidName, DuplicatedName, DuplicatedName]) {
    receive(Ptl.CreatRoleRsp, { result });
    names.push(sent(Ptl.CreatRoleReq).name);
  }
  const proposed = /^u1\w{4}$/;
  expect(names).toEqual([
    "u1",
    expect.stringMatching(/^\w{8}$/),
    expect.stringMatching(proposed),
    expect.stringMatching(proposed),
  ]);
  expect(new Set(names).size).toBe(4);
});

test("who logs in by the form hears that no answer came", async () => {
  // The request never settles, so the tip and the end of the waiting sign can only come from a
  // time limit of at most 10.
  useHttp(() => new Promise(() => {}));
  await loadScene("LoginScene");
  await run(0.1);
  await logInAs("patient");
  await run(10);
  expect(textOf("BlackTips")).toContain("登录失败");
  expect(Waiting.getWaitingNode()).toBeNull();
});

test("only developers may leave out the password", async () => {
  for (const isPublished of [true, false]) {
    runInside({}, undefined, isPublished);
    await loadScene("LoginScene");
    await run(0.1);
    await logInAs(isPublished ? "player" : "developer", "");
  }
  // Both rounds share one list: the published build, which ran first, sent nothing for "player".
  expect(asked).toEqual(["developer"]);
});

test("players get a name from the server; nothing waits for it once they are in", async () => {
  runInside({}, undefined, true);
  await knock();
  receive(Ptl.LoginRsp, { result: proto.Msg_LoginRsp.ErrorCode.NoRole });
  sent(Ptl.GetRandomNickNameReq);
  await run(0.1);
  // The login answer hid the sign, and the request for a nickname put it up again. It must last
  // until the role is created.
  expect(Waiting.getWaitingNode()).not.toBeNull();
  receive(Ptl.GetRandomNickNameRsp, { nickName: "勇敢的小熊" });
  expect(sent(Ptl.CreatRoleReq).name).toBe("勇敢的小熊");
  receive(Ptl.CreatRoleRsp);
  expect(Waiting.getWaitingNode()).toBeNull();
});

test.each([
  ["doesn't answer", connect],
  ["doesn't even let the client connect", () => {}],
])("a server that %s is given up, on the way in and in the dialog", async (_, open) => {
  await call();
  open();
  // Counted from the press on btnEnter, the limit is about 15: still waiting at 14.9, given up at
  // 15.2. It has to hold whether or not the line ever opened.
  await run(14.9);
  expect(hasForm()).toBe(false);
  expect(Waiting.getWaitingNode()).not.toBeNull();
  await run(0.3);
  expect(hasForm()).toBe(true);
  expect(Waiting.getWaitingNode()).toBeNull();
  // A full login after the failed one shows that nothing of it is left, and leads to the lobby,
  // where the dialog can be tried.
  await enterLobby();
  disconnect();
  await run(0.1);
  tap("btnReconnect");
  open();
  await run(15.1);
  await giveUp();
});

test("a connection that is lost on the way back to a fight gives the form back", async () => {
  await knock();
  receive(Ptl.SyncRole, { data: logIn() });
  receive(Ptl.LoginRsp, { isFighting: true });
  await run(0.5);
  sent(Ptl.ReconnetFightReq);
  // `reconnectFight` sets `isLeaving` only after the server's answer, so a line lost before that
  // goes through `startOver` to the form, although the record is already there.
  disconnect();
  await run(0.1);
  expect(hasForm()).toBe(true);
  expect(runningScene()?.find("nodeLoading", true)).toBeNull();
  await enterLobby();
  expect(runningScene()?.name).toBe("MainScene");
});

test.each([
  ["the lobby", "scene/MainScene"],
  ["the dialog for lost connections", "prefab/Reconnet"],
])("nobody enters without %s; it is tried again, and the player knows", async (_, path) => {
  const mend = breakLoad(path);
  // Only the broken scene is expected to report an error; the prefab's failure is checked by the
  // tip alone.
  if (path.startsWith("scene")) expectError(/offline/);
  await enterLobby();
  expect(textOf("lblLoadingTips")).toContain("正在重试");
  mend();
  await run(6);
  expect(runningScene()?.name).toBe("MainScene");
});

test.each([
  ["the lobby loads", GuideStep.GuideTrunkDone, "MainScene"],
  ["a newcomer's first fight loads", 0, "LoadingScene"],
])(
  "a connection that is lost while %s brings up the dialog there",
  async (_, guideTrunk, scene) => {
    await knock();
    receive(Ptl.SyncRole, { data: logIn({ guideTrunk }) });
    receive(Ptl.LoginRsp);
    // The line breaks before the next scene is there. As the record has come and `isLeaving` is
    // set, `onClosed` only marks the connection as lost and leaves the dialog to the scene that
    // follows.
    disconnect();
    await run(1);
    expect(runningScene()?.name).toBe(scene);
    await giveUp();
  },
);

const login: MiniGame["login"] = ({ success }) => success?.({ code: "me" });

test.each([
  ["WeChat", { wx: { login } }, ChannelType.ChannelType_WechatGame],
  ["Douyin", { tt: { login } }, ChannelType.ChannelType_TikTok],
])(
  "in %s players log in again after a refusal, though it leaves the line open",
  async (_, programs, channel) => {
    runInside(programs, channel, true);
    await loadScene("LoginScene");
    await run(0.1);
    // After the two refusals, the round with no result set goes through. Each needs its own press
    // on btnLogin, because `giveBackForm` doesn't log in again by itself.
    for (const result of [Forbid, PreventIndulgeTime, undefined]) {
      tap("btnLogin");
      await run(0.1);
      // It makes room for the choice of a server.
      expect(runningScene()?.find("btnLogin", true)).toBeNull();
      tap("btnEnter");
      connect();
      sent(Ptl.LoginReq);
      receive(Ptl.LoginRsp, { result });
      await run(0.5);
      closePopups();
      await run(0.5);
      // This tip belongs to a lost line. `giveBackForm` clears `hasConnection` before it
      // disconnects, so `onClosed` returns early and the player reads only the reason for the
      // refusal.
      expect(textOf(runningScene()!)).not.toContain("登录失败");
    }
    expect(asked).toHaveLength(3);
  },
);

test("a line that breaks while WeChat looks for the player's name gives all back", async () => {
  // The refusal comes after 3, which leaves time to break the line while `prepareRole` still waits
  // for the name.
  const getUserInfo: MiniGame["getUserInfo"] = ({ fail }) => void after(3, () => fail?.({}));
  runInside({ wx: { login, getUserInfo } }, ChannelType.ChannelType_WechatGame, true);
  await loadScene("LoginScene");
  await run(0.1);
  // It is news also to whoever had to leave before.
  PreventIndulgeNode.bPreventIndulge = true;
  tap("btnLogin");
  await run(0.1);
  tap("btnEnter");
  connect();
  sent(Ptl.LoginReq);
  receive(Ptl.LoginRsp, { result: proto.Msg_LoginRsp.ErrorCode.NoRole });
  disconnect();
  await run(0.5);
  expect(textOf("BlackTips")).toContain("登录失败");
  // The late answer about the name arrives in this stretch. `lastsUntil` then sees another login's
  // promise, and the old one asks for no nickname.
  await run(5);
  // No press on btnLogin is needed: `startOver` has logged in to the channel again.
  tap("btnEnter");
  connect();
  sent(Ptl.LoginReq);
});

test.each([false, true])(
  "who logs out in the app on the way in stays out, whether the record has come (%s) or not",
  async (hasRecord) => {
    runInside({ nativeBridge: fakeApp("android") }, ChannelType.ChannelType_TARN, true);
    await loadScene("LoginScene");
    await run(0.1);
    native_to_js.TarnLoginBack("one", "", "token");
    await run(0.1);
    tap("btnEnter");
    connect();
    sent(Ptl.LoginReq);
    // The app was asked twice.
    native_to_js.TarnLoginBack("one", "", "token");
    await run(0.1);
    expect(runningScene()?.find("btnEnter", true)).toBeNull();
    // With the record, the logout falls into the loading of the next scene; without it, into the
    // wait for the login answer. Neither may end in the lobby.
    if (hasRecord) {
      receive(Ptl.SyncRole, { data: logIn() });
      receive(Ptl.LoginRsp);
    }
    native_to_js.TarnLogoutBack();
    await run(2);
    expect([isConnected(), runningScene()?.name]).toEqual([false, "LoginScene"]);
    tap("btnLogin");
  },
);

test("a gateway that refuses is asked again, but not at once; players may try sooner", async () => {
  replies.me = { ret: 1 };
  runInside({ wx: { login } }, ChannelType.ChannelType_WechatGame, true);
  await loadScene("LoginScene");
  await run(0.1);
  tap("btnLogin");
  await run(4.9);
  expect(asked).toHaveLength(1);
  // The gateway is asked at the press and then about every 5: once by 4.9, three times by 10.9.
  await run(6);
  expect(asked).toHaveLength(3);
  tap("btnLogin");
  // The press asks at once and starts the pause anew. Had the old repeat stayed due at about 15, a
  // fifth request would show up by 15.8.
  await run(4.9);
  expect(asked).toHaveLength(4);
});

test("the developers hear whose errors they get", async () => {
  const users: object[] = [];
  const ignore = () => {};
  const errorClient = {
    init: ignore,
    capture: ignore,
    setUser: (user: object) => users.push(user),
  };
  runInside({ errorClient });
  await enterLobby();
  // One record gives one entry, as `onSyncRole` names the user each time a record comes.
  expect(users).toEqual([{ rid: "player", name: "小明", server_id: 1 }]);
});

test("who logged out in the app and begins with a new account can reconnect as all others", async () => {
  runInside({ nativeBridge: fakeApp("android") }, ChannelType.ChannelType_TARN, true);
  // As the logout leaves it.
  PreventIndulgeNode.bPreventIndulge = true;
  await loadScene("LoginScene");
  await run(0.1);
  native_to_js.TarnLoginBack("new", "", "token");
  await run(0.1);
  tap("btnEnter");
  connect();
  sent(Ptl.LoginReq);
  receive(Ptl.LoginRsp, { result: proto.Msg_LoginRsp.ErrorCode.NoRole });
  receive(Ptl.GetRandomNickNameRsp, { nickName: "小熊" });
  receive(Ptl.CreatRoleRsp);
  // Here the record comes last, after the role is created, so `beginLoading` really has to wait
  // for it.
  receive(Ptl.SyncRole, { data: logIn() });
  await run(1);
  disconnect();
  await run(0.5);
  expect(runningScene()?.name).toBe("MainScene");
  // `connect` must have cleared the flag set above, and the dialog must be up in the lobby itself.
  expect(Reconnect._ins?.node.active).toBe(true);
});
