/*
 * Shows an invitation to a fight and lets the reader accept it until its time runs out. What show
 * stores is read by all the later steps: countDown checks the age once a second and sets
 * canAccept, and a tap goes by the kind of fight. For cooperative fights and raids the tap only
 * notes the room in SignRequestPvEPath and asks for the player's status, while the other kinds are
 * accepted right away through ManagerChatFightMsg.
 */
import type { Button } from "@/engine";
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import {
  checkPveBeReported,
  getServerUtcTime,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { CheckHaveBannedCard } from "../ChatCommonInterface";
import { ManagerChatFightMsg } from "../ManagerChatFightMsg";
import { ManagerLocalChatMsg } from "../ManagerLocalChatMsg";
import { RequestPvePathType, SignRequestPvEPath } from "../SignRequestPvEPath";
import type { ChatFightInvitationSelfInfo } from "./ChatFightInvitationSelfInfo";
import { deckOf, inviterOf, speakerOf } from "./inviter";
import { MessageCell } from "./MessageCell";
import { parseContent } from "./parseContent";

const { OpenFunctionName_CooperationModel, OpenFunctionName_RaidPveBoss } = tab.OpenFunctionName;

/**
 * A function and not a constant, so that each use gets the channel that is current at that moment.
 */
const channel = (): proto.ChatChannelType => ManagerLocalChatMsg.getInstance().CurrentChannel;

/** Somebody looks for an opponent or a partner. Whoever is first may accept. */
export class ChatFightInvitation extends MessageCell {
  node_self_info!: ChatFightInvitationSelfInfo;
  btn_receive!: Button;

  private invitation = new proto.AllianceFightInviteStruct();
  private canAccept = false;
  private hasBannedCard = false;
  private hasWeakCard = false;

  protected show({ content }: proto.ChatMsgData): void {
    const fields = parseContent<proto.AllianceFightInviteStruct>(content);
    if (!fields) return;
    const inviter = inviterOf(fields.playerInfo);
    // The copy holds the player as inviterOf returns them, so the card views, the deck check and
    // the speaker all work from the same one.
    this.invitation = new proto.AllianceFightInviteStruct({ ...fields, playerInfo: inviter });
    // Banned cards matter only in the world channel. This flag and the next are settled when the
    // message is shown, and joinCooperation alone reads them.
    this.hasBannedCard = channel() === proto.ChatChannelType.WorldChannel && CheckHaveBannedCard();
    this.hasWeakCard = this.invitation.bCardLvLimit && isWeakerThan(deckOf(inviter));
    this.node_self_info.initData(this.invitation);
    this.showSpeaker(speakerOf(inviter));
    this.schedule(this.countDown, 1);
    // Settles canAccept now and not at the first tick. It has to come after schedule: an
    // invitation that is already too old takes the tick off again in here, and in the other order
    // the tick would be added afterwards and stay.
    this.countDown();
  }

  /**
   * An arrow function in a field keeps `this` and stays the same object, which unschedule needs to
   * find what schedule was given.
   */
  private readonly countDown = (): void => {
    const { startTime, roomID } = this.invitation;
    const { AllianceInvitationTimeLimit } = tab.Data.GetKeyValue_ConfigTable();
    // The age must be below the limit: if that were 60, an age of 59 could still be accepted and
    // one of 60 could not.
    this.canAccept = getServerUtcTime() - startTime < AllianceInvitationTimeLimit;
    if (this.canAccept) return;
    // Past the limit there is nothing left to count, so the tick stops before the invitation is
    // removed by its room and channel.
    this.unschedule(this.countDown);
    ManagerChatFightMsg.getInstance().removeFightInvitationMsg(roomID, channel());
  };

  onClickReceive(): void {
    const { type, roomID } = this.invitation;
    if (!this.canAccept || peakMatchManager.isInPeakMatch() || checkPveBeReported()) return;
    if (isCooperative(type)) this.joinCooperation();
    else if (isRaid(type)) this.joinRaid();
    else ManagerChatFightMsg.getInstance().accept({ type, roomID, channel: channel() });
  }

  /** The chat page accepts, once it knows how many such fights the player has left. */
  private joinCooperation(): void {
    if (!checkFunctionIsOpen(OpenFunctionName_CooperationModel))
      ShowTips("CooperationFightOpenTip");
    else if (this.hasBannedCard) ShowTips("PveBanned");
    else if (this.hasWeakCard) ShowTips("ChatFightAcceptNotEnough");
    else {
      const { RECEIVE_PVE_INVITATION } = RequestPvePathType;
      const { roomID } = this.invitation;
      // Noted before the request leaves, so that the room and the purpose are there when the
      // answer comes. With "chat" as the asker, takeAnswer says yes to the chat once and to no
      // other screen.
      SignRequestPvEPath.getInstance().setPvePath(RECEIVE_PVE_INVITATION, roomID, "chat");
      BattleLayer.bOnlyPveAwardReddot = false;
      Waiting.Show(WaitingTag.GetPveStatus);
      Net.request(Ptl.GetPveStatusReq);
    }
  }

  private joinRaid(): void {
    const { raidID, roomID } = this.invitation;
    if (!checkFunctionIsOpen(OpenFunctionName_RaidPveBoss)) {
      ShowTips("RaidPvebossNotOpen");
      return;
    }
    const raid = tab.Data.RaidPveTableByID.getValue(raidID);
    // Without a row for the raid there is no level to compare with, and nothing is sent.
    if (!raid) return;
    // Reaching the level is enough: if 20 is asked for, a player at 19 gets the tip and one at 20
    // goes on.
    if (Role.Instance.RoleData.level < raid.RoleLevel) {
      ShowTipsOfCustomString("您未解锁该难度，无法加入");
      return;
    }
    // The button rests for a second, so that quick taps don't send the request several times.
    this.btn_receive.interactable = false;
    this.scheduleOnce(() => {
      this.btn_receive.interactable = true;
    }, 1);
    const { RECEIVE_PVEBOSS_INVITATION } = RequestPvePathType;
    SignRequestPvEPath.getInstance().setPvePath(RECEIVE_PVEBOSS_INVITATION, roomID, "chat");
    Waiting.Show(WaitingTag.GetPveBossStatus);
    Net.request(Ptl.GetRaidPveBossStatusReq);
  }
}

/** Whether the player's deck holds a card, or a lord, below the lowest of another one. */
function isWeakerThan(other: readonly proto.FightCardData[]): boolean {
  // Levels 7, 5 and 9 give 5, so a card at 4 is too weak and one at 5 is not. An empty list gives
  // Infinity, below which any card found would fall.
  const lowest = Math.min(...other.map(({ level }) => level));
  const { RoleData, DeckIndex, RoleItemAtrr } = Role.Instance;
  const deck = RoleData.decks[DeckIndex];
  // The lord is kept apart from the deck's items and has to be added. An uuid with no item behind
  // it doesn't count as weak.
  return [...(deck?.deckItems ?? []), deck?.lord ?? ""].some((uuid) => {
    const card = RoleItemAtrr.getItemByUUID(uuid);
    return card !== undefined && card.level < lowest;
  });
}
