import { type Button, Component } from "@/engine";
import { CopyTeamSelect } from "@/Logic/Common/CopyTeamSelect";
import type { DevilHeadPanel } from "@/Logic/Common/DevilHeadPanel";
import { Role } from "@/Logic/Common/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { PlayerCard } from "./PlayerCard";

/** The deck that a player fights with. Whoever has all of its cards can copy it. */
export class PlayerInfoFormationModel extends Component {
  node_card!: readonly PlayerCard[];
  node_devil_info_panel!: DevilHeadPanel;
  btn_copy_formation!: Button;

  private cards: readonly proto.FightCardData[] = [];
  private lord: proto.FightCardData | null = null;
  private talentItems: proto.TalenItem[] = [];

  initData(
    cards: readonly proto.FightCardData[],
    lord: proto.FightCardData,
    talentItems: proto.TalenItem[],
    isSelf: boolean,
  ): void {
    Object.assign(this, { cards, lord, talentItems });
    this.btn_copy_formation.node.active = !isSelf;
    for (const [i, { staticId, skinId, level, coresLv }] of cards.entries()) {
      this.node_card[i]?.initSkinData(staticId, skinId, level, isSelf);
      this.node_card[i]?.setOtherCoresLevel(coresLv);
    }
    const panel = this.node_devil_info_panel;
    panel.initDevilDataOfStaticID(lord.staticId, lord.level, talentItems, isSelf);
    panel.showRedPoint(false);
    panel.setOtherCoresLevel(lord.coresLv);
  }

  onCopy(): void {
    const { cards, lord, talentItems } = this;
    const isOwned = ({ staticId }: proto.FightCardData) =>
      Role.Instance.RoleItemAtrr.getItemByStaticID(staticId) !== undefined;
    if (!lord || ![lord, ...cards].every(isOwned)) {
      ShowTips("BattleLogCannotCopyTeam");
      return;
    }
    const talent = new proto.TalentData({ talentItems });
    CopyTeamSelect.show(this.btn_copy_formation.node, (deckIndex) =>
      Net.request(Ptl.CopyDeckReq, { talent, DeckData: [...cards], lordData: lord, deckIndex }),
    );
  }
}
