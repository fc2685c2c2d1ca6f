/*
 * Lists the tasks and keeps their states in line with the server. The full info arrives in
 * setData; after that, each successful answer adds its task ID to the kept lists, and setView
 * redraws the rows from them and tells whether the red dot is due. When the claimed IDs reach the
 * table's length, a local message takes the button away.
 */
import type { Node, Prefab } from "@/engine";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { QQGameClientTaskCell, TaskStatus } from "./QQGameClientTaskCell";

const { Succeed } = proto.CommonErrorCode;

/** Rewards for what players of mobile QQ do there for the game. */
export class QQGameClientTaskView extends PopLayer {
  content!: Node;
  task_prefabe!: Prefab<QQGameClientTaskCell>;

  /**
   * Null until the first info comes. The message itself is kept, and later answers push into its
   * lists.
   */
  private m_data: proto.Msg_GetQQClientTaskInfoRsp | null = null;

  override onLoad(): void {
    Net.listen(Ptl.GetQQClientTaskInfoRsp, this.setData, this);
    Net.listen(Ptl.DoQQClientTaskRsp, this.onDone, this);
    Net.listen(Ptl.ReceiveQQClientTaskRsp, this.onReceived, this);
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.GetQQClientTaskInfoReq), this);
  }

  setData(data: proto.Msg_GetQQClientTaskInfoRsp): void {
    this.m_data = data;
    this.setView();
  }

  /** Tells whether a reward waits. */
  private setView(): boolean {
    const { m_data: data } = this;
    if (!data) return false;
    // Rows are made once, with the first info; later calls just update them.
    if (this.content.children.length === 0) this.makeRows();
    const rows = this.content.getAllBelow(QQGameClientTaskCell);
    // map goes through all rows before includes looks; some would stop at the first claimable row
    // and leave the rest stale.
    return rows.map((row) => row.setView(data)).includes(TaskStatus.Claimable);
  }

  private makeRows(): void {
    for (const task of tab.Data.QQClientTaskTable) {
      const row = this.task_prefabe.instantiate();
      this.content.addChild(row.node);
      row.setData(task);
    }
  }

  private onDone({ result, taskID }: proto.Msg_DoQQClientTaskRsp): void {
    if (result !== Succeed) return;
    this.m_data?.compeleteIDSet.push(taskID);
    // After a second press the answer may come when the reward is taken already.
    ReddotManager.getInstance().UpdateRedDot(RedDotType.QQClientTask_Red, this.setView());
  }

  private onReceived({ result, taskID }: proto.Msg_ReceiveQQClientTaskRsp): void {
    if (result !== Succeed) return;
    this.m_data?.awardIDSet.push(taskID);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.QQClientTask_Red, this.setView());
    const claimed = this.m_data?.awardIDSet.length ?? 0;
    // With four tasks, the third claim gives 3 and nothing happens; the fourth gives 4.
    if (claimed >= tab.Data.QQClientTaskTable.length)
      Net.pushLoaclMessage(LOCAL_MESSAGE.hideQQGameClientTaskBtn);
  }
}
