/*
 * Fills a name plate from plain values, and hides the badge before it decides whether there is one
 * to set.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import { getAllianceText } from "@/Logic/Utils/GameUtils";

/** The name plate of a player, with their alliance. */
export class FightShowPlayer extends Component {
  lblPlayerName!: Label;
  lblAllianceName!: Label;
  spAllianceIcon!: Sprite;

  setData(name: string, allianceName: string, badgeId?: number): void {
    this.lblPlayerName.text = name;
    this.lblAllianceName.text = getAllianceText(allianceName);
    this.spAllianceIcon.node.active = false;
    // An id of 0 still counts as a badge, since only undefined is turned away; an empty alliance
    // name leaves the icon hidden.
    if (allianceName && badgeId !== undefined) setAllianceBadge(this.spAllianceIcon, badgeId);
  }
}
