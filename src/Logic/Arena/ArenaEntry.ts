/*
 * Opens the arena popup on a click or when a local message asks for it, and joins three sources
 * into one red dot. In onLoad the listener comes before checkAutoShowArena, so that a message
 * pushed during that call would already be heard.
 */
import { Component } from "@/engine";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { arenaContestManager } from "./arenaContestManager";

/** Leads into the arena. */
export class ArenaEntry extends Component {
  arenaRed!: RedDot;

  override onLoad(): void {
    const { LocalMsg_ArenaContest_AutoShowView } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_ArenaContest_AutoShowView, this.onClickArenacontest, this);
    const { ArenaContest_CntRed, ArenaContest_LogRed, ArenaShop_FreeRed } = RedDotType;
    this.arenaRed.watch(ArenaContest_CntRed, ArenaContest_LogRed, ArenaShop_FreeRed);
    // Decided once, on load: with the arena closed the entry is hidden.
    this.node.active = arenaContestManager.functionIsOpen();
    arenaContestManager.checkAutoShowArena();
  }

  onClickArenacontest(): void {
    openPopup("prefab/ArenaContestViewNode");
  }
}
