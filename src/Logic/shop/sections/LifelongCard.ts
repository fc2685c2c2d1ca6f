/*
 * Shows the lifelong card while the shop data has goods for it and both the function and the
 * recharge interface are open. Unlike its sibling sections it ignores the message passed to render
 * and reads the shared shop data, so the same method can also serve as the handler of a local
 * message.
 */
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { LongLifeCardPfb } from "../offers/LongLifeCardPfb";
import { ShopSection } from "./ShopSection";

/** A card that is bought once for good. */
export class LifelongCard extends ShopSection {
  card!: LongLifeCardPfb;

  override listen(): void {
    // Spending may open it, and each purchase brings the news.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_TotalRecharge, this.render, this);
  }

  override render(): void {
    const goods = Role.Instance.shopData?.lifeLongGoods;
    const isOpen = checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_LongLifeCard);
    this.node.active = Boolean(goods) && isOpen && checkRechargeInterfaceIsOpen();
    // Filled even while the section is hidden, so the card is up to date when the checks let it
    // appear.
    if (goods) this.card.setView(goods);
  }
}
