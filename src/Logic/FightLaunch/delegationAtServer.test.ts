/*
 * Plays the launch pop-up against a server that runs inside the test, so that a tap can be judged
 * by what it changes in the player's decks over there. The cases differ in the line: a good one, a
 * slow one and one that falls silent. Each logs in a player of its own before the main scene
 * loads.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene } from "@/engine";
import { canDelegate } from "@/Logic/Fight/delegation.rules";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { fighterOf } from "../../../server/matches/fighters";
import { FightPveTuoGuanCell } from "./FightPveTuoGuanCell";

beforeAll(prepareClient);

test("a ready-made deck takes the place of the current one, if the player has all of it", async () => {
  const server = new ServerInside();
  const player = await server.logIn("u1");
  // The second deck is skipped. Of the third the player gets the cards but not its `LordID`, so it
  // stays incomplete.
  const [whole, , withoutLord] = tab.Data.DelegateRobot;
  player.add(Object.fromEntries(withoutLord!.CardID.map((id) => [id, 1])));
  await loadScene("MainScene");
  const launch = (await openPopup("prefab/PvpLauncher"))!;
  await run(0.5);
  // A function, because the server's player has to be looked at again after each tap.
  const isReady = () => canDelegate(proto.FightType.PvP, fighterOf(player));
  expect(isReady()).toBe(false);

  tap("btnTuoguan");
  await run(0.5);
  const path = "prefab/FightPvPTuoGuanLayer";
  const rows = GetPopLayer(path)!.getAllBelow(FightPveTuoGuanCell);
  // Row 2 is the incomplete deck: the server's deck stays unfit and the pop-up stays open.
  tap(rows[2]!.node.child("New Button")!);
  await run(0.5);
  expect([isReady(), GetPopLayer(path)]).toEqual([false, expect.anything()]);

  tap(rows[0]!.node.child("New Button")!);
  await run(0.5);
  // The complete deck is accepted, and the pop-up closes by itself.
  expect([isReady(), GetPopLayer(path)]).toEqual([true, null]);
  const hero = tab.Data.ItemTableByID.getValue(whole!.CardID[0]!)!.Name;
  expect(textOf(launch.node)).toContain(hero);
});

test("it goes into the deck that was chosen last, however slow the line is", async () => {
  const server = new ServerInside();
  const player = await server.logIn("slow");
  const { CardID, LordID } = tab.Data.DelegateRobot[0]!;
  player.add(Object.fromEntries([...CardID, LordID].map((id) => [id, 1])));
  await loadScene("MainScene");
  await openPopup("prefab/PvpLauncher");
  await run(0.5);
  // Joined into strings, which keep the old content even if the server changes its arrays in
  // place, and which compare by value.
  const before = player.role.decks.map(({ deckItems }) => deckItems.join());

  // Set after the pop-up has opened, so the delay touches just the steps below.
  server.delay = 0.6;
  tap("team03");
  tap("btnTuoguan");
  // Shorter than the delay of 0.6, so the ready-made deck is taken while the change to the third
  // deck is still unanswered.
  await run(0.4);
  tap("New Button");
  await run(2);
  const after = player.role.decks.map(({ deckItems }) => deckItems.join());
  // Collects the indexes of the decks that changed: `[2]` means the third one and no other.
  expect(after.flatMap((deck, i) => (deck === before[i] ? [] : i))).toEqual([2]);
});

test("a deck that was chosen on a dead line doesn't show as the one that fights", async () => {
  const server = new ServerInside();
  await server.logIn("lost");
  await loadScene("MainScene");
  const launch = (await openPopup("prefab/PvpLauncher"))!;
  await run(0.5);
  // From here on the choice gets no answer, though the label shows it at once.
  server.silence();
  tap("team03");
  expect(textOf(launch.node)).toContain("出战卡组3");
  // Long enough for the client to give up on the line and offer to reconnect.
  await run(20);
  tap("btnReconnect");
  await run(5);
  // After the new connection the server's deck counts again, index 0, and the unconfirmed choice
  // is dropped.
  expect(textOf(launch.node)).toContain("出战卡组1");
});
