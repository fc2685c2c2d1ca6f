/*
 * Shows one article of the store and handles its purchase. setInfo keeps the record and draws the
 * reward, and setBuyInfo draws whatever a purchase can change. A tap ends in a notice when none
 * are left, in a request when the article is free, and otherwise in a popup that asks first.
 */
import { Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Something that tournament coins buy. */
export class PeakMatchStoreItem extends Component {
  item!: SimpleItem;
  /** On what is free. */
  RedDotPfb!: Node;
  yilingqu!: Node;
  priceNode!: Node;
  lbprice!: Label;
  avdrefrelefttimes!: Label;

  private goodInfo: proto.PeakMatchMarketGoodsInfo | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_PeakMatchStore_RefreshBuy,
      (id) => {
        if (id !== this.goodInfo?.id) return;
        // If the manager no longer has the article, the record becomes null: the view then stays
        // as it is and taps do nothing.
        this.goodInfo = peakMatchManager.getGoodsById(id) ?? null;
        this.setBuyInfo();
      },
      this,
    );
  }

  setInfo(goods: proto.PeakMatchMarketGoodsInfo): void {
    this.goodInfo = goods;
    this.item.setView(goods.rewards[0]);
    this.setBuyInfo();
  }

  setBuyInfo(): void {
    if (!this.goodInfo) return;
    const { cost, buyTimes, maxBuyTimes } = this.goodInfo;
    const isLeft = isAvailable(this.goodInfo);
    this.RedDotPfb.active = cost === 0 && isLeft;
    this.yilingqu.active = !isLeft;
    this.priceNode.active = cost > 0 && isLeft;
    this.lbprice.text = cost;
    // With 2 of 5 bought the text reads 3/5. Without a limit it would end in /0, so the label is
    // hidden.
    this.avdrefrelefttimes.node.active = maxBuyTimes > 0 && isLeft;
    this.avdrefrelefttimes.text = `购买次数${maxBuyTimes - buyTimes}/${maxBuyTimes}`;
  }

  async onClickBuy(): Promise<void> {
    const goods = this.goodInfo;
    if (!goods) return;
    if (!isAvailable(goods)) ShowTipsOfCustomString("无次数");
    else if (goods.cost === 0) peakMatchManager.req_Msg_PeakMatchMarketBuyReq(goods.id);
    else (await openPopup("prefab/ShopBuyConfirmViewNode"))?.setView(goods);
  }
}

/**
 * A maximum of 0 means no limit and needs its own test, because 0 < 0 would count the article as
 * sold out.
 */
const isAvailable = ({ buyTimes, maxBuyTimes }: proto.PeakMatchMarketGoodsInfo): boolean =>
  maxBuyTimes === 0 || buyTimes < maxBuyTimes;
