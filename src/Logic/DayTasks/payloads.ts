/*
 * Extends the `LocalPayload` interface with the server answer that each of four award messages
 * carries. It holds types only and does nothing at run time.
 */
import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_HeroLoadGetAward]: proto.Msg_ReceiveHeroLoadTaskRewardRsp;
    [LOCAL_MESSAGE.LocalMsg_HeroLoadGetScoreAward]: proto.Msg_ReceiveHeroLoadTaskStepRewardRsp;
    [LOCAL_MESSAGE.LocalMsg_WuYiGetAward]: proto.Msg_ReceiveWuYiTaskRewardRsp;
    [LOCAL_MESSAGE.LocalMsg_WuYiGetScoreAward]: proto.Msg_ReceiveWuYiTaskStepRewardRsp;
  }
}
