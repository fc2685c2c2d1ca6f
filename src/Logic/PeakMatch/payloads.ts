/*
 * Ties the tournament's local messages to the type of what they carry, so the compiler checks
 * senders and listeners alike. It merges into an interface declared elsewhere and, with nothing
 * but types in it, does nothing at run time.
 */
import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.Msg_GetPeakMatchSelectInfoRsp_Success]: proto.Msg_GetPeakMatchSelectInfoRsp;
    [LOCAL_MESSAGE.Msg_GetPeakMatchOutInfoRsp_Success]: proto.Msg_GetPeakMatchOutInfoRsp;
    [LOCAL_MESSAGE.Msg_GetPeakMatchChampionInfoRsp_Success]: proto.Msg_GetPeakMatchChampionInfoRsp;
    [LOCAL_MESSAGE.Msg_GetPeakMatchRanklistRsp_Success]: proto.Msg_GetPeakMatchRanklistRsp;
    /** When the player's round starts, in seconds since the epoch. */
    [LOCAL_MESSAGE.Msg_PeakMatch_ShowReadyView]: number;
    /**
     * Also the start of the round, not the end of the time left to begin.
     */
    [LOCAL_MESSAGE.Msg_PeakMatch_ShowFightWillStart]: number;
    /** The id of the goods. */
    [LOCAL_MESSAGE.LocalMsg_PeakMatchStore_RefreshBuy]: number;
    /** The id of the pairing. */
    [LOCAL_MESSAGE.LocalMsg_PeakMatch_UpdateBetInfo]: string;
    [LOCAL_MESSAGE.LocalMsg_PeakMatch_CloseBetView]: string;
    [LOCAL_MESSAGE.LocalMsg_PeakMatch_AutoShowBetTip]: proto.PeakMatchTopType;
    /**
     * Sent for successful answers only, so a listener needn't look at `result`.
     */
    [LOCAL_MESSAGE.LocalMsg_PeakMatch_BetInfoBack]: proto.Msg_PeakMatchPkInfoRsp;
  }
}
