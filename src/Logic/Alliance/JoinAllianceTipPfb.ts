import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import { JoinType } from "./allianceRules";

/** Asks before an application to another alliance is given up for this one. */
export class JoinAllianceTipPfb extends PopLayer {
  lbl_name!: Label;

  private allianceID = "";
  private joinType = JoinType.Free;

  initData({ name, allianceID, joinType }: proto.AllianceBaseInfo): void {
    this.lbl_name.text = name;
    this.allianceID = allianceID;
    this.joinType = joinType;
  }

  onClickJoin(): void {
    AllianceDataCacheManager.getInstance().askToJoin(this.allianceID, this.joinType);
    this.hide();
  }
}
