/*
 * Sets up the music screens with made-up ownership, to be looked at without a purchase. Each
 * sample logs in or opens the lobby, fills musicMessage itself and then opens the screen in
 * question.
 */
import type { Samples } from "@/dev/samples";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { ShopToggle } from "@/Logic/shop/ShopToggle";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { BattleMusicViewName } from "./BattleMusicViewName";
import { musicMessage } from "./MusicMessage";

async function openMusic(id: number, isPreview: boolean): Promise<void> {
  logIn();
  // Music 3 is on the owned list and 4 is not, which matches the two samples below: 3 opens as
  // owned, 4 as a preview.
  musicMessage.setOwnMusicList([3]);
  const detail = await openPopup("prefab/BattleMusicInfoViewNode", { showAction: false });
  const music = tab.Data.MusicTableByMusicID.getValue(id);
  if (music) detail?.setView(music, isPreview, BattleMusicViewName.hero);
}

export default {
  async "on the deck page"() {
    const lobby = await openLobby();
    musicMessage.setOwnMusicList([3]);
    lobby.navigation.onClickDeck();
    const { tabs, battleMaps } = lobby.deck_script;
    tabs.choose(ToggleType.ToggleType_FightSkin);
    battleMaps.battle_music.checked = true;
    // The toggle was set in code, without a tap, so its handler is called by hand once the state
    // is in place.
    battleMaps.onTogEvent();
  },
  owned: () => openMusic(3, false),
  "to listen to": () => openMusic(4, true),
  async "for sale"() {
    logIn();
    const shop = await openPopup("prefab/ShopLayer", { showAction: false });
    musicMessage.setOwnMusicList([]);
    // Every goods id of the table is on offer, and both lists are filled before the music tab is
    // selected.
    musicMessage.GoodsIDList = tab.Data.MusicShopTable.map(({ ID }) => ID);
    shop?.getInners();
    shop?.selectToggle(ShopToggle.tog3);
  },
} satisfies Samples;
