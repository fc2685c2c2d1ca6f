/*
 * Opens the recommended decks and remembers for each account, in storage, that the player has been
 * there. The dot is read from storage on load and turned off by hand after a visit.
 */
import { Component, type Node, storage } from "@/engine";
import { LoginData } from "@/Logic/Login/LoginData";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";

const SEEN = "recommend_team";
const keyOfAccount = (): string => SEEN + LoginData.Instance.uid;

/** The way to the recommended decks, with a red dot until the player has been there. */
export class RecommendButton extends Component {
  node_recommend_reddot!: Node;

  override onLoad(): void {
    this.checkRecommendRedDot();
  }

  checkRecommendRedDot(): void {
    this.node_recommend_reddot.active = !storage.get(keyOfAccount());
  }

  async onBtnRecommend(): Promise<void> {
    const page = await openPopup("prefab/RecommendPopNode", { showAction: false });
    // Without a page nothing is stored, so the dot stays for the next try.
    if (!page) return;
    page.setView();
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickRecommend);
    storage.set(keyOfAccount(), SEEN);
    this.node_recommend_reddot.active = false;
  }
}
