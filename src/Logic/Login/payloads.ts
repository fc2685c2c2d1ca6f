import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { Gateway } from "./LoginData";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_MultipleNode_Select]: Gateway;
    [LOCAL_MESSAGE.localMsg_TarnSDK_PKG]: { pkgValue: string };
    [LOCAL_MESSAGE.localMsg_TarnSDK_lOGIN_Success]: { userID: string; token: string };
    /** The player's identity number: it must never reach a log. */
    [LOCAL_MESSAGE.LocalMsg_NotifyRealNameRegister]: string;
  }
}
