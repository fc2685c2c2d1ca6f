import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    [LOCAL_MESSAGE.LocalMsg_ShowChallengeToFight]: proto.ChallengeInfo;
    /** The id of an owned card. */
    [LOCAL_MESSAGE.LocalMsg_ChallengeDeck_onSelectCard]: string;
    /** The id of the owned lord that leads the deck from now on. */
    [LOCAL_MESSAGE.LocalMsg_ChallengeRefreshDevilInfo]: string;
  }
}
