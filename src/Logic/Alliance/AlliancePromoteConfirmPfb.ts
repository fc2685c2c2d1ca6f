/*
 * Asks the server to raise a member by one position once the player confirms. initData must come
 * first, as it works out the rank that onClickConfirm sends.
 */
import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { getAlliancePositionDes } from "./AllianceCommonInterface";

/** Asks before a member rises. */
export class AlliancePromoteConfirmPfb extends PopLayer {
  lbl_name!: Label;
  lbl_position!: Label;

  private postRank = 0;
  private roleID = "";

  /** `position`: the present one. */
  initData(position: number, roleID: string, name: string): void {
    // A smaller number is a higher position: a member at 3 is proposed for 2.
    this.postRank = position - 1;
    this.roleID = roleID;
    this.lbl_name.text = name;
    this.lbl_position.text = getAlliancePositionDes(this.postRank);
  }

  onClickConfirm(): void {
    const { postRank, roleID } = this;
    Net.request(Ptl.AllianceSetPostRankReq, { postRank, roleID });
    this.hide();
  }
}
