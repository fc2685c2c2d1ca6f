/*
 * Shows what a task or gift brings, claims a task on a tap and sends points flying once the reward
 * has come. setTaskView and setView take different data but share show and showReward for the
 * drawing. After a claim, the server's answer marks the cell that holds the task, and the local
 * message that follows makes its points fly. Each loaded cell hears these messages, so the
 * handlers first check whether their own task or gift is meant.
 */
import { Component, type Label, type Node, type Skeleton, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  flyScore,
  getCountText,
  getItemIconURL,
  getQualityIconPath,
  ShowTips,
  setTexture,
  showItemTips,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { Open, Reward, HaveReward } = proto.TaskState;

/**
 * Must match the path from getItemIconURL exactly, or the rays behind the item stay off.
 */
const BOSS_BOX = "ItemIcon/xz10";

/** What a daily task or a gift brings: a reward, and points for the goal box. */
export class Taskitemshow extends Component {
  itemnode!: Node;
  ItemsBG!: Sprite;
  ItemsIcon!: Sprite;
  ItemsFrame!: Sprite;
  emptyicon!: Node;
  itemcount!: Label;
  addnumber!: Label;
  /** These call the player to claim it. */
  stateaward!: Node;
  getawardtxt!: Node;
  spine!: Skeleton;
  rightmark!: Node;
  taskscoreicon!: Node;
  lightNode!: Node;

  /** What it shows: a task or a goal box. */
  infoTask: proto.TaskData | null = null;
  /**
   * Set by setView and not cleared by setTaskView. onClick prefers infoTask, so a cell should
   * serve either tasks or gifts, not both in turn.
   */
  info: proto.GiftInfo | null = null;
  simpleReward: proto.RewardSimpleInfo | null = null;

  /** The task that was claimed here. By the time its points fly, the row may show another one. */
  private claimed = 0;

  override onLoad(): void {
    const { LocalMsg_TaskFlyScore, LocalMsg_TaskGiftFlyScore } = LOCAL_MESSAGE;
    Net.listen(Ptl.TaskGetRewardRsp, this.onTaskClaimed, this);
    Net.listenLoaclMessage(LocalMsg_TaskFlyScore, this.onTaskRewarded, this);
    Net.listenLoaclMessage(LocalMsg_TaskGiftFlyScore, this.onGiftClaimed, this);
  }

  /** Rows that aren't needed keep the last task that they showed. */
  private onTaskClaimed({ taskInfo: { taskId } }: proto.Msg_TaskGetRewardRsp): void {
    const isHere = this.node.activeInTree && this.infoTask?.taskId === taskId;
    // An answer for another task clears the mark, so a cell remembers at most the latest claim.
    this.claimed = isHere ? taskId : 0;
  }

  private onTaskRewarded(taskId: number): void {
    if (this.claimed === taskId) this.flyScore();
  }

  private onGiftClaimed(giftUUId: string): void {
    if (this.info?.UUId === giftUUId) this.flyScore();
  }

  private flyScore(): void {
    // This calls the imported function, not the method itself, and passes the place of this cell's
    // score icon.
    flyScore(this.taskscoreicon.toWorld());
  }

  setTaskView(task: proto.TaskData): void {
    this.infoTask = task;
    this.show(task.state);
    const canClaim = task.state === Reward;
    // Set on each call, since a reused row may still carry the marks of its former task.
    for (const mark of [this.stateaward, this.getawardtxt, this.spine.node]) mark.active = canClaim;
    if (canClaim) this.spine.play("idle2", true);

    const row = tab.Data.TaskTableByTaskId.getValue(task.taskId);
    // Without a table row the state is already drawn, but the reward and points stay as they were.
    if (!row) return;
    const { TaskRewardId: rewardId, TaskRewardCount: rewardCount, TaskRewardType, Score } = row;
    this.showReward({ rewardId, rewardCount, rewardType: TaskRewardType }, Score);
  }

  /** `whiteBox`: a box has the frame of common things. */
  setView(gift: proto.GiftInfo, whiteBox: boolean): void {
    this.info = gift;
    this.show(gift.state);
    this.rightmark.active = gift.state === HaveReward;

    const row = tab.Data.TaskGiftTableByGiftId.getValue(gift.giftId);
    if (!row) return;
    const { GiftTaskRewardId: rewardId, GiftTaskRewardCount: rewardCount } = row;
    this.showReward({ rewardId, rewardCount, rewardType: row.GiftRewardType }, row.Score, whiteBox);
  }

  setEmpty(isEmpty: boolean): void {
    this.emptyicon.active = isEmpty;
    this.itemnode.active = !isEmpty;
  }

  private show(state: proto.TaskState): void {
    this.setEmpty(false);
    this.itemcount.node.active = state === Open;
    // showReward writes only counts above 1, so an old count of 5 would otherwise stay on a single
    // item.
    this.itemcount.text = "";
  }

  private showReward(reward: proto.RewardSimpleInfo, score: number, whiteBox = false): void {
    this.simpleReward = reward;
    this.addnumber.text = `+${score}`;
    const { rewardId: id, rewardType: type, rewardCount } = reward;
    if (rewardCount > 1) this.itemcount.text = getCountText(rewardCount);
    // With an id of 0 or less the points are already written, and the pictures stay untouched.
    if (id <= 0) return;
    const { icon, scale } = getItemIconURL(id, type);
    setTexture(this.ItemsIcon, icon);
    this.ItemsIcon.node.setScale(scale);
    // The third argument picks the ground when true and the frame when false.
    setTexture(this.ItemsBG, getQualityIconPath(id, type, true, whiteBox));
    setTexture(this.ItemsFrame, getQualityIconPath(id, type, false, whiteBox));
    this.lightNode.active = icon === BOSS_BOX;
  }

  /** Gifts are claimed by an advert alone. */
  onClick(): void {
    const { infoTask, info, simpleReward } = this;
    // Taps on anything still open or already claimed do nothing.
    if ((infoTask ?? info)?.state !== Reward) return;
    // The full goal box is checked first: while it is full, the player gets a tip and no request
    // goes out.
    if (Role.Instance.isGoalBoxFull()) ShowTips("PleaseGetTopBoxes");
    else if (infoTask) Net.requestOnce(Ptl.TaskGetRewardReq, { taskUUId: infoTask.UUId });
    else if (simpleReward?.rewardId) showItemTips(simpleReward, this.node);
  }
}
