/*
 * Shows one place of the treasure and handles a tap on it. setInfo has to come first, as it stores
 * the table row that the other methods work from; setStatus then hides what was taken, and
 * setButton lifts the veil after the purchase. A tap gives a hint, a reason for refusal, or a
 * request to the server. The tap itself doesn't hide the box: that waits for the next setStatus.
 */
import { Component, type Node, type Sprite } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroIllustrate_KeyNumber } from "./HeroIllustrateUtil";

const { HeroGiftType_Treasure } = tab.HeroGiftType;

/** By quality. */
const CONTENTS = ["50张普通卡", "20张稀有卡", "5张史诗卡", "1张传说卡"];

/** A box of the treasure, or a thing that lies there openly. */
export class HeroGiftTreasureItem extends Component {
  icon!: Sprite;
  /** Lies over what can't be opened yet. */
  mask!: Node;
  item!: SimpleItem;

  private data: tab.HeroGiftTreasureAwardTable | null = null;
  private quality = tab.ItemQuality.ItemQuality_White;
  private isTouchable = false;

  setInfo(row: tab.HeroGiftTreasureAwardTable | undefined): void {
    // A place without a row hides, and with data still null setStatus won't bring it back.
    this.node.active = row !== undefined;
    if (!row) return;
    this.data = row;
    const isBox = row.TreasureRewardType === tab.RewardType.RewardType_BoxType;
    const thing = isBox ? undefined : tab.Data.ItemTableByID.getValue(row.TreasureRewardId);
    // An openly lying thing takes its quality from the item table; a box, or an item missing
    // there, takes it from the row.
    this.quality = thing?.Quality ?? row.Quality;
    this.icon.setTexture(`HeroIllustrate/HeroGiftTreasure/sgzbz_kp_${this.quality}`);
    this.item.node.active = !isBox;
    if (isBox) return;
    this.item.setView(
      new proto.RewardSimpleInfo({
        rewardType: row.TreasureRewardType,
        rewardId: row.TreasureRewardId,
        rewardCount: row.TreasureRewardCount,
      }),
    );
  }

  setStatus(opened: readonly number[]): void {
    if (this.data) this.node.active = !opened.includes(this.data.ID);
  }

  setButton(isTouchable: boolean): void {
    this.isTouchable = isTouchable;
    this.mask.active = !isTouchable;
  }

  onClickBtn(): void {
    if (!this.data) return;
    // Under the veil a tap only tells the contents: quality 2 names the five violet cards.
    if (!this.isTouchable) {
      ShowTipsOfCustomString(`随机获得${CONTENTS[this.quality] ?? ""}`);
      return;
    }
    const gift = heroIllustrateManager.getGiftInfo(HeroGiftType_Treasure);
    // Asked afresh, because isTouchable is only as recent as the last setButton and the gift may
    // have run out since.
    const isBought = heroIllustrateManager.isBuy(HeroGiftType_Treasure);
    if (!gift || !isBought) ShowTips("HeroGiftTreasure_lock");
    else if (HeroIllustrate_KeyNumber(gift) <= 0) ShowTips("HeroGiftTreasure_less_Key");
    else if (gift.treasure?.rewards.includes(this.data.ID)) ShowTips("HeroGiftTreasure_Areadly");
    else heroIllustrateManager.req_Msg_HeroGiftTreasureRewardReq(this.data.ID);
  }
}
