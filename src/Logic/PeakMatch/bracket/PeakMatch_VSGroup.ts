/*
 * Shows one pairing: its two places, the line that lights up for the winner, and the way to the
 * bets. `setInfo` stores the pairing and redraws all of it, while a message about bets redraws
 * only the coins and the button. Null stands for a pairing that isn't known, and empties both
 * places.
 */
import { type Button, Component, type Node } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import type { PeakMatchPlayerItem } from "./PeakMatchPlayerItem";

/** Two who meet, and the way on for the winner. */
export class PeakMatch_VSGroup extends Component {
  players!: readonly PeakMatchPlayerItem[];
  winerline0!: Node;
  winerline1!: Node;
  /** Leads to the bets. */
  df_jingcai!: Button;

  private pairing: proto.PeakMatchPkInfo | null = null;

  override onLoad(): void {
    this.setInfo(null);
    const { LocalMsg_PeakMatch_UpdateBetInfo, LocalMsg_PeakMatch_CloseBetView } = LOCAL_MESSAGE;
    for (const event of [
      LocalMsg_PeakMatch_UpdateBetInfo,
      LocalMsg_PeakMatch_CloseBetView,
    ] as const)
      Net.listenLoaclMessage(
        event,
        (id) => {
          // Each group hears of every pairing and answers only to its own id. Without a pairing
          // the right side is undefined, which equals no id.
          if (id === this.pairing?.id) this.setBetInfo();
        },
        this,
      );
  }

  setInfo(pairing: proto.PeakMatchPkInfo | null): void {
    this.pairing = pairing;
    const winner = pairing?.winerId ?? "";
    for (const [i, place] of this.players.entries()) {
      // Has to come before `setWinOrLose`: it takes both marks off the place, and would wipe out
      // the result.
      place.setInfo(pairing?.players[i]);
      place.setWinOrLose(winner);
    }
    const hasWon = (i: number) => winner !== "" && pairing?.players[i]?.roleId === winner;
    this.winerline0.active = hasWon(0);
    // At most one line lights up, even if both places held the same id.
    this.winerline1.active = !hasWon(0) && hasWon(1);
    this.setBetInfo();
  }

  setBetInfo(): void {
    const backed = this.pairing ? peakMatchManager.getBetRoleIDByPkId(this.pairing.id) : "";
    for (const place of this.players) place.setBetIcon(backed);
    this.df_jingcai.node.active = this.pairing !== null && peakMatchManager.takesBets(this.pairing);
  }

  async onClickBet(): Promise<void> {
    // Held before the wait, so the view gets the pairing that was clicked even if `setInfo` brings
    // another while the popup opens.
    const { pairing } = this;
    if (pairing) (await openPopup("prefab/PeakMatchBetViewNode"))?.setView(pairing);
  }
}
