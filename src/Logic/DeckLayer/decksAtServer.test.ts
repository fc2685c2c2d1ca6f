/*
 * Runs the deck page against a ServerInside, looking both at what the server holds and at what the
 * page shows. Each test logs a player in through enterLobby and then calls open(), which loads the
 * main scene and hands over the page. Whatever a test sets up between these two steps is therefore
 * there before the scene loads.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { DeckLayer } from "./DeckLayer";

beforeAll(prepareClient);

async function enterLobby(name: string) {
  const server = new ServerInside();
  const player = await server.logIn(name);
  // The server's role and the client's copy are separate objects, so both get the same value.
  for (const role of [player.role, Role.Instance.RoleData]) role.guideTrunk = 402;
  return {
    server,
    player,
    async open() {
      await loadScene("MainScene");
      await run(2);
      closePopups();
      await run(0.5);
      return DeckLayer.decklayerInstance!;
    },
  };
}

test("a deck that was chosen on a dead line doesn't show as the one that fights", async () => {
  const { server, player, open } = await enterLobby("switcher");
  const page = await open();
  page.selectTeam(1);
  await run(0.5);
  // Choosing 1 has had half a second to be answered; choosing 2 comes after the cut. So the
  // server's role, the page and the marked toggle must all be back at 1.
  server.cut();
  page.selectTeam(2);
  await run(3);
  tap("btnReconnect");
  await run(5);
  const marked = page.team.decks!.toggle_team.findIndex(({ checked }) => checked);
  expect([player.role.deckIndex, page.getTeamIdx(), marked]).toEqual([1, 1, 1]);
});

test("a pet that the player hasn't seen is still news after a fresh start", async () => {
  const { player, open } = await enterLobby("keeper");
  player.add({ [tab.Data.PetTable[0]!.ID]: 1 });
  await run(0.2);
  const { PetRed_New } = RedDotType;
  // Put out by hand, so that the dot seen at the end must have been lit again after this.
  ReddotManager.getInstance().UpdateRedDot(PetRed_New, false);
  await open();
  expect(ReddotManager.getInstance().GetRedDotVisible(PetRed_New)).toBe(true);
});
