/*
 * Runs the draw page of the wheel. A tap checks the day's count and the diamonds, then asks the
 * server; the reply comes back as a local message, which starts the wheel, and the rewards pop up
 * once it stops or the page is left. `msg` holds the reply in between: while it is set, the button
 * is off and the stones keep their old number. Price and extra stones come from a table looked up
 * by the number of the draw.
 */
import { type Button, type Label, type Node, random } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { Role } from "@/Logic/Common/account/Role";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { Spin } from "@/Logic/Common/items/Spin";
import {
  getServerUtcTime,
  nextMidnight,
  openPopup,
  popRewardLayer_Ex,
  ShowTips,
  setNodeAllGray,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export const SLOTS = 12;

/** A wheel of rewards that turns a few times a day, first for free and then for diamonds. */
export class DiamondLotteryNode extends ActivityPage {
  /** Clockwise. */
  slots!: readonly SimpleItem[];
  btnLottery!: Button;
  free!: Node;
  price!: Node;
  lbPrice!: Label;
  lbExtra!: Label;
  lbCount!: Label;
  lbStones!: Label;
  lbReset!: Label;
  toCores!: Node;

  protected readonly id = tab.LimitActivityID.LimitActivityID_DiamondLottery;

  /** What the wheel turns for, until its rewards show. */
  private msg: proto.Msg_DiamondLotteryRsp | null = null;
  private readonly spin = new Spin(this, SLOTS, (slot) => this.setItemStatus(slot));

  override onLoad(): void {
    super.onLoad();
    // A slot's place on the wheel, from 0 to 11, is its key in the table. A place without a row is
    // left unset.
    for (const [i, slot] of this.slots.entries()) {
      const row = tab.Data.DiamondLotteryPositionTableByPID.getValue(i);
      if (row) slot.setView(rewardOf(row));
    }
    this.toCores.active = collectCoreManager.checkFunctionIsOpen();
    // Called at once too, so that the label needn't wait for the timer.
    this.cdFun();
    this.schedule(() => this.cdFun(), 1);
    Net.listenLoaclMessage(LOCAL_MESSAGE.Localmsg_DiamondLottery_Success, this.turn, this);
  }

  /** Whoever leaves before the wheel has stopped gets to see the rewards at once. */
  override onDisable(): void {
    this.showReward();
  }

  protected refreshView(): void {
    const { lotteryCount = 0 } = this.record.diamondLotteryData ?? {};
    const draws = tab.Data.DiamondLotteryTimesTable.length;
    // Draws are numbered from 1, so the next one is the count already made plus one.
    const next = drawAt(lotteryCount + 1);
    // After the last draw there is no next one, and the labels keep the figures of the last: with
    // 5 draws made out of 5, row 6 is missing and row 5 is used.
    const { CostDiamond = 0, ExtraItemCount = 0 } = next ?? drawAt(lotteryCount) ?? {};
    this.free.active = CostDiamond === 0;
    this.price.active = CostDiamond > 0;
    this.lbPrice.text = CostDiamond;
    this.lbExtra.text = `x${ExtraItemCount}`;
    this.lbCount.text = `今日剩余次数：${draws - lotteryCount}/${draws}`;
    // Off from the reply until the rewards show. With no draws left the button turns grey but
    // stays enabled, so that a tap can still tell why.
    this.btnLottery.enabled = this.msg === null;
    setNodeAllGray(this.btnLottery.node, !next || this.msg !== null);
    // What was won arrives at once; the count would tell it before the wheel stops.
    const { CTI_YuanShi } = proto.ConstItemID;
    if (!this.msg) this.lbStones.text = Role.Instance.RoleItemAtrr.getItemCount(CTI_YuanShi);
  }

  private cdFun(): void {
    setTimeTXT(this.lbReset, nextMidnight() - getServerUtcTime());
  }

  // --- The draw ---

  async onBtnLottery(): Promise<void> {
    const { lotteryCount = 0 } = this.record.diamondLotteryData ?? {};
    const next = drawAt(lotteryCount + 1);
    if (!next) ShowTips("DiamondLottery_lessCount");
    else if (Role.Instance.Diamond < next.CostDiamond) {
      // With too few diamonds no request goes out; the popup's callback closes the activity
      // window.
      const question = await openPopup("prefab/SummonDiamondConfirmTip");
      question?.setCallBack(() => Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_CloseLayer));
    } else ActivityController.getInstance().req_Msg_DiamondLotteryReq();
  }

  /**
   * By now the listener for the server's reply has stored the new count. `msg` is set before the
   * refresh, which therefore shows one draw less and turns the button off, but leaves the stones
   * as they were.
   */
  private turn(msg: proto.Msg_DiamondLotteryRsp): void {
    this.msg = msg;
    this.refreshView();
    // Nobody watches it on another page.
    if (this.node.activeInTree)
      this.spin.start(msg.postion, 3 + Math.round(3 * random()), () => this.showReward());
    else this.showReward();
  }

  /**
   * Makes the lit slot a tenth larger and marks it, and puts the others back to normal.
   */
  private setItemStatus(lit: number): void {
    for (const [i, slot] of this.slots.entries()) {
      slot.node.setScale(i === lit ? 1.1 : 1);
      slot.setCanSelect(i === lit);
    }
  }

  /**
   * Ends a draw, whether the wheel has stopped, the page was left or nobody was watching. Without
   * a waiting reply it does nothing.
   */
  private showReward(): void {
    const { msg } = this;
    if (!msg) return;
    // Cleared first, so that a second call finds nothing to show, and the refresh below can turn
    // the button on again and update the stones.
    this.msg = null;
    this.spin.stop(msg.postion);
    popRewardLayer_Ex(merged(msg.reward), undefined, true);
    this.refreshView();
  }

  toCollectCore(): void {
    openPopup("prefab/CollectCoreViewNode");
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_CloseLayer);
  }
}

const drawAt = (count: number) => tab.Data.DiamondLotteryTimesTableByID.getValue(count);

/** The stones of the wheel and those on top as one reward. */
function merged(rewards: readonly proto.RewardSimpleInfo[]): proto.RewardSimpleInfo[] {
  // Adds up entries with the same id: 10 and 5 of one item become a single entry of 15. Fresh
  // objects are made, so the reply keeps its own counts, and the result is in order of id.
  const byId = new Map<number, proto.RewardSimpleInfo>();
  for (const reward of rewards) {
    const rewardCount = reward.rewardCount + (byId.get(reward.rewardId)?.rewardCount ?? 0);
    byId.set(reward.rewardId, new proto.RewardSimpleInfo({ ...reward, rewardCount }));
  }
  return [...byId.values()].sort((one, other) => one.rewardId - other.rewardId);
}
