/*
 * Asks the server for the records of a pass and shows its answers in a list. `onLoad` ties the
 * answer to `setList`, which swaps the records and redraws.
 */
import type { Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { ChapterPvePassRankTime } from "./ChapterPvePassRankTime";

/** Who has won a pass the fastest. */
export class ChapterPvePassRankLayer extends PopLayer {
  noplayerPassed!: Node;
  list!: InfiniteList;
  prefabTemp!: Prefab<ChapterPvePassRankTime>;

  private records: readonly proto.ChapterPassRecord[] = [];

  override onLoad(): void {
    // The list gets a function, not the array, because `setList` puts another array in its place.
    this.list.InitRows(() => this.records, this.prefabTemp);
    Net.listen(Ptl.ChapterPassBossLastRecordRsp, this.setList, this);
  }

  setView(passID: number): void {
    Net.keepUpToDate(() => Net.request(Ptl.ChapterPassBossLastRecordReq, { passID }), this);
  }

  /**
   * A failed answer leaves the former records and the note as they were.
   */
  setList({ result, FightDatas }: proto.Msg_ChapterPassBossLastRecordRsp): void {
    if (result !== proto.CommonErrorCode.Succeed) return;
    this.records = FightDatas;
    this.noplayerPassed.active = FightDatas.length === 0;
    this.list.Reload();
  }
}
