/*
 * Shows the gifts on offer, soonest to end first, with a tab each and one shared view for the open
 * one. Lists arrive from the server or from a push and both go through setView, which sorts them,
 * fills the tabs and opens one through toggleClick. Opening a tab stores the time under a key for
 * that gift, from which the red dots are worked out. With no known gift left the popup tells the
 * button to hide and closes.
 */
import { Label, type Node, storage, type Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import {
  getFormatPrice,
  getServerUtcTime,
  getTip,
  serverDate,
  setTextTime_3,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { OverBagGiftPre } from "./OverBagGiftPre";
import { isKnownOverBagGift, toggleclickflaglocal_key } from "./overBagGifts";

type Gift = proto.OverBagGift;

/** Gifts that are offered for a while once the player meets their condition, a tab each. */
export class OverBagGiftLayer extends PopLayer {
  vectoggle!: readonly Toggle[];
  vectoggleRed!: readonly Node[];
  timeLeft!: Label;
  zhekou!: Label;
  desc!: Label;
  prefabTemplete!: OverBagGiftPre;

  private gifts: readonly Gift[] = [];
  /**
   * An index into gifts, or -1 while no tab is open.
   */
  private curIndex = -1;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.PushOverBagGift, this.onPushed, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, this.setToggleReddot, this);
    Net.listen(Ptl.OverBagGiftRsp, ({ bagGifts }) => this.setView(bagGifts), this);
    // The tabs stay hidden until setView knows which are needed.
    for (const toggle of this.vectoggle) toggle.node.active = false;
    this.node.on("capture:touch-start", () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips);
    });
    // The gift view calls this once a payment has begun.
    this.prefabTemplete.callBack = () => this.hide();
    Net.keepUpToDate(() => Net.request(Ptl.OverBagGiftReq), this);
  }

  override onDestroy(): void {
    // Otherwise OverBagGiftButton would still find the push waiting and could open the popup again
    // for it.
    lobbyNews.pushOverBagGift = null;
  }

  /** What was granted just now takes the place of the others. */
  private onPushed(): void {
    const granted = lobbyNews.pushOverBagGift?.bagGifts ?? [];
    // A push that brings nothing, or comes before any gifts are shown, closes the popup.
    if (this.gifts.length > 0 && granted.length > 0) this.setView(granted);
    else this.hide();
  }

  setView(gifts: readonly Gift[]): void {
    // filter makes a new array, so the sort leaves the list in the message as it was.
    this.gifts = gifts.filter(isKnownOverBagGift).sort((a, b) => a.endUTC - b.endUTC);
    // Without this toggleClick would return early when the new list opens at the same index, and
    // the old gift would stay on view.
    this.curIndex = -1;
    if (this.gifts.length === 0) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.OverBagGiftLayer_Hide);
      this.hide();
      return;
    }
    for (const [i, { node }] of this.vectoggle.entries()) {
      const gift = this.gifts[i];
      // A single gift needs no tab.
      node.active = gift !== undefined && this.gifts.length > 1;
      const price = gift && priceOf(gift);
      if (price) for (const label of node.getAllBelow(Label)) label.text = price;
    }
    const pushed = lobbyNews.pushOverBagGift?.bagGifts[0]?.overBagGiftId;
    // A gift that was just pushed is opened first. If there is none, or it is not in the list,
    // findIndex gives -1 and the first tab opens.
    const start = this.gifts.findIndex(({ overBagGiftId }) => overBagGiftId === pushed);
    this.setToggleReddot();
    this.toggleClick(Math.max(0, start));
    this.schedule(this.OverBagGiftCountDown, 1);
    // Called at once, so the label does not wait a second for the first tick.
    this.OverBagGiftCountDown();
  }

  toggleClick(index: number): void {
    if (index === this.curIndex) return;
    this.curIndex = index;
    const gift = this.gifts[index];
    if (!gift) {
      this.hide();
      return;
    }
    const toggle = this.vectoggle[index];
    if (toggle) toggle.checked = true;
    // Stored before the dots are set, so that the mark is already there when they are worked out.
    storage.set(keyOf(gift), String(getServerUtcTime()));
    this.setToggleReddot();
    this.zhekou.text = tab.Data.OverBagGiftTableByID.getValue(gift.overBagGiftId)?.OBDiscount ?? "";
    this.desc.text =
      tab.Data.OverBagGiftConditionTableByID.getValue(gift.conditionId)?.OBDesc ?? "";
    this.prefabTemplete.setView_2(gift);
    this.OverBagGiftCountDown();
  }

  setToggleReddot(): void {
    for (const [i, dot] of this.vectoggleRed.entries()) {
      const gift = this.gifts[i];
      // The open tab shows no dot, nor does a tab without a gift.
      dot.active = gift !== undefined && i !== this.curIndex && !wasSeenToday(gift);
    }
  }

  /**
   * An arrow function in a field keeps its this when the scheduler calls it. Once no time is left,
   * the label keeps its last text.
   */
  readonly OverBagGiftCountDown = (): void => {
    const left = (this.gifts[this.curIndex]?.endUTC ?? 0) - getServerUtcTime();
    if (left > 0) setTextTime_3(this.timeLeft, left);
  };
}

/**
 * The role's ID is part of the key, so players who share a device have marks of their own.
 */
const keyOf = ({ overBagGiftId }: Gift): string =>
  `${overBagGiftId}${toggleclickflaglocal_key}${Role.Instance.ID}`;

function wasSeenToday(gift: Gift): boolean {
  const seenAt = Number.parseInt(storage.get(keyOf(gift)) ?? "", 10);
  return seenAt > 0 && new Date(1000 * seenAt).getDay() === serverDate().getDay();
}

/**
 * Gives an empty text when the gift or its goods are not in the tables; setView then leaves the
 * tab's labels alone.
 */
function priceOf({ overBagGiftId }: Gift): string {
  const rechargeID = tab.Data.OverBagGiftTableByID.getValue(overBagGiftId)?.OBRechargeID ?? 0;
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  return goods ? getFormatPrice(goods.Price) + getTip("RMB") : "";
}
