import type { Node, RichText } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { proto } from "@/Protocol/client_protocol";

/** What can be done with a row's rewards: only one of these shows. */
export enum RowState {
  /** The button leads to where it is earned. */
  Go,
  /** Nothing leads there. */
  Todo,
  Claim,
  /** The free part was taken. */
  More,
  Done,
}

interface Marks {
  readonly isTaken: boolean;
  readonly isLocked?: boolean;
}

/** A goal of an activity, with its rewards. */
export abstract class RewardRow<Row = unknown> extends InfiniteCell<Row> {
  lbTitle!: RichText;
  items!: readonly SimpleItem[];
  btnGo!: Node;
  btnClaim!: Node;
  btnMore!: Node;
  done!: Node;
  todo!: Node;
  /** Whether the rewards' names stand below them: a `NAMED_ROW` has room for that. */
  protected readonly named: boolean = false;

  protected setState(state: RowState): void {
    this.btnGo.active = state === RowState.Go;
    this.todo.active = state === RowState.Todo;
    this.btnClaim.active = state === RowState.Claim;
    this.btnMore.active = state === RowState.More;
    this.done.active = state === RowState.Done;
  }

  /** Items without a reward hide. `marks` tells of each by its place. */
  protected setRewards(
    rewards: readonly proto.RewardSimpleInfo[],
    marks: (place: number) => Marks,
  ): void {
    for (const [i, item] of this.items.entries()) {
      const reward = rewards[i];
      item.node.active = reward !== undefined;
      if (!reward) continue;
      item.setView(reward, true);
      const { isTaken, isLocked = false } = marks(i);
      item.setExGrowFund(false, isTaken, isLocked, this.named);
    }
  }

  onClickClaim(): void {}
  onClickGo(): void {}
}

/** How far the player has come, in a row's title. */
export const progress = (count: number, target: number): string =>
  `<color=${count < target ? "red" : "white"}>(${count}/${target})</color>`;
