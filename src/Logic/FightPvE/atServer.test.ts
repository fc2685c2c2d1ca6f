/*
 * Plays whole fights of a client against a real server within one process, and checks that both
 * sides agree until the player is back in the lobby. One server and one player serve both runs, so
 * the first has to end in the lobby for the second to start from there. Duel drives both sides,
 * while act makes the player's moves.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightStatus } from "@/Logic/Fight/FightScene";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { Duel } from "@/testing/Duel";
import { act, changeDeck } from "@/testing/randomPlayer";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { Random } from "../../../server/fight/Random";
import { RaidFight } from "../../../server/matches/RaidFight";
import type { Player } from "../../../server/players/Player";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
  Object.assign(player.role.rankData, { score: 3000, historyMaxScore: 3000 });
});

/** The player has called for help, and a robot has come. */
function startRaid(): void {
  const type = proto.FightType.FriendRaidPveBoss;
  FightLoader.Instance.WaitingMatchChatFight(type);
  const terms = { type, bSenior: false, raidID: 1, robot: null, isRobots: false };
  server.world.matches.start([player], (id) => new RaidFight(id, [player], terms));
}

test.each([
  ["waves", () => FightLoader.Instance.MatchPvE(), "prefab/PvEFightEnd"],
  ["a raid", startRaid, "prefab/PvEBossFightEnd"],
] as const)(
  "%s from the start to the lobby: both sides see the same",
  async (_what, enter, path) => {
    const errors = vi.spyOn(console, "error");
    // A fixed seed gives the deck and the moves, so that a failure can be repeated.
    const random = new Random(7);
    changeDeck(player, random);
    const duel = await Duel.begin(server, player, 7, enter);
    while (!duel.match.end) {
      // After the first 60,000 of fight time no more moves are made, and the loop just runs on
      // until the match has ended.
      if (duel.isRunning && duel.match.fight.time < 60_000) act(duel, server, random);
      await duel.run(0.3);
    }
    // Without this a duel that hardly compared anything would pass as well.
    expect(duel.comparisons).toBeGreaterThan(100);
    // The client's mana may lag for a moment, but it must have caught up at least once among the
    // last 300 readings.
    expect(duel.manaBehind.slice(-300)).toContain(0);
    await run(8);
    expect(duel.scene.status).toBe(FightStatus.End);
    expect(openedPopup(path)).not.toBeNull();
    tap("btn_closed");
    await run(3);
    expect(runningScene()?.name).toBe("MainScene");
    expect(errors).not.toHaveBeenCalled();
  },
  60_000,
);
