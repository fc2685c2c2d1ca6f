import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The id of the chosen card. */
    [LOCAL_MESSAGE.LocalMsg_On_Select_SelfCard]: number;
    /** Whether the offer of a legend is bought. */
    [LOCAL_MESSAGE.Localmsg_SpecialRateActivity_IsBuy]: boolean;
    [LOCAL_MESSAGE.LocalMsg_NotifyRefreshEveryDayDiscountsGiftBag]: proto.Msg_GetDiscountsGiftBagInfoRsp;
  }
}
