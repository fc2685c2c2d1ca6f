/*
 * Shows the current streak and passes on the two buttons of the ranked launch: one starts the
 * search for an opponent, the other opens the ready-made decks.
 */
import type { Label } from "@/engine";
import { chosenDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Where a ranked fight begins. */
export class PvpLaunch extends PopLayer {
  /** Fights won in a row. */
  lbl_win_count!: Label;

  override start(): void {
    this.lbl_win_count.text = Role.Instance.RoleData.rankData.continuousWin;
  }

  onClickMatch(): void {
    FightLoader.Instance.MatchPvP();
  }

  async onClickTuoguan(): Promise<void> {
    const decks = await openPopup("prefab/FightPvPTuoGuanLayer");
    // The deck is asked for after the pop-up has opened, so a choice made while it was loading
    // still counts.
    decks?.setView(chosenDeck());
  }
}
