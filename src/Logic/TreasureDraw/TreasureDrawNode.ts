import { fadeTo, type Node, runAction, type Skeleton, stopActions } from "@/engine";
import type { tab } from "@/Table/table_gen";
import { TreasureDrawNodeUI } from "./TreasureDrawNodeUI";

/** Seconds in which the toys vanish. */
const FADE = 0.7;

/** A machine that swallows its toys, lets one out, and gets new ones. */
export class TreasureDrawNode extends TreasureDrawNodeUI {
  anim!: Skeleton;
  /** Holds the toys. */
  shelf!: Node;

  override onLoad(): void {
    super.onLoad();
    this.anim.whenCompleted = (animation) => this.goOn(animation);
    this.anim.play("idle1", true);
  }

  /** The grand prize and the second one have the best places. */
  protected override prizes(): readonly tab.LimitActivityTreasureDrawTable[] {
    const rank = ({ FinalReward }: tab.LimitActivityTreasureDrawTable) => FinalReward || 3;
    return [...super.prizes()].sort((one, other) => rank(one) - rank(other));
  }

  protected startAnim(): void {
    this.anim.play("idle2");
    runAction(this.shelf, fadeTo(FADE, 0));
  }

  private goOn(animation: string): void {
    if (animation === "idle2") {
      this.showRewards();
      stopActions(this.shelf);
      this.shelf.opacity = 255;
      this.anim.play("idle4");
    } else if (animation === "idle4") {
      this.anim.play("idle1", true);
      this.setMoving(false);
    }
  }
}
