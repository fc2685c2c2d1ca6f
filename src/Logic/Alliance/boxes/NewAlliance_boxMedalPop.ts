/*
 * Lists today's progress for each named source of medals, and redraws whenever the server sends
 * new figures.
 */
import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { type NewAlliance_boxMedalItem, names } from "./NewAlliance_boxMedalItem";

/** Where medals come from, and how many did so today. */
export class NewAlliance_boxMedalPop extends PopLayer {
  list!: InfiniteList;
  row!: Prefab<NewAlliance_boxMedalItem>;

  private sources: readonly proto.AllianceMedalProgressInfo[] = [];

  override onLoad(): void {
    // Handing over a function lets every Reload see the current array, which the listener replaces
    // as a whole.
    this.list.InitRows(() => this.sources, this.row);
    Net.listen(
      Ptl.SyncRoleAllianceContributeInfoRsp,
      ({ medalProgress }) => {
        this.sources = medalProgress.filter(({ type }) => type in names);
        this.list.Reload();
      },
      this,
    );
    // Asked only after the listener is in place, so the answer finds it.
    Net.keepUpToDate(() => Net.request(Ptl.SyncRoleAllianceContributeInfoReq), this);
  }
}
