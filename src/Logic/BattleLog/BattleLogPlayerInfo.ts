/*
 * Shows one fighter's level, name, alliance, score, lord and deck. The owning cell calls setView
 * again whenever it gets another row, so visibility is set in both directions for the alliance and
 * each card. The flag for the player's own side is passed on to the lord's portrait and the cards.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import type { DevilHeadPanel } from "@/Logic/Common/portraits/DevilHeadPanel";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import type { proto } from "@/Protocol/client_protocol";

/** One of the two who fought, with their deck. */
export class BattleLogPlayerInfo extends Component {
  label_playerlv!: Label;
  label_playername!: Label;
  union!: Node;
  label_unionname!: Label;
  sp_unionicon!: Sprite;
  label_rankscore!: Label;
  node_devil!: DevilHeadPanel;
  node_playercards!: readonly PlayerCard[];

  setView(fighter: proto.FightData | undefined, isSelf: boolean): void {
    if (!fighter) return;
    const { roleLv, name, allianceName, allianceIcon, rankScore } = fighter;
    this.label_playerlv.text = roleLv;
    this.label_playername.text = name;
    this.union.active = allianceName !== "";
    this.label_unionname.text = allianceName;
    setAllianceBadge(this.sp_unionicon, allianceIcon);
    this.label_rankscore.text = rankScore;

    const { lordData, deckData } = fighter;
    // A fighter may come without talents, which counts as an empty list.
    const talents = fighter.talent?.talentItems ?? [];
    const lord = this.node_devil;
    lord.initDevilDataOfStaticID(lordData.staticId, lordData.level, talents, isSelf);
    lord.showRedPoint(false);
    lord.setOtherCoresLevel(lordData.coresLv);
    // Goes over the faces, not the deck, so that a short deck hides what is left over: with three
    // cards, the faces at 3 and 4 are switched off.
    for (const [i, face] of this.node_playercards.entries()) {
      const card = deckData[i];
      face.node.active = card !== undefined;
      if (!card) continue;
      face.initSkinCardData(card.staticId, card.skinId, card.level, isSelf);
      face.setOtherCoresLevel(card.coresLv);
    }
  }
}
