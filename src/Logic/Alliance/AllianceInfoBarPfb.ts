/*
 * Fills one row of the list of alliances and opens the full window on a tap. The row has only a
 * summary, so it hands over just the id, and the window asks the server for the rest.
 */
import type { Label, Sprite } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openPopup } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { memberCountText, setAllianceBadge } from "./AllianceCommonInterface";

/** An alliance that the player could join. */
export class AllianceInfoBarPfb extends InfiniteCell<proto.AllianceSimpleInfo> {
  spr_badge!: Sprite;
  lbl_name!: Label;
  lbl_level!: Label;
  lbl_member_count!: Label;
  lbl_score!: Label;

  private allianceID = "";

  UpdateContent({
    allianceID,
    name,
    icon,
    level,
    numberOfMember,
    score,
  }: proto.AllianceSimpleInfo) {
    this.allianceID = allianceID;
    setAllianceBadge(this.spr_badge, icon);
    this.lbl_name.text = name;
    this.lbl_level.text = `${level}级`;
    // Needs the level as well, for the upper limit; a level of 0 counts as 1 there.
    this.lbl_member_count.text = memberCountText(numberOfMember, level);
    this.lbl_score.text = score;
  }

  async onClickAllianceDetail(): Promise<void> {
    const detail = await openPopup("prefab/AllianceDetailPopLayer");
    // The window knows no alliance until it is given the id; if no window came back, nothing
    // happens.
    detail?.initData(this.allianceID);
  }
}
