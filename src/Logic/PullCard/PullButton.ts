/*
 * Draws the button for one kind of box from what PullCard hands it, showing either the price or
 * the free opens left.
 */
import { type Button, Component, type Label, type Node } from "@/engine";
import { tab } from "@/Table/table_gen";
import { pullCost } from "./pullCost";

const { PullCardType_Free } = tab.PullCardType;

/** Opens the chosen box; it says what that costs, or how often it's free. */
export class PullButton extends Component {
  button!: Button;
  cost!: Node;
  lab_cost_count!: Label;
  free!: Node;
  lab_count!: Label;

  updateButtonInfo(leftFreeCount: number, type: number): void {
    const isFree = type === PullCardType_Free;
    const { FreePullCardCount } = tab.Data.GetKeyValue_ConfigTable();
    this.cost.active = !isFree;
    this.lab_cost_count.text = pullCost(type);
    this.free.active = isFree;
    this.lab_count.text = `${leftFreeCount}/${FreePullCardCount}`;
    // Paid kinds stay tappable whatever the player owns; PullCard compares the price with the
    // diamonds on the tap.
    this.button.interactable = !isFree || leftFreeCount > 0;
  }
}
