/*
 * Shows one level's gift as a row of a list. The status of the gift and the level of the player's
 * own farm decide between the receive button, the received button and the note that the level is
 * too low; a click on the first asks farmManager for the gift by the id kept from the last update.
 */
import type { Button, Label, Node, Prefab } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { grayButtonButTouchEnable, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";

/** The gift for a level. */
export class FarmLvGiftItem extends InfiniteCell<proto.FarmRewardStatusCell> {
  lbLV!: Label;
  itemGroup!: Node;
  itemPrefab!: Prefab<SimpleItem>;
  btnReceive!: Button;
  btnReceived!: Button;
  /** The farm has yet to come so far. */
  inComplete!: Node;

  private id = 0;
  /**
   * Grows to the longest list of rewards this cell has shown and never shrinks.
   */
  private readonly items: SimpleItem[] = [];

  override onLoad(): void {
    // Gray but still touchable, since a tap on it shows a tip.
    grayButtonButTouchEnable(this.btnReceived, true);
  }

  UpdateContent({ id, status, rewards }: proto.FarmRewardStatusCell): void {
    this.id = id;
    // An id without a table row counts as level 0.
    const level = tab.Data.FarmRewardByID.getValue(id)?.Lv ?? 0;
    const own = farmManager.getFarmLevel(farmManager.getSelfID());
    const isReceived = status === proto.ActivityRewardStatus.AReceived;
    this.lbLV.text = `${level}级`;
    // Just one of the three shows. On a farm of level 5, an unreceived gift for level 4 offers the
    // button and one for level 6 the note; a received one shows neither, whatever the level.
    this.btnReceive.node.active = own >= level && !isReceived;
    this.btnReceived.node.active = isReceived;
    this.inComplete.active = own < level && !isReceived;
    this.showRewards(rewards);
  }

  private showRewards(rewards: readonly proto.RewardSimpleInfo[]): void {
    while (this.items.length < rewards.length) {
      const item = this.itemPrefab.instantiate();
      this.itemGroup.addChild(item.node);
      this.items.push(item);
    }
    // After four rewards, a gift with two hides the last two items. Their rewards[i] is undefined,
    // which setView has to accept.
    for (const [i, item] of this.items.entries()) {
      item.node.active = i < rewards.length;
      item.setView(rewards[i], true);
    }
  }

  onBtnReceive(): void {
    farmManager.req_Msg_ReceiveFarmRewardReq(this.id);
  }

  onBtnReceived(): void {
    ShowTipsOfCustomString("已领取");
  }
}
