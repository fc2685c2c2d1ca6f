/*
 * Drives `Net` through fake sockets: what it sends, how it hands frames to listeners, when it
 * reconnects, and when listeners end. `useSockets` puts the fakes in place for the whole file, and
 * the arrays below record sockets, certificates, sent frames and what listeners heard. `Net` is
 * shared by the tests, so the connection, the hook and the owner's listeners are reset before
 * each. Events that come later than the call that causes them need a `run` before they can be
 * seen.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Component, events, type Node, Sprite } from "@/engine";
import { useSockets } from "@/engine/host/socket";
import { addNode } from "@/engine/layout";
import { FakeSocket } from "@/testing/FakeSocket";
import { emptyScene, expectError, run } from "@/testing/stage";
import { FightPtl, Ptl, proto } from "./client_protocol";
import { LOCAL_MESSAGE } from "./LocalMessage";
import { EXTRA_MSG, Net } from "./Net";

const { EXTRA_MSG_CONNCET, EXTRA_MSG_CLOSE } = EXTRA_MSG;

let sockets: FakeSocket[] = [];
let certificates: unknown[] = [];
let sent: number[][] = [];
useSockets((url, certificate) => {
  const socket = new FakeSocket(url, (frame) => sent.push([...frame]));
  sockets.push(socket);
  certificates.push(certificate);
  return socket;
});

let heard: unknown[] = [];
const owner = {
  name: "owner",
  // Records the name from `this` too, which shows that a listener is called on its owner.
  hear(this: { name: string }, ...args: unknown[]) {
    heard.push([this.name, ...args]);
  },
};

// The first test needs a client that never had an address.
test("without an address there is nothing to go back to", async () => {
  Net.Purge();
  expect(Net.Reconnect()).toBe(false);
  expect(Net.ReconnectLater()).toBe(false);
  // Longer than the wait of about three seconds after which `ReconnectLater` would try.
  await run(4);
  expect(sockets).toEqual([]);
});

beforeEach(async () => {
  Net.Disconnect();
  // The close event follows a disconnection with a delay. It has to pass before `heard` is
  // emptied, or it would show up in the next test.
  await run();
  sockets = [];
  certificates = [];
  sent = [];
  heard = [];
  Net.RecvCallback = () => {};
  Net.unlistenTarget(owner);
});

/**
 * `Connect` creates the socket at once, but messages can leave only after `open`.
 */
function connected(): FakeSocket {
  Net.Connect("ws://game/");
  const socket = sockets.at(-1)!;
  socket.open();
  return socket;
}

const frame = (...bytes: number[]) => new Uint8Array(bytes);

test("messages leave only while the connection is open", async () => {
  const beat = () => Net.Send(Ptl.HeartBeat, new proto.Msg_HeartBeat());
  Net.Disconnect();
  beat();
  Net.Connect("ws://game/");
  beat();
  const socket = sockets[0]!;
  socket.open();
  beat();
  Net.Send(Ptl.Echo, new proto.Msg_Echo({ text: "hi" }));
  socket.end();
  beat();
  // Of four beats one leaves; those before connecting, while connecting and after the end are
  // dropped. A frame is the id in two bytes, low byte first, then the body: 0x60 0xea is 60000,
  // and a message without content is its id alone.
  expect(sent).toEqual([
    [0x78, 0xe6],
    [0x60, 0xea, 10, 2, 0x68, 0x69],
  ]);
});

// 0x12 0x27 is 0x2712, which is 10002. The listener gets the bytes behind the id first and the id
// second; a frame of two bytes gives an empty body.
test.each([
  [Ptl.LoginRsp, frame(0x12, 0x27, 8, 1), [8, 1]],
  [FightPtl.FightEvent, frame(0xc4, 0xea), []],
])("message %i goes to the listeners of its id, then to the hook", (id, message, body) => {
  Net.RecvCallback = (id) => heard.push(["hook", id]);
  Net.listenProtocol(id, owner.hear, owner);
  connected().receive(message);
  expect(heard).toEqual([
    ["owner", new Uint8Array(body), id],
    ["hook", id],
  ]);
  // A view, not a copy.
  expect((heard[0] as [string, Uint8Array])[1].buffer).toBe(message.buffer);
});

