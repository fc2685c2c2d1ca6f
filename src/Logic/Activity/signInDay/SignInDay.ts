import { Component, type Node, type Sprite } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

interface Marks {
  readonly canClaim: boolean;
  readonly isClaimed: boolean;
}

/** A day of a calendar, with its reward. */
export abstract class SignInDay extends Component {
  title!: Sprite;
  item!: SimpleItem;
  /** Sets apart what can be claimed. */
  light!: Node;
  /** Around today, or the day that was chosen. */
  frame!: Node;

  /** What boxes look like here. */
  protected readonly boxQuality: tab.ItemQuality = tab.ItemQuality.ItemQuality_White;

  override onLoad(): void {
    this.item.setClickCallback(() => this.onClickReceiveReward());
  }

  /** The first day is 1. */
  protected showDay(day: number, reward: proto.RewardSimpleInfo, marks: Marks): void {
    const path = tab.Data.SevenSignInDayTableByDay.getValue(day)?.IconPath;
    if (path) setTexture(this.title, path);
    this.item.setView(reward, true, this.boxQuality);
    this.item.setAleadyGetVisible(marks.isClaimed);
    this.light.active = marks.canClaim;
  }

  /** A tap on the day, beside its reward. */
  abstract onClickDay(): void;
  /** On the reward itself, which else tells what it is. */
  abstract onClickReceiveReward(): void;
}
