import { Component, type Label, type Node, type Sprite } from "@/engine";
import { setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { getAllianceText } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";

type Face = Pick<
  proto.RankingBaseRoleData,
  "roleName" | "headID" | "avatarFrame" | "allianceName" | "allianceIconIdx"
>;

/** Who stands on a board: face, name and alliance. */
export class RankingPlayer extends Component {
  card_head!: PlayerCard;
  lbl_name!: Label;
  lbl_alliance!: Label;
  spr_badge!: Sprite;
  /** Takes the badge's place for those without an alliance. */
  node_no_badge?: Node;
  /** The heroes and the lord, where the board has room for them. */
  cards!: readonly PlayerCard[];

  initData(player: Face, cards: readonly proto.FightCardData[] = []): void {
    const { roleName, headID, avatarFrame, allianceName, allianceIconIdx } = player;
    this.card_head.initData(headID, 1, false, true, 0, avatarFrame);
    this.lbl_name.text = roleName;
    this.lbl_alliance.text = getAllianceText(allianceName);
    setAllianceBadge(this.spr_badge, allianceName ? allianceIconIdx : -1);
    if (this.node_no_badge) this.node_no_badge.active = !allianceName;
    for (const [i, card] of this.cards.entries()) {
      const data = cards[i];
      card.node.active = data !== undefined;
      if (!data) continue;
      card.initSkinCardData(data.staticId, data.skinId, data.level, false);
      card.setOtherCoresLevel(data.coresLv);
    }
  }
}
