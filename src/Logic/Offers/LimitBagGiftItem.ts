/*
 * Draws a row of one or two gifts and handles the press on either. Rows run in alternate
 * directions: inOrder swaps the slots on odd rows, and both drawing and taking go through it, so a
 * press finds the gift that was drawn in that slot. The state of a gift is looked up by its ID in
 * the chain's giftStatus, both when it is drawn and when it is pressed. A gift with a recharge ID
 * starts a payment, any other is requested from the server.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import {
  getFormatPrice,
  openPopup,
  ShowTipsOfCustomString,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { GiftState } from "./giftState.rules";

/** A place in a row. */
export class GiftSlot extends Component {
  ground!: Sprite;
  items!: readonly SimpleItem[];
  price!: Label;
  lock!: Node;
  taken!: Node;
  /** Lead to the next gift: beside it, and below. */
  across!: Sprite;
  down!: Sprite;
}

/**
 * What LimitBagGift builds for each row. The last row of a chain with an odd number of gifts holds
 * only one.
 */
export interface GiftRow {
  readonly index: number;
  readonly gifts: readonly tab.LimitedTimeGiftTable[];
  readonly chain: proto.LimitedTimeGiftInfo;
}

/** Two gifts of a chain, which winds its way down like a snake. */
export class LimitBagGiftItem extends InfiniteCell<GiftRow> {
  left!: GiftSlot;
  right!: GiftSlot;

  private row: GiftRow | null = null;

  UpdateContent(row: GiftRow): void {
    // Must be set before inOrder is read, which takes the index from it; otherwise the sides would
    // be those of the row shown before.
    this.row = row;
    const [first, second] = this.inOrder;
    for (const [i, slot] of [first, second].entries()) {
      const gift = row.gifts[i];
      slot.node.active = gift !== undefined;
      if (gift) this.show(slot, gift, i === 0);
    }
  }

  private get inOrder(): readonly [GiftSlot, GiftSlot] {
    // Row 0 puts gifts 0 and 1 left and right, row 1 puts gifts 2 and 3 right and left. Gift 2
    // thus lies straight below gift 1.
    const isEven = (this.row?.index ?? 0) % 2 === 0;
    return isEven ? [this.left, this.right] : [this.right, this.left];
  }

  private show(slot: GiftSlot, gift: tab.LimitedTimeGiftTable, isFirst: boolean): void {
    const state = this.row?.chain.giftStatus.get(gift.ID);
    const goods = tab.Data.RechargeTableByID.getValue(gift.LTRechargeID);
    const color = gift.LTRechargeID === 0 ? "blue" : "golden";
    setTexture(slot.ground, `giftChain/${color}`);
    slot.price.text = goods ? `¥${getFormatPrice(goods.Price)}` : "免费";
    slot.lock.active = state === GiftState.Locked;
    slot.taken.active = state === GiftState.Taken;
    // The first gift of a row points sideways and the second points down to the next row. A Next
    // of 0 ends the chain, so no arrow follows.
    slot.across.node.active = isFirst && gift.Next > 0;
    slot.down.node.active = !isFirst && gift.Next > 0;
    const rewards = rewardsOf(gift.LTAwardID, gift.LTAwardCnt, gift.LTAwardType);
    for (const [i, item] of slot.items.entries()) {
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i], false, gift.OptionalCardQuality);
      const isChoice = rewards[i]?.rewardType === tab.RewardType.RewardType_SelectCardBySelf;
      // Other rewards pass null, since the same item may have shown a choice for an earlier gift.
      item.setClickCallback(isChoice ? () => this.preview(item, gift) : null);
    }
  }

  /** The choice itself comes with the gift: this only shows what it may be. */
  private async preview(item: SimpleItem, gift: tab.LimitedTimeGiftTable): Promise<void> {
    const picker = await openPopup("prefab/SelfSelectCardLayer", { showAction: false });
    if (!picker) return;
    const cards = cardpool.getCardPoolByQuality(gift.OptionalCardQuality);
    picker.initBossBoxData(cards, gift.OptionalCardCount);
    picker.callBack = (rewardId) => {
      // The cell may be gone by the time the player picks a card, as the picker is a popup of its
      // own.
      if (item.valid)
        item.setView(new proto.RewardSimpleInfo({ rewardId, rewardCount: gift.OptionalCardCount }));
    };
  }

  onBuy1(): void {
    this.take(this.left);
  }

  onBuy2(): void {
    this.take(this.right);
  }

  private take(slot: GiftSlot): void {
    // On row 1 the right slot comes first in order, so a press there takes gifts[0].
    const gift = this.row?.gifts[this.inOrder.indexOf(slot)];
    const state = gift && this.row?.chain.giftStatus.get(gift.ID);
    // A slot without a gift and a gift already taken are passed over silently; a locked one gets a
    // hint to buy the one before it.
    if (!gift || state === GiftState.Taken) return;
    if (state === GiftState.Locked) ShowTipsOfCustomString("请先购买上一个礼包");
    else if (gift.LTRechargeID > 0) SdkManager.Instance.sendPayStartMsg(gift.LTRechargeID);
    else Net.requestOnce(Ptl.GetLimitedTimeGiftRewardReq, { giftId: gift.ID });
  }
}
