/*
 * Checks that a changed deck survives a second way in. The test picks a deck, drags a card into
 * it, notes the cards of all decks, enters again and compares. waitFor stands between the steps
 * because answers come over a socket, in their own time.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import * as client from "@/start";
import { closeNews } from "@/testing/news";
import { startServer, waitFor } from "@/testing/server";
import { drag, find, run, tap } from "@/testing/stage";
import { shows, walkIn } from "@/testing/wayIn";
import { DeckLayer } from "./DeckLayer";

/* The deck page against the real server, over a real socket. */

beforeAll(async () => {
  await startServer();
  await client.prepareClient();
});

/**
 * Looked up at each call, as the test enters twice and must not hold on to what the first entry
 * built.
 */
const page = () => DeckLayer.decklayerInstance!;
const deck = (index: number) => Role.Instance.RoleData.decks[index]!;

async function openDecks(): Promise<void> {
  await walkIn("collector");
  await closeNews();
  tap("toggleDeck");
  await run(0.5);
}

test("what a player puts into a deck is there the next time, and the deck still in use", async () => {
  await openDecks();
  // The toggles' names count from 1 and the indices from 0, so toggle_team_4 is deck 3.
  tap("toggle_team_4");
  await waitFor(() => Role.Instance.DeckIndex === 3);
  await waitFor(() => !shows("Waiting")());

  // The drag is expected to carry the first owned card, and the drop is on place 1, the second.
  const [hero = ""] = page().lists.cards!.owned;
  const from = find("ChangeTeamGuideSrc").worldBox();
  const to = page().team.node_card[1]!.node.worldBox();
  await drag("ChangeTeamGuideSrc", to.x - from.x, to.y - from.y, 0.4);
  await waitFor(() => deck(3).deckItems[1] === hero);
  const decks = Role.Instance.RoleData.decks.map(({ deckItems }) => deckItems);

  await openDecks();
  expect(Role.Instance.RoleData.decks.map(({ deckItems }) => deckItems)).toEqual(decks);
  expect(page().getTeamIdx()).toBe(3);
  expect(page().team.node_card[1]!.getUUID()).toBe(hero);
});
