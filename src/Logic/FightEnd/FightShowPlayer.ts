import { Component, type Label, type Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import { tab } from "@/Table/table_gen";

/** The name plate of a player, with their alliance. */
export class FightShowPlayer extends Component {
  lblPlayerName!: Label;
  lblAllianceName!: Label;
  spAllianceIcon!: Sprite;

  setData(name: string, allianceName: string, badgeId?: number): void {
    const { NotHaveAllianceTip } = tab.Data.GetKeyValue_ConfigTable();
    this.lblPlayerName.text = name;
    this.lblAllianceName.text = allianceName || NotHaveAllianceTip;
    this.spAllianceIcon.node.active = false;
    if (allianceName && badgeId !== undefined) setAllianceBadge(this.spAllianceIcon, badgeId);
  }
}
