/*
 * Fills a plate that has two faces, damage and alliance, of which one shows at a time. Both
 * setters end up in showDamage, so the one called last decides the face. Portrait and player name
 * come from setData alone, which is therefore needed even where the alliance shall show, and has
 * to come first there.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { tab } from "@/Table/table_gen";

/** One of the players who fought side by side, with what they did or where they belong. */
export class FightShowPlayerTeam extends Component {
  lblPlayerName!: Label;
  lblDamagePercent!: Label;
  playerCard!: PlayerCard;
  damageNode!: Node;
  allianceNode!: Node;
  allianceName!: Label;
  allianceIcon!: Sprite;

  setData(headId: number, name: string, damage: string, frameId: number): void {
    // For an id that the item table lacks, the card stays as it was, while name and damage are
    // still filled in.
    if (tab.Data.ItemTableByID.containsKey(headId)) {
      this.playerCard.hideLevel();
      this.playerCard.initData(headId, 0, false, true, 0, frameId);
    }
    this.lblPlayerName.text = name;
    this.lblDamagePercent.text = damage;
    this.showDamage(true);
  }

  setAllicanceInfo(badgeId: number, name: string): void {
    this.showDamage(false);
    this.allianceName.text = name;
    this.allianceIcon.node.active = false;
    if (name) setAllianceBadge(this.allianceIcon, badgeId);
  }

  private showDamage(visible: boolean): void {
    this.damageNode.active = visible;
    this.allianceNode.active = !visible;
  }
}
