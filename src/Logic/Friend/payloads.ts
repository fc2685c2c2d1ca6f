/*
 * Types the payloads of two local messages by merging their entries into the LocalPayload
 * interface, which other modules can extend in the same way.
 */
import type { Node } from "@/engine";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_NotifyOpenFriendInfo]: {
      friendID: string;
      selfNode: Node;
      name: string;
      bOnline: boolean;
      hasFarm: boolean;
    };
    /** Whom the player wants to ask for help. */
    [LOCAL_MESSAGE.LocalMsg_TransmitFriendRoleID]: string;
  }
}
