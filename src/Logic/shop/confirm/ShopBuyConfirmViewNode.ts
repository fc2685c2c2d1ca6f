/*
 * Shows tournament goods with their price and sends the purchase if the coins suffice. The price's
 * colour and onClickBuy both ask isAffordable, which counts the coins afresh, so a tap goes by
 * what the player has at that moment.
 */
import { palette } from "@/art/style";
import type { Label, Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { getCountById, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";

const { CTI_PeakMatchCoin } = proto.ConstItemID;

/** Asks before tournament coins are spent. */
export class ShopBuyConfirmViewNode extends PopLayer {
  lbtitle!: Label;
  item!: SimpleItem;
  buybtn!: Node;
  lbcost!: Label;
  aleadybugnode!: Node;

  private goodInfo: proto.PeakMatchMarketGoodsInfo | null = null;

  setView(goods: proto.PeakMatchMarketGoodsInfo): void {
    const { rewards, buyTimes, maxBuyTimes, cost } = goods;
    // Has to precede the colouring of the price, since isAffordable reads the cost from here.
    this.goodInfo = goods;
    this.item.setView(rewards[0]);
    this.item.setNameVisible(false);
    this.lbtitle.text = this.item.getItemName();
    // A maxBuyTimes of 0 stands for no limit: 5 bought of 5 leaves nothing, 5 bought with a limit
    // of 0 is still for sale.
    const isLeft = maxBuyTimes === 0 || buyTimes < maxBuyTimes;
    this.buybtn.active = isLeft;
    this.aleadybugnode.active = !isLeft;
    this.lbcost.text = cost;
    this.lbcost.node.color = this.isAffordable ? palette.text : palette.bad;
  }

  private get isAffordable(): boolean {
    return getCountById(CTI_PeakMatchCoin) >= (this.goodInfo?.cost ?? 0);
  }

  onClickBuy(): void {
    if (!this.goodInfo || this.isClosing) return;
    if (!this.isAffordable) {
      ShowTipsOfCustomString("巅峰币不足");
      return;
    }
    peakMatchManager.req_Msg_PeakMatchMarketBuyReq(this.goodInfo.id);
    this.hide();
  }
}
