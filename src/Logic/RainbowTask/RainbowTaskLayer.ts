/*
 * Shows the season's ladder and keeps it in step with the server. onLoad binds the list, registers
 * the listeners and then asks for the ladder; the answer goes to initData, which fills the head,
 * starts the countdown and scrolls to what matters. Later answers change the entries in
 * messages.ts first, and this layer then redraws its rows.
 */
import { palette } from "@/art/style";
import type { Button, Label, Node, Prefab } from "@/engine";
import { getTimeDiffString } from "@/Logic/Alliance/AllianceCommonInterface";
import { Role } from "@/Logic/Common/account/Role";
import type { HelpPanel } from "@/Logic/Common/dialogs/HelpPanel";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerRainbowTask } from "./ManagerRainbowTask";
import type { RainbowPreviewTips } from "./RainbowPreviewTips";
import type { RainbowTaskInfoCell } from "./RainbowTaskInfoCell";

const { TaskState } = proto;

/** The season's ladder: a task a level, each with a free reward and with one for those who paid. */
export class RainbowTaskLayer extends PopLayer {
  override notCloseWhenClickEmpty = 1;
  /** It covers the screen. */
  override showGrayMas = false;

  lbl_over_left_time!: Label;
  btn_buy!: Button;
  lbl_diamond_cnt!: Label;
  spr_after_buy_flag!: Node;
  btn_help!: Button;
  node_help_info!: HelpPanel;
  btn_closed!: Button;
  list_view!: InfiniteList;
  pfb_task_info_bar!: Prefab<RainbowTaskInfoCell>;
  node_preview_tips!: RainbowPreviewTips;

  /**
   * initData assigns this same array to the manager, whose entries messages.ts changes in place,
   * so a Refresh is enough to show them.
   */
  private _task_list: proto.RainbowInfoData[] = [];

  override onLoad(): void {
    // A function instead of the array itself, because initData replaces _task_list and the list
    // would otherwise hold on to the first, empty one.
    this.list_view.InitRows(() => this._task_list, this.pfb_task_info_bar);
    this.list_view.node.on("scroll-began", this.closeTips, this);
    // The help button is left out: its own click toggles the panel, and closing it on the touch
    // would make that click open it again.
    this.node.on("capture:touch-start", ({ target }) => {
      if (!target.isWithin(this.btn_help.node)) this.closeTips();
    });
    this.listen();
    // Comes after listen, so that the answer finds its handlers in place.
    Net.keepUpToDate(askForLadder, this);
  }

  /**
   * Answers about one task just redraw the rows, refused ones included. A whole ladder goes
   * through initData, and the end of the season asks for a new one.
   */
  private listen(): void {
    const refresh = () => this.list_view.Refresh();
    // `messages.ts` was first to hear them, and has put the ladder in order.
    Net.listen(Ptl.ReceiveRainbowRewardRsp, refresh, this);
    Net.listen(Ptl.ImmFinishRainbowTaskRsp, refresh, this);
    Net.listen(Ptl.RefreshRainbowTaskRsp, refresh, this);
    Net.listen(Ptl.PushRainbowTaskUpdate, refresh, this);
    Net.listen(Ptl.RainbowTaskListRsp, ({ taskList }) => this.initData(taskList), this);
    Net.listen(Ptl.UpLvRainbowRsp, this.onBought, this);
    Net.listen(Ptl.PushRainbowTaskExpireRefresh, askForLadder, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, () => this.hide(), this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyScrollLastRainbowTask,
      () => this.list_view.scrollToBottom(1),
      this,
    );
  }

  private countDown(): void {
    // Worked out from the end time at each tick, so late or missed ticks add up to no error.
    const left = ManagerRainbowTask.getInstance().getTaskOverUTC() - getServerUtcTime();
    this.lbl_over_left_time.text = getTimeDiffString(left);
  }

  /**
   * The index in taskList is the star level, so the server's order must be kept.
   */
  initData(taskList: proto.RainbowInfoData[]): void {
    const manager = ManagerRainbowTask.getInstance();
    this._task_list = taskList;
    manager.taskList = taskList;
    // The running level is the one before the first closed one: with states Open, Open, UnOpen the
    // index is 2 - 1 = 1. Without a closed level it is the last one, and for an empty ladder -1.
    const closed = taskList.findIndex(({ data }) => data.state === TaskState.UnOpen);
    manager.saveOpenTaskIdx((closed < 0 ? taskList.length : closed) - 1);

    const price = priceOfLeftRewards();
    this.lbl_diamond_cnt.text = price;
    // Having exactly the price is enough, as in onClickBuy.
    this.lbl_diamond_cnt.node.color = Role.Instance.Diamond < price ? palette.bad : palette.text;
    this.showWhetherBought();
    const last = taskList.at(-1);
    if (last) this.node_preview_tips.initData(last, taskList.length - 1);
    this.schedule(this.countDown, 1);
    // The schedule first fires after a second; this fills the label until then.
    this.countDown();
    this.list_view.Reload(true);
    this.scheduleOnce(this.scrollToReward, 0.3);
  }

  private showWhetherBought(): void {
    // True means the upgrade can still be bought, not that the player has it.
    const isForSale = ManagerRainbowTask.getInstance().getUpLvTask();
    this.btn_buy.node.active = isForSale;
    this.spr_after_buy_flag.active = !isForSale;
  }

  /** Without a reward to take, the running task is what the player is here for. */
  private scrollToReward(): void {
    const manager = ManagerRainbowTask.getInstance();
    const running = manager.getOpenTaskIdx();
    const canClaim = ({ rewardState }: proto.RainbowRewardData) => rewardState === TaskState.Reward;
    // The slice begins at 0, so the index found is the level itself. Left rewards count once the
    // upgrade is bought. With level 5 running and a free reward waiting at 4 this gives 4; with
    // nothing waiting it gives -1, and the list goes to 5.
    const first = this._task_list
      .slice(0, running)
      .findIndex(
        ({ leftReward, rightReward }) =>
          canClaim(rightReward) || (canClaim(leftReward) && !manager.getUpLvTask()),
      );
    this.list_view.ScrollToCell(first < 0 ? running : first);
  }

  /** After a claim. */
  showNext(): void {
    this.list_view.Refresh();
    this.scrollToReward();
  }

  // --- The rewards at the left ---

  async onClickBuy(): Promise<void> {
    // Saves a request that would be refused; the server still decides, and messages.ts shows its
    // refusal.
    if (Role.Instance.Diamond >= priceOfLeftRewards()) {
      Net.requestOnce(Ptl.UpLvRainbowReq);
      return;
    }
    const hint = await openPopup("prefab/JumpShop");
    hint?.initData(true);
  }

  private onBought({ result }: proto.Msg_UpLvRainbowRsp): void {
    // The tip for a refusal comes from messages.ts, which has also unlocked the left rewards by
    // now, so the lines below read the new state.
    if (result !== proto.Msg_UpLvRainbowRsp.ErrorCode.Succeed) return;
    this.showWhetherBought();
    this.showNext();
  }

  /**
   * Runs on a scroll of the list and on touches outside the help button.
   */
  protected override closeTips(): void {
    this.node_help_info.close();
    super.closeTips();
  }
}

/**
 * A function, so the table is read when needed and not while the module loads.
 */
const priceOfLeftRewards = (): number =>
  tab.Data.GetKeyValue_ConfigTable().UpLvRainbowTaskCostDiamond;

/**
 * The answer comes back through the listeners: messages.ts saves its flags and end time, then
 * initData reads them.
 */
const askForLadder = (): void => Net.request(Ptl.RainbowTaskListReq);
