import type { Node, Prefab, ScrollView } from "@/engine";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { FightPveTuoGuanCell } from "./FightPveTuoGuanCell";

/** The decks with which the server can play a fight in the player's place. */
export class FightPvPTuoGuanLayer extends PopLayer {
  list!: ScrollView & { readonly content: Node };
  template!: Prefab<FightPveTuoGuanCell>;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshDevilInfo, this.onDeployed, this);
    // The deck that it is for may have been chosen in vain.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => this.hide(), this);
  }

  /** The lord is the last to change. */
  private onDeployed(): void {
    if (this.isClosing) return;
    ShowTipsOfCustomString("上阵成功");
    this.hide();
  }

  setView(teamIndex: number): void {
    for (const { CardID, LordID } of tab.Data.DelegateRobot) {
      const row = this.template.instantiate();
      this.list.content.addChild(row.node);
      row.setView([...CardID, LordID], teamIndex);
    }
  }
}
