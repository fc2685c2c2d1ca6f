import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The place of a tier of talents in their list. */
    [LOCAL_MESSAGE.LocalMsg_TalentRefreshCellList]: number;
    [LOCAL_MESSAGE.LocalMsg_EnableTalentScroll]: boolean;
  }
}
