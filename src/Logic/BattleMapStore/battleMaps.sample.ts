/*
 * Samples of the map tab with a shorter and a longer list of owned maps, and of the shop's section
 * for a season's map. The first two hand the ids straight to the page, so they need no answer from
 * the server.
 */
import type { Samples } from "@/dev/samples";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { seasonMap } from "@/Logic/shop/sections/SeasonMap.part";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";

async function openMaps(owned: number[], fightId: number): Promise<void> {
  // Map 6 is the equipped one. The fightId decides which maps show up as missing: those of lower
  // seasons.
  const lobby = await openLobby({ usedBattleMapID: 6, rankData: { fightId } });
  lobby.navigation.onClickDeck();
  const { tabs, battleMaps } = lobby.deck_script;
  tabs.choose(ToggleType.ToggleType_FightSkin);
  battleMaps.initData(owned);
}

export default {
  "on the deck page": () => openMaps([1, 6, 3], 2),
  all: () => openMaps([1, 2, 3, 4, 5, 6, 7, 8], 1),
  "of the season"(scene) {
    logIn({ rankData: { score: 1000, historyMaxScore: 1000 } });
    const section = seasonMap(scene);
    section.node.setPosition(320, 800);
    // Comes before the push, so that the message finds a listener.
    section.listen();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShopBattleMapShop, 2);
  },
} satisfies Samples;
