/*
 * Shows a gift whose hero the player picks, and sells it. setView_2 first puts up a plain item;
 * pressing it opens the choice, and the answer comes back as a local message to setCard, which
 * replaces the item with the chosen card and tells the server. Only then does the buy button start
 * a payment. Both views live in awardsNode, which is emptied before each is added.
 */
import { Component, type Label, type Node, type Prefab } from "@/engine";
import { UnpackRebateSelectCardLayer_Function } from "@/Logic/Activity/UnpackRebate/UnpackRebateSelectCardLayer";
import { unpackType } from "@/Logic/Activity/UnpackRebate/unpackType";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { FromView, type UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { getFormatPrice, selectCardBySelf } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Copies of a golden hero, which the player chooses before paying. */
export class OverBagGiftPre extends Component {
  awardsNode!: Node;
  simpleItemTemplte!: Prefab<SimpleItem>;
  unpackRebateCardPrefab!: Prefab<UnpackRebateCard>;
  price!: Label;

  /** Runs once a payment has begun. */
  callBack = () => {};

  private gift: tab.OverBagGiftTable | undefined;
  /** 0 until one is chosen. */
  private cardID = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_On_Select_SelfCard, this.setCard, this);
  }

  setView_2({ overBagGiftId }: proto.OverBagGift): void {
    // A choice made for one gift must not carry over to the next, so the buy button asks again.
    this.cardID = 0;
    this.gift = tab.Data.OverBagGiftTableByID.getValue(overBagGiftId);
    this.awardsNode.destroyAllChildren();
    // A gift that is not in the table leaves the view empty, and with gift undefined setCard
    // returns early too.
    if (!this.gift) return;
    const { OBAwardID, OBAwardType, OptionalCardCount, OBRechargeID } = this.gift;
    const item = this.simpleItemTemplte.instantiate();
    this.awardsNode.addChild(item.node);
    item.setView(
      new proto.RewardSimpleInfo({
        rewardId: OBAwardID,
        rewardType: OBAwardType,
        rewardCount: OptionalCardCount,
      }),
      false,
      tab.ItemQuality.ItemQuality_Golden,
    );
    // Pressing the item opens the same choice as the buy button does.
    item.setClickCallback(() => this.choose());
    const goods = tab.Data.RechargeTableByID.getValue(OBRechargeID);
    if (goods) this.price.text = `${getFormatPrice(goods.Price)}元`;
  }

  private choose(): void {
    selectCardBySelf(
      UnpackRebateSelectCardLayer_Function.toSelect_card,
      this.gift?.OptionalCardCount,
    );
  }

  private setCard(cardID: number): void {
    // The message may come while no gift is on view, and then there is nothing to choose for.
    if (!this.gift) return;
    this.cardID = cardID;
    const { OBRechargeID: rechargeID, OptionalCardCount } = this.gift;
    // The server has to learn the card beforehand, because the payment itself carries only the
    // recharge ID.
    Net.request(Ptl.PreSelectCardBySelfReq, { cardID, rechargeID });
    this.awardsNode.destroyAllChildren();
    const card = this.unpackRebateCardPrefab.instantiate();
    this.awardsNode.addChild(card.node);
    card.initData(cardID, false, false, unpackType.BoxGoldCard, FromView.OverBagGiftPre);
    card.setCardCount(OptionalCardCount);
    // The player can change the choice until paying: a press on the card opens it again.
    card.callBack = () => this.choose();
  }

  onClickItem(): void {
    // Without a chosen card the button opens the choice instead of the payment, so it takes a
    // second press to buy.
    if (this.cardID === 0) {
      this.choose();
      return;
    }
    if (this.gift) SdkManager.Instance.sendPayStartMsg(this.gift.OBRechargeID);
    // OverBagGiftLayer hides itself here. The call does not wait for the payment to succeed.
    this.callBack();
  }
}
