import { showPopLayerV2 } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";

/** Opens a box, or shows several rewards at once. */
export class PullCardResult extends PopLayer {
  /** A box at the head of the list stands for the one that is opened. */
  static async showAward_EX2(
    rewards: readonly proto.RewardSimpleInfo[],
    closed?: () => void,
    _skipOpening = false,
    _isScroll = false,
  ): Promise<void> {
    if (rewards.length === 0) return;
    const reveal = await showPopLayerV2("prefab/PullCardResult", PullCardResult, true, 1100);
    if (!closed) return;
    if (reveal) reveal.setCloseCallBack(closed);
    else closed();
  }
}
