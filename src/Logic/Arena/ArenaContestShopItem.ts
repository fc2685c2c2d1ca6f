/*
 * Shows one good of the arena's shop with its price and remaining purchases, and leads a purchase
 * through its checks. setInfo supplies the good and the time until which it is on offer.
 * onClickBuy then refuses, asks for confirmation or, for a free good, goes straight to confirmBuy,
 * which sends the request.
 */
import { palette } from "@/art/style";
import { Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { CheckPetInfoFromView } from "@/Logic/shop/ShopMainManager";
import {
  getCountById,
  getServerUtcTime,
  openPopup,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { arenaContestManager } from "./arenaContestManager";

const { CTI_ArenaCoin } = proto.ConstItemID;

/** Something that arena coins buy. */
export class ArenaContestShopItem extends Component {
  item!: SimpleItem;
  /** Marks what is free. */
  RedDotPfb!: Node;
  freeTxt!: Node;
  yilingqu!: Node;
  priceNode!: Node;
  lbprice!: Label;
  avdrefrelefttimes!: Label;

  /**
   * An empty good until setInfo is called, so that the listeners from onLoad have an object to
   * read.
   */
  private good = new proto.ArenaContestShopInfo();
  private endTime = 0;

  override onLoad(): void {
    const { LocalMsg_Refresh_ItemAttr, LocalMsg_ArenaContest_Shop_BuySuccess } = LOCAL_MESSAGE;
    // A change of items can only alter whether the price is affordable, so it renews just the
    // colour, while a purchase renews the whole status.
    Net.listenLoaclMessage(LocalMsg_Refresh_ItemAttr, this.updatePrice, this);
    Net.listenLoaclMessage(LocalMsg_ArenaContest_Shop_BuySuccess, this.setStatus, this);
  }

  /** `endTime`: when other goods take its place. */
  setInfo(good: proto.ArenaContestShopInfo, endTime: number): void {
    this.good = good;
    this.endTime = endTime;
    const [reward] = good.rewards;
    this.item.setView(reward);
    const pet = tab.Data.PetTableByID.getValue(reward?.rewardId ?? 0);
    // Only a pet gets this callback, which opens its details. Buying from there calls onClickBuy
    // too and so passes the same checks.
    if (pet) this.item.setClickCallback(() => this.showPet(pet));
    this.lbprice.text = good.price;
    this.setStatus();
  }

  private async showPet(pet: tab.PetTable): Promise<void> {
    const detail = await openPopup("prefab/PetDetailViewNode");
    detail?.setView(pet, CheckPetInfoFromView.arenaShop, () => this.onClickBuy());
  }

  private get isLeft(): boolean {
    return this.good.curCnt < this.good.maxCnt;
  }

  private setStatus(): void {
    const { isLeft } = this;
    const { price, curCnt, maxCnt, onlyonce } = this.good;
    // Free and priced goods show different nodes, and both kinds only while purchases are left;
    // after that `yilingqu` alone remains.
    const isFree = price === 0;
    this.freeTxt.active = isFree && isLeft;
    this.RedDotPfb.active = isFree && isLeft;
    this.priceNode.active = !isFree && isLeft;
    this.avdrefrelefttimes.node.active = !isFree && isLeft;
    const limit = onlyonce === 1 ? "终身限购" : "购买次数";
    // Shows what is left, not what was bought: with 1 of 3 bought it reads 2/3.
    this.avdrefrelefttimes.text = `${limit}${maxCnt - curCnt}/${maxCnt}`;
    this.yilingqu.active = !isLeft;
    this.updatePrice();
  }

  private get isAffordable(): boolean {
    // Having exactly the price is enough.
    return getCountById(CTI_ArenaCoin) >= this.good.price;
  }

  private updatePrice(): void {
    this.lbprice.node.color = this.isAffordable ? palette.text : palette.bad;
  }

  async onClickBuy(): Promise<void> {
    // The order decides which text the player sees. The time comes first, since from `endTime` on
    // other goods are on offer and the rest no longer matters. The price of 0 is checked before
    // the coins, so a free good needs neither coins nor a confirmation.
    if (getServerUtcTime() >= this.endTime) ShowTipsOfCustomString("商店已刷新，请重新开启");
    else if (!this.isLeft) ShowTipsOfCustomString("已购买");
    else if (this.good.price === 0) this.confirmBuy();
    else if (!this.isAffordable) ShowTipsOfCustomString("擂台币不足");
    else {
      const question = await openPopup("prefab/ArenaContestShop_BuyConfirm");
      question?.setView(this.good, () => this.confirmBuy());
    }
  }

  private confirmBuy(): void {
    arenaContestManager.req_Msg_BuyArenaContestShopReq(this.good.id);
  }
}
