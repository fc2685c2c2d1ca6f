import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The id of a core's item. */
    [LOCAL_MESSAGE.LocalMsg_Core_Upgrade_Success]: string;
    /** What the draws of cores gave. */
    [LOCAL_MESSAGE.LocalMsg_CollectCore_Fly_Resoult]: proto.Msg_CollectCoreRsp;
    /** How near the player is to a core of their own choice. */
    [LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change]: number;
    /** The core that the player chooses, 0 for none. */
    [LOCAL_MESSAGE.LocalMsg_CollectCore_OnSelect]: number;
    /** The card whose cores the deck page is to show. */
    [LOCAL_MESSAGE.LocalMsg_DeckLayer_CoreUpgrade_ScrollToIdx]: number;
  }
}
