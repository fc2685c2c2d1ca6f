/*
 * Asks about goods from the shop and follows the purchase up to the server's answer. setShopView
 * fills one of two views and remembers index, type and item; onOk sends them unless the currency
 * is short. The popup then stays open until onBought gets an answer with the same index and type.
 * Goods for gold and diamonds close it, while a card turns to its bought state. The pile of copies
 * links both ends: setSpineAttach loads and halts it, showBought lets it run.
 */
import { palette } from "@/art/style";
import { isValid, type Label, type Node, type Prefab, type Skeleton, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import type { CardCopies } from "@/Logic/Main/CardCopies";
import {
  getCountById,
  getCountText,
  openPopup,
  ShowTips,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ShopMain } from "../ShopMain";
import type { CardFace } from "./CardFace";
import { PILE, pileOf } from "./pile";

const { ShopGoodsType } = proto;
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

/** Which of the two views shows the goods. */
export enum GoodsView {
  Item = 1,
  Card = 2,
}

/** Asks before gold or diamonds are spent in the shop. Bought cards fly to those that the player has. */
export class ShopGetItem extends PopLayer {
  nameLable!: Label;
  itemNode!: Node;
  itemforbuy!: Sprite;
  itemcount!: Label;

  cardnode!: Node;
  /** Under its copies. */
  card!: CardFace;
  copynode!: Prefab<CardFace>;
  canget_cardnumber!: Label;
  /** Its bones carry the copies. */
  spinenode!: Skeleton;
  progressnode!: CardCopies;
  /** Around the bar while copies arrive. */
  prog_guang_icon!: Node;

  costIcon!: Sprite;
  costNum!: Label;
  buybtn!: Node;
  aleadybuynode!: Node;

  private _index = 0;
  private _buytype = -1;
  private _buyItemId = 0;
  /**
   * At most one of these two is true. showCost sets them, and onOk goes by them to choose its
   * message.
   */
  private _notenough1 = false;
  private _notenough2 = false;

  override onLoad(): void {
    Net.listen(Ptl.BuyShopGoodsRsp, this.onBought, this);
    // The answer may have got lost, and the goods be the player's.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => this.hide(), this);
    // Other goods lie in the same place.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, () => this.hide(), this);
  }

  setShopView(
    goods: proto.RewardSimpleInfo,
    cost: proto.ItemSimpleInfo | null,
    index: number,
    view: GoodsView,
    buyType: proto.ShopGoodsType,
  ): void {
    this.itemNode.active = view === GoodsView.Item;
    this.cardnode.active = view === GoodsView.Card;
    this._index = index;
    this._buytype = buyType;
    this._buyItemId = goods.rewardId;
    this.showCost(cost);
    const { ShopGoldGoodsTableByPos, ShopDiamondGoodsTableByPos } = tab.Data;
    // The tables count positions from 1 but the index starts at 0, so index 1 reads position 2.
    if (buyType === ShopGoodsType.Gold)
      this.showItem(goods, ShopGoldGoodsTableByPos.getValue(index + 1));
    else if (buyType === ShopGoodsType.Diamond)
      this.showItem(goods, ShopDiamondGoodsTableByPos.getValue(index + 1));
    else this.showCard(goods);
  }

  private showCost(cost: proto.ItemSimpleInfo | null): void {
    // A null cost is treated as 0 gold: nothing is short, the icon is hidden and the text says 免费.
    const { itemId = CTI_Gold, itemCount = 0 } = cost ?? {};
    const currency = itemId === CTI_Diamond ? CTI_Diamond : CTI_Gold;
    // With 100 diamonds a price of 100 can be paid, and 101 is short.
    const isShort = getCountById(currency) < itemCount;
    this._notenough1 = isShort && currency === CTI_Gold;
    this._notenough2 = isShort && currency === CTI_Diamond;
    this.costIcon.node.active = cost !== null;
    setTexture(this.costIcon, tab.Data.ItemTableByID.getValue(itemId)?.Icon);
    this.costNum.text = cost ? itemCount : "免费";
    this.costNum.node.color = isShort ? palette.bad : palette.text;
  }

  private showItem(
    { rewardCount }: proto.RewardSimpleInfo,
    face: { IconUrl: string; ShowName: string } | undefined,
  ): void {
    this.itemcount.text = getCountText(rewardCount);
    // Goods without a row keep the popup usable, with an empty name.
    setTexture(this.itemforbuy, face?.IconUrl);
    this.nameLable.text = face?.ShowName ?? "";
  }

  // --- A card ---

  private showCard({ rewardId, rewardCount }: proto.RewardSimpleInfo): void {
    this.nameLable.text = tab.Data.ItemTableByID.getValue(rewardId)?.Name ?? "";
    SetItemNameColor(this.nameLable, rewardId);
    this.canget_cardnumber.text = `x${rewardCount}`;
    // The bar shows what is owned now and isn't touched again until the bought copies have landed.
    this.progressnode.showCard(rewardId);
    this.card.show(rewardId);
    this.setSpineAttach(rewardId, rewardCount);
  }

  /** Lays the copies on a pile, which stays as it is until they are bought. */
  private async setSpineAttach(cardId: number, count: number): Promise<void> {
    await this.spinenode.setData(PILE);
    // The popup may have closed while the data was loading, and its nodes must not be used after
    // that.
    if (!isValid(this)) return;
    const { animation, bones } = pileOf(count);
    this.spinenode.play(animation);
    // Started and halted at once, the animation shows the pile at rest. showBought continues it
    // from here.
    this.spinenode.paused = true;
    // The number of bones isn't the number of copies: 3 copies lie on 6 bones, and the pile stops
    // growing at 9.
    for (const bone of bones) {
      const copy = this.copynode.instantiate();
      copy.show(cardId);
      this.spinenode.nodeAt(bone)?.addChild(copy.node);
    }
  }

  // --- The purchase ---

  onOk(): void {
    if (this._notenough1) ShowTips("OnlyGoldNotEnough");
    else if (this._notenough2) ShowTips("DiamondNotEnough");
    else {
      ShopMain.sBuyType = 0;
      // The popup stays open for the answer, and requestOnce keeps a second tap from asking again
      // meanwhile.
      Net.requestOnce(Ptl.BuyShopGoodsReq, { index: this._index, buyType: this._buytype });
    }
  }

  onclose(): void {
    this.hide();
  }

  private onBought({ result, buyType, index, goods }: proto.Msg_BuyShopGoodsRsp): void {
    // A refusal leaves the question as it was, with its button still active.
    if (result !== proto.CommonErrorCode.Succeed) return;
    // Something that was bought just before this question.
    if (buyType !== this._buytype || index !== this._index) return;
    if (buyType === ShopGoodsType.Special) this.showBought(goods[0]);
    else this.hide();
  }

  /**
   * Marks the card as bought at once, but holds back the new count until the copies have arrived.
   */
  private showBought(card: proto.RewardSimpleInfo | undefined): void {
    this.buybtn.active = false;
    this.aleadybuynode.active = true;
    this.card.spr_portrait.node.grey = true;
    this.canget_cardnumber.node.active = false;
    this.prog_guang_icon.active = true;
    // Set before the pause is lifted, so that the end of the animation can't be missed. After
    // three copies are bought, the bar goes from 1/3 to 4/3 only here.
    this.spinenode.whenCompleted = () => {
      this.canget_cardnumber.node.active = true;
      this.canget_cardnumber.text = "x0";
      this.prog_guang_icon.active = false;
      this.progressnode.showCard(this._buyItemId);
    };
    this.spinenode.paused = false;
    // If the player owns exactly as many as were bought, there were none before and the card is
    // new: 2 owned after buying 2 is presented, 5 owned after buying 3 isn't. This needs the
    // player's items to be updated before the answer arrives.
    if (card && Role.Instance.RoleItemAtrr.getItemCount(card.rewardId) === card.rewardCount)
      presentCard(card.rewardId);
  }
}

async function presentCard(cardId: number): Promise<void> {
  GetNewCard.hasCardIds.set(cardId, cardId);
  const popup = await openPopup("prefab/GetNewCard");
  // Without a popup the card goes unpresented, and the purchase is not affected.
  popup?.setView(cardId);
}
