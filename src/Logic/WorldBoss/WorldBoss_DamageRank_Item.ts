/*
 * Fills one row of the damage ranking and opens that player's profile on a tap. UpdateContent gets
 * the row's data and keeps the player's id in roleId, which onClickOpenRoleSys reads later.
 */
import type { Label, Node, Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { showPlaceIcon } from "@/Logic/Ranking/placeIcon";
import { getAllianceText, setTitle } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";

/** Somebody who has fought the boss. */
export class WorldBoss_DamageRank_Item extends InfiniteCell<proto.WorldBossDamageRankRole> {
  lbl_ranking_lv!: Label;
  spr_rank_bg!: Sprite;
  node_player_head!: PlayerCard;
  lbl_player_name!: Label;
  lbl_player_title!: Label;
  lbl_alliance_name!: Label;
  spr_alliance_badge!: Sprite;
  lbl_Damage!: Label;
  killIcon!: Node;
  lbWinCount!: Label;
  lbChallengeCount!: Label;

  private roleId = "";

  UpdateContent(row: proto.WorldBossDamageRankRole): void {
    const { roleInfo, Damage, WinCount, ChallengeCount } = row;
    // Without roleInfo the cell stays as it was, the id for the tap included.
    if (!roleInfo) return;
    const { roleUUID, roleName, titleID, allianceName, allianceIconIdx } = roleInfo;
    this.roleId = roleUUID;
    // The place comes from the position in the list, index 0 being place 1, so the rows must
    // arrive sorted.
    const place = this.dataIndex + 1;
    this.lbl_ranking_lv.text = place;
    showPlaceIcon(this.spr_rank_bg, place);
    this.lbl_player_name.text = roleName;
    setTitle(this.lbl_player_title, titleID);
    this.lbl_alliance_name.text = getAllianceText(allianceName);
    // An empty alliance name gives -1 in place of an icon index, whatever allianceIconIdx holds.
    setAllianceBadge(this.spr_alliance_badge, allianceName ? allianceIconIdx : -1);
    this.node_player_head.initData(roleInfo.headID, 1, false, true, 0, roleInfo.avatarFrame);
    this.lbl_Damage.text = `伤害:${Damage}`;
    this.killIcon.active = WinCount > 0;
    this.lbWinCount.text = `x${WinCount}`;
    this.lbChallengeCount.text = `挑战次数:x${ChallengeCount}`;
  }

  onClickOpenRoleSys(): void {
    openProfile(this.roleId);
  }
}
