/*
 * Closes a socket whose other side never reacts, and checks that the listener still hears of one
 * end and nothing after it.
 */
import { expect, test } from "vitest";
import { run } from "@/testing/stage";
import { type HostSocket, openSocket, SOCKET_OPEN, useSockets } from "./socket";

test("a socket that was let go on a dead line has ended soon, and once", async () => {
  // Its `close` calls no `onclose`, and its own state stays open, so the 3 expected below can only
  // come from the wrapper.
  const dead = { readyState: SOCKET_OPEN, send() {}, close() {} } as unknown as HostSocket;
  useSockets(() => dead);
  let ends = 0;
  let messages = 0;
  const received = () => messages++;
  const listener = { opened() {}, received, failed() {}, closed: () => ends++ };
  const socket = openSocket("ws://somewhere", listener);
  socket.close();
  // Longer than the two seconds that `openSocket` waits for a goodbye.
  await run(3);
  expect([ends, socket.readyState]).toEqual([1, 3]);
  // The line comes back after all, and the other side ends it.
  (dead.onmessage as (event: object) => void)({ data: new ArrayBuffer(2) });
  (dead.onclose as (event: object) => void)({ reason: "" });
  expect([ends, messages]).toEqual([1, 0]);
});
