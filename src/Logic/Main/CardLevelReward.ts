/*
 * Tells what the next level of a card pays, and plays the payment once levels have been gained.
 * Both halves read the same growth list, in which the entry at a level is the experience for
 * leaving that level. The flight loads its effect first, then moves it from the start node to the
 * end mark, and there hands the sum to the result tip.
 */
import {
  addNode,
  Component,
  call,
  delay,
  easeInOut,
  type Label,
  moveTo,
  type Node,
  runAction,
  sequence,
} from "@/engine";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import type { StarAndValueTip } from "@/Logic/Common/items/StarAndValueTip";
import { CreateSpine } from "@/Logic/Utils/GameUtils";
import { getCardGrowth } from "@/Logic/Utils/GameUtils/growth.rules";
import { tab } from "@/Table/table_gen";

/** The experience that the player gets for each new level of a card. */
export class CardLevelReward extends Component {
  lbl_reward_value!: Label;
  atkNode!: Node;
  lbl_reward_atk!: Label;
  /** Where the reward sets out, and where it arrives. */
  node_reward_ani!: Node;
  node_end_mark!: Node;
  node_reward_ret!: StarAndValueTip;

  /** What the next level brings; false when there is none. */
  setRewardInfo(cardId: number, level: number): boolean {
    const reward = getCardGrowth(cardId)?.exp[level];
    if (reward === undefined) return false;
    // The experience is filed under the level being left, the critical attack under the level
    // being reached, hence the one added here. For a card at level 3 this reads `exp[3]` and asks
    // for level 4.
    const criticalAtkUp = collectCoreManager.getCriticalAtkUpByCardIDAndLevel(cardId, level + 1);
    this.lbl_reward_value.text = `+${reward}`;
    this.atkNode.active = criticalAtkUp !== 0;
    this.lbl_reward_atk.text = `+${criticalAtkUp}%`;
    return true;
  }

  /** Brings the player the sum for the levels between two. */
  async fly(cardId: number, from: number, to: number): Promise<void> {
    // `to` is excluded: going from 3 to 5 adds `exp[3]` and `exp[4]`. A card without growth data
    // gives a sum of 0, and the flight still plays.
    const steps = getCardGrowth(cardId)?.exp.slice(from, to) ?? [];
    const sum = steps.reduce((total, exp) => total + exp, 0);
    const { UplvCardRewardSpineId, SingleStarSpineId } = tab.Data.GetKeyValue_ConfigTable();
    const reward = await CreateSpine(UplvCardRewardSpineId);
    const { node_reward_ani: start, node_end_mark: end, node_reward_ret: result } = this;
    // The page may have been closed while the effect was loading, so nothing may touch the nodes
    // before this check.
    if (!start.valid) return;
    // Clears the carrier of an earlier flight, since only the effect on it is destroyed when its
    // animation completes.
    start.destroyAllChildren();
    const carrier = addNode(start);
    carrier.addChild(reward.node);
    reward.whenCompleted = () => reward.node.destroy();
    reward.play("idle");
    // The carrier is a child of the start node, so the target has to be given in that node's
    // coordinates.
    const flight = easeInOut(1.3, moveTo(0.67, start.toLocal(end.toWorld())));
    const arrive = call(() => {
      // The tip has another parent than the carrier, so the mark's position is converted anew;
      // without a parent the tip stays where it is.
      result.node.position = result.node.parent?.toLocal(end.toWorld()) ?? result.node.position;
      result.playWaveLabelTip(sum, SingleStarSpineId);
    });
    runAction(carrier, sequence(delay(0.39), flight, arrive));
  }
}
