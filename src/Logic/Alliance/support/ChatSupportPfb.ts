/*
 * Shows a request for cards as a chat message and opens or folds the help over it. A tap doesn't
 * open the help directly: it sends a local message that all such cells hear, and each one opens or
 * folds by comparing the applicant. State, animation and the delayed hiding meet in `expand` and
 * `hideTip`.
 */
import type { ClipPlayer, Label } from "@/engine";
import { MessageCell } from "@/Logic/Chat/cells/MessageCell";
import { Role } from "@/Logic/Common/account/Role";
import { getCutDownTimesString } from "@/Logic/Common/SeasonRankCommonFunc/countdown";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { getTheSecondDayDiffOfUTC } from "../AllianceCommonInterface";
import type { AllianceSupportModel } from "./AllianceSupportModel";
import { parseSupportMsg } from "./requests";
import { getSupportScoreUpper } from "./support.rules";

/** Seconds that the help takes to fold up. */
export const FOLDING = 0.5;

/** A request for cards in the list, with help that unfolds over it. */
export class ChatSupportPfb extends MessageCell {
  model!: AllianceSupportModel;
  node_tip!: ClipPlayer;
  lbl_score!: Label;
  lbl_reset_time!: Label;

  /**
   * Empty until a request is shown, then used to tell which cell a help message is meant for.
   */
  private applicantID = "";
  private isExpanded = false;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyClickSupportHelpBtn,
      ({ bExpand, applicantID }) => this.expand(bExpand && applicantID === this.applicantID),
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyCloseSupportHelpFrame,
      () => this.expand(false),
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSupportScore, this.showScore, this);
  }

  protected show(message: proto.ChatMsgData): void {
    const request = parseSupportMsg(message);
    if (!request) return;
    // The cell may be given another request. Help opened for the former one vanishes at once,
    // without the animation, and the check must come before the new id is stored.
    if (request.ApplicantID !== this.applicantID) this.hideTip();
    this.applicantID = request.ApplicantID;
    this.showScore();
    this.lbl_reset_time.text = getCutDownTimesString(getTheSecondDayDiffOfUTC());
    this.model.initData(request);
  }

  private showScore(): void {
    const { RoleData, RoleGrade } = Role.Instance;
    const score = RoleData.donateData?.todayDonateScore ?? 0;
    this.lbl_score.text = `${score}/${getSupportScoreUpper(RoleGrade)}`;
  }

  /** Only one is open at a time. */
  onClickHelp(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClickSupportHelpBtn, {
      bExpand: !this.isExpanded,
      applicantID: this.applicantID,
    });
  }

  private expand(isExpanded: boolean): void {
    // Cells that are already folded stop here; otherwise each would show its tip just to play the
    // folding.
    if (isExpanded === this.isExpanded) return;
    this.isExpanded = isExpanded;
    // If the help is opened again within the half second of folding, the pending hiding would
    // close it.
    this.unschedule(this.hideTip);
    this.node_tip.node.active = true;
    this.node_tip.play(isExpanded ? "expand_support_tip" : "shrink_support_tip");
    // The node stays active until the animation has had its time.
    if (!isExpanded) this.scheduleOnce(this.hideTip, FOLDING);
  }

  /**
   * A field with an arrow function keeps `this` and is one and the same function each time, which
   * `unschedule` needs to find it.
   */
  private readonly hideTip = (): void => {
    this.isExpanded = false;
    this.node_tip.node.active = false;
  };
}
