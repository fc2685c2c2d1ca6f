/*
 * Saves players through one `Players` and looks them up through another on the same folder, so
 * that what comes back has been read from the record and not from memory. One temporary folder
 * serves all tests and goes at the end. Time moves only by `pass`, in seconds, which decides who
 * leaves memory and whose turn it is to be saved.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, afterEach, expect, test, vi } from "vitest";
import { encode, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { Store } from "../Store";
import { TestPlayer } from "../TestPlayer";
import { advertsToday } from "./adverts";
import type { Player } from "./Player";
import { Players } from "./Players";
import { wonBoxesOf } from "./wonBoxes";

const folder = mkdtempSync(join(tmpdir(), "players-"));
afterAll(() => rmSync(folder, { recursive: true }));
afterEach(() => vi.restoreAllMocks());

/** Players as after a restart, and what writes them. */
function start(): { players: Players; save: () => void } {
  const store = new Store(folder);
  const players = new Players(store);
  // `players.save` only hands changed texts to the store; `commit` has to follow before a test
  // looks at the files.
  const save = () => {
    players.save();
    store.commit();
  };
  return { players, save };
}

function savedPlayer(change: (player: Player) => void = () => {}) {
  const { player } = new TestPlayer();
  change(player);
  const { players, save } = start();
  players.add(player);
  save();
  return { player, file: join(folder, "players", `${player.role.id}.json`) };
}

const findAgain = ({ role }: Player): Player | null => start().players.find(role.id);

test("a player is the same after a restart, records and maps included", () => {
  const { player } = savedPlayer((player) => {
    // One map has numbers as keys, the other strings: each must come back with its own kind.
    player.role.cardSkin.set(30001, 1);
    player.role.rankData.boughtScoreGift.set("100", 2);
    wonBoxesOf(player).boxes[2] = { boxId: 1, rankLevel: 1, state: 1, unlockTime: 7 };
  });
  const again = findAgain(player)!;
  // As the client gets it: without fields that hold nothing.
  expect(again.role).toEqual(proto.RoleData.decode(encode(player.role)));
  expect(again.data).toEqual(player.data);
  // Fields that were never set can be counted on.
  expect(again.role.items[0]!.star).toBe(0);
});

test("a player whose record can't be read is there again once it is mended", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const { player, file } = savedPlayer();
  const { id } = player.role;
  const sound = readFileSync(file, "utf8");
  writeFileSync(file, sound.slice(0, 300));
  const { players } = start();
  // `find` has to come first, as only a failed read marks the player as damaged.
  expect([players.find(id), players.isDamaged(id)]).toEqual([null, true]);
  expect(error.mock.calls.join()).toContain(file);
  expect(readFileSync(file, "utf8")).toBe(sound.slice(0, 300));
  writeFileSync(file, sound);
  // The same `players` as before: a failed read keeps no entry, so this `find` reads the file anew
  // and takes the mark away.
  expect([players.find(id)?.role.id, players.isDamaged(id)]).toEqual([id, false]);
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

test("what a client calls a player leads to no other record", () => {
  // `players/../accounts` would lead here, but `find` turns down any id that isn't "u" and digits
  // before it asks the store.
  writeFileSync(join(folder, "accounts.json"), "{}");
  expect(start().players.find("../accounts")).toBeNull();
});

test("players who are gone leave memory, with what they have won since", () => {
  const [gone, there] = [new TestPlayer().player, new TestPlayer().player];
  gone.client = null;
  const { players } = start();
  for (const player of [gone, there]) players.add(player);
  const giveUp = (player: Player) => {
    player.role.gold = 7;
  };
  pass(10 * 60);
  players.tick(giveUp);
  // 600 seconds are less than the 900 of `ABSENCE`. This `find` also counts as being seen, so the
  // absence starts again, and the next 1200 seconds exceed it.
  expect(players.find(gone.role.id)).toBe(gone);
  pass(20 * 60);
  players.tick(giveUp);
  expect(players.find(there.role.id)).toBe(there);
  expect(players.find(gone.role.id)).not.toBe(gone);
  // `tick` calls `giveUp` before it saves and forgets the player, so the gold is in the record.
  expect(players.find(gone.role.id)?.role.gold).toBe(7);
});

test("a change that nobody was told of is saved soon, too", () => {
  const { player } = new TestPlayer();
  const { players, save } = start();
  players.add(player);
  save();
  player.role.gold = 7;
  // The first `save` has cleared `mayHaveChanged`, and setting gold doesn't raise it. Ten seconds
  // in a row include the one second in which `tick` marks this player.
  for (let second = 0; second < 10; second++) {
    pass(1);
    players.tick(() => {});
  }
  save();
  expect(findAgain(player)?.role.gold).toBe(7);
});
