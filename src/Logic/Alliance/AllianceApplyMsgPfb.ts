import { changedByTap, type Label } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { getAllianceTimeFormat } from "./AllianceCommonInterface";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";

/** Somebody who wants to join. */
export class AllianceApplyMsgPfb extends InfiniteCell<proto.AllianceApplyInfo> {
  lbl_name!: Label;
  lbl_time!: Label;
  lbl_score!: Label;

  private roleID = "";

  UpdateContent({ roleID, roleName, applyTime, seasonScore }: proto.AllianceApplyInfo): void {
    this.roleID = roleID;
    this.lbl_name.text = roleName;
    this.lbl_time.text = `${getAllianceTimeFormat(applyTime)}前`;
    this.lbl_score.text = seasonScore;
  }

  /** `result`: whether they may. */
  answer(result: boolean): void {
    // The next one moves up: a hasty player's second tap isn't meant for them.
    changedByTap();
    AllianceDataCacheManager.getInstance().applicants.set(this.roleID, this.lbl_name.text);
    Net.request(Ptl.DealAllianceJoinReq, { roleID: this.roleID, result });
  }
}