test("a body that can't be decoded stops nobody else", () => {
  expectError(/msg_10002.*RangeError/);
  Net.listenProtocol(Ptl.LoginRsp, (body) => proto.Msg_LoginRsp.decode(body), {});
  Net.listenProtocol(Ptl.LoginRsp, owner.hear, owner);
  Net.RecvCallback = (id) => heard.push(id);
  // The body ends after a field's tag, where its value should follow, so decoding throws. The two
  // entries come from the other listener and the hook.
  connected().receive(frame(0x12, 0x27, 8));
  expect(heard).toHaveLength(2);
});

test("a broken frame ends the connection, and the close event tells so", async () => {
  Net.listenExtraMsg(EXTRA_MSG_CLOSE, owner.hear, owner);
  Net.RecvCallback = (id) => heard.push(id);
  // One byte is too short for an id, so neither listeners nor hook get anything. The close event
  // isn't there yet when `receive` returns.
  connected().receive(frame(1));
  expect(heard).toEqual([]);
  await run();
  expect(heard).toEqual([["owner"]]);
});

test("a new connection begins at once; the end of the old one is no news then", async () => {
  Net.listenExtraMsg(EXTRA_MSG_CONNCET, owner.hear, owner);
  Net.listenExtraMsg(EXTRA_MSG_CLOSE, owner.hear, owner);
  connected();
  connected();
  // The connect event hands its own id to the listener, while the close event brings no argument.
  const opened = ["owner", EXTRA_MSG_CONNCET];
  expect(heard).toEqual([opened, opened]);
  await run();
  expect(heard).toEqual([opened, opened]);
  // Ending the current connection is reported, unlike the end of one that was replaced.
  Net.Disconnect();
  await run();
  expect(heard).toEqual([opened, opened, ["owner"]]);
});

test("a later reconnect leaves an open connection alone", async () => {
  const socket = connected();
  // The wait is given in milliseconds, while `run` counts seconds.
  Net.ReconnectLater(1000);
  await run(1.1);
  expect(sockets).toHaveLength(1);

  socket.end();
  Net.ReconnectLater();
  // Just short of the default wait nothing has happened; 0.2 seconds later there is a second
  // socket to the same address.
  await run(2.9);
  expect(sockets).toHaveLength(1);
  await run(0.2);
  expect(sockets.map(({ url }) => url)).toEqual(["ws://game/", "ws://game/"]);
});

test("the native app checks the servers of secure addresses", () => {
  const pathOf = (file: string) => `/app/${file}`;
  vi.stubGlobal("nativeBridge", { system: "android", call() {}, pathOf });
  Net.Connect("wss://game/");
  Net.Connect("ws://game/");
  // The stub goes before the check, so that a failure here can't leave the other tests in a native
  // app.
  vi.unstubAllGlobals();
  expect(certificates).toEqual(["/app/cacert.pem", undefined]);
});

class Screen extends Component {
  override onLoad(): void {
    Net.listenProtocol(Ptl.KickOff, this.hear, this);
    // Listening twice with the same function and owner counts twice, so one message is heard two
    // times. A screen thus holds three listeners.
    Net.listenProtocol(Ptl.KickOff, this.hear, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, this.hear, this);
  }
  hear(): void {
    heard.push(this.node.name);
  }
}

function screenNamed(scene: Node, name: string): Node {
  const node = addNode(scene, { name });
  node.add(Screen);
  return node;
}

