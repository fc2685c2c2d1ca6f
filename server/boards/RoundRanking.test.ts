/*
 * Plays a server that stops during a round and starts again after its end. Each start builds a new
 * ranking on one shared store, so only the stored round number tells it that a reward is still
 * due.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, test } from "vitest";
import { pass } from "@/testing/clock";
import type { Payouts } from "../Payouts";
import { Store } from "../Store";
import { TestPlayer } from "../TestPlayer";
import { raidContest } from "./contests";
import { addPoints, RoundRanking } from "./RoundRanking";

test("a round that ended while the server was off is paid once, by the places that it had", () => {
  const folder = mkdtempSync(join(tmpdir(), "ranking-"));
  const paid: string[] = [];
  const payouts: Pick<Payouts, "owe"> = { owe: (id, { content }) => paid.push(`${id} ${content}`) };
  const { player } = new TestPlayer();
  addPoints(player, raidContest, 600);
  const store = new Store(folder);
  const start = () => {
    const ranking = new RoundRanking(raidContest, payouts, store);
    // Boards aren't stored, so the player must be put back before the tick that ends the round and
    // pays by place.
    ranking.update(player, 0);
    ranking.tick();
    return ranking;
  };
  try {
    // 600 points beat the 500 that the best robot can reach, hence first place.
    expect([start().placeOf(player.role.id), paid]).toEqual([1, []]);
    pass(7 * 24 * 60 * 60);
    expect(start().placeOf(player.role.id)).toBe(0);
    // By now the new round is stored, and the player's points belong to the old one: nothing is
    // paid twice.
    start();
    expect(paid).toEqual([expect.stringContaining("第1名")]);
    expect(paid[0]).toContain(player.role.id);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
