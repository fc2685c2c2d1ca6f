/*
 * Draws one row of an alliance's member list and keeps its position, online state and officer menu
 * up to date. UpdateContent stores the member's record and fills the whole row; showPosition
 * redraws the parts that hang on rank and runs again after a successful rank change. In the
 * player's own alliance, what Role knows of the player goes before the listed record. A smaller
 * postRank means a higher position throughout.
 */
import type { Label, Node, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { rankOf } from "@/Logic/PlayerInfo/rankOf";
import type { RankingPlace } from "@/Logic/Ranking/RankingPlace";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { getAlliancePositionDes, getAllianceTimeFormat } from "./AllianceCommonInterface";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import type { PlayerAlliancePersonel } from "./PlayerAlliancePersonel";

const { AlliancePositionType_Member } = tab.AlliancePositionType;

const ONLINE = "#87e4ff";
const OFFICER = "#ffe56e";
/** Of whoever is neither. */
const GREY = "#9fa0a0";

/** A member of an alliance, the player's own or another one. */
export class AllianceMemberInfoBarPfb extends InfiniteCell<proto.AllianceMemberInfo> {
  place!: RankingPlace;
  card_head!: PlayerCard;
  lbl_name!: Label;
  lbl_position!: Label;
  lbl_score!: Label;
  lbl_online!: Label;
  lbl_medal!: Label;
  spr_grade!: Sprite;
  spr_grade_number!: Sprite;
  node_medal!: Node;
  personel!: PlayerAlliancePersonel;

  /**
   * An empty record, so that a rank answer arriving before the first UpdateContent still finds
   * something to read.
   */
  private member = new proto.AllianceMemberInfo();

  override onLoad(): void {
    Net.listen(
      Ptl.AllianceSetPostRankRsp,
      ({ result, playerUUID, postRank }) => {
        if (result !== proto.Msg_AllianceSetPostRankRsp.ErrorCode.Succeed) return;
        if (playerUUID === this.member.roleID) this.member.postRank = postRank;
        // Runs even if another member was changed, since the menu also hangs on the player's own
        // rank.
        this.showPosition();
      },
      this,
    );
  }

  UpdateContent(member: proto.AllianceMemberInfo): void {
    this.member = member;
    this.place.show(this.dataIndex + 1);
    // The player's own record may be newer.
    if (member.roleID === Role.Instance.ID && this.isOwnAlliance) {
      const { indexCard, avatarFrame, name: roleName, rankData } = Role.Instance.RoleData;
      // Written into the record itself, so this must come before the labels and icons below are
      // filled from it.
      Object.assign(member, { indexCard, avatarFrame, roleName, rankScore: rankData.score });
    }
    this.card_head.initData(member.indexCard, 1, false, true, 0, member.avatarFrame);
    this.lbl_name.text = member.roleName;
    this.lbl_score.text = member.rankScore;
    this.lbl_medal.text = member.todayMedal;
    // A score without a rank leaves `grade` undefined, and both icons are then set from undefined.
    const grade = rankOf(member.rankScore)?.row;
    setTexture(this.spr_grade, grade?.GradeIcon);
    setTexture(this.spr_grade_number, grade?.GradeNumberIcon);
    this.showPosition();
  }

  /** Who may act on whom changes with the player's own position, too. */
  private showPosition(): void {
    const { roleID, isOnline, lastLoginTime } = this.member;
    const own = Role.Instance.RoleData.allianceData.PostRank;
    const isSelf = roleID === Role.Instance.ID;
    // Must precede the reading of `postRank` below, or the player's own row would show the listed
    // rank.
    if (isSelf && this.isOwnAlliance) this.member.postRank = own;
    const { postRank, roleName } = this.member;
    this.lbl_position.text = getAlliancePositionDes(postRank);
    this.lbl_position.node.color = postRank < AlliancePositionType_Member ? OFFICER : GREY;

    const isOfficer = own < AlliancePositionType_Member;
    // Members see who is online; how long somebody has been away is shown to officers alone.
    this.lbl_online.node.active = this.isOwnAlliance && (isOnline || isOfficer);
    this.lbl_online.text = isOnline
      ? tab.Data.GetKeyValue_ConfigTable().OnlineText
      : `离线${getAllianceTimeFormat(lastLoginTime)}`;
    this.lbl_online.node.color = isOnline ? ONLINE : GREY;

    // Strictly higher: an officer at 2 gets the menu for a member at 3, but not for one at 2 or 1,
    // nor for themselves.
    const mayAct = this.isOwnAlliance && isOfficer && own < postRank;
    this.personel.node.active = mayAct;
    // Menu and medal exclude each other, so exactly one of them is switched on.
    this.node_medal.active = !mayAct;
    if (mayAct) this.personel.initData(postRank, roleID, roleName);
  }

  /** Only there do members know who is there, and officers have a say. */
  private get isOwnAlliance(): boolean {
    return AllianceDataCacheManager.getInstance().isOwnListed;
  }

  onClickMember(): void {
    openProfile(this.member.roleID);
  }
}
