/*
 * Adds the arena's entries to the shared `LocalPayload` interface by declaration merging, so that
 * the compiler knows what type of data belongs to each of these local messages.
 */
import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** The deck that is to defend. */
    [LOCAL_MESSAGE.LocalMsg_FightCardGroupNode_TeamIdx_Change]: number;
    [LOCAL_MESSAGE.LocalMsg_ArenaContestFightLogRsp]: proto.Msg_ArenaContestFightLogRsp;
    [LOCAL_MESSAGE.LocalMsg_ArenaContestRankRsp]: proto.Msg_ArenaContestRankRsp;
    [LOCAL_MESSAGE.LocalMsg_ArenaContest_ShopInfo_Back]: proto.Msg_ArenaContestShopInfoRsp;
  }
}
