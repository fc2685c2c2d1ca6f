/*
 * Runs the start scene and reads from it what the player would see. Before each test the scene is
 * loaded anew and run until it waits for the server; `connect` and `disconnect` then play the
 * server's part.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { loadScene, type Node, ProgressBar, Sprite } from "@/engine";
import { useFileReader } from "@/engine/resource/fileReader";
import { connect, disconnect, prepareClient } from "@/testing/client";
import { find, run, tap, textOf } from "@/testing/stage";

let scene: Node;
beforeAll(prepareClient);
beforeEach(async () => {
  scene = await loadScene("StartScene");
  await run();
});

test("loads the tables, connects, and tells of both", async () => {
  const bar = find("progressBar").get(ProgressBar)!;
  // The bar glides towards its target, so the test compares with an earlier value instead of
  // expecting exactly 1.
  const before = bar.progress;
  expect(textOf("lblStatus")).toBe("正在连接服务器……");
  connect();
  await run(2);
  expect(textOf("lblStatus")).toBe("已连上服务器，准备出发！");
  expect(bar.progress).toBeGreaterThan(before);
});

test("a connection that ends can be tried again", async () => {
  connect();
  disconnect();
  expect(textOf("lblStatus")).toBe("连不上服务器，请检查网络");
  tap("btnRetry");
  await run();
  connect();
  expect(textOf("lblStatus")).toBe("已连上服务器，准备出发！");
});

test("everything on it has its picture", () => {
  expect(scene.getAllBelow(Sprite).filter((sprite) => !sprite.picture)).toEqual([]);
});

test("tables that don't arrive are told of, too", async () => {
  connect();
  // The retry button shows only after a failure, so a lost connection has to come first.
  disconnect();
  useFileReader(() => Promise.reject(new Error("No network")));
  tap("btnRetry");
  await run();
  expect(textOf("lblStatus")).toBe("卡牌没有整理好，请再试一次");
  expect(find("btnRetry").active).toBe(true);
});
