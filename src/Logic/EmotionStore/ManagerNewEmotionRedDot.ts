import { ofAccount } from "@/Logic/Common/account/account";
import { NewMarks } from "@/Logic/Common/redDots/NewMarks";
import { RedDotType } from "@/Logic/Common/redDots/ReddotManager";
import { tab } from "@/Table/table_gen";

const defaults = (): readonly number[] => tab.Data.GetKeyValue_ConfigTable().DefaultEmotionID;

/** Knows which emotes the player hasn't looked at yet. */
export class ManagerNewEmotionRedDot {
  static readonly getInstance = ofAccount(() => new ManagerNewEmotionRedDot());

  private readonly marks = new NewMarks(RedDotType.HasNewEmotion, "emotion", (emotionId) =>
    this.checkIsDefaultEmotionID(emotionId),
  );

  constructor() {
    for (const emotionId of defaults()) this.marks.store(emotionId);
  }

  /** Everybody has these. */
  checkIsDefaultEmotionID(emotionId: number): boolean {
    return defaults().includes(emotionId);
  }

  checkIsNewEmotion(emotionId: number): boolean {
    return this.marks.isNew(emotionId);
  }

  /** The player has looked at it, or has just got it. */
  signEmotionState(emotionId: number, isNew: boolean): void {
    this.marks.mark(emotionId, isNew);
  }

  /** For one that the player has just got. */
  setNewEmotion(emotionId: number): void {
    this.marks.mark(emotionId, true);
  }
}
