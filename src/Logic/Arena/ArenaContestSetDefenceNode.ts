/*
 * Fills a scroll area with one row for each deck in the DelegateRobot table. The pop-up closes
 * itself when the answer to a change of the defence arrives.
 */
import type { Node, Prefab, ScrollView } from "@/engine";
import type { FightPveTuoGuanCell } from "@/Logic/FightLaunch/FightPveTuoGuanCell";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Ready-made decks for defence. */
export class ArenaContestSetDefenceNode extends PopLayer {
  listNode!: ScrollView & { readonly content: Node };
  itemPrefab!: Prefab<FightPveTuoGuanCell>;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeDefendDecksRsp, () => this.hide(), this);
  }

  override start(): void {
    for (const { CardID, LordID } of tab.Data.DelegateRobot) {
      const row = this.itemPrefab.instantiate();
      this.listNode.content.addChild(row.node);
      // The lord's id goes after those of the heroes, the same order in which the defence is
      // shown.
      row.setView([...CardID, LordID], 0);
      row.setArena();
    }
  }
}
