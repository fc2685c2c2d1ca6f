/*
 * Asks the server for the ranking and hands each answer to the ranking view.
 */
import type { ActivityRanking } from "@/Logic/Activity/window/ActivityRanking";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** The best knife throwers of the week. */
export class FlyKnifeRank extends PopLayer {
  ranking!: ActivityRanking;

  override onLoad(): void {
    super.onLoad();
    // The listener is in place before the first request goes out, so no answer can come too early
    // for it.
    Net.listen(
      Ptl.GetKnifeThrowingRankRsp,
      ({ rankData, selfRank, selfScore }) => this.ranking.show(rankData, selfRank, selfScore),
      this,
    );
    Net.keepUpToDate(() => Net.request(Ptl.GetKnifeThrowingRankReq), this);
  }
}
