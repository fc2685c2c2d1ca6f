/*
 * Draws one good of the alliance shop and takes the tap that buys it. initItem keeps the record,
 * the index and the points, and onBuy later judges by these, so they are as fresh as the last
 * draw. The first good is requested at once, any other after a popup; both ways end in buy, which
 * sends only the index.
 */
import { Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { openPopup, ShowTips, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager } from "../AllianceDataCacheManager";

/** Something that points buy. */
export class NewAlliance_shopNode_item extends Component {
  lockNode!: Node;
  lb_lock_des!: Label;
  itemNode!: Node;
  /** Marks what is free. */
  freeNode!: Node;
  lbPrice!: Label;
  lbTimes!: Label;
  costIcon!: Node;
  simpleItem!: SimpleItem;

  private data = new proto.AllianceShopGoodsInfo();
  private index = 0;
  private points = 0;

  /**
   * Nothing shows until initItem brings the first record.
   */
  override onLoad(): void {
    this.freeNode.active = false;
    this.itemNode.active = false;
    this.lockNode.active = false;
  }

  private get isLeft(): boolean {
    return this.data.buyTimes < this.data.maxBuyTimes;
  }

  /** `points`: what the player has to spend. */
  initItem(data: proto.AllianceShopGoodsInfo, index: number, points: number): void {
    Object.assign(this, { data, index, points });
    const { unlockLevel, cost, goods, buyTimes, maxBuyTimes } = data;
    // Without alliance data the level counts as 0, which locks whatever needs level 1 or more.
    const level = AllianceDataCacheManager.getInstance().allianceInfo?.baseInfo.level ?? 0;
    this.lockNode.active = level < unlockLevel;
    this.itemNode.active = level >= unlockLevel;
    this.lb_lock_des.text = `${unlockLevel}级公会`;
    this.lbPrice.text = cost.itemCount === 0 ? "免费" : cost.itemCount;
    this.costIcon.active = cost.itemCount > 0;
    // Shows what is left, not what was bought: 2 bought of 5 gives "3/5".
    this.lbTimes.text = `${maxBuyTimes - buyTimes}/${maxBuyTimes}`;
    this.simpleItem.setView(goods);
    setNodeAllGray(this.itemNode, !this.isLeft);
    this.freeNode.active = index === 0 && this.isLeft;
  }

  async onBuy(): Promise<void> {
    if (!this.isLeft) return;
    // Having exactly the price is enough: 50 points buy a good for 50.
    if (this.data.cost.itemCount > this.points) ShowTips("Alliance_Support_less");
    else if (this.index === 0) this.buy();
    else {
      const question = await openPopup("prefab/NewAlliance_shopNode_BuyConfirm");
      // The popup may fail to open; then nothing is bought.
      question?.setItem(this.data);
      question?.setCallBack(() => this.buy());
    }
  }

  private buy(): void {
    Net.requestOnce(Ptl.AllianceShopBuyReq, { idx: this.index });
  }
}
