import { forEachAccount } from "@/Logic/Common/account";
import { SdkManager } from "@/Logic/Utils/SdkManager";

/** The community page that a host offers the game. */
class GameClubManager {
  /** To the players' guides there; empty until it is known. */
  openLink_gonglue = "";

  isOpen(): boolean {
    return SdkManager.Instance.isWechat();
  }
}

export let gameclub: GameClubManager;
forEachAccount(() => (gameclub = new GameClubManager()));
