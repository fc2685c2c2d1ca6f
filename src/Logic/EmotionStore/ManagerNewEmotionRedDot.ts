import { ofAccount } from "@/Logic/Common/account";
import { NewMarks } from "@/Logic/Common/NewMarks";
import { RedDotType } from "@/Logic/Common/ReddotManager";
import { tab } from "@/Table/table_gen";

/** Knows which emotes the player hasn't looked at yet. */
export class ManagerNewEmotionRedDot {
  static readonly getInstance = ofAccount(() => new ManagerNewEmotionRedDot());

  private readonly marks = new NewMarks(RedDotType.HasNewEmotion, "emotion", (emotionId) =>
    tab.Data.GetKeyValue_ConfigTable().DefaultEmotionID.includes(emotionId),
  );

  /** For one that the player has just got. */
  setNewEmotion(emotionId: number): void {
    this.marks.mark(emotionId, true);
  }
}
