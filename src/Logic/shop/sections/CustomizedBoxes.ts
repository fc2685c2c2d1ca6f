/*
 * Shows the boxes the server lists in a fixed row of cells, hiding a cell whose box is absent or
 * already has a buy time. A purchase notice does not touch the cells itself: it sends a new
 * request, and the reply runs showBoxes with the whole list.
 */
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { CustomizedBagGift } from "../offers/CustomizedBagGift";
import { shoppage1manager } from "../weekly/shoppage1manager";
import { ShopSection } from "./ShopSection";

/** Boxes for a card of the player's choice. */
export class CustomizedBoxes extends ShopSection {
  cells!: readonly CustomizedBagGift[];

  override listen(): void {
    Net.listen(Ptl.CustomizedInfoRsp, this.showBoxes, this);
    Net.listen(Ptl.BuyOptionalBoxNotice, () => Net.request(Ptl.CustomizedInfoReq), this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ShowCustomizedNode, this.setShown, this);
  }

  private setShown(shown: boolean): void {
    // A closed recharge interface overrides both callers, the reply and the local message.
    this.node.active = shown && checkRechargeInterfaceIsOpen();
  }

  showBoxes(info: proto.Msg_CustomizedInfoRsp): void {
    const { optionalBoxes: boxes } = info;
    this.setShown(boxes.length > 0);
    for (const [i, cell] of this.cells.entries()) {
      const box = boxes[i];
      // With 2 boxes and 3 cells the third box is undefined, so its cell is hidden and not filled.
      const isForSale = box !== undefined && box.buyTimeStamp === 0;
      cell.node.active = isForSale;
      if (!isForSale) continue;
      cell.setType();
      cell.initGiftBagData(box, box.outTimeStamp);
    }
    shoppage1manager.setCustomData(info);
  }
}
