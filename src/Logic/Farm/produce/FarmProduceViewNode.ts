import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { farmManager } from "../FarmManager";
import type { FarmProduceItem } from "./FarmProduceItem";

/** Lays an egg of the player's choice into an empty nest. */
export class FarmProduceViewNode extends PopLayer {
  items!: readonly FarmProduceItem[];

  slotID = 0;
  productID = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Select_ProduceID_Back,
      (chosen) => {
        this.productID = chosen;
      },
      this,
    );
    // Opened again before the answer: by now the nest has its egg.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Produce_Back,
      ({ slotID }) => slotID === this.slotID && this.hide(),
      this,
    );
  }

  setInfo(slotID: number): void {
    this.slotID = slotID;
    for (const [i, item] of this.items.entries()) item.setProduct(i + 1);
    const last = farmManager.getLastSelect();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ProduceID_Back, last);
  }

  onConfirm(): void {
    if (this.isClosing) return;
    farmManager.req_Msg_FarmProduceReq(this.slotID, this.productID);
    this.hide();
  }
}
