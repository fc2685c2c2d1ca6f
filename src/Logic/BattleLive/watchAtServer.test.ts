/*
 * Runs a client against a server in the same process and follows one ranked fight from the
 * watcher's side. The fighter exists on the server alone and is driven through its seat, while the
 * watcher goes through the popup and its cells. Server state is then compared with what the client
 * draws.
 */
import { beforeAll, expect, test } from "vitest";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { run } from "@/testing/stage";
import { RankedFight } from "../../../server/matches/RankedFight";
import { newPlayer } from "../../../server/players/newPlayer";
import { BattleLiveCell } from "./BattleLiveCell";

let server: ServerInside;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  await server.logIn("watcher");
});

test("a player watches another one's fight from the list until it ends", async () => {
  const { matches } = server.world;
  const fighter = newPlayer("fighter", "阿强");
  matches.begin(fighter, RankedFight);
  const seat = matches.of(fighter)!;
  seat.ready();
  // Side 0 now builds by itself, so that towers stand by the time the watcher arrives.
  seat.fight.automatic.add(0);
  await run(20);

  const list = (await openPopup("prefab/BattleLiveLayer"))!;
  await run(1);
  // Duels alone: the list draws no more cells than fit.
  list.onClickSwitchType();
  await run(1);
  const cells = list.node.getAllBelow(BattleLiveCell);
  cells.find(({ lbl_PlayerName }) => lbl_PlayerName.text === "阿强")!.clickWatch();
  // Advances in small steps, since the fight scene becomes ready only some time after the click.
  while (!FightInstance?.isReady) await run(0.1);
  await run(5);
  // Nobody builds while the boards are compared.
  seat.fight.automatic.clear();
  await run(1);
  expect(seat.match.audience.size).toBe(1);
  for (const { tag, standing } of seat.fight.sides) {
    const shown = FightInstance.towersOf(tag === 0).filter(Boolean);
    // The second value guards against an empty pass: two bare boards would agree on zero towers.
    expect([shown.length, standing.length > 0]).toEqual([standing.length, true]);
  }

  seat.giveUp();
  await run(3);
  expect(
    GetPopLayer("prefab/NewFightEnd") ?? GetPopLayer("prefab/NewFightEndAfterGuide"),
  ).not.toBeNull();
});
