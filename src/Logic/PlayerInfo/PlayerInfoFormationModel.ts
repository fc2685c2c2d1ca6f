/*
 * Shows the deck, lord and talents of a player as portraits, and keeps all three so that a later
 * tap on the copy button can hand them to copyDeck. initData has to run first: it fills the fields
 * that onCopy reads and shows the button only on somebody else's deck.
 */
import { type Button, Component } from "@/engine";
import { copyDeck } from "@/Logic/Common/portraits/copyDeck";
import type { DevilHeadPanel } from "@/Logic/Common/portraits/DevilHeadPanel";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { proto } from "@/Protocol/client_protocol";

/** The deck that a player fights with. Whoever has all of its cards can copy it. */
export class PlayerInfoFormationModel extends Component {
  node_card!: readonly PlayerCard[];
  node_devil_info_panel!: DevilHeadPanel;
  btn_copy_formation!: Button;

  private cards: readonly proto.FightCardData[] = [];
  private lord = new proto.FightCardData();
  private talentItems: proto.TalenItem[] = [];

  initData(
    cards: readonly proto.FightCardData[],
    lord: proto.FightCardData,
    talentItems: proto.TalenItem[],
    isSelf: boolean,
  ): void {
    Object.assign(this, { cards, lord, talentItems });
    this.btn_copy_formation.node.active = !isSelf;
    // Cards go to slots by position. A card beyond the last slot is skipped, and with a shorter
    // deck the loop leaves the remaining slots as they were.
    for (const [i, { staticId, skinId, level, coresLv }] of cards.entries()) {
      this.node_card[i]?.initSkinCardData(staticId, skinId, level, isSelf);
      this.node_card[i]?.setOtherCoresLevel(coresLv);
    }
    const panel = this.node_devil_info_panel;
    panel.initDevilDataOfStaticID(lord.staticId, lord.level, talentItems, isSelf);
    panel.showRedPoint(false);
    panel.setOtherCoresLevel(lord.coresLv);
  }

  onCopy(): void {
    const { cards, lord: lordData, talentItems } = this;
    const talent = new proto.TalentData({ talentItems });
    // The spread gives copyDeck an array of its own, so reordering it there can't disturb the deck
    // kept here.
    copyDeck(this.btn_copy_formation.node, { deckData: [...cards], lordData, talent });
  }
}
