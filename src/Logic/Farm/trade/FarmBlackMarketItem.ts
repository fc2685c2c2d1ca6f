/*
 * Shows one good of the market and starts its purchase. `setInfo` derives everything visible from
 * the good, and `onClickBuy` goes one of three ways: payment in money, a direct request for what
 * is free, or the popup that asks for an amount. When a purchase is answered, `onBought` reads the
 * good anew and runs `setInfo` again.
 */
import { type Button, Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getFormatPrice, openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";
import { type Good, isLeft, limitText } from "./goods";
import { ItemGroup } from "./ItemGroup";

/**
 * Fixes the type of the group, so that a layout has a class to build from.
 */
export class FarmBlackMarketItemGroup extends ItemGroup<Good> {}

/** Something that diamonds or money buy, or that is free. */
export class FarmBlackMarketItem extends Component {
  item!: SimpleItem;
  lblimit!: Label;
  btn_confirm!: Button;
  /** On the button, which makes way for the mark once nothing is left. */
  tb_jinbi3!: Node;
  lbprice!: Label;
  cj_yiyongyou!: Node;
  freeNode!: Node;

  private data: Good | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Msg_FarmBlackMarketBuyRsp, this.onBought, this);
  }

  /**
   * Each item hears of each purchase and passes over the ids of others.
   */
  private onBought(id: number): void {
    const good = id === this.data?.id ? farmManager.getGoodByID(id) : null;
    if (good) this.setInfo(good);
  }

  setInfo(good: Good): void {
    this.data = good;
    const { rewards, purchaseType, rechargeID, costDiamond, buyTimes, maxBuyTimes } = good;
    const canBuy = isLeft(good);
    this.item.setView(rewards[0], true);
    this.lblimit.node.active = canBuy && maxBuyTimes > 0;
    // With 2 of 5 bought this ends in "3/5", what is left before the limit.
    this.lblimit.text = `${limitText(good)}${maxBuyTimes - buyTimes}/${maxBuyTimes}`;
    this.btn_confirm.node.active = canBuy;
    this.cj_yiyongyou.active = !canBuy;
    const isFree = purchaseType === 0 && costDiamond === 0;
    this.freeNode.active = canBuy && isFree;
    this.tb_jinbi3.active = purchaseType === 0 && !isFree;
    if (purchaseType === 0) this.lbprice.text = isFree ? "免费" : costDiamond;
    else this.lbprice.text = priceInMoney(rechargeID);
  }

  async onClickBuy(): Promise<void> {
    const good = this.data;
    if (!good || !isLeft(good)) return;
    // Money is asked about first: such a good may cost 0 diamonds and would otherwise pass for
    // free.
    if (good.purchaseType !== 0) SdkManager.Instance.sendPayStartMsg(good.rechargeID);
    else if (good.costDiamond === 0) farmManager.req_Msg_FarmBlackMarketBuyReq(good.id, 1);
    else (await openPopup("prefab/FarmBlackMarketBuyNode"))?.setInfo(good);
  }
}

function priceInMoney(rechargeId: number): string {
  const row = tab.Data.RechargeTableByID.getValue(rechargeId);
  return row ? `¥ ${getFormatPrice(row.Price)}` : "暂不出售";
}
