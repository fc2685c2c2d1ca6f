/*
 * Asks how many copies of a card to take and sends the swap. setInfo must follow the opening, as
 * it supplies card, exchange row and unit price; the picker's callback then keeps total and colour
 * in step with the count. The popup hides when the swap has succeeded or the connection is back.
 */
import { palette } from "@/art/style";
import type { Label } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import { type AmountPicker, mostOffered } from "./AmountPicker";
import { countSprites, showOwnCard } from "./swaps";

/** How many copies of a card, for how many sprites? */
export class FarmSpriteShopNode extends PopLayer {
  card!: PlayerCard;
  lbhave!: Label;
  picker!: AmountPicker;
  lbprice!: Label;

  private exchangeID = 0;
  private CardID = 0;
  private standPrice = 0;

  override onLoad(): void {
    const { LocalMsg_Farm_Exchange_Succeed, LocalMsg_Reconnect } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Farm_Exchange_Succeed, () => this.hide(), this);
    // The answer may have got lost, and the copies be the player's.
    Net.listenLoaclMessage(LocalMsg_Reconnect, () => this.hide(), this);
  }

  setInfo(exchangeID: number, cardID: number, price: number): void {
    this.exchangeID = exchangeID;
    this.CardID = cardID;
    this.standPrice = price;
    showOwnCard(this.card, cardID);
    const haveCount = countSprites();
    this.lbhave.text = haveCount;
    // The picker goes one past what can be paid, so that the player sees the shortfall: 5100
    // sprites at 250 each pay for 20, yet 21 can be picked, for 5250. The colour compares with the
    // balance at opening.
    this.picker.offer(mostOffered(haveCount, price), () => {
      this.lbprice.text = this.price;
      this.lbhave.node.color = this.price > haveCount ? palette.bad : palette.text;
    });
  }

  private get price(): number {
    return this.picker.count * this.standPrice;
  }

  onClick(): void {
    // A popup on its way out must not send a second swap.
    if (this.isClosing) return;
    const { exchangeID, CardID, picker } = this;
    // Counts the sprites again, since the balance may have changed after setInfo.
    if (this.price > countSprites()) ShowTips("Farm_Exchange_Less");
    else farmManager.req_Msg_FarmShopExchangeReq(exchangeID, picker.count, CardID);
  }
}
