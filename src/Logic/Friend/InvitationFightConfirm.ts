import type { EditBox, Label, Node, Toggle } from "@/engine";
import { checkStringIsAllSpace } from "@/Logic/Alliance/AllianceCommonInterface";
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { checkBanned, checkPveBeReported, openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { invitationTitle } from "./invitationTitle";

const { AlliancePvE, WorldChannelPvE, WorldChannelRaidPveBoss, AllianceChannelRaidPveBoss } =
  proto.FightType;

/** For these, whoever opens the dialog hasn't looked at the deck. */
const unchecked: readonly proto.FightType[] = [
  AlliancePvE,
  WorldChannelRaidPveBoss,
  AllianceChannelRaidPveBoss,
];

/** Invites a friend, or whoever reads the open channel, to a fight. */
export class InvitationFightConfirm extends PopLayer {
  lbl_title!: Label;
  node_message!: Node;
  edit_message!: EditBox;
  /** Only the world's channel lets everybody in. */
  node_limit_card_lv!: Node;
  btn_select!: Toggle;
  node_detail_tip!: Node;
  node_senior!: Node;
  /** What it does. */
  lbl_senior!: Label;
  btn_selectSenior!: Toggle;
  lbl_raid!: Label;

  private type = proto.FightType.FriendPvp;
  private friendRoleId: string | undefined;

  override onLoad(): void {
    this.node_detail_tip.active = false;
    Net.listen(
      Ptl.InvitationFriendFightRsp,
      ({ result }) => {
        // The picker of a raid above it has invited.
        if (result === proto.Msg_InvitationFriendFightRsp.ErrorCode.Succeed) this.setVisible(false);
      },
      this,
    );
  }

  setFightType(type: proto.FightType, friendRoleId?: string): void {
    Object.assign(this, { type, friendRoleId });
    this.lbl_title.text = invitationTitle(type);
    this.node_limit_card_lv.active = type === WorldChannelPvE;
    // The picker of a raid invites, without a word.
    for (const node of [this.node_message, this.node_senior]) node.active = !isRaid(type);
    this.lbl_raid.node.active = isRaid(type);
    this.lbl_senior.text = isCooperative(type) ? "敌人来得更快" : "敌人生命更高";
  }

  onClickClear(): void {
    this.edit_message.text = "";
  }

  onClickHelp(): void {
    this.node_detail_tip.active = !this.node_detail_tip.active;
  }

  onClickConfirm(): void {
    const { type } = this;
    if (this.isClosing) return;
    if (unchecked.includes(type) && !checkBanned()) ShowTips("PveBanned");
    else if (isRaid(type)) this.chooseRaid();
    // The player may have got ready for a round of the tournament meanwhile.
    else if (!peakMatchManager.isInPeakMatch() && !checkPveBeReported()) {
      this.invite();
      FightLoader.Instance.MatchChatFight(type);
      this.setVisible(false);
    }
  }

  private invite(): void {
    const { type, friendRoleId: roleID } = this;
    const message = this.message;
    const bSenior = this.btn_selectSenior.checked;
    if (roleID !== undefined) {
      Net.request(Ptl.InvitationFriendFightReq, { message, type, roleID, bSenior });
      return;
    }
    const channel = ManagerLocalChatMsg.getInstance().CurrentChannel;
    const bCardLvLimit = this.btn_select.checked;
    Net.request(Ptl.AllianceFightInvitationReq, { message, type, channel, bCardLvLimit, bSenior });
  }

  /** What the layout proposes, if the player writes nothing. */
  private get message(): string {
    const { text, placeholder } = this.edit_message;
    return checkStringIsAllSpace(text) ? (placeholder?.text ?? "") : text;
  }

  private async chooseRaid(): Promise<void> {
    const picker = await openPopup("prefab/pveBossSelectPanelLayer");
    picker?.setFromInvite(this.type, this.friendRoleId);
  }
}
