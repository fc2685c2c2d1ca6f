import { Component, type Node } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface/gates";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { AiGuidePopLayer } from "./AiGuidePopLayer";
import { isAnyLessonLeft } from "./lessonRewards";

/** The way to the lessons, with a red dot until the player has been there. */
export class AiGuideButton extends Component {
  /** False once the player knows. */
  static decklayerAiguideReddot = true;

  node_aiguide_reddot!: Node;

  override onLoad(): void {
    const { OpenFunctionName_NewPlayerAIGuide } = tab.OpenFunctionName;
    this.node.active = checkFunctionIsOpen(OpenFunctionName_NewPlayerAIGuide);
    this.showDot();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_refreshAiguideList, this.showDot, this);
    Net.keepUpToDate(() => Net.request(Ptl.GetTutorialAIVideoRewardReq), this);
  }

  /** After a lesson the player may want the next one. */
  override start(): void {
    if (AiGuidePopLayer.bopen) this.onBtnAiGuide();
  }

  private showDot(): void {
    const isNews = AiGuideButton.decklayerAiguideReddot;
    this.node_aiguide_reddot.active = isNews && isAnyLessonLeft();
  }

  onBtnAiGuide(): void {
    // What waits for the list to open again would wait in vain.
    AiGuidePopLayer.bopen = false;
    if (peakMatchManager.isInPeakMatch()) return;
    openPopup("prefab/AiGuidePopLayer");
    AiGuideButton.decklayerAiguideReddot = false;
    this.showDot();
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickTeacher);
  }
}

forEachAccount(() => Object.assign(AiGuideButton, { decklayerAiguideReddot: true }));
