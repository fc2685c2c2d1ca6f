/*
 * Fills a rung of the ladder with a level and answers the taps on it. UpdateContent derives one
 * state from the level's data, and that state decides on the rung, the buttons and the locks of
 * the rewards. Taps claim a reward from the server or open a popup; the cell changes none of the
 * data itself. The index of the cell in the list doubles as the star level, in what is shown and
 * in what is sent.
 */
import type { Button, Label, Node, ProgressBar, RichText, Skeleton } from "@/engine";
import { boxtips } from "@/Logic/Common/items/boxtips";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import {
  getLevelState,
  getRewardItemState,
  ManagerRainbowTask,
  RainbowTaskState,
} from "./ManagerRainbowTask";

const { RewardType_BoxGroupType, RewardType_BoxType } = tab.RewardType;

/** A level of the ladder: its task between the reward that has to be bought and the free one. */
export class RainbowTaskInfoCell extends InfiniteCell<proto.RainbowInfoData> {
  spr_bg!: Node;
  spr_un_open_bg!: Node;
  spr_star!: Node;
  lbl_level!: Label;
  rich_txt_description!: RichText;
  lbl_unopen_tip!: Label;
  prog_task!: ProgressBar;
  lbl_prog_value!: Label;
  /** Marks a task that is done. */
  spr_prog_full!: Node;
  node_left_reward!: CommonItem;
  node_right_reward!: CommonItem;
  btn_imm_finish!: Button;
  btn_refresh!: Button;
  node_open_effect!: Skeleton;

  /**
   * Of the task shown at the moment; both popups are handed it.
   */
  private _task_uuid = "";

  override onLoad(): void {
    const { node_left_reward: left, node_right_reward: right, node_open_effect: effect } = this;
    left.setClickCallback(() => this.onClickReward(left, true));
    right.setClickCallback(() => this.onClickReward(right, false));
    // Puts the effect away after each run, so that it doesn't stay on its last picture.
    effect.whenCompleted = () => {
      effect.node.active = false;
    };
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyPlayOpenTaskEffect,
      (starLevel) => {
        // Each cell hears the message, and the index is compared only then, as a cell can be given
        // another level in the meantime.
        if (starLevel !== this.dataIndex) return;
        effect.node.active = true;
        effect.play("idle");
      },
      this,
    );
  }

  UpdateContent({ data, leftReward, rightReward }: proto.RainbowInfoData): void {
    this._task_uuid = data.UUId;
    this.lbl_level.text = this.dataIndex;
    const state = getLevelState(data);
    this.showState(state);
    this.showProgress(data);
    const isForSale = ManagerRainbowTask.getInstance().getUpLvTask();
    // While the left rewards are for sale they pass for unopened, which locks them even on a
    // finished level; the right reward follows the real state.
    fill(this.node_left_reward, leftReward, isForSale ? RainbowTaskState.UnOpen : state);
    fill(this.node_right_reward, rightReward, state);
  }

  private showState(state: RainbowTaskState): void {
    const { UnOpen, UnFinish, AlreadyFinish } = RainbowTaskState;
    const isOpen = state !== UnOpen;
    this.spr_bg.active = isOpen;
    this.spr_un_open_bg.active = !isOpen;
    this.spr_star.grey = !isOpen;
    // Needs a task that is known and unfinished. The refresh button also shows for an open level
    // whose task isn't known.
    this.btn_imm_finish.node.active = state === UnFinish;
    this.btn_refresh.node.active = isOpen && state !== AlreadyFinish;
  }

  private showProgress({ taskId, score }: proto.RainbowTaskData): void {
    const task = tab.Data.RainbowTaskTableByID.getValue(taskId);
    // A level without a known task has neither bar nor description.
    this.prog_task.node.active = task !== undefined;
    this.rich_txt_description.text = task?.Desc ?? "";
    if (!task) return;
    const target = task.FinishCondition;
    // Capped, so that a score of 7 for a target of 5 shows 5/5 and a full bar.
    const done = Math.min(score, target);
    this.prog_task.progress = done / target;
    this.lbl_prog_value.text = `${done}/${target}`;
    this.spr_prog_full.active = done === target;
  }

  /** What can't be claimed tells what it holds. */
  private onClickReward(item: CommonItem, bLeftReward: boolean): void {
    const state = item.getItemState();
    // All states but these two send a claim, and the server decides on it. The cell doesn't mark
    // the reward as taken here.
    if (state !== ItemState.LOCK && state !== ItemState.ALREADY_RECEIVE) {
      Net.requestOnce(Ptl.ReceiveRainbowRewardReq, { bLeftReward, taskStarLv: this.dataIndex });
      return;
    }
    // Only boxes have something to tell; other locked or taken rewards ignore the tap.
    const id = item.getItemStaticId();
    if (item.getItemType() === RewardType_BoxGroupType) boxtips.showTips(id, item.node);
    else if (item.getItemType() === RewardType_BoxType) boxtips.showTips(0, item.node, id);
  }

  async onClickImmFinish(): Promise<void> {
    // Copied before the wait: the cell may show another level by the time the popup is open, and
    // the popup must get the one that was tapped.
    const { _task_uuid, dataIndex } = this;
    const popup = await openPopup("prefab/RainbowTaskImmFinishPop");
    popup?.initData(_task_uuid, dataIndex);
  }

  async onClickRefresh(): Promise<void> {
    // With none left, the player gets a hint and the popup isn't opened.
    if (ManagerRainbowTask.getInstance().getLeftWatchAdCount() <= 0) {
      ShowTips("TodayRefreshTaskUseUp");
      return;
    }
    const { _task_uuid, dataIndex } = this;
    const popup = await openPopup("prefab/RainbowTaskRefreshTask");
    popup?.initData(_task_uuid, dataIndex);
  }
}

/**
 * Shows a reward as its level allows, not just by its own state. One that is ready to take still
 * shows as locked on an unfinished level, and as claimable on a finished one.
 */
function fill(
  item: CommonItem,
  { rewardInfo, rewardState }: proto.RainbowRewardData,
  level: RainbowTaskState,
): void {
  const { rewardId, rewardType, rewardCount } = rewardInfo;
  const state = getRewardItemState(rewardState, level);
  item.initWithStaticId(rewardId, rewardType, rewardCount, state);
}
