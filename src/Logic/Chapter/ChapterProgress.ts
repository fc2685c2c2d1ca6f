import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** What the player has won of the chapters, as the server last told, and which map they were on. */
export class ChapterProgress {
  static readonly getInstance = ofAccount(() => new ChapterProgress());

  chapterInfo = new proto.Msg_GetChapterPassInfoRsp();
  /** Whose map the player opened last. */
  openchapterId = 0;
  /** False while a map is open: whoever leaves it for a fight comes back to it. */
  bNoramlClose = true;

  hasWon(passId: number): boolean {
    return this.chapterInfo.winPass.includes(passId);
  }

  hasCleared({ ChapterPassSet }: tab.ChapterTable): boolean {
    return ChapterPassSet.every((pass) => this.hasWon(pass));
  }

  isLocked({ ChapterID, BeforeID, RankScore }: tab.ChapterTable): boolean {
    if (this.chapterInfo.openChapterIDs.includes(ChapterID)) return false;
    const before = tab.Data.ChapterTableByChapterID.getValue(BeforeID);
    return (
      Role.Instance.RoleData.rankData.score < RankScore ||
      (before !== undefined && !this.hasCleared(before))
    );
  }
}
