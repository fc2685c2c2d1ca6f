/*
 * Checks stored texts, the hidden state, the lookup of host programs and a refused socket address
 * through the functions that callers use. All of these rest on module variables or globals, so a
 * test first installs the store, global or opener it needs and then watches what comes out.
 */
import { afterEach, expect, test } from "vitest";
import { expectError, run } from "@/testing/stage";
import { events } from "../Dispatcher";
import { APP_HIDDEN, APP_SHOWN, setAppHidden } from "./appState";
import { douyin, nativeApp, wechat } from "./apps";
import { openSocket, useSockets } from "./socket";
import { storage, useStore } from "./storage";

afterEach(() => {
  // Globals outlive a test: a `wx` left behind would make `wechat()` find a program in a later
  // one.
  globalThis.wx = undefined;
});

test("a missing text is no empty text", () => {
  storage.set("name", "");
  expect(storage.get("name")).toBe("");
  storage.remove("name");
  expect(storage.get("name")).toBeNull();
});

test("a full store is reported and ends nothing", () => {
  expectError(/storing "name".*full/);
  const setItem = () => {
    throw new Error("full");
  };
  useStore({ getItem: () => null, setItem, removeItem() {} });
  storage.set("name", "Ann");
});

test("what is done on hiding is done before the page can close, once", () => {
  const heard: string[] = [];
  events.on(APP_HIDDEN, () => heard.push("hidden"));
  events.on(APP_SHOWN, () => heard.push("shown"));
  // The client counts as shown from the start, so this call changes nothing and emits nothing.
  setAppHidden(false);
  setAppHidden(true);
  setAppHidden(true);
  expect(heard).toEqual(["hidden"]);
  setAppHidden(false);
  expect(heard).toEqual(["hidden", "shown"]);
});

test("the programs around the client are looked up at each call", () => {
  expect([nativeApp(), wechat(), douyin()]).toEqual([null, null, null]);
  let collected = 0;
  globalThis.wx = { triggerGC: () => collected++ };
  wechat()?.triggerGC?.();
  expect(collected).toBe(1);
});

test("an address that the host refuses ends like one where nobody answers", async () => {
  useSockets(() => {
    throw new SyntaxError("Bad address");
  });
  const closed: string[] = [];
  const listener = { opened() {}, received() {}, failed() {} };
  const socket = openSocket("nonsense", { ...listener, closed: (why) => closed.push(why) });
  // `openSocket` puts `closed` off with `after(0, …)`, so the caller holds the socket before its
  // listener hears of the end.
  expect(closed).toEqual([]);
  await run();
  expect(closed).toEqual(["SyntaxError: Bad address"]);
  expect(socket.readyState).toBe(3);
});
