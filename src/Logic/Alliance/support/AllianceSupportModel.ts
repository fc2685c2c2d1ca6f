/*
 * Shows one request for cards and sends the player's gift for it. `initData` sets the request, and
 * `refresh` works out every number and the grey state from it and from the player's own data,
 * again on each score message. The same private getters decide how the card looks and which tip a
 * tap gives, so the two agree on the limits.
 */
import { type Button, Component, type Label, type Node, type ProgressBar } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { flyGold, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { type AllianceSupportChat, memberName } from "./requests";
import {
  getSupportGainScore,
  getSupportScoreUpper,
  getSupportUpperLimitCount,
} from "./support.rules";

/** What a member asks for, how much of it has come, and the way to give some. */
export class AllianceSupportModel extends Component {
  node_card!: PlayerCard;
  lbl_name!: Label;
  lbl_progress!: Label;
  progress_bar!: ProgressBar;
  /** How many the player has given, with its caption. */
  node_given!: Node;
  lbl_given!: Label;
  btn_support!: Button;

  /**
   * Null until `initData`. The listeners are set up on load, so handlers and getters must cope
   * with its absence.
   */
  private request: AllianceSupportChat | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSupportScore, this.refresh, this);
    Net.listen(Ptl.AllianceDonateCardRsp, this.onGiven, this);
  }

  initData(request: AllianceSupportChat): void {
    this.request = request;
    const { ApplicantID, ApplicantName, RequestCardID } = request;
    const isOwn = ApplicantID === Role.Instance.ID;
    // Nobody gives to their own request, so the button and the player's count are hidden there.
    this.btn_support.node.active = !isOwn;
    this.node_given.active = !isOwn;
    this.lbl_name.text = ApplicantName || memberName(ApplicantID);
    this.node_card.initData(RequestCardID, 1, false, true);
    this.refresh();
  }

  private refresh(): void {
    if (!this.request) return;
    const { CurrentGainCount: count, RequestSupportUpperLimit: most } = this.request;
    this.lbl_given.text = `${this.given}/${this.mostGiven}`;
    this.lbl_progress.text = `${count}/${most}`;
    // Capped, so that more gifts than were asked for can't overfill the bar.
    this.progress_bar.progress = Math.min(1, count / most);
    const isOpen = count < most && !this.hasGivenAll && !this.isOverScore;
    // Grey is only a look: the button still takes taps, and `onClickSupport` explains a limit that
    // is reached.
    this.node_card.setGray(!isOpen || !this.hasCard);
  }

  /** One copy always stays with the player. */
  private get hasCard(): boolean {
    const { ApplicantID = "", RequestCardID = 0 } = this.request ?? {};
    const { ID, RoleItemAtrr } = Role.Instance;
    // With a count of 1 nothing can be spared, from 2 on a copy can. The player's own request is
    // not greyed for lack of cards.
    return ApplicantID === ID || RoleItemAtrr.getItemCount(RequestCardID) > 1;
  }

  private get given(): number {
    const donors = this.request?.DonorInfoList ?? [];
    // A player who isn't among the donors yet has given 0.
    return donors.find(({ roleID }) => roleID === Role.Instance.ID)?.count ?? 0;
  }

  private get mostGiven(): number {
    return getSupportUpperLimitCount(this.request?.RequestCardID ?? 0, Role.Instance.RoleGrade);
  }

  private get hasGivenAll(): boolean {
    // The limit is for donors and so never applies to the player's own request.
    return this.request?.ApplicantID !== Role.Instance.ID && this.given >= this.mostGiven;
  }

  private get isOverScore(): boolean {
    const { RoleGrade, RoleData } = Role.Instance;
    const score = getSupportGainScore(this.request?.RequestCardID ?? 0, RoleGrade);
    // The next gift is counted in beforehand. If it brings 10 and the limit is 100, a score of 90
    // still allows it, while 95 would end at 105 and doesn't.
    return score + (RoleData.donateData?.todayDonateScore ?? 0) > getSupportScoreUpper(RoleGrade);
  }

  /** The server decides on the rest. */
  onClickSupport(): void {
    if (!this.request) return;
    const { RequestCardID: cardID, ApplicantID: roleID } = this.request;
    // If both limits are reached, the tip about this request comes first.
    if (this.hasGivenAll) ShowTips("OverSupportLimit");
    else if (this.isOverScore) ShowTips("OverSupportScoreLimit");
    else Net.requestOnce(Ptl.AllianceDonateCardReq, { cardID, roleID });
  }

  private onGiven({ applicantID, goldCount }: proto.Msg_AllianceDonateCardRsp): void {
    // Each loaded model hears the answer, so only the visible one with the same applicant lets the
    // gold fly from its button.
    const isHere = this.node.activeInTree && applicantID === this.request?.ApplicantID;
    if (isHere && goldCount > 0) flyGold(this.btn_support.node.toWorld());
  }
}
