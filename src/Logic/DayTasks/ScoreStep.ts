import { Component, type Label, type Node } from "@/engine";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { ScoreStepRow } from "./dayTaskEvents.rules";

/** What a score leads to. */
export class ScoreStep extends Component {
  item!: SimpleItem;
  dot!: Node;
  lbNeed!: Label;

  /** `claim`: if the player can. Otherwise a tap on the reward tells about it. */
  show(row: ScoreStepRow, isTaken: boolean, claim: (() => void) | null): void {
    this.lbNeed.text = row.NeedScore;
    this.item.setView(rewardOf(row), true);
    this.item.setAleadyGetVisible(isTaken);
    this.item.setClickCallback(claim);
    this.dot.active = claim !== null;
  }
}
