/*
 * Fills one row of a ranking list with a player's place, name, title, alliance, head and score,
 * and opens the profile of whoever it shows. The list sets `dataIndex` and calls `UpdateContent`,
 * which turns the index into a rank and passes the rest to `initData`; other code may call
 * `setRank` and `initData` itself, in that order. The id kept by `initData` is what a later click
 * acts on.
 */
import type { Label, Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openProfile } from "@/Logic/PlayerInfo/openProfile";
import { showPlaceIcon } from "@/Logic/Ranking/placeIcon";
import { placeText } from "@/Logic/Ranking/placeText";
import { getAllianceText, setTitle } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import type { PlayerCard } from "./PlayerCard";

/** Of a ranking of knife throwers, which says in its own words what the score is. */
export const KNIFE_THROWING = 1;

export interface RankedPlayer {
  readonly roleData: proto.RankingBaseRoleData;
  readonly score: number;
}

/** A player in a ranking. */
export class CommonRankItem extends InfiniteCell<RankedPlayer> {
  spr_rank_normalbag!: Sprite;
  lbl_ranking_lv!: Label;
  spr_rank_bg!: Sprite;
  node_player_head!: PlayerCard;
  lbl_player_name!: Label;
  lbl_player_title!: Label;
  lbl_alliance_name!: Label;
  spr_alliance_badge!: Sprite;
  lbTitle!: Label;
  lbscore!: Label;

  itemType = 0;

  private roleId = "";
  private rank = 1;

  UpdateContent({ roleData, score }: RankedPlayer): void {
    this.setRank(this.dataIndex + 1);
    this.initData(roleData, score, this.itemType);
  }

  /** Counts for the next `initData`. 0 is no place. */
  setRank(rank: number): void {
    this.rank = rank;
  }

  initData(player: proto.RankingBaseRoleData, score: number, kind: number): void {
    // Remembered because `UpdateContent` passes `itemType` back in as the kind for the next
    // player.
    this.itemType = kind;
    this.roleId = player.roleUUID;
    this.showRank();
    this.lbl_player_name.text = player.roleName;
    setTitle(this.lbl_player_title, player.titleID);

    const { allianceName, allianceIconIdx, headID, avatarFrame } = player;
    this.lbl_alliance_name.text = getAllianceText(allianceName);
    // The name decides whether there is an alliance. The index can't, since 0 may be a badge like
    // any other, so -1 is passed for none.
    setAllianceBadge(this.spr_alliance_badge, allianceName ? allianceIconIdx : -1);

    this.node_player_head.initData(headID, 1, false, true, 0, avatarFrame);
    this.lbscore.text = score;
    if (kind === KNIFE_THROWING) this.lbTitle.text = "飞刀：";
  }

  private showRank(): void {
    const { rank } = this;
    this.lbl_ranking_lv.text = placeText(rank);
    showPlaceIcon(this.spr_rank_bg, rank);
  }

  setNormalbg(width: number, height: number): void {
    this.spr_rank_normalbag.node.setSize(width, height);
  }

  onClickOpenRoleSys(): void {
    // Robots have no profile to open, so the check has to come first.
    if (!arenaContestManager.isRobat(this.roleId)) openProfile(this.roleId);
  }
}
