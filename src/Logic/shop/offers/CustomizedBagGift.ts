import { Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { Countdown } from "@/Logic/Utils/Countdown";
import { getFormatPrice, openPopup, ShowTips, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { isNewCard } from "./isNewCard";

const { OptionalBoxType } = proto.Msg_OptionalBoxOptCardReq;

/** Where such a box is sold. */
export enum CustomizedBagGiftPath {
  /** The shop's main page. */
  shop = 0,
  /** The page of the week. */
  shop2 = 1,
}

/** A box for money whose card the player chooses first. */
export class CustomizedBagGift extends Component {
  /** Until the offer ends. */
  limitTimeLabel!: Label;
  /** Lets the player choose, and choose again: then it is there, but can't be seen. */
  addBtnNode!: Node;
  simpleItemNode!: SimpleItem;
  /** How many copies of the card are in it. */
  lbcnt!: Label;
  priceNumLabel!: Label;

  private type = CustomizedBagGiftPath.shop;
  private activeTime = 0;
  private boxData: proto.OptionalBoxData | null = null;
  private selectedCardId = 0;

  private readonly luckyGiftBagCountDonw = new Countdown(
    this,
    (left) => setTimeTXT(this.limitTimeLabel, left),
    () => {
      if (this.type === CustomizedBagGiftPath.shop)
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ShowCustomizedNode, false);
    },
  );

  override onLoad(): void {
    Net.listen(Ptl.OptionalBoxOptCardRsp, this.onChosen, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, this.markNew, this);
  }

  private get optionalBoxData(): tab.OptionalBoxTable | undefined {
    return tab.Data.OptionalBoxTableByID.getValue(this.boxData?.boxId ?? 0);
  }

  setType(path = CustomizedBagGiftPath.shop): void {
    this.type = path;
    if (path === CustomizedBagGiftPath.shop)
      this.activeTime = tab.Data.GetKeyValue_ConfigTable().CustomizedBoxTerm;
  }

  /** `outTimeStamp`: when the offer began or, on the page of the week, when it ends. */
  initGiftBagData(box: proto.OptionalBoxData, outTimeStamp: number): void {
    this.boxData = box;
    const goods = tab.Data.RechargeTableByID.getValue(this.optionalBoxData?.RechargeID ?? 0);
    this.priceNumLabel.text = goods ? getFormatPrice(goods.Price) : "";
    // What was chosen for the box before isn't for this one.
    this.selectedCardId = 0;
    this.addBtnNode.opacity = 255;
    this.simpleItemNode.node.active = false;
    if (box.cardId > 0) this.initCard(box.cardId);
    this.luckyGiftBagCountDonw.start(outTimeStamp + this.activeTime);
  }

  setNum(): void {
    this.lbcnt.text = `x${this.optionalBoxData?.CardCount ?? 0}`;
  }

  initCard(cardId: number): void {
    this.addBtnNode.opacity = 0;
    this.selectedCardId = cardId;
    this.simpleItemNode.node.active = true;
    this.simpleItemNode.setViewByID(cardId, this.optionalBoxData?.CardCount ?? 0);
    this.markNew();
  }

  private markNew(): void {
    this.simpleItemNode.setNewFlagVisible(isNewCard(this.selectedCardId));
  }

  async onClickAdd(): Promise<void> {
    const { boxData: box, optionalBoxData: row } = this;
    if (!box || !row) return;
    const picker = await openPopup("prefab/SelfSelectCardLayer", { showAction: false });
    picker?.initCustomizedData(cardpool.getCardPoolByID(row.PoolID), row.CardCount, box.id);
    // The server goes by the box, not by this.
    picker?.selectType(OptionalBoxType.weekly);
  }

  onClickBuy(): void {
    if (this.selectedCardId === 0) ShowTips("UnSelectCard");
    else if (this.optionalBoxData)
      SdkManager.Instance.sendPayStartMsg(this.optionalBoxData.RechargeID);
  }

  private onChosen({ id, cardId }: proto.Msg_OptionalBoxOptCardRsp): void {
    if (!this.boxData || id !== this.boxData.id) return;
    this.boxData.cardId = cardId;
    this.initCard(cardId);
  }
}
