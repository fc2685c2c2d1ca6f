/*
 * Shows who defends a pass and what it yields, and starts the fight. `setView` must come first,
 * since the records and the fight both use the ids it keeps. A locked pass can be looked at here
 * as well; the order of the passes is enforced only in `onClickPass`.
 */
import type { Label, Node, Prefab } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { ChapterProgress } from "./ChapterProgress";

/** Who waits at a pass, and what a victory brings. */
export class ChapterPassDetail extends PopLayer {
  passName!: Label;
  enemyNode!: Node;
  awardNode!: Node;
  awardPrefab!: Prefab<SimpleItem>;

  private _chapterPassId = 0;
  private _chapterId = 0;

  setView(chapterId: number, passId: number): void {
    this._chapterId = chapterId;
    this._chapterPassId = passId;
    // Emptied before anything is added, so that a second call replaces the items instead of
    // appending to them.
    for (const node of [this.awardNode, this.enemyNode]) node.destroyAllChildren();
    const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(passId);
    if (!pass) return;
    this.passName.text = `${pass.ChapterPassTitle2} ${pass.ChapterPassTitle}`;
    const isWon = ChapterProgress.getInstance().hasWon(passId);
    const { ChapterPassAwardID, ChapterPassAwardCnt, ChapterPassAwardType } = pass;
    for (const reward of rewardsOf(ChapterPassAwardID, ChapterPassAwardCnt, ChapterPassAwardType)) {
      const item = this.addItem(this.awardNode);
      item.setView(reward);
      // The rewards stay listed after a victory, but marked as already received.
      if (isWon) item.addRightMarkVisible();
    }
    // `RobotLevel` runs parallel to the enemy ids: the enemy at index 2 has the level at index 2.
    for (const [i, enemy] of pass.ChapterPassEnemyIDs.entries())
      this.addItem(this.enemyNode).setEnemyView(enemy, pass.RobotLevel[i]);
  }

  /**
   * Opponents and rewards come from the same prefab; the caller decides which view the item gets.
   */
  private addItem(parent: Node): SimpleItem {
    const item = this.awardPrefab.instantiate();
    parent.addChild(item.node);
    return item;
  }

  async onClikRankTime(): Promise<void> {
    const records = await openPopup("prefab/ChapterPvePassRankLayer");
    records?.setView(this._chapterPassId);
  }

  onClickPass(): void {
    const chapter = tab.Data.ChapterTableByChapterID.getValue(this._chapterId);
    const passes = chapter?.ChapterPassSet ?? [];
    // For the set [11, 12, 13], pass 13 has index 2 and needs 12 to be won. Pass 11 has index 0,
    // so the lookup at -1 gives undefined and no earlier victory is asked for.
    const before = passes[passes.indexOf(this._chapterPassId) - 1];
    if (before && !ChapterProgress.getInstance().hasWon(before)) {
      ShowTipsOfCustomString("请先通关前置关卡");
    } else FightLoader.Instance.MatchChapterPass(this._chapterPassId);
  }
}
