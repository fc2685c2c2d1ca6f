/*
 * Lets the player choose an amount of one good and sends the purchase. `setInfo` bounds the picker
 * and gives it a callback that rewrites the price at each choice; the popup stays until an answer
 * or a reconnect hides it.
 */
import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import { type AmountPicker, mostOffered } from "./AmountPicker";
import { type Good, limitText } from "./goods";

/** How many of a good, for how many diamonds? */
export class FarmBlackMarketBuyNode extends PopLayer {
  item!: SimpleItem;
  lblimit!: Label;
  picker!: AmountPicker;
  lbprice!: Label;

  private data: Good | null = null;

  override onLoad(): void {
    const { LocalMsg_Msg_FarmBlackMarketBuyRsp, LocalMsg_Reconnect } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Msg_FarmBlackMarketBuyRsp, () => this.hide(), this);
    // The answer may have got lost, and the good be paid for.
    Net.listenLoaclMessage(LocalMsg_Reconnect, () => this.hide(), this);
  }

  setInfo(good: Good): void {
    this.data = good;
    const { rewards, costDiamond, maxBuyTimes, buyTimes } = good;
    this.item.setView(rewards[0], true);
    this.lblimit.node.active = maxBuyTimes > 0;
    this.lblimit.text = `${limitText(good)}${maxBuyTimes}`;
    // A limit of 5 with 2 bought leaves 3. Without a limit, 100 diamonds at a price of 4 offer
    // max(20, 25) = 25.
    const most =
      maxBuyTimes > 0 ? maxBuyTimes - buyTimes : mostOffered(Role.Instance.Diamond, costDiamond);
    // The callback runs at once for the first choice, so `data` must be set by now.
    this.picker.offer(most, () => {
      this.lbprice.text = this.price;
    });
  }

  private get price(): number {
    return this.picker.count * (this.data?.costDiamond ?? 0);
  }

  onClickBuy(): void {
    // While the popup closes, another tap must not buy a second time.
    if (!this.data || this.isClosing) return;
    if (Role.Instance.Diamond < this.price) ShowTips("DiamondNotEnough");
    else farmManager.req_Msg_FarmBlackMarketBuyReq(this.data.id, this.picker.count);
  }
}
