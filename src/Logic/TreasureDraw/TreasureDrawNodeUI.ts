import { Component, type Node, type Toggle } from "@/engine";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { getLocalData, openPopup, popRewardLayer_Ex, setLocalData } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import { prizesOfPeriod } from "./period";
import type { TreasureDrawToy } from "./TreasureDrawToy";

const SKIP = "treasureDrawSkip";

interface Draw {
  readonly awards: readonly proto.RewardSimpleInfo[];
  /** The rows of what was drawn. */
  readonly ids: readonly number[];
}

/** Shows the prizes, and what comes out when the player draws. */
export abstract class TreasureDrawNodeUI extends Component {
  slots!: readonly TreasureDrawToy[];
  tog!: Toggle;

  /** Until its rewards show. */
  private draw: Draw | null = null;
  /** Keeps touches away while the machine moves. */
  private mask: Node | null = null;

  override onLoad(): void {
    this.tog.checked = this.isSkip();
  }

  /** Whoever leaves before the end, if only for another tab, gets to see the rewards at once. */
  override onDisable(): void {
    this.showRewards();
    this.setMoving(false);
  }

  setMaskNode(mask: Node): void {
    this.mask = mask;
  }

  /** In the order of the slots. */
  protected prizes(): readonly tab.LimitActivityTreasureDrawTable[] {
    return prizesOfPeriod();
  }

  updateUI(): void {
    // What comes out would show too early.
    if (this.draw) return;
    const topNum = FunctionDataManager.Instance.treasureDrawData?.topNum ?? 0;
    for (const [i, row] of this.prizes().entries())
      this.slots[i]?.setData(row, row.FinalReward === 1 ? topNum : 0);
  }

  onDrawGet(draw: Draw): void {
    this.draw = draw;
    if (this.isSkip() || !this.node.activeInTree) {
      this.showRewards();
      return;
    }
    this.setMoving(true);
    this.startAnim(draw.ids);
  }

  /** Ends with `showRewards` and `setMoving(false)`. */
  protected abstract startAnim(ids: readonly number[]): void;

  protected setMoving(isMoving: boolean): void {
    if (this.mask) this.mask.active = isMoving;
  }

  protected showRewards(): void {
    const { draw } = this;
    if (!draw) return;
    this.draw = null;
    popRewardLayer_Ex(draw.awards, undefined, false, true);
    this.updateUI();
  }

  isSkip(): boolean {
    return getLocalData(SKIP, "", true) === "true";
  }

  onSkip(isOn: boolean): void {
    setLocalData(SKIP, String(isOn), true);
  }

  onClickRate(): void {
    openPopup("prefab/TreasureDrawRate");
  }
}
