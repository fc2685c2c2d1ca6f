import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_WorldBossCompass_Lottery_Success]: proto.Msg_WorldBossCompassLotteryRsp;
    /** The number of the wheel's place that lights up; -1 for none. */
    [LOCAL_MESSAGE.LocalMsg_WorldBossCompass_SelectItem]: number;
  }
}
