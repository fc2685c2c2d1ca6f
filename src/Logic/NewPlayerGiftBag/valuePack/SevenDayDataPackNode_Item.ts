import { Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** The best of them, with its own frame. */
const BEST = 2;

/** What a pack may hold, and how likely it does. */
export class SevenDayDataPackNode_Item extends Component {
  item!: SimpleItem;
  mark!: Node;
  lbProbability!: Label;

  setView({ reward, probability }: proto.SevenDayValuePackRewardInfo, index: number): void {
    this.item.setView(
      reward,
      true,
      index === BEST ? tab.ItemQuality.ItemQuality_Violet : undefined,
    );
    this.mark.active = probability < 100;
    this.lbProbability.text = `${probability}%`;
  }
}
