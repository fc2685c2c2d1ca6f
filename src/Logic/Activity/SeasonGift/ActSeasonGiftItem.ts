/*
 * Shows one score goal of the season as a list row, with its free and paid rewards and a button to
 * claim or buy them. UpdateContent keeps the table row and draws the rewards and price, then
 * setCellStatus picks the steps and the button. That choice rests on how much was taken, whether
 * the gift is paid for and the player's score. The button handlers look these up again when tapped
 * instead of trusting what was drawn.
 */
import { now } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { CardLvGift_ItemStep } from "@/Logic/CardLvGift/CardLvGiftManager";
import { GiftRow } from "@/Logic/CardLvGift/GiftRow";
import { Role } from "@/Logic/Common/account/Role";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { NotReceived, ReceivedAll } = proto.SeasonGiftCellAwardState;
const { lock, can, received } = CardLvGift_ItemStep;

/** The gifts for so many cups. The free one comes first, and only then can the others be bought. */
export class ActSeasonGiftItem extends GiftRow<tab.LimitActivitySeasonGiftTable> {
  private row: tab.LimitActivitySeasonGiftTable | null = null;
  /** A tap on the price before this was still meant for the free gift. */
  private buyableFrom = 0;

  UpdateContent(row: tab.LimitActivitySeasonGiftTable): void {
    this.row = row;
    this.lbTitle.text = `积分:${row.NeedRankScore}`;
    // The free reward must lead, because setCellStatus takes the first cell as the free one and
    // all others as paid.
    const free = rewardsOf([row.LFreeAwardID], [row.LFreeAwardCnt], [row.LFreeAwardType]);
    const paid = rewardsOf(row.PayAwardID, row.PayAwardCnt, row.PayAwardType);
    const { ItemQuality_Golden } = tab.ItemQuality;
    for (const [i, cell] of this.rewards.entries())
      cell.setReward([...free, ...paid][i], ItemQuality_Golden);
    this.setPrice(row.RechargeID);
    this.setCellStatus();
  }

  /**
   * Looked up on each use, so a claim or a purchase shows here without a copy that could grow
   * stale.
   */
  private get cell(): proto.SeasonGiftCell {
    return ActivityController.getInstance().getSeasonGiftCellByID(this.row?.ID ?? 0);
  }

  private get isReached(): boolean {
    return Role.Instance.RoleData.rankData.score >= (this.row?.NeedRankScore ?? 0);
  }

  /**
   * The paid cells stay locked until the free gift is taken, even if isyPaid is already set. For a
   * goal of 320 and a score of 400, the free cell can be claimed first; after that the paid ones
   * wait for isyPaid.
   */
  private setCellStatus(): void {
    const { GetAwardType: taken, isyPaid } = this.cell;
    const [free, ...paid] = this.rewards;
    if (taken === NotReceived) free?.setStep(this.isReached ? can : lock);
    else free?.setStep(received);
    for (const cell of paid)
      if (taken === ReceivedAll) cell.setStep(received);
      else cell.setStep(taken !== NotReceived && isyPaid ? can : lock);
    const isDue = taken === NotReceived ? this.isReached : isyPaid;
    // This must come before showButton, while receiveNode.active still tells which button the
    // player saw last. If claiming gives way to buying, onBtnBuy ignores taps for half a second.
    if (!isDue && this.receiveNode.active) this.buyableFrom = now() + 0.5;
    // ReceivedAll is tested first, since isDue is also true for a paid gift that has been fully
    // taken.
    if (taken === ReceivedAll) this.showButton(this.receivedNode);
    else if (isDue) this.showButton(this.receiveNode);
    else this.showButton(this.buyNode, !this.isReached);
  }

  onBtnBuy(): void {
    if (!this.row || now() < this.buyableFrom) return;
    if (this.isReached) SdkManager.Instance.sendPayStartMsg(this.row.RechargeID);
    else this.tellWhyLocked();
  }

  /** The free gift first. What is paid for asks for no cups any more. */
  onBtnReceive(): void {
    const { ID, GetAwardType } = this.cell;
    const isFree = GetAwardType === NotReceived;
    if (isFree && !this.isReached) this.tellWhyLocked();
    else ActivityController.getInstance().req_Msg_GetSeasonGiftReq(ID, isFree, 0);
  }

  private tellWhyLocked(): void {
    ShowTipsOfCustomString(`积分未达到${this.row?.NeedRankScore}`);
  }
}
