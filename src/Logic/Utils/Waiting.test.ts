/*
 * Checks when the shared spinner comes up and goes, and when a wait costs the connection. Each
 * test starts on an empty scene with a connection, after hiding what the test before left up. A
 * closing `disconnect()` is a check as well: it throws when the connection has been dropped
 * already.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { connect, disconnect, prepareClient, receive } from "@/testing/client";
import { emptyScene, run } from "@/testing/stage";
import { Waiting } from "./Waiting";

beforeAll(async () => {
  await prepareClient();
  Waiting.init();
});

beforeEach(async () => {
  emptyScene();
  connect();
  Waiting.Hide("", true);
  await run();
});

const isUp = () => Waiting.getWaitingNode() !== null;

async function show(...wait: Parameters<typeof Waiting.Show>): Promise<void> {
  Waiting.Show(...wait);
  await run();
}

test("the spinner stays until the last of its waits has ended", async () => {
  await show("a");
  await show("b");
  // The same tag replaces its earlier wait, so one `Hide` is enough for both.
  await show("b");
  Waiting.Hide("a");
  expect(isUp()).toBe(true);
  Waiting.Hide("b");
  expect(isUp()).toBe(false);
});

test("a wait that ends before the spinner has loaded brings none up", async () => {
  Waiting.Show("a");
  Waiting.Hide("a");
  await run();
  expect(isUp()).toBe(false);
});

test("a wait for a message ends with it, or after 3 seconds without harm", async () => {
  Waiting.WaitPtl(Ptl.PayStartRsp);
  await run();
  receive(Ptl.Echo);
  expect(isUp()).toBe(true);
  receive(Ptl.PayStartRsp);
  expect(isUp()).toBe(false);
  Waiting.WaitPtl(Ptl.PayStartRsp);
  // 3 seconds is the longest time-out that leaves the connection alone.
  await run(3.1);
  expect(isUp()).toBe(false);
  disconnect();
});

test("no wait outlives its connection", async () => {
  await show("a");
  disconnect();
  expect(isUp()).toBe(false);
  connect();
  await show("b");
  Waiting.Hide("b");
  expect(isUp()).toBe(false);
  // Long enough for the time-outs of both spinners, which must not hit the new connection.
  await run(15);
  disconnect();
});

test("15 seconds without an answer drop the connection", async () => {
  await show("a");
  await run(14.9);
  expect(isUp()).toBe(true);
  await run(0.2);
  expect(isUp()).toBe(false);
  expect(disconnect).toThrow("not connected");
});

test("the time-out of the wait that came first holds for all", async () => {
  await show("a", 0);
  // Runs out after 4 seconds and ends only itself, since the spinner that "a" brought up has no
  // time-out.
  await show("b", 4);
  await run(20);
  expect(isUp()).toBe(true);
  // One that has got no answer doesn't keep it up.
  Waiting.Hide("a");
  expect(isUp()).toBe(false);
});

test("a wait that lost its spinner to a scene change ends when its own time is over", async () => {
  await show("lost", 5);
  emptyScene("Next");
  await show("b", 10);
  Waiting.Hide("b");
  expect(isUp()).toBe(true);
  // The time of "lost" is up, counted from its own `Show`. The connection stays, as the timer that
  // would drop it went with the old spinner.
  await run(5);
  expect(isUp()).toBe(false);
  disconnect();
});
