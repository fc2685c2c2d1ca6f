/*
 * Opens the leaderboards and keeps a dot on its button while a like is still to be given. The dot
 * follows the same answer that fills the podium, so a like given there updates it as well.
 */
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";

/** Leads to the leaderboards. Its dot asks for a like for last season's best. */
export class RankingListButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    // One open like among the three is enough to light the dot; an empty record puts it out, as
    // `some` finds nothing in it.
    Net.listen(
      Ptl.GetPvpRankListLikesInfoRsp,
      ({ preTop3LikesRecord }) =>
        this.dot.setFlag(
          "likes",
          preTop3LikesRecord.some(({ like }) => !like),
        ),
      this,
    );
    Net.keepUpToDate(() => {
      // Checked at each request, so the button begins to ask once it is allowed to.
      if (this.isAllowed()) Net.request(Ptl.GetPvpRankListLikesInfoReq);
    }, this);
  }

  override async press(): Promise<void> {
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickRankingList);
    const popup = await openPopup("prefab/RankingListPopLayer", { showAction: false });
    popup?.initData();
  }
}
