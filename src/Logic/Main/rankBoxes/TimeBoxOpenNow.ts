/*
 * Offers to open a box now for diamonds, at a price worked out from the time it still has to wait.
 * `setView` must come first, as it stores the position and the type that `openClick` sends. While
 * the box is unlocking, a countdown updates the time and, at its end, swaps time and price for the
 * plain word.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { diamondsFor } from "./box.rules";
import { countDown, showPrice, waitFor } from "./rankBoxes";

const { Unlocking } = proto.RankBoxData.BoxState;

/** Asks whether a box shall be opened now, for diamonds. */
export class TimeBoxOpenNow extends PopLayer {
  timenode!: Node;
  timeleft!: Label;
  costnode!: Node;
  cost!: Label;
  opentxt!: Node;

  private boxPosIndex = -1;
  private openType = proto.OpenRankBoxType.ORB_Diamond;
  private price = 0;

  setView(position: number, openType: proto.OpenRankBoxType, box: proto.RankBoxData): void {
    // Stops the countdown of an earlier call, which would go on writing into the same label.
    this.unscheduleAll();
    this.boxPosIndex = position;
    this.openType = openType;
    const row = tab.Data.BoxTableByBoxID.getValue(box.boxId);
    if (!row) return;
    const seconds = waitFor(box, row);
    this.price = diamondsFor(seconds);
    showPrice(this.cost, this.price);
    this.showWait(seconds);
    // For a box in another state no time runs, so the label keeps the wait set above.
    if (box.state === Unlocking) countDown(this, box, this.showWait, this.showEnd);
  }

  /**
   * An arrow function, like `showEnd`, so that `this` still holds when `countDown` calls it.
   */
  private readonly showWait = (seconds: number): void => setTimeTXT(this.timeleft, seconds);

  private readonly showEnd = (): void => {
    this.timenode.active = false;
    this.costnode.active = false;
    this.opentxt.active = true;
  };

  openClick(): void {
    // A second tap while the pop-up closes would send the request again.
    if (this.isClosing) return;
    if (Role.Instance.Diamond < this.price) {
      ShowTips("DiamondNotEnough");
      return;
    }
    const { boxPosIndex, openType } = this;
    Net.request(Ptl.ImmediatelyOpenRankBoxReq, { boxPosIndex, openType });
    this.hide();
  }
}
