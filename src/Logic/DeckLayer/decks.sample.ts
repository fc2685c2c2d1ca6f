import type { Samples } from "@/dev/samples";
import { whenDrawn } from "@/engine";
import { openLobby } from "@/testing/lobby";

const rankData = { score: 100, historyMaxScore: 100 };

/** Some more than the deck holds. */
const items = [11030, 12010, 12020, 12030, 13010, 13020, 13040, 14010, 20002, 20003].map(
  (staticId, i) => ({ staticId, level: 1 + (i % 4), count: 1 + 3 * i }),
);

const openDeck = async (player: Parameters<typeof openLobby>[0]) => {
  const lobby = await openLobby({ rankData, items, ...player });
  // Nobody taps before there is something to see.
  await whenDrawn();
  // As a tap does: a page that the lobby has turned to by itself is told once more.
  lobby.navigation.toggleDeck.checked = true;
  lobby.navigation.onClickDeck();
  return lobby;
};

export default {
  page: () => openDeck({}),
  "choosing a place": async () => {
    const lobby = await openDeck({});
    lobby.selectCard("item-13040");
  },
  "what to do with a deck": async () => {
    const lobby = await openDeck({});
    lobby.deck_script.actions.onMenu();
  },
} satisfies Samples;
