/*
 * Shows how many golden cards the player may still choose and leads to the picker, the shop and
 * the list of cards on offer. The page keeps no state of its own: count and cards are read from
 * `ActivityController` at each use. `messages.ts` lowers the count there when a choice succeeds,
 * and the same answer makes this page redraw.
 */
import { Component, type Label, type Node, type Skeleton } from "@/engine";
import { ShopItemType } from "@/Logic/Common/CommonInterface";
import { openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ActivityController } from "../ActivityController";
import { unpackType } from "./unpackType";

const { LimitActivityID_UnpackRebate: ID } = tab.LimitActivityID;

/**
 * A page for the activities' window: the golden cards that opened boxes have earned. Without a row
 * in `LimitActivityTable` it has no tab, and the shop alone offers them.
 */
export class UnpackRebateActivityLayer extends Component {
  node_box_spine!: Skeleton;
  lbl_unpack_count!: Label;
  /** Calls for a tap on the box. */
  node_can_receive_ani!: Node;

  override onLoad(): void {
    // Hidden until `showCount` has run, so that the call doesn't show for a player with nothing to
    // choose.
    this.node_can_receive_ani.active = false;
    // `showCount` takes nothing from the answer itself, so the new number appears only if the
    // stored count has been lowered before it runs.
    Net.listen(Ptl.ReceiveUnpackRebateCardRsp, this.showCount, this);
  }

  private get rebate(): proto.UnpackRebateData | null {
    return ActivityController.getInstance().getActivityDataByID(ID).unpackRebateInfo;
  }

  /**
   * Zero when the activity brings no rebate data, which keeps the picker shut.
   */
  private get count(): number {
    return this.rebate?.unpackRebateCount ?? 0;
  }

  private get cards(): readonly number[] {
    return this.rebate?.goldCardIDList ?? [];
  }

  override start(): void {
    this.lbl_unpack_count.text = this.count;
    this.node_box_spine.play(tab.Data.GetKeyValue_ConfigTable().UnpackRebateBoxSpineName);
    // The number is there at once, while the call for a tap follows 0.3 seconds later.
    this.scheduleOnce(() => this.showCount(), 0.3);
  }

  private showCount(): void {
    this.lbl_unpack_count.text = this.count;
    this.node_can_receive_ani.active = this.count > 0;
  }

  async onClickOpenSelectPage(): Promise<void> {
    if (this.count <= 0) {
      ShowTips("NonOpenCondition");
      return;
    }
    const picker = await openPopup("prefab/UnpackRebateSelectCardLayer");
    // The picker may be null, and then nothing is filled. The type `Rebate` decides which request
    // its confirm button sends.
    picker?.initData(this.cards, unpackType.Rebate);
  }

  onClickJumpShop(): void {
    // The activities' window is told to close before the shop is asked for.
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_CloseLayer);
    const shopItem = ShopItemType.ShopItemType_PullCard;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, { shopItem, bPlayEffect: false });
  }

  async onClickTips(): Promise<void> {
    (await openPopup("prefab/UnpackRebateCardTipLayer"))?.initData(this.cards);
  }
}
