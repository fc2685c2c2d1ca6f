/*
 * Decides what a press on the launch page leads to: a quick match, one of two further pages or the
 * rules. The match is checked here in full, while the pages for friends and for the sweep make
 * their own checks later.
 */
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { checkBanned, openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { tab } from "@/Table/table_gen";
import { fightsLeft } from "./fightsLeft";

/** Where a fight for two begins. */
export class PveLauncherNew extends PopLayer {
  onClickMatch(): void {
    if (peakMatchManager.isInPeakMatch()) return;
    // A used-up day is reported before a forbidden deck, as changing the deck wouldn't help then.
    if (fightsLeft() <= 0) ShowTips("HeZuoCishubuzu");
    else if (!checkBanned()) ShowTips("PveBanned");
    else FightLoader.Instance.MatchPvE();
  }

  onClickWithFriends(): void {
    if (!peakMatchManager.isInPeakMatch()) openPopup("prefab/PveLauncherWithFriend");
  }

  onClickSweep(): void {
    openPopup("prefab/PveLauncherSweep");
    // The sweep page replaces this one, whereas the page for friends opens on top of it.
    this.setVisible(false);
  }

  showHelpText(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_HeZuo);
  }
}
