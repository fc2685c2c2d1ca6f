import { beforeEach, expect, test } from "vitest";
import { WebSocket } from "ws";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { startServer, waitFor } from "@/testing/server";

const server = await startServer();

let heard = ["close"];
Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, () => heard.push("open"));
Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, () => heard.push("close"));
Net.listenProtocol(Ptl.Echo, (body) => heard.push(proto.Msg_Echo.decode(body).text));

const say = (text: string) => Net.Send(Ptl.Echo, new proto.Msg_Echo({ text }));

beforeEach(async () => {
  Net.Disconnect();
  await waitFor(() => heard.includes("close"));
  Net.Connect("/ws");
  await waitFor(() => heard.at(-1) === "open");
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
  await new Promise((done) => setTimeout(done, 50));
  server.silent = false;
  say("two");
  await waitFor(() => heard.length > 0);
  expect(heard).toEqual(["two"]);
});

test("the client leaves a server that sends broken frames", async () => {
  for (const client of server.clients) client.sendBytes(new Uint8Array([1]));
  await waitFor(() => heard.includes("close") && server.clients.size === 0);
});

test("nothing that a client sends takes the server down", async () => {
  const rogue = new WebSocket(`${server.url.replace("http", "ws")}/ws`);
  await new Promise((done) => rogue.once("open", done));
  const undecodable = [0x60, 0xea, 10, 99];
  for (const bytes of [[], [1], [255, 255], undecodable]) rogue.send(new Uint8Array(bytes));
  rogue.send("text");
  rogue.send(new Uint8Array(2 << 20));
  await new Promise((done) => rogue.once("close", done));
  say("still here");
  await waitFor(() => heard.length > 0);
  expect(heard).toEqual(["still here"]);
});

test.each([
  ["https://evil.example", "Unexpected server response: 401"],
  ["null", "Unexpected server response: 401"],
  ["http://localhost:5173", "open"],
])("pages of %s get: %s", async (origin, expected) => {
  const socket = new WebSocket(`${server.url.replace("http", "ws")}/ws`, { origin });
  const outcome = await new Promise((resolve) => {
    socket.once("open", () => resolve("open")).once("error", (error) => resolve(error.message));
  });
  socket.close();
  expect(outcome).toBe(expected);
});

test("pages come as JSON, and no script runs that isn't the client's own", async () => {
  const page = await fetch(`${server.url}/ServerConfig/clientCfgs.json?utct=1`);
  expect(await page.json()).toMatchObject({ serverID: { debugSvrUrl: 1 } });
  expect(page.headers.get("Content-Security-Policy")).toContain("script-src 'self';");
  expect((await fetch(`${server.url}/elsewhere`)).status).toBe(404);
});
