import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { tab } from "@/Table/table_gen";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The position of the option that took the place of all others, from 1. */
    [LOCAL_MESSAGE.LocalMsg_NotifyRefreshQuestionState]: number;
    [LOCAL_MESSAGE.LocalMsg_RecordQuestionClick]: {
      bSelect: boolean;
      questionType: tab.QuestionnaireType;
    };
  }
}
