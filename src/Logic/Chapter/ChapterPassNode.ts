/*
 * Shows one pass on a chapter's map as won, next or locked, and opens its story when touched. The
 * state comes purely from comparing ids, so it holds only while the ids of a chapter rise along
 * the way. With `lastWon` 3 and `next` 4, pass 3 is won, 4 is highlighted and 5 is locked.
 */
import { Component, type Label, type Node } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** A pass on the map of its chapter. */
export class ChapterPassNode extends Component {
  normalNode!: Node;
  aleadyPassedNode!: Node;
  selectNode!: Node;
  lockNode!: Node;
  passNumber!: Label;
  passNameNormal!: Label;
  passNameSelect!: Label;
  bossnode!: Node;

  private m_passID = 0;
  private m_chapterId = 0;

  /** `lastWon` and `next` are passes, too; 0: none. Their ids rise along the way. */
  setView(chapterId: number, passId: number, lastWon: number, next: number): void {
    const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(passId);
    if (!pass) return;
    this.m_chapterId = chapterId;
    this.m_passID = passId;
    const { ChapterPassTitle, ChapterPassTitle2, ChapterPassBelongType } = pass;
    this.passNameNormal.text = ChapterPassTitle;
    this.passNameSelect.text = ChapterPassTitle;
    this.passNumber.text = ChapterPassTitle2;
    // When `next` is 0, no pass is locked and none is highlighted.
    const isLocked = next > 0 && passId > next;
    this.lockNode.active = isLocked;
    // The lock is drawn where the number would be, so only one of them shows.
    this.passNumber.node.active = !isLocked;
    const isNext = next > 0 && passId === next;
    this.selectNode.active = isNext;
    // What points at it stands out over its neighbors.
    this.node.zIndex = isNext ? 1 : 0;
    this.normalNode.active = passId <= lastWon;
    this.aleadyPassedNode.active = passId <= lastWon;
    const { ChapterPassType_BossPassType } = tab.ChapterPassType;
    // Depends on the kind of pass alone, so a boss is marked even while locked.
    this.bossnode.active = ChapterPassBelongType === ChapterPassType_BossPassType;
  }

  async onclick(): Promise<void> {
    // Locked passes open their story too; `ChapterPassDetail` is what refuses the fight.
    const dialogue = await openPopup("prefab/ChapterPassDialogue");
    dialogue?.setView(this.m_chapterId, this.m_passID);
  }
}
