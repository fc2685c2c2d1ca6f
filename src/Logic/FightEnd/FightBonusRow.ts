import { Component, type Label, type Node } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";

/** What a win has brought for one reason. */
export class FightBonusRow extends Component {
  gold!: Node;
  lbl_gold!: Label;
  score?: Node;
  lbl_score?: Label;

  setGold(count: number): void {
    this.gold.active = count > 0;
    this.lbl_gold.text = `+${count}`;
    this.node.active = count > 0;
  }

  /** Hides the row when there is nothing to show. */
  setBonus(bonus: proto.FightExtraReward | null | undefined): void {
    const score = Math.max(0, bonus?.rankScore ?? 0);
    this.setGold(bonus?.gold ?? 0);
    if (this.lbl_score) this.lbl_score.text = `+${score}`;
    if (score > 0) this.node.active = true;
  }
}
