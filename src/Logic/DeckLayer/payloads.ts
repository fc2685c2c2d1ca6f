import type { Node } from "@/engine";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_NotifySelectCardUUID]: { uuid: string; bDevilCard: boolean };
    /** What shows a card that has the copies for its next level. */
    [LOCAL_MESSAGE.CanCardLvUp]: Node;
  }
}
