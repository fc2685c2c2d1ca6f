import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmdirSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, afterEach, expect, test, vi } from "vitest";
import { encode, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";
import { advertsToday } from "./adverts";
import type { Player } from "./Player";
import { Players } from "./Players";
import { wonBoxesOf } from "./wonBoxes";

const dataFolder = mkdtempSync(join(tmpdir(), "players-"));
const folder = join(dataFolder, "players");
afterAll(() => rmSync(dataFolder, { recursive: true }));
afterEach(() => vi.restoreAllMocks());

function savedPlayer(): { player: Player; file: string } {
  const { player } = new TestPlayer();
  const players = new Players(folder);
  players.add(player);
  players.save();
  return { player, file: join(folder, `${player.role.id}.json`) };
}

/** As after a restart. */
const findAgain = ({ role }: Player): Player | null => new Players(folder).find(role.id);

test("a player is the same after a restart, records and maps included", () => {
  const { player } = new TestPlayer();
  player.role.cardSkin.set(30001, 1);
  player.role.rankData.boughtScoreGift.set("100", 2);
  wonBoxesOf(player).boxes[2] = { boxId: 1, rankLevel: 1, state: 1, unlockTime: 7 };
  const players = new Players(folder);
  players.add(player);
  players.save();

  const again = findAgain(player)!;
  // As the client gets it: without fields that hold nothing.
  expect(again.role).toEqual(proto.RoleData.decode(encode(player.role)));
  expect(again.data).toEqual(player.data);
  // Fields that were never set can be counted on.
  expect(again.role.items[0]!.star).toBe(0);
});

test("a broken file is kept aside, and a new player doesn't overwrite it", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const { player, file } = savedPlayer();
  const half = readFileSync(file, "utf8").slice(0, 300);
  writeFileSync(file, half);

  const players = new Players(folder);
  expect(players.find(player.role.id)).toBeNull();
  players.add(player);
  players.save();
  const aside = readdirSync(folder).find((name) => name.startsWith(`${player.role.id}.json.`));
  expect(readFileSync(join(folder, aside!), "utf8")).toBe(half);
  expect(error.mock.calls.join()).toContain(aside);
  expect(findAgain(player)).not.toBeNull();
});

test("players from before a feature get what it starts from", () => {
  const { player, file } = savedPlayer();
  const saved = JSON.parse(readFileSync(file, "utf8"));
  saved.data = { lastLogin: 7, friends: ["r1"] };
  delete saved.role.rankData;
  writeFileSync(file, JSON.stringify(saved));
  const again = findAgain(player)!;
  expect(again.data).toMatchObject({ lastLogin: 7, friends: ["r1"] });
  expect(wonBoxesOf(again).boxes).toEqual([null, null, null, null]);
  expect(advertsToday(again).adverts).toEqual({});
  expect(again.role.rankData.score).toBe(0);
});

test("a player who can't be saved is saved later, and the server goes on", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const { player } = new TestPlayer();
  const blocked = join(dataFolder, "blocked");
  writeFileSync(blocked, "");
  const players = new Players(blocked);
  players.add(player);
  players.save();
  expect(error).toHaveBeenCalledOnce();
  rmSync(blocked);
  players.save();
  expect(new Players(blocked).find(player.role.id)).not.toBeNull();
});

test("what a client calls a player leads to no other file", () => {
  const accounts = join(dataFolder, "accounts.json");
  writeFileSync(accounts, "{}");
  expect(new Players(folder).find("../accounts")).toBeNull();
  expect(readFileSync(accounts, "utf8")).toBe("{}");
});

test("a file that can't be read now may be sound, and stays", () => {
  const { player, file } = savedPlayer();
  const saved = readFileSync(file, "utf8");
  rmSync(file);
  mkdirSync(file);
  expect(() => findAgain(player)).toThrow("EISDIR");
  rmdirSync(file);
  writeFileSync(file, saved);
  expect(findAgain(player)).not.toBeNull();
});

test("players who are gone leave memory, with what they have won since", () => {
  const [gone, there] = [new TestPlayer().player, new TestPlayer().player];
  gone.client = null;
  const players = new Players(folder);
  for (const player of [gone, there]) players.add(player);
  const giveUp = (player: Player) => {
    player.role.gold = 7;
  };
  pass(10 * 60);
  players.tick(giveUp);
  expect(players.find(gone.role.id)).toBe(gone);
  pass(20 * 60);
  players.tick(giveUp);
  expect(players.find(there.role.id)).toBe(there);
  expect(players.find(gone.role.id)).not.toBe(gone);
  expect(players.find(gone.role.id)?.role.gold).toBe(7);
});

test("a change that nobody was told of is saved soon, too", () => {
  const { player } = new TestPlayer();
  const players = new Players(folder);
  players.add(player);
  players.save();
  player.role.gold = 7;
  for (let second = 0; second < 10; second++) {
    pass(1);
    players.tick(() => {});
  }
  expect(findAgain(player)?.role.gold).toBe(7);
});
