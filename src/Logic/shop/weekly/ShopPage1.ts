/*
 * Shows the week's box of the player's choice while it can be bought and hides it otherwise. Two
 * local messages lead to the same method, which reads the state anew from `shoppage1manager`, so
 * the page keeps none itself.
 */
import { Component, type Node } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { type CustomizedBagGift, CustomizedBagGiftPath } from "../offers/CustomizedBagGift";
import { shoppage1manager } from "./shoppage1manager";

/** The shop's page of the week. */
export class ShopPage1 extends Component {
  /** With the box for a card of the player's choice, until it is bought. */
  CustomizedNode!: Node;
  box!: CustomizedBagGift;

  override onLoad(): void {
    const { LocalMsg_setNewCustomData, LocalMsg_Refresh_ShopPage2 } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_setNewCustomData, this.setCuston, this);
    Net.listenLoaclMessage(LocalMsg_Refresh_ShopPage2, this.setCuston, this);
  }

  setCuston(): void {
    const [first] = shoppage1manager.getWeeklyOptionalBoxed();
    // A stamp of 0 means not bought yet. With no box at all the stamp counts as 1, so nothing is
    // for sale.
    const isForSale = shoppage1manager.checkCustonOpen() && (first?.buyTimeStamp ?? 1) <= 0;
    this.CustomizedNode.active = isForSale;
    if (!first || !isForSale) return;
    this.box.setType(CustomizedBagGiftPath.shop2);
    this.box.initGiftBagData(first, shoppage1manager.getNextWeekRefreshTime());
    this.box.setNum();
  }
}
