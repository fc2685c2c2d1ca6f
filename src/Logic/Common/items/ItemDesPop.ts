import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { SimpleItem } from "./SimpleItem";

/** An item with its description. */
export class ItemDesPop extends PopLayer {
  item!: SimpleItem;
  lbdes!: Label;

  setView(reward: proto.RewardSimpleInfo): void {
    this.item.setView(reward);
    // A tap on it would only open this pop-up again.
    this.item.setClickCallback(() => {});
    this.lbdes.text = tab.Data.ItemTableByID.getValue(reward.rewardId)?.Desc ?? "";
  }
}
