/*
 * Shows one voucher pack and starts its purchase. The shop calls `setView` with the pack and the
 * state of its first-purchase bonus; afterwards the cell listens to local messages and takes the
 * bonus badge away by itself, without being built again.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** A pack of vouchers. */
export class DaiJinJuan extends Component {
  icon!: Sprite;
  itemname!: Label;
  count!: Label;
  price!: Label;
  /** What the first purchase brings besides, and for how long. */
  zhekouNode!: Node;
  freeDaijinjuanCnt!: Label;
  leftTime!: Label;

  private vcfg: tab.VoucherTable | null = null;
  private rechargeID = 0;

  override onLoad(): void {
    const hideBonus = () => {
      this.zhekouNode.active = false;
    };
    // Sent by the shop when the bonus period is over, so it concerns every pack.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_VoucherInfoRsp, hideBonus, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_BuyVoucherPush,
      (id) => {
        // Each cell hears of each purchase, but only the pack that was bought loses its badge.
        if (id === this.vcfg?.ID) hideBonus();
      },
      this,
    );
  }

  setView(pack: tab.VoucherTable, daysLeft: number, isBought: boolean): void {
    this.vcfg = pack;
    setTexture(this.icon, `shop/vouchers${pack.ID}`);
    this.itemname.text = `${pack.AwardCnt}代金券`;
    this.count.text = `x${pack.AwardCnt}`;
    const goods = tab.Data.RechargeTableByID.getValue(pack.RechargeID);
    this.zhekouNode.active = goods !== undefined && daysLeft > 0 && pack.Bonus > 0 && !isBought;
    this.freeDaijinjuanCnt.text = pack.Bonus;
    this.leftTime.text = `${daysLeft}天`;
    // Without an entry in the recharge table a new cell keeps `rechargeID` 0, and a press on the
    // button does nothing.
    if (!goods) return;
    this.rechargeID = goods.ID;
    this.price.text = `${goods.Price}元`;
  }

  onClickBuy(): void {
    if (this.rechargeID > 0) SdkManager.Instance.buyDaiJinJuan(this.rechargeID);
  }
}
