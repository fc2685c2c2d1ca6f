/*
 * Plays a duel with a server that runs inside the test, hands it over and takes it back, and looks
 * at the scene and at the server's match side by side.
 */
import { expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { Duel } from "@/testing/Duel";
import { ServerInside } from "@/testing/ServerInside";
import { tap } from "@/testing/stage";

test("the player hands a fight to the server, looks on, and takes it back", async () => {
  const server = new ServerInside();
  await prepareClient();
  const player = await server.logIn("u1");
  // The deck is that of the first robot in the table, as canDelegate accepts none but the decks
  // listed there.
  const [{ CardID, LordID } = { CardID: [], LordID: 0 }] = tab.Data.DelegateRobot ?? [];
  const idOf = (card: number) => player.item(card)!.id;
  const deck = new proto.DeckData({ deckItems: CardID.map(idOf), lord: idOf(LordID) });
  player.role.decks[player.role.deckIndex] = deck;

  const duel = await Duel.begin(server, player, 1);
  const { scene, match } = duel;
  const { standing } = match.side;
  expect(scene.tuoGuanNode?.active).toBe(true);
  await duel.run(4);
  tap(scene.tuoGuanOK!);
  await duel.run(20);
  expect(match.side.standing.length).toBeGreaterThan(standing.length + 2);
  expect(scene.bottomTowerGrid.filter(Boolean)).toHaveLength(match.side.standing.length);

  tap(scene.tuoGuanCancle!);
  await duel.run(3);
  expect(scene.inDeletegateOP()).toBe(false);
  const { cost } = match.side;
  // Mana is raised on both sides: the scene has to let the button work, and the match has to
  // accept the build that follows.
  match.side.mana = 1000;
  scene.setMana(1000, 1000);
  tap(scene.btnBuild.node);
  await duel.run(2);
  expect(match.side.cost).toBeGreaterThan(cost);
  expect(duel.comparisons).toBeGreaterThan(100);
  match.giveUp();
  await duel.run(4);
}, 60_000);
