/*
 * Runs one real server for all these tests and talks to it in two ways: through Net, the game's
 * own connection, and through raw sockets that play strangers. Net connects before each test and
 * leaves after it, and what it hears is noted in order in one list. As the server is shared, a
 * test that changes its settings or spies on it must put that back. Many tests end by checking
 * that Net's connection still works after a stranger has misbehaved.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { get } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { startServer, waitFor } from "@/testing/server";
import { Client } from "./Client";
import { buildFrame } from "./frame";
import { GameServer, type ServerOptions } from "./GameServer";
import { clock } from "./time";

let server: GameServer;
beforeAll(async () => {
  server = await startServer();
});

let heard: string[] = [];
// The listeners are added once and look the variable up at each call, so the hooks can simply put
// a new array in its place.
Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, () => heard.push("open"));
Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, () => heard.push("close"));
Net.listenProtocol(Ptl.Echo, (body) => heard.push(proto.Msg_Echo.decode(body).text));

const say = (text: string) => Net.Send(Ptl.Echo, new proto.Msg_Echo({ text }));

beforeEach(async () => {
  Net.Connect("/ws");
  await waitFor(() => heard.includes("open"));
  heard = [];
});

// What comes late would be heard in the next test.
afterEach(async () => {
  Net.Disconnect();
  // If the server has ended the connection during the test, "close" is in the list already and
  // this passes at once.
  await waitFor(() => heard.includes("close"));
  heard = [];
});

test("client and server talk, until the server ends it", async () => {
  say("你好");
  await waitFor(() => heard.length > 0);
  for (const client of server.clients) client.close();
  await waitFor(() => heard.length > 1);
  expect(heard).toEqual(["你好", "close"]);
});

test("a silent server answers nothing, not even later", async () => {
  server.silent = true;
  say("one");
  // Time for "one" to arrive while the server is still silent. Sent but not yet received, it would
  // be answered after all.
  await new Promise((done) => setTimeout(done, 50));
  server.silent = false;
  say("two");
  await waitFor(() => heard.length > 0);
  expect(heard).toEqual(["two"]);
});

test("the client leaves a server that sends broken frames", async () => {
  // One byte is too short for the two that hold a message's id. Waiting for the server's set to
  // empty as well keeps this connection out of later counts.
  for (const client of server.clients) client.sendBytes(new Uint8Array([1]));
  await waitFor(() => heard.includes("close") && server.clients.size === 0);
});

test("nothing that a client sends takes the server down", async () => {
  const rogue = new WebSocket(address());
  await new Promise((done) => rogue.once("open", done));
  const undecodable = [0x60, 0xea, 10, 99];
  for (const bytes of [[], [1], [255, 255], undecodable]) rogue.send(new Uint8Array(bytes));
  // Text is dropped, as the server passes on binary frames alone. The next one has 2,097,152
  // bytes, far over the 16,384 allowed, and that ends the connection.
  rogue.send("text");
  rogue.send(new Uint8Array(2 << 20));
  await new Promise((done) => rogue.once("close", done));
  say("still here");
  await waitFor(() => heard.length > 0);
  expect(heard).toEqual(["still here"]);
});

/**
 * A function, because the server's port isn't known until beforeAll has run.
 */
const address = () => `${server.url.replace("http", "ws")}/ws`;

/** A program of somebody else's. */
async function intrude(options = {}): Promise<WebSocket> {
  const socket = new WebSocket(address(), options);
  // A refused handshake arrives as an error, so the promise rejects with the status in its
  // message.
  await new Promise((resolve, reject) => socket.once("open", resolve).once("error", reject));
  return socket;
}

test("whoever sends too much is disconnected once, and others play on", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const rogue = await intrude();
  // An Inflow starts with 1000 and regains 100 a second, so 1500 in one burst run it dry.
  for (let i = 0; i < 1500; i++) rogue.send(buildFrame(Ptl.HeartBeat));
  await new Promise((done) => rogue.once("close", done));
  say("still here");
  await waitFor(() => heard.length > 0);
  expect(heard).toEqual(["still here"]);
  // Hundreds of messages may still be under way when the limit is hit. One warning shows that they
  // no longer reach the handler.
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});

test("whoever sends much at once keeps nobody waiting", async () => {
  const [busy, other] = [await intrude(), await intrude()];
  // A Set keeps the order of insertion, so the last client is that of the socket opened last.
  const second = [...server.clients].at(-1);
  const turns: Client[] = [];
  const receive = vi.spyOn(Client.prototype, "receive").mockImplementation(function (this: Client) {
    turns.push(this);
  });
  // Below the 1000 that Inflow allows at once, so the busy one isn't cut off.
  for (let i = 0; i < 900; i++) busy.send(buildFrame(Ptl.Echo));
  other.send(buildFrame(Ptl.Echo));
  await vi.waitFor(() => expect(turns).toHaveLength(901));
  receive.mockRestore();
  // Handled strictly one connection after the other, its turn would have index 900.
  expect(turns.indexOf(second!)).toBeLessThan(50);
  for (const socket of [busy, other]) socket.terminate();
});

