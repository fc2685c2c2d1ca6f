/*
 * Checks that a data folder has one holder at a time, and that taking it clears away a killed
 * server's leftovers but no finished files. Both tests share one temporary folder, which the first
 * has to leave empty for the second.
 */
import { existsSync, mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { type AddressInfo, createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, expect, test } from "vitest";
import { takeFolder } from "./takeFolder";

const folder = mkdtempSync(join(tmpdir(), "data-"));
afterAll(() => rmSync(folder, { recursive: true }));

test("a folder belongs to one server, until that lets go of it", async () => {
  const letGo = await takeFolder(folder);
  await expect(takeFolder(folder)).rejects.toThrow(`Another server uses the folder ${folder}`);
  letGo();
  (await takeFolder(folder))();
  expect(readdirSync(folder)).toEqual([]);
});

test("what a killed server has left behind goes, and nothing else", async () => {
  const stranger = createServer((socket) => socket.end("hello"));
  await new Promise<void>((done) => stranger.listen(0, "127.0.0.1", done));
  const { port } = stranger.address() as AddressInfo;
  mkdirSync(join(folder, "players"));
  // The stranger's port does answer, but with "hello" instead of the folder's path, so its lock
  // counts as left behind too.
  const left = ["server-1.lock", `server-${port}.lock`, "accounts.json.7", "players/u1.json.123"];
  // These are near misses: digits must follow ".json." directly and end the name.
  const kept = ["accounts.json", "players/u1.json", "players/u1.json.broken-123", "notes.1"];
  for (const file of [...left, ...kept]) writeFileSync(join(folder, file), "");
  const letGo = await takeFolder(folder);
  const exists = (file: string) => existsSync(join(folder, file));
  expect([left.filter(exists), kept.filter(exists)]).toEqual([[], kept]);
  letGo();
  stranger.close();
});
