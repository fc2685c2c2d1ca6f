import { forEachAccount } from "@/Logic/Common/account";

/** The community page that a host offers the game. */
class GameClubManager {
  /** To the players' guides there; empty until it is known. */
  openLink_gonglue = "";
}

export let gameclub: GameClubManager;
forEachAccount(() => (gameclub = new GameClubManager()));
