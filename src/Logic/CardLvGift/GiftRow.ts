import type { Label, Node } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { getFormatPrice, ShowTipsOfCustomString, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import type { CardLvGiftRewardItemCopy } from "./CardLvGiftRewardItemCopy";

/** A gift among others that has to be bought or claimed. Only one of its buttons shows. */
export abstract class GiftRow<Row> extends InfiniteCell<Row> {
  lbTitle!: Label;
  rewards!: readonly CardLvGiftRewardItemCopy[];
  buyNode!: Node;
  lbprice!: Label;
  receiveNode!: Node;
  receivedNode!: Node;

  protected setPrice(rechargeID: number): void {
    const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
    if (goods) this.lbprice.text = `¥${getFormatPrice(goods.Price)}`;
  }

  /** A locked one tells why when it is pressed. */
  protected showButton(shown: Node, isLocked = false): void {
    for (const button of [this.buyNode, this.receiveNode, this.receivedNode])
      button.active = button === shown;
    setNodeAllGray(shown, isLocked || shown === this.receivedNode);
  }

  abstract onBtnBuy(): void;
  abstract onBtnReceive(): void;

  onBtnReceived(): void {
    ShowTipsOfCustomString("已领取");
  }
}
