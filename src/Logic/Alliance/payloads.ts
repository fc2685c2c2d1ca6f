import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The badge that the player has picked. */
    [LOCAL_MESSAGE.LocalMsg_UpdateSelectAllianceIconIdx]: number;
    [LOCAL_MESSAGE.LocalMsg_UpdateAllianceBaseInfo]: proto.AllianceBaseInfo;
    /** The help beside a member's request for cards. */
    [LOCAL_MESSAGE.LocalMsg_NotifyClickSupportHelpBtn]: { bExpand: boolean; applicantID: string };
    [LOCAL_MESSAGE.LocalMsg_AllianceHotspring_AddToPool]: {
      info: proto.AllianceHotspringInfo;
      poolType: proto.AllianceHotspringType;
    };
    /** Who has left. */
    [LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RemoveFromPool]: string;
    [LOCAL_MESSAGE.LocalMsg_AllianceHotspring_MovePostion]: {
      uid: string;
      poolType: proto.AllianceHotspringType;
    };
    [LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceViewList]: boolean;
    /** Both open a tab of the alliance window. */
    [LOCAL_MESSAGE.localMsg_Society_SelectItem]: number;
    [LOCAL_MESSAGE.LocalMsg_OpenAllianceTog]: number;
    /** The material that the player has tapped. */
    [LOCAL_MESSAGE.LocalMsg_AllianceStudyChangeSelect]: SimpleItem;
    /** 1: the player has claimed a reward. */
    [LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyTaskAward]: 1 | undefined;
  }
}
