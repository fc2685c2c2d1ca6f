import { Component, type LayoutBox, type Node, type Prefab, type ScrollView } from "@/engine";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ItemStatus, type PveLauncherNew_RewardItem } from "./PveLauncherNew_RewardItem";
import { pvpLauncherRewardManager } from "./pvpLauncherRewardManager";

/** From the middle of a reward to its left. */
const MARGIN = 50;

/** The rewards for fights won in a row, in the ranked launch. */
export class PvpLauncherNew_rewardNode extends Component {
  scroll!: ScrollView;
  rows!: LayoutBox;
  template!: Prefab<PveLauncherNew_RewardItem>;

  override onLoad(): void {
    // Made first, it hears each answer first.
    pvpLauncherRewardManager.getInstance();
    Net.listen(Ptl.GetContinuousWinBoxRewardStatusRsp, () => this.refresh(), this);
    Net.listen(Ptl.GetContinuousWinBoxRewardRsp, this.onClaimed, this);
  }

  override start(): void {
    pvpLauncherRewardManager.getInstance().req_Msg_GetPvpStatusReq();
  }

  private onClaimed({ result, rewards }: proto.Msg_GetContinuousWinBoxRewardRsp): void {
    if (result !== proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode.Succeed) return;
    popRewardLayer_Ex(rewards, undefined, true);
    this.refresh();
  }

  refresh(): void {
    const list = this.rows.node;
    for (const row of list.children) row.destroy();
    let firstReady: Node | null = null;
    for (const step of tab.Data.PvpContinuousWinBoxRewardTable ?? []) {
      const status = pvpLauncherRewardManager.getInstance().checkItem(step);
      const row = this.template.instantiate();
      list.addChild(row.node);
      row.setStatusPvp(step, status);
      if (status === ItemStatus.can) firstReady ??= row.node;
    }
    this.rows.layOut();
    if (firstReady) this.scroll.scrollTo({ x: firstReady.x - MARGIN });
  }
}
