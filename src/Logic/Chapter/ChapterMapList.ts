/*
 * Lists the chapters, and leads a player who returns from a fight straight back to the map they
 * left. `start` notes whether this is such a return and asks for the player's progress; each
 * answer goes into the shared `ChapterProgress` before the rows are built, because they read their
 * state from there.
 */
import type { Node, Prefab, ScrollView } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { ChapterMapShortNode } from "./ChapterMapShortNode";
import { ChapterProgress } from "./ChapterProgress";
import { openChapterMap } from "./openChapterMap";

/** The chapters, each a way of passes to win. */
export class ChapterMapList extends PopLayer {
  svrList!: ScrollView & { readonly content: Node };
  chapterNode!: Prefab<ChapterMapShortNode>;

  /** The player comes from a fight that began on a map. */
  private isBack = false;

  override start(): void {
    const progress = ChapterProgress.getInstance();
    this.isBack = !progress.bNoramlClose;
    // Reset right after it is read, so that the next opening counts as an ordinary one.
    progress.bNoramlClose = true;
    Net.listen(Ptl.GetChapterPassInfoRsp, this.showChapters, this);
    Net.keepUpToDate(() => Net.request(Ptl.GetChapterPassInfoReq), this);
  }

  showChapters(info: proto.Msg_GetChapterPassInfoRsp): void {
    const progress = ChapterProgress.getInstance();
    progress.chapterInfo = info;
    const { content } = this.svrList;
    // An answer can arrive more than once while the list is open, and the old rows would otherwise
    // stay above the new ones.
    content.destroyAllChildren();
    for (const { ChapterID } of tab.Data.ChapterTable) {
      const row = this.chapterNode.instantiate();
      content.addChild(row.node);
      row.setView(ChapterID);
    }
    this.svrList.scrollTo("top");
    const left = tab.Data.ChapterTableByChapterID.getValue(progress.openchapterId);
    // The season's end may have taken the cups for it.
    if (this.isBack && left && !progress.isLocked(left)) openChapterMap(left.ChapterID);
    // Only the first answer may reopen the map; later ones just refresh the rows.
    this.isBack = false;
  }
}
