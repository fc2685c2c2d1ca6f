/*
 * Types, by declaration merging, what some local messages carry, so that code written against
 * `LocalPayload` agrees on it; nothing of this remains at run time.
 */
import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The id of the activity. */
    [LOCAL_MESSAGE.Activity_NewActivityOpen]: number;
    /**
     * The activity's id: a page ignores the message unless it names its own.
     */
    [LOCAL_MESSAGE.Activity_ChangeActivityData]: number;
    [LOCAL_MESSAGE.Activity_RefreshReddotVisible]: number;
    [LOCAL_MESSAGE.Activity_GrowFundGetAwardRsp]: proto.Msg_GrowFundGetAwardRsp;
    [LOCAL_MESSAGE.Localmsg_DiamondLottery_Success]: proto.Msg_DiamondLotteryRsp;
    /** The row of the gift. */
    [LOCAL_MESSAGE.LocalMsg_Activity_RefreshSeasonGift]: number;
  }
}
