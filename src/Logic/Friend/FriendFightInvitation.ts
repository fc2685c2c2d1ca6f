/*
 * Shows a friend's invitation with a countdown and sends the player's answer, declining by itself
 * when the time is up. Ordinary fights are accepted directly. Cooperative and raid fights first
 * ask the server how many the player has had, and the acceptance follows from that response. Other
 * parts of the client ask the same question, so the card signs its request in SignRequestPvEPath
 * and reacts only to a response it can claim there.
 */
import { type Button, Component, type Label, type Sprite } from "@/engine";
import { checkStringIsAllSpace, getTimeDiffString } from "@/Logic/Alliance/AllianceCommonInterface";
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { deckOf } from "@/Logic/Chat/cells/inviter";
import { RequestPvePathType, SignRequestPvEPath } from "@/Logic/Chat/SignRequestPvEPath";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import {
  checkBanned,
  checkPveBeReported,
  getPveMaxCount,
  ShowTips,
  ShowTipsOfCustomString,
  setGray,
} from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { invitationTitle } from "./invitationTitle";
import { answerInvitation, secondsLeft } from "./pendingInvitation";

const { RECEIVE_PVE_INVITATION, RECEIVE_PVEBOSS_INVITATION } = RequestPvePathType;
const { OpenFunctionName_CooperationModel, OpenFunctionName_RaidPveBoss } = tab.OpenFunctionName;

/** A friend invites to a fight. */
export class FriendFightInvitation extends Component {
  lbl_title!: Label;
  lbl_message!: Label;
  lbl_player_name!: Label;
  node_player_head!: PlayerCard;
  lbl_time!: Label;
  btn_receive!: Button;
  spr_btn_bg!: Sprite;
  btn_cancel!: Button;
  /** The heroes, and the lord last. */
  node_team!: readonly PlayerCard[];

  private invitation: proto.FriendFightInvitationData | null = null;

  override onLoad(): void {
    Net.listen(Ptl.GetPveStatusRsp, this.onPveStatus, this);
    Net.listen(Ptl.GetRaidPveBossStatusRsp, this.onRaidStatus, this);
  }

  setFriendInvitation(invitation: proto.FriendFightInvitationData): void {
    this.invitation = invitation;
    const { type, message, roleName, headID, avatarFrame, PlayerInfo } = invitation;
    this.lbl_title.text = invitationTitle(type);
    this.lbl_message.text = checkStringIsAllSpace(message) ? "" : message;
    this.lbl_player_name.text = roleName;
    this.node_player_head.initData(headID, 1, false, true, 0, avatarFrame);
    const cards = deckOf(PlayerInfo);
    for (const [i, slot] of this.node_team.entries()) {
      // The last slot takes the last card whatever their number: with three slots and five cards,
      // the slots show cards 0, 1 and 4.
      const card = i === this.node_team.length - 1 ? cards.at(-1) : cards[i];
      if (card) slot.initSkinCardData(card.staticId, card.skinId, card.level, false);
    }
    // Scheduled before the direct call, since a tick that finds no time left unschedules itself;
    // the other way round the timer would go on. The direct call fills in the time without a
    // second's delay.
    this.schedule(this.tick, 1);
    this.tick();
  }

  /**
   * Without an invitation this is 0, the same as one that has run out.
   */
  private get left(): number {
    return this.invitation ? secondsLeft(this.invitation) : 0;
  }

  /**
   * An arrow function kept in a field, so that schedule and unschedule get the same function and
   * this stays bound.
   */
  private readonly tick = (): void => {
    const { left } = this;
    this.lbl_time.text = getTimeDiffString(left);
    setGray(this.spr_btn_bg, left === 0);
    if (left > 0) return;
    // Stops the timer first, so running out sends one refusal and not another each second.
    this.unschedule(this.tick);
    this.answer(false);
  };

  onClickReceive(): void {
    // These early returns send no answer, so the invitation stays open and its countdown goes on.
    if (peakMatchManager.isInPeakMatch() || !this.invitation || this.left === 0) return;
    if (checkPveBeReported()) return;
    const { type } = this.invitation;
    if (isCooperative(type)) this.joinCooperation();
    else if (isRaid(type)) this.joinRaid();
    else this.answer(true);
  }

  onClickCancel(): void {
    this.answer(false);
  }

  private answer(bAgree: boolean): void {
    if (this.invitation) answerInvitation(this.invitation, bAgree);
  }

  // --- Fights in company: only so many a day ---

  private joinCooperation(): void {
    // checkBanned returns true when the player may go on, so it is the false result that brings
    // the tip.
    if (!checkBanned()) ShowTips("PveBanned");
    else if (!checkFunctionIsOpen(OpenFunctionName_CooperationModel))
      ShowTips("CooperationFightOpenTip");
    else {
      // The request is signed before it is sent; onPveStatus ignores a response that this card
      // hasn't signed for.
      this.ask(RECEIVE_PVE_INVITATION, WaitingTag.GetPveStatus);
      BattleLayer.bOnlyPveAwardReddot = false;
      Net.request(Ptl.GetPveStatusReq);
    }
  }

  private joinRaid(): void {
    // A missing raidID is looked up as 0. If no row is found, the player is refused with the same
    // tip as for too low a level.
    const raid = tab.Data.RaidPveTableByID.getValue(this.invitation?.raidID ?? 0);
    if (!checkFunctionIsOpen(OpenFunctionName_RaidPveBoss)) ShowTips("RaidPvebossNotOpen");
    else if (!raid || Role.Instance.RoleData.level < raid.RoleLevel)
      ShowTipsOfCustomString("您未解锁该难度，无法加入");
    else if (!checkBanned()) ShowTips("PveBanned");
    else {
      this.ask(RECEIVE_PVEBOSS_INVITATION, WaitingTag.GetPveBossStatus);
      Net.request(Ptl.GetRaidPveBossStatusReq);
    }
  }

  private ask(path: RequestPvePathType, tag: WaitingTag): void {
    const roomID = this.invitation?.roomID ?? -1;
    SignRequestPvEPath.getInstance().setPvePath(path, roomID, "friendInvitation");
    Waiting.Show(tag);
  }

  /** Whether it was this card that asked, about the invitation that it still shows. */
  private takeAnswer(tag: WaitingTag): boolean {
    const question = SignRequestPvEPath.getInstance();
    if (!question.takeAnswer("friendInvitation")) return false;
    // Hidden before the checks below, so the waiting sign goes even if the card has closed
    // meanwhile. If the question was about room 12 and the card now shows room 15, the response is
    // dropped.
    Waiting.Hide(tag);
    return this.node.activeInTree && question.getSaveRoomID() === this.invitation?.roomID;
  }

  private onPveStatus({ pveCount }: proto.Msg_GetPveStatusRsp): void {
    if (!this.takeAnswer(WaitingTag.GetPveStatus)) return;
    const accept = () => this.answer(true);
    // With a maximum of 3, a count of 2 joins at once and a count of 3 asks first. The limit
    // doesn't forbid joining here.
    if (getPveMaxCount() > pveCount) accept();
    else ConfirmTips.show("今日合作次数已用完，仍要加入吗？", accept, undefined, true);
  }

  private onRaidStatus({ pveBossCount, pveBossCountMax }: proto.Msg_GetRaidPveBossStatusRsp): void {
    if (!this.takeAnswer(WaitingTag.GetPveBossStatus)) return;
    // Unlike in a cooperative fight, a used-up count ends the matter. The maximum comes with the
    // response.
    if (pveBossCount >= pveBossCountMax) ShowTips("PveBossHeZuoCishubuzu");
    else this.answer(true);
  }
}
