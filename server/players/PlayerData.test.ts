/*
 * Checks the parts of a player's data that features declare with keep and keepToday, and the day
 * change that resets the latter. The declarations below run once for all tests here, and the test
 * of duplicate names relies on them. Handlers added to an occasion stay, too, so they pick out
 * their player by name.
 */
import { expect, test, vi } from "vitest";
import { pass } from "@/testing/clock";
import { login, newDay } from "../occasions";
import { TestPlayer } from "../TestPlayer";
import type { Player } from "./Player";
import { keep, keepToday } from "./PlayerData";

const gardenOf = keep<{ garden: { trees: string[]; water: number } }>({
  garden: { trees: [], water: 3 },
});
const harvestToday = keepToday<{ harvest: number }>({ harvest: 0 });

test("each player has a part of their own, and one that has grown since is filled in", () => {
  const [one, other] = [new TestPlayer().player, new TestPlayer().player];
  gardenOf(one).garden.trees.push("oak");
  expect(gardenOf(other).garden.trees).toEqual([]);
  // Stands for data saved before `water` existed: the trees stay, and only the missing field takes
  // its start value.
  Object.assign(other.data, { garden: { trees: ["elm"] } });
  expect(gardenOf(other).garden).toEqual({ trees: ["elm"], water: 3 });
});

test("what starts alike doesn't stay one", () => {
  const empty = { days: 0, claimed: [] as number[] };
  // Both clubs start as the same object, so each needs its own copy, down to the `claimed` array.
  // structuredClone alone would keep them one.
  const clubsOf = keep({ chessClubs: { red: empty, black: empty } });
  const { chessClubs } = clubsOf(new TestPlayer().player);
  chessClubs.red.days++;
  chessClubs.red.claimed.push(1);
  expect(chessClubs.black).toEqual({ days: 0, claimed: [] });
});

test("two features can't keep something under one name", () => {
  expect(() => keep({ garden: 1 })).toThrow("garden");
  expect(() => keepToday({ harvest: 1 })).toThrow("harvest");
});

test("features hear of each day once, though one of them fails", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const heard: string[] = [];
  // Other tests have players, too.
  const isHere = ({ role }: Player) => role.name === "gardener";
  // The failing handler is registered first, so the second hears of the day only if the error is
  // caught between them.
  newDay.on((player) => {
    if (isHere(player)) throw new Error("broken");
  });
  newDay.on((player) => {
    if (isHere(player)) heard.push("day");
  });
  login.on((player) => {
    if (isHere(player)) heard.push("login");
  });

  const client = new TestPlayer({ name: "gardener" });
  const { player } = client;
  // Emptied in place, since the handlers hold this very array; what creating the player caused
  // doesn't count.
  heard.length = 0;
  error.mockClear();
  harvestToday(player).harvest = 5;
  client.comeBack();
  expect([harvestToday(player).harvest, heard]).toEqual([5, ["login"]]);
  pass(24 * 3600);
  client.comeBack();
  // The first "login" is from the return on the same day. A day later, "day" comes before the
  // second login, and the harvest is back at 0.
  expect([harvestToday(player).harvest, heard]).toEqual([0, ["login", "day", "login"]]);
  expect(error).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});
