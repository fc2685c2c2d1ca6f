import { Component } from "@/engine";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { showItemTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { RewardType } = tab;

/** Up to four rewards side by side; a tap tells more about one. */
export abstract class SeasonItemRow extends Component {
  /** "node_card_1" and so on. */
  cells!: readonly CommonItem[];

  /** Rewards whose name is that of no item. */
  protected abstract readonly nameless: readonly tab.RewardType[];

  /** The counts show once `setCount` is told of them. */
  initData(
    ids: readonly number[] | null | undefined,
    types: readonly tab.RewardType[] = [],
    counts: readonly number[] = [],
  ): void {
    this.node.active = (ids?.length ?? 0) > 0;
    for (const [i, cell] of this.cells.entries()) {
      const id = ids?.[i];
      cell.node.active = id !== undefined;
      if (id !== undefined) this.fill(cell, id, types[i], counts[i]);
    }
  }

  private fill(
    cell: CommonItem,
    rewardId: number,
    rewardType = RewardType.RewardType_ItemType,
    rewardCount = 0,
  ): void {
    cell.initWithStaticId(rewardId, rewardType);
    cell.setNameNodeVisible(false);
    if (!this.nameless.includes(rewardType)) cell.setItemNameVisible();
    const reward = new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount });
    cell.setClickCallback(() => showItemTips(reward, cell.node));
  }

  setCount(counts: readonly number[]): void {
    for (const [i, cell] of this.cells.entries()) {
      if (counts[i] !== undefined) cell.setCount(counts[i]);
    }
  }
}

/** What can be bought with a grade. */
export class SeasonGiftGroup extends SeasonItemRow {
  protected override readonly nameless = [
    RewardType.RewardType_BoxGroupType,
    RewardType.RewardType_BoxType,
    RewardType.RewardType_CoreBoxType,
  ];
}

/** What a grade gives besides the rewards of its steps. */
export class SeasonUnlockCardGroup extends SeasonItemRow {
  protected override readonly nameless = [
    RewardType.RewardType_BoxGroupType,
    RewardType.RewardType_BoxType,
  ];
}
