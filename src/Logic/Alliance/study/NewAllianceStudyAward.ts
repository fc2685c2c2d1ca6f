import type { Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { openPopup, popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceStudyManager } from "./AllianceStudyManager";
import type { NewAllianceStudyAwardCell } from "./NewAllianceStudyAwardCell";

const Info = proto.Msg_AllianceStudyRewardInfoRsp.ErrorCode;
const Drawn = proto.Msg_AllianceStudyGetRewardRsp.ErrorCode;

export const CARDS_IN_A_ROW = 5;

/** The cards that last week's study has brought: each who took part draws one. */
export class NewAllianceStudyAward extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<NewAllianceStudyAwardCell>;

  private pool: readonly proto.AllianceStudyWeekReward[] = [];

  override onLoad(): void {
    Net.listen(Ptl.AllianceStudyRewardInfoRsp, this.onPool, this);
    Net.listen(Ptl.AllianceStudyGetRewardRsp, this.onDrawn, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.ask, this);
  }

  override start(): void {
    this.ask();
    this.list.InitRows(
      () =>
        inRows(
          this.pool.map((entry, id) => ({ id, entry })),
          CARDS_IN_A_ROW,
        ),
      this.cell,
    );
  }

  private ask(): void {
    Net.request(Ptl.AllianceStudyRewardInfoReq);
  }

  private onPool({ result, rewardList }: proto.Msg_AllianceStudyRewardInfoRsp): void {
    if (result === Info.Successed) this.showPool(rewardList);
  }

  showPool(pool: readonly proto.AllianceStudyWeekReward[]): void {
    this.pool = pool;
    this.list.Reload(true);
  }

  private onDrawn({ result, id, rewards }: proto.Msg_AllianceStudyGetRewardRsp): void {
    if (result === Drawn.NotJoin) ShowTipsOfCustomString("您未参加上一期，无法领奖");
    else if (result === Drawn.Received) ShowTipsOfCustomString("已经领取，无法再次领取");
    if (result !== Drawn.Successed) return;
    popRewardLayer_Ex(rewards);
    this.ask();
    const entry = AllianceStudyManager.getInstance().commonData?.lastWeekRewards[id];
    if (entry) Object.assign(entry, { roleId: Role.Instance.ID, status: 1 });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyRewardRed);
  }

  onPreview(): void {
    const { lastWeekPhaseId = 0 } = AllianceStudyManager.getInstance().commonData ?? {};
    if (lastWeekPhaseId > 0) openPopup("prefab/newAlliance/NewAllianceStudyStage");
  }
}
