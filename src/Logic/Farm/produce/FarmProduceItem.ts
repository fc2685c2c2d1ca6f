/*
 * Shows one kind of egg in the chooser, either with its time and amount or, when locked, with the
 * score it asks for. A click doesn't mark the item itself: it broadcasts the product, and the
 * items and the popup take the choice from that message.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips, setTexture, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** An egg to choose from; the best players have more of them. */
export class FarmProduceItem extends Component {
  egg!: Sprite;
  timeGroup!: Node;
  lbTime!: Label;
  lockGroup!: Node;
  lbUnlockScore!: Label;
  lbAmount!: Label;
  /** Sets apart the one that is chosen. */
  highlight!: Node;

  productID = 0;
  isLock = false;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Select_ProduceID_Back,
      (chosen) => {
        // The items hear the same message, so the one chosen before loses its mark in the same go.
        this.highlight.active = chosen === this.productID;
      },
      this,
    );
  }

  setProduct(productID: number): void {
    this.productID = productID;
    const row = tab.Data.FarmProductTableByID.getValue(productID);
    // An unknown product leaves the view as it was.
    if (!row) return;
    // Reaching the score exactly is enough: with 1000 cups, an egg that asks for 1000 is open.
    this.isLock = Role.Instance.RoleData.rankData.historyMaxScore < row.UnlockScore;
    setTexture(this.egg, row.Icon);
    this.egg.node.grey = this.isLock;
    setTimeTXT(this.lbTime, row.ProduceDuration);
    this.lbUnlockScore.text = row.UnlockScore;
    this.lbAmount.text = this.isLock ? "" : `产量 ${row.ProduceAmount}`;
    this.lockGroup.active = this.isLock;
    this.timeGroup.active = !this.isLock;
  }

  onClick(): void {
    if (this.isLock) ShowTips("Farm_ProduceID_Lock");
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ProduceID_Back, this.productID);
  }
}