test("a screen that is about to end takes its listeners along at the next message", async () => {
  const scene = emptyScene();
  // Destruction takes effect later: this screen still hears the local event below, but the next
  // message from the server drops its three listeners before they are called.
  screenNamed(scene, "a").destroy();
  const b = screenNamed(scene, "b");
  const socket = connected();
  const before = events.size;

  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  expect(heard).toEqual(["a", "b"]);
  socket.receive(frame(0xac, 0x2d));
  expect(heard).toEqual(["a", "b", "b", "b"]);
  expect(events.size).toBe(before - 3);

  // This time no message comes; the end of the node is enough to remove its three listeners.
  b.destroy();
  await run();
  expect(events.size).toBe(before - 6);
});

test("listeners end by event, by owner or one by one", () => {
  const { LocalMsg_NewDay, SceneLoaded } = LOCAL_MESSAGE;
  // The last argument makes the listener end after its first event, so "MainScene" isn't heard.
  Net.listenLoaclMessage(SceneLoaded, owner.hear, owner, true);
  Net.pushLoaclMessage(SceneLoaded, "LoginScene");
  Net.pushLoaclMessage(SceneLoaded, "MainScene");
  expect(heard).toEqual([["owner", "LoginScene"]]);

  // Shares the function `hear` with `owner` but is another owner, so removing the one must leave
  // the other.
  const other = { ...owner, name: "other" };
  heard = [];
  Net.listenLoaclMessage(LocalMsg_NewDay, owner.hear, owner);
  Net.listenLoaclMessage(LocalMsg_NewDay, other.hear, other);
  Net.unlistenLoaclMessage(LocalMsg_NewDay, owner.hear, owner);
  Net.pushLoaclMessage(LocalMsg_NewDay);
  expect(heard).toEqual([["other"]]);
  // Without a function and an owner, the event loses its listeners whoever owns them.
  Net.unlistenLoaclMessage(LocalMsg_NewDay);

  Net.listenProtocol(Ptl.KickOff, owner.hear, owner);
  Net.listenProtocol(Ptl.KickOff, other.hear, other);
  Net.unlistenProtocol(Ptl.KickOff);
  Net.pushLoaclMessage(LocalMsg_NewDay);
  connected().receive(frame(0xac, 0x2d));
  // The one entry is from the push further up; neither the event nor the message has added
  // another.
  expect(heard).toHaveLength(1);
});

test("what pays is asked once, until the answer comes, the line breaks or the server stays silent", async () => {
  // Gives the number of frames that left for this question: 1 if it was sent, 0 if it was held
  // back.
  const ask = () => {
    sent = [];
    Net.requestOnce(Ptl.ChangeNameReq, { name: "" });
    return sent.length;
  };
  const socket = connected();
  expect([ask(), ask()]).toEqual([1, 0]);
  // An answer without a body is enough to free the question. The id is split into its low and high
  // byte.
  socket.receive(frame(Ptl.ChangeNameRsp & 255, Ptl.ChangeNameRsp >> 8));
  expect([ask(), ask()]).toEqual([1, 0]);
  // The question asked last is still open here; the break frees it, so the new connection may ask
  // again.
  socket.end();
  connected();
  expect([ask(), ask()]).toEqual([1, 0]);
  // No answer has come, and 16 seconds are more than the question waits for one.
  await run(16);
  expect(ask()).toBe(1);
});

test("what a screen shows is asked for again after a reconnection and at midnight, until it ends", async () => {
  const { LocalMsg_Reconnect, LocalMsg_NewDay } = LOCAL_MESSAGE;
  const screen = addNode(emptyScene()).add(Sprite);
  let asked = 0;
  // The first call comes at once, without waiting for an event. The two events then bring the
  // count to 3.
  Net.keepUpToDate(() => asked++, screen);
  expect(asked).toBe(1);
  Net.pushLoaclMessage(LocalMsg_Reconnect);
  Net.pushLoaclMessage(LocalMsg_NewDay);
  expect(asked).toBe(3);
  screen.node.destroy();
  // Lets the destruction take effect; the reconnection after it must not ask a fourth time.
  await run();
  Net.pushLoaclMessage(LocalMsg_Reconnect);
  expect(asked).toBe(3);
});
