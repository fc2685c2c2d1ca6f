/*
 * Shows one chapter as a row and opens its map when touched. `setView` draws the state that
 * `ChapterProgress` reports, while `onClick` asks for that state again and either explains what is
 * missing or opens the map.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { ShowTipsOfCustomString, setGray, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { ChapterProgress } from "./ChapterProgress";
import { openChapterMap } from "./openChapterMap";

/** Chapters that ask for so much are still to come. */
const OUT_OF_REACH = 9_999_999;

/** A chapter on the list. */
export class ChapterMapShortNode extends Component {
  runningNode!: Node;
  passedChapter!: Node;
  locknode!: Node;
  mapIcon!: Sprite;
  mapName!: Label;

  /**
   * 0 until `setView` finds the chapter; until then a touch finds no chapter and does nothing.
   */
  private chapterId = 0;
  /** Its map is on the way. */
  private bopenDetail = false;

  setView(chapterId: number): void {
    const chapter = tab.Data.ChapterTableByChapterID.getValue(chapterId);
    if (!chapter) return;
    this.chapterId = chapterId;
    setTexture(this.mapIcon, chapter.ChapterShortIcon);
    this.mapName.text = chapter.ChapterTitle;
    const progress = ChapterProgress.getInstance();
    const isLocked = progress.isLocked(chapter);
    const isCleared = progress.hasCleared(chapter);
    // Being locked outranks being cleared, so exactly one of the three marks shows.
    this.locknode.active = isLocked;
    this.runningNode.active = !isLocked && !isCleared;
    this.passedChapter.active = !isLocked && isCleared;
    setGray(this.mapIcon, isLocked);
  }

  async onClick(): Promise<void> {
    const chapter = tab.Data.ChapterTableByChapterID.getValue(this.chapterId);
    // A second touch while the map is still loading would open it twice.
    if (!chapter || this.bopenDetail) return;
    const progress = ChapterProgress.getInstance();
    if (progress.isLocked(chapter)) {
      const { RankScore } = chapter;
      const terms = `当前竞技积分达到${RankScore}分且通关上一章节开启`;
      // A chapter that asks for 3000 points names its terms; one that asks for 9,999,999 or more
      // only says that it is yet to come.
      ShowTipsOfCustomString(RankScore < OUT_OF_REACH ? terms : "敬请期待");
      return;
    }
    // `ChapterMapList` reads this after a fight to find the map to return to.
    progress.openchapterId = this.chapterId;
    this.bopenDetail = true;
    await openChapterMap(this.chapterId);
    // Lowered once the map has opened, so that the row can be used again.
    this.bopenDetail = false;
  }
}
