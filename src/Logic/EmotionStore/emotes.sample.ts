/*
 * Opens the lobby on the emote collection with different sets of owned emotes. Each sample goes
 * through openEmotes, which turns to the deck page, picks the tab and then the emotes within it.
 */
import type { Samples } from "@/dev/samples";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { openLobby } from "@/testing/lobby";

const usual = [1, 2, 3, 4, 13, 14, 15, 16];

async function openEmotes(emotions: number[]): Promise<void> {
  const lobby = await openLobby({ emotions });
  lobby.navigation.onClickDeck();
  const { tabs, battleMaps } = lobby.deck_script;
  tabs.choose(ToggleType.ToggleType_FightSkin);
  battleMaps.battle_Emotion.checked = true;
  battleMaps.onTogEvent();
}

export default {
  "as they come": () => openEmotes(usual),
  async "choosing a place"() {
    await openEmotes([...usual, 7, 9]);
    // Index 8 is emote 7, the first after the usual eight. The message is the one that a tap on it
    // sends, so the places at hand start to shake.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifySwitchEmotion, 8);
  },
  all: () => openEmotes([...usual, 7, 8, 9, 10, 11, 12]),
} satisfies Samples;
