/*
 * Draws a chapter's map from the passes that `ChapterProgress` holds, and notes there whether the
 * map was closed. The progress is read once per `setView`, so later wins need another call.
 */
import type { Sprite } from "@/engine";
import { setGray, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { ChapterPassNode } from "./ChapterPassNode";
import { ChapterProgress } from "./ChapterProgress";

/** The map of a chapter, with its passes along the way. */
export class Chapter_x_Map extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  passnodes!: readonly ChapterPassNode[];
  /** Each leads from one pass to the next. */
  pathNodes!: readonly Sprite[];
  Icon_Map!: Sprite;
  Icon_title!: Sprite;

  override start(): void {
    ChapterProgress.getInstance().bNoramlClose = false;
  }

  /** Only a fight that begins here takes it away without this. */
  override hideNotifyLocalMsg(): void {
    ChapterProgress.getInstance().bNoramlClose = true;
  }

  setView(chapterId: number): void {
    const chapter = tab.Data.ChapterTableByChapterID.getValue(chapterId);
    if (!chapter) return;
    const { ChapterMapUrl, ChapterTitleUrl, ChapterPassSet: passes } = chapter;
    this.qv_Load(ChapterMapUrl);
    setTexture(this.Icon_Map, ChapterMapUrl);
    setTexture(this.Icon_title, ChapterTitleUrl);
    const progress = ChapterProgress.getInstance();
    // The furthest win counts, even with gaps before it; -1 if nothing is won.
    const last = passes.findLastIndex((pass) => progress.hasWon(pass));
    // With 3 of 5 won, `last` is 2 and `next` 3. With all 5 won, `next` stays at 4, the last pass.
    const next = Math.min(last + 1, passes.length - 1);
    // After 3 wins the paths 0 to 2 are coloured, the third leading on to the open pass.
    for (const [i, path] of this.pathNodes.entries()) setGray(path, i > last);
    for (const [i, node] of this.passnodes.entries()) {
      const pass = passes[i];
      // A map may have more nodes than the chapter has passes; the spare ones are hidden.
      node.node.active = pass !== undefined;
      if (pass) node.setView(chapterId, pass, passes[last] ?? 0, passes[next] ?? 0);
    }
  }

  oncloseClick(): void {
    this.onClickClosed();
  }
}
