import { Component, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/NewPlayerGiftBag/SimpleItem";
import type { proto } from "@/Protocol/client_protocol";

/** A day of a calendar, with its reward. */
export abstract class SignInDay extends Component {
  item!: SimpleItem;
  /** Sets apart what can be claimed. */
  light!: Node;

  override onLoad(): void {
    this.item.setClickCallback(() => this.onClickReceiveReward());
  }

  protected showDay(
    reward: proto.RewardSimpleInfo,
    { canClaim, isClaimed }: { canClaim: boolean; isClaimed: boolean },
  ): void {
    this.item.setView(reward, true);
    this.item.setAleadyGetVisible(isClaimed);
    this.light.active = canClaim;
  }

  /** Beside the reward. */
  abstract onClickDay(): void;
  /** On the reward itself, which else tells what it is. */
  abstract onClickReceiveReward(): void;
}