test("a login that has hung up makes no account", async () => {
  const addressOf = (name: string, password: string) =>
    `${server.url}/login?uid=${name}&token=${password}`;
  const logIn = vi.spyOn(server.world.accounts, "logIn");
  // Destroying a request makes it emit an error, which would be thrown if nothing listened.
  const flood = Array.from({ length: 20 }, (_, i) =>
    get(addressOf(`flood${i}`, "x")).on("error", () => {}),
  );
  await vi.waitFor(() => expect(logIn).toHaveBeenCalledTimes(20));
  // The wait above is for all 20 to have asked for their login. From here on isAwaited is false
  // for them. With an account made by "x", the password "y" below would be refused.
  for (const request of flood) request.destroy();
  // Its turn hadn't come.
  expect(await (await fetch(addressOf("flood10", "y"))).json()).toMatchObject({ ret: 0 });
  logIn.mockRestore();
});

test("whoever has fallen silent is disconnected, and whoever hasn't stays", async () => {
  // Patience is read once, when a client connects. These two keep their half second after it is
  // set back, and Net's connection, opened earlier, is not touched.
  server.patience = 0.5;
  const [silent, alive] = [await intrude(), await intrude()];
  server.patience = 180;
  const beats = setInterval(() => alive.send(buildFrame(Ptl.HeartBeat)), 50);
  await new Promise((done) => silent.once("close", done));
  // The second was opened just after the first, so without its beats its own half second would run
  // out in this time.
  await new Promise((done) => setTimeout(done, 300));
  clearInterval(beats);
  expect(alive.readyState).toBe(WebSocket.OPEN);
  alive.terminate();
});

test("whoever doesn't read is disconnected", async () => {
  const rogue = await intrude();
  expect(server.clients.size).toBe(2);
  rogue.pause();
  // With 16,000 characters a frame stays under the largest message, and 900 stay under Inflow's
  // 1000. What ends the connection is the 14,400,000 bytes of echoes, against 1,048,576 that may
  // wait unread.
  const text = buildFrame(Ptl.Echo, { text: "x".repeat(16_000) });
  // More than the system keeps for a connection.
  for (let i = 0; i < 900; i++) rogue.send(text);
  // Watched from the server's side, since a paused socket doesn't notice its own end.
  await vi.waitFor(() => expect(server.clients.size).toBe(1), 20_000);
  rogue.terminate();
});

test.each([
  [{}, true],
  [{ origin: "http://localhost:5173" }, true],
  [{ origin: "https://evil.example" }, false],
  [{ origin: "null" }, false],
  // Its own name leads to this machine.
  [{ host: "evil.example:8080" }, false],
  [{ "sec-fetch-site": "cross-site" }, false],
])("whoever asks with %j may play: %s", async (headers, mayPlay) => {
  // One rule, isOurs, guards both ways in: the socket is refused with 401 during the handshake, a
  // page with 403.
  const socket = intrude({ headers });
  if (mayPlay) (await socket).close();
  else await expect(socket).rejects.toThrow("401");
  const status = await new Promise((resolve, reject) => {
    get(`${server.url}/login?uid=stranger&token=1`, { headers }, (response) => {
      // The body isn't needed, but unread it would hold the connection up.
      response.resume();
      resolve(response.statusCode);
    }).on("error", reject);
  });
  expect(status).toBe(mayPlay ? 200 : 403);
});

test("pages come as JSON, and no script runs that isn't the client's own", async () => {
  const page = await fetch(`${server.url}/ServerConfig/clientCfgs.json?utct=1`);
  expect(await page.json()).toMatchObject({ serverID: { debugSvrUrl: 1 } });
  const policy = page.headers.get("Content-Security-Policy");
  // After 'self' nothing but hashes may follow up to the semicolon, so a source such as
  // 'unsafe-inline' would fail here.
  expect(policy).toMatch(/; script-src 'self'( 'sha256-[^']+')*;/);
  expect((await fetch(`${server.url}/elsewhere`)).status).toBe(404);
});

test("a server that can't start says why, and what to do", async () => {
  const dataFolder = mkdtempSync(join(tmpdir(), "server-"));
  // Turns the rejection into its text. Each failed start lets go of the folder, so the next can
  // take it.
  const refusal = (options: Partial<ServerOptions>) =>
    GameServer.start({ port: 0, dataFolder, ...options }).catch(({ message }) => message);
  expect(await refusal({ port: Number(new URL(server.url).port) })).toMatch(/taken.* PORT$/);
  const accounts = join(dataFolder, "accounts.json");
  writeFileSync(accounts, '{ "key": ');
  expect(await refusal({})).toMatch(`${accounts} is damaged`);
  expect(await refusal({})).toMatch("put back a copy");
  // The damaged file is left as it was, so that it can still be repaired by hand.
  expect(readFileSync(accounts, "utf8")).toBe('{ "key": ');
  rmSync(dataFolder, { recursive: true });
});

test("a server on whose folder it is later than on its machine says so", async () => {
  const dataFolder = mkdtempSync(join(tmpdir(), "server-"));
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  for (const [ahead, warnings] of [
    [0, 0],
    [86_400, 2],
  ] as const) {
    writeFileSync(join(dataFolder, "clock.json"), String(ahead));
    await (await GameServer.start({ port: 0, dataFolder })).close();
    // The spy counts on through both rounds: none at first, then the two lines for a folder that
    // is a day ahead.
    expect(warn).toHaveBeenCalledTimes(warnings);
  }
  // The clock belongs to the whole process, and the day would otherwise stay added.
  clock.ahead = 0;
  warn.mockRestore();
  rmSync(dataFolder, { recursive: true });
});
