import type { Label, ProgressBar } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { Banner } from "@/Logic/Main/banners/Banner";
import { getRequestSupportUpperCount } from "./support/support.rules";

/** Tells in the lobby that a member has given a card that the player had asked for. */
export class PushAllianceSupportInfo extends Banner {
  node_card!: PlayerCard;
  lbl_donor_name!: Label;
  lbl_progress!: Label;
  progress_bar!: ProgressBar;

  setView(donorName: string, cardID: number, gained: number): void {
    const most = getRequestSupportUpperCount(cardID, Role.Instance.RoleGrade);
    this.lbl_donor_name.text = donorName;
    this.lbl_progress.text = `${gained}/${most}`;
    this.progress_bar.progress = gained / most;
    this.node_card.initData(cardID, 1, true, true);
    this.play();
  }
}
