import type { Label, Node } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { openPopup, setTitle } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { RankListLikeCell } from "./RankListLikeCell";

const CHAMPIONS_TITLE = 401;

/** From one player on the podium to the next. */
export const STEP = 184;

/** Last season's best three, whom everybody may like once a day. */
export class RankListLikePopLayer extends PopLayer {
  lbl_title!: Label;
  /** Holds the cells. */
  podium!: Node;
  /** From the first place on. */
  cells!: readonly RankListLikeCell[];

  private static readonly seen = ofAccount(() => ({ rank: 0 }));

  /** The player's place on the season's board, as the hall heard it last. */
  static get rankingNumber(): number {
    return RankListLikePopLayer.seen().rank;
  }

  override onLoad(): void {
    for (const cell of this.cells) cell.node.active = false;
    Net.listen(Ptl.GetPvpRankListLikesInfoRsp, this.showPlayers, this);
    // A refusal asks anew as well: whatever was refused may have been shown wrongly.
    Net.listen(Ptl.PvpRankListLikesRsp, this.ask, this);
  }

  override start(): void {
    setTitle(this.lbl_title, CHAMPIONS_TITLE);
    Net.keepUpToDate(this.ask, this);
  }

  private ask(): void {
    Net.request(Ptl.GetPvpRankListLikesInfoReq);
  }

  showPlayers(answer: proto.Msg_GetPvpRankListLikesInfoRsp): void {
    const { selfRank, preTop3LikesRecord, preTop3RankingList } = answer;
    RankListLikePopLayer.seen().rank = selfRank;
    for (const [place, cell] of this.cells.entries()) {
      const likes = preTop3LikesRecord[place];
      const player = preTop3RankingList[place];
      cell.node.active = likes !== undefined;
      if (likes) cell.setGold(place, likes);
      if (player) cell.setOther(player);
    }
    // Two stand in the middle together.
    this.podium.x = preTop3LikesRecord.length === 2 ? STEP / 2 : 0;
  }

  async onClickPreview(): Promise<void> {
    const awards = await openPopup("prefab/RankListLikeAwardPopLayer");
    awards?.setView(tab.Data.RankListEndingRewardTable, 0);
  }

  async onRankingList(): Promise<void> {
    const boards = await openPopup("prefab/RankingListPopLayer", { showAction: false });
    boards?.initData();
  }
}
