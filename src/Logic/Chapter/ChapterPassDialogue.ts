/*
 * Tells the story of a pass, then hands over to its details. `setView` keeps both ids because
 * `onClickOk` has to pass them on to `ChapterPassDetail`.
 */
import type { Label, Sprite } from "@/engine";
import { openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** What happens at a pass, before the player looks at who waits there. */
export class ChapterPassDialogue extends PopLayer {
  passname!: Label;
  passdesc!: Label;
  heroIcon!: Sprite;

  private passid = 0;
  private chapterId = 0;

  setView(chapterId: number, passId: number): void {
    // Kept even when a table lacks the row, in which case the picture and texts stay unchanged.
    this.chapterId = chapterId;
    this.passid = passId;
    const chapter = tab.Data.ChapterTableByChapterID.getValue(chapterId);
    const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(passId);
    if (!chapter || !pass) return;
    setTexture(this.heroIcon, chapter.ChapterSayUrl);
    this.passname.text = chapter.ChapterPassName;
    // The pattern is a string, so only the first backslash is removed.
    this.passdesc.text = pass.ChapterPassDesc.replace("\\", "");
  }

  async onClickOk(): Promise<void> {
    // The details open before this popup hides, so the map isn't left bare while they load.
    const detail = await openPopup("prefab/ChapterPassDetail");
    detail?.setView(this.chapterId, this.passid);
    this.hide();
  }
}
