/*
 * Shows one gift of the list and lets the player take it. UpdateContent fills in what is fixed for
 * the gift, and refreshItem what changes as it is taken: count, marks and button. A press sends a
 * request or starts a payment without touching the row; the row changes when the manager pushes
 * RefreshItem after the server's answer.
 */
import type { Label, Node } from "@/engine";
import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { CardLvGift_ItemStep, cardlvManager } from "./CardLvGiftManager";
import { GiftRow } from "./GiftRow";

/** The gift for a level of the new hero. */
export class CardLvGiftItem extends GiftRow<tab.CardLvGiftTable> {
  freeNode!: Node;
  limitNode!: Node;
  lbLimit!: Label;

  /**
   * Null until the list first fills the row; the listener and take both allow for that.
   */
  private gift: tab.CardLvGiftTable | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_CardLvGift_RefreshItem,
      (level) => {
        // The message reaches each row, so a row compares the level with that of the gift it holds
        // now.
        if (level === this.gift?.Lv) this.refreshItem(this.gift);
      },
      this,
    );
  }

  UpdateContent(gift: tab.CardLvGiftTable): void {
    // Has to be set first, because visibleLevel in the title reads it.
    this.gift = gift;
    const { RewardIds, RewardCounts, RewardTypes, RechargeID } = gift;
    this.lbTitle.text = `英雄达到${this.visibleLevel}级`;
    const rewards = rewardsOf(RewardIds, RewardCounts, RewardTypes);
    // Goes through the cells, not the rewards: with two rewards the third cell gets undefined and
    // hides, instead of keeping the reward of an earlier gift.
    for (const [i, cell] of this.rewards.entries()) cell.setReward(rewards[i]);
    this.freeNode.active = RechargeID === 0;
    this.limitNode.active = RechargeID > 0;
    this.setPrice(RechargeID);
    this.refreshItem(gift);
  }

  /** As it stands on the card. */
  private get visibleLevel(): number {
    return getCardVisibleLevel(this.gift?.Lv ?? 0, cardlvManager.getCardID());
  }

  private refreshItem(gift: tab.CardLvGiftTable): void {
    // With a hero at level 2, a gift for level 2 taken once out of two gives the step can, the
    // text 1/2 and a lively button. At 2/2 the received button replaces it.
    const step = cardlvManager.checkItemStep(gift, cardlvManager.getTargetCardLevel());
    this.lbLimit.text = `限购:${cardlvManager.getBuyCnt(gift.Lv)}/${gift.MaxBuyCnt}`;
    for (const cell of this.rewards) cell.setStep(step);
    const { lock, received } = CardLvGift_ItemStep;
    const button = gift.RechargeID > 0 ? this.buyNode : this.receiveNode;
    // A locked gift keeps its own button, only greyed, so that a press can still explain what is
    // missing.
    this.showButton(step === received ? this.receivedNode : button, step === lock);
  }

  onBtnBuy(): void {
    this.take();
  }

  onBtnReceive(): void {
    this.take();
  }

  private take(): void {
    if (!this.gift) return;
    const { Lv, RechargeID } = this.gift;
    // Compares the raw levels, while the tip names the level as the card displays it.
    if (Lv > cardlvManager.getTargetCardLevel())
      ShowTipsOfCustomString(`英雄未到${this.visibleLevel}级`);
    else cardlvManager.getReward(RechargeID, Lv);
  }
}
