import { palette } from "@/art/style";
import { Component, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import {
  checkBanned,
  checkPveBeReported,
  getEvilFightDaysText,
  getEvilFightOpentime,
  openPopup,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { FriendRaidPveBoss, WorldChannelRaidPveBoss, AllianceChannelRaidPveBoss } = proto.FightType;
const { WorldChannel, AllianceChannel } = proto.ChatChannelType;

const LOCKED = "你未解锁该难度，无法加入";

/** A difficulty of the raid boss. */
export class pveBossSelectCell extends Component {
  nanDu!: Label;
  title!: Label;
  value!: Label;
  needLevel!: Label;
  needItemValue!: Label;
  unlockLevel!: Label;
  lockNode!: Node;
  openingNode!: Node;

  private pvebossId = 0;
  private fightType: proto.FightType | null = null;
  private _friend_role_id: string | undefined;

  setView(raidId: number, fightType: proto.FightType | null, friendRoleId?: string): void {
    const row = tab.Data.RaidPveTableByID.getValue(raidId);
    if (!row) return;
    Object.assign(this, { pvebossId: raidId, fightType, _friend_role_id: friendRoleId });
    const { BossLevel, BossLevelDesc, Title, HeroLevel, RoleLevel, CostPower } = row;
    this.nanDu.text = `${BossLevelDesc} `;
    this.title.text = Title;
    this.needLevel.text = HeroLevel;
    this.unlockLevel.text = `${RoleLevel}级解锁`;
    const reward = tab.Data.RaidRewardFactorTable.find((factor) => factor.BossLevel === BossLevel);
    if (reward) this.value.text = `${reward.StoneFactor}%`;
    const isLocked = Role.Instance.RoleData.level < RoleLevel;
    this.lockNode.active = isLocked;
    this.openingNode.active = !isLocked;
    this.needItemValue.text = CostPower;
    this.needItemValue.node.color = this.canPay(row) ? palette.text : palette.bad;
  }

  private canPay({ CostPower }: tab.RaidPveTable): boolean {
    return (Role.Instance.RaidPveBossInfo?.ownPower ?? 0) >= CostPower;
  }

  /** What the server refuses to an invitation would only lead back to the lobby, without a word. */
  onPress(): void {
    const invites = this.fightType !== null && getEvilFightOpentime();
    if (invites && this.lockNode.active) ShowTipsOfCustomString(LOCKED);
    // The deck may have been chosen here.
    else if (invites && !checkBanned()) ShowTips("PveBanned");
    else this.onClickBtn();
  }

  onClickBtn(): void {
    const row = tab.Data.RaidPveTableByID.getValue(this.pvebossId);
    if (!getEvilFightOpentime()) ShowTipsOfCustomString(getEvilFightDaysText());
    else if (peakMatchManager.isInPeakMatch() || !row) return;
    else if (!this.canPay(row)) ShowTipsOfCustomString("能量不足");
    else if (this.fightType !== null) this.invite(this.fightType);
    else if (Role.Instance.RoleData.level < row.RoleLevel) ShowTipsOfCustomString(LOCKED);
    else this.openRooms();
  }

  private async openRooms(): Promise<void> {
    const rooms = await openPopup("prefab/PveLauncherWithFriend");
    rooms?.setFightType(WorldChannelRaidPveBoss, this.pvebossId);
  }

  /** Nobody is invited by a player who is kept out, and wouldn't come. */
  private invite(type: proto.FightType): void {
    if (checkPveBeReported()) return;
    const invitation = { message: "", type, raidID: this.pvebossId };
    if (type === FriendRaidPveBoss) {
      const roleID = this._friend_role_id ?? "";
      Net.request(Ptl.InvitationFriendFightReq, { ...invitation, roleID });
    } else {
      const channel = type === AllianceChannelRaidPveBoss ? AllianceChannel : WorldChannel;
      const bCardLvLimit = false;
      Net.request(Ptl.AllianceFightInvitationReq, { ...invitation, channel, bCardLvLimit });
    }
    FightLoader.Instance.MatchChatFight(type);
  }
}
