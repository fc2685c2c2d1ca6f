/*
 * Runs the menu for one friend: look at the profile, invite to a fight, visit the farm or delete.
 * initData stores whose menu it is, and the click handlers read those fields, so it has to run
 * before a tap can mean the right person. Duels and raids go through invite, which opens the
 * confirming dialog. The cooperative invitation asks the server for a status first, and the menu
 * is hidden before the answer comes.
 */
import { type Button, Component, LayoutBox } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { checkBanned, openPopup, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { RequestPvePathType, SignRequestPvEPath } from "../Chat/SignRequestPvEPath";

const { OpenFunctionName_CooperationModel, OpenFunctionName_RaidPveBoss } = tab.OpenFunctionName;

/** What can be done with a friend whose row was tapped. */
export class FriendSetPanel extends Component {
  btn_pvp!: Button;
  btn_pve!: Button;
  btn_raid_pve_boss!: Button;
  btn_farm!: Button;

  private friendID = "";
  private friendName = "";
  private hasFarm = false;

  override onLoad(): void {
    Net.listen(
      Ptl.ChangeFriendInfo,
      ({ bDelete, friendInfo }) => {
        // Only the removal of the friend shown here closes the menu. Other changes, and news about
        // other friends, leave it as it is.
        if (bDelete && friendInfo.baseInfo.roleID === this.friendID) this.hide();
      },
      this,
    );
  }

  initData(friendID: string, name: string, bOnline: boolean, hasFarm: boolean): void {
    // The keys have to match the private fields: Object.assign accepts any key, so a misspelt one
    // would leave the old friend in place without a type error.
    Object.assign(this, { friendID, friendName: name, hasFarm });
    for (const invitation of [this.btn_pvp, this.btn_pve, this.btn_raid_pve_boss])
      invitation.node.active = bOnline;
    // Depends on the player's own farm. Whether the friend has one is looked at on the tap, which
    // then shows a tip.
    this.btn_farm.node.active = farmManager.selfIsOpenFarm();
    // It is placed by its size.
    this.node.get(LayoutBox)?.refresh();
  }

  private hide(): void {
    this.node.active = false;
  }

  onClickPlayerInfo(): void {
    openProfile(this.friendID);
  }

  // --- Invitations to fights ---

  onClickPvp(): void {
    if (!peakMatchManager.isInPeakMatch()) this.invite(proto.FightType.FriendPvp);
  }

  /** The friend page goes on once it knows how many such fights are left. */
  onClickPve(): void {
    if (peakMatchManager.isInPeakMatch()) return;
    if (!checkFunctionIsOpen(OpenFunctionName_CooperationModel)) {
      ShowTips("CooperationFightOpenTip");
      return;
    }
    // A false result is what stops the player here, whatever the name suggests.
    if (!checkBanned()) {
      ShowTips("PveBanned");
      return;
    }
    const { SEND_PVE_INVITATION } = RequestPvePathType;
    // Has to be recorded before the request, since the chat asks for the same status and the
    // answer counts for whoever is noted here.
    SignRequestPvEPath.getInstance().setPvePath(SEND_PVE_INVITATION, -1, "friends");
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TransmitFriendRoleID, this.friendID);
    Waiting.Show(WaitingTag.GetPveStatus);
    Net.request(Ptl.GetPveStatusReq);
    this.hide();
  }

  onClickRaidPveBoss(): void {
    if (peakMatchManager.isInPeakMatch()) return;
    // Without any info both are 0, and 0 < 0 is false, so the check of power lets the player
    // through. With 3 where 5 are needed, the tip appears.
    const { ownPower = 0, costPowerOnecTime = 0 } = Role.Instance.RaidPveBossInfo ?? {};
    if (!checkFunctionIsOpen(OpenFunctionName_RaidPveBoss)) ShowTips("CooperationFightOpenTip");
    else if (ownPower < costPowerOnecTime) ShowTipsOfCustomString("能量不足");
    else if (!checkBanned()) ShowTips("PveBanned");
    else this.invite(proto.FightType.FriendRaidPveBoss);
  }

  private async invite(type: proto.FightType): Promise<void> {
    // Copied before the wait, as the menu may be given another friend while the popup loads.
    const { friendID } = this;
    this.hide();
    const dialog = await openPopup("prefab/InvitationFightConfirm");
    dialog?.setFightType(type, friendID);
  }

  // --- Everything else ---

  onClickFarm(): void {
    if (!this.hasFarm) {
      ShowTips("OtherPlayer_lockFarm");
      return;
    }
    // jumpFarm takes no arguments, so the owner and the name have to be set before it.
    farmManager.setFarmer(this.friendID);
    farmManager.roleName = this.friendName;
    farmManager.jumpFarm();
  }

  async onClickDelete(): Promise<void> {
    const { friendID, friendName } = this;
    this.hide();
    const dialog = await openPopup("prefab/DeleteFriendConfirmPopLayer");
    dialog?.initData(friendID, friendName);
  }
}
