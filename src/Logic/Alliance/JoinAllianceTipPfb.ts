import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";

/** Asks before an application to another alliance is given up for this one. */
export class JoinAllianceTipPfb extends PopLayer {
  lbl_name!: Label;

  private alliance = new proto.AllianceBaseInfo();

  initData(alliance: proto.AllianceBaseInfo): void {
    this.alliance = alliance;
    this.lbl_name.text = alliance.name;
  }

  onClickJoin(): void {
    AllianceDataCacheManager.getInstance().askToJoin(this.alliance);
    this.hide();
  }
}
