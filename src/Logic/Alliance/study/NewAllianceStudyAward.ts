/*
 * Asks the server for last week's pool and shows it in rows of cards. The answer goes through
 * onPool to showPool, which stores the pool and reloads the list. Whenever an answer to a draw
 * arrives, the pool is asked for again, so a drawn card turns over by way of fresh data.
 */
import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { AllianceStudyManager } from "./AllianceStudyManager";
import type { NewAllianceStudyAwardCell } from "./NewAllianceStudyAwardCell";

const Info = proto.Msg_AllianceStudyRewardInfoRsp.ErrorCode;

export const CARDS_IN_A_ROW = 5;

/** The cards that last week's study has brought: each who took part draws one. */
export class NewAllianceStudyAward extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<NewAllianceStudyAwardCell>;

  private pool: readonly proto.AllianceStudyWeekReward[] = [];

  override onLoad(): void {
    Net.listen(Ptl.AllianceStudyRewardInfoRsp, this.onPool, this);
    Net.listen(Ptl.AllianceStudyGetRewardRsp, this.ask, this);
  }

  override start(): void {
    Net.keepUpToDate(this.ask, this);
    // The pool is read when the rows are made, so replacing it and reloading is enough. Ids are
    // given before the cut into rows: card 7 becomes the third of the second row and still carries
    // id 7, its place in the whole pool.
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

  /**
   * An answer with another result leaves the pool on show as it is.
   */
  private onPool({ result, rewardList }: proto.Msg_AllianceStudyRewardInfoRsp): void {
    if (result === Info.Successed) this.showPool(rewardList);
  }

  showPool(pool: readonly proto.AllianceStudyWeekReward[]): void {
    this.pool = pool;
    this.list.Reload(true);
  }

  /**
   * Opens nothing while the common data is absent or last week's phase is 0.
   */
  onPreview(): void {
    const { lastWeekPhaseId = 0 } = AllianceStudyManager.getInstance().commonData ?? {};
    if (lastWeekPhaseId > 0) openPopup("prefab/newAlliance/NewAllianceStudyStage");
  }
}
