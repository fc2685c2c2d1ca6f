/*
 * Keeps the cells of the store in step with the manager's goods. Messages renew the coins and the
 * goods, and a schedule renews the countdown every second. setInfo serves both as a listener and
 * as the call by which the page fills the store.
 */
import { Component, type Label, type Node, type Prefab } from "@/engine";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { getCountById, getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { PeakMatchStoreItem } from "./PeakMatchStoreItem";

/** The store of the knockout tournament. */
export class PeakMatchStoreNode extends Component {
  lbCoin!: Label;
  timeleft!: Label;
  listNode!: Node;
  itemPrefab!: Prefab<PeakMatchStoreItem>;

  override onLoad(): void {
    const { LocalMsg_Refresh_ItemAttr, LocalMsg_PeakMatchStore_GoodsBack } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Refresh_ItemAttr, this.showCoins, this);
    Net.listenLoaclMessage(LocalMsg_PeakMatchStore_GoodsBack, this.setInfo, this);
    this.schedule(this.showTime, 1);
    this.showCoins();
  }

  private showCoins(): void {
    this.lbCoin.text = getCountById(proto.ConstItemID.CTI_PeakMatchCoin);
  }

  /** How long the tournament goes on. */
  private showTime(): void {
    const tournament = peakMatchManager.getBaseInfo();
    // Once the time has passed, the label keeps its last text; it is emptied only when there is no
    // tournament.
    const left = (tournament?.championTime?.OverTime ?? 0) - getServerUtcTime();
    if (!tournament) this.timeleft.text = "";
    else if (left >= 0) setTimeTXT(this.timeleft, left);
  }

  setInfo(): void {
    const goods = peakMatchManager.getGoodList();
    const cells = this.listNode.getAllBelow(PeakMatchStoreItem);
    // With 5 cells and 3 goods the first 2 are cut out and destroyed, and the others move up to
    // match the goods by index. With too few cells the count is negative and removes none.
    for (const { node } of cells.splice(0, cells.length - goods.length)) node.destroy();
    for (const [i, one] of goods.entries()) {
      const cell = cells[i] ?? this.itemPrefab.instantiate();
      if (!cells[i]) this.listNode.addChild(cell.node);
      cell.setInfo(one);
    }
    this.showTime();
  }
}
