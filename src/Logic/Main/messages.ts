import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export default function listen(): void {
  Net.listen(Ptl.PushOverBagGift, ({ bagGifts }) => {
    const known = bagGifts.filter(isKnownOverBagGift);
    if (known.length === 0) return;
    lobbyNews.pushOverBagGift = new proto.Msg_PushOverBagGift({ bagGifts: known });
    Net.pushLoaclMessage(LOCAL_MESSAGE.PushOverBagGift);
  });
}

/** The server may have offers that this client is too old for. */
export const isKnownOverBagGift = ({ overBagGiftId, conditionId }: proto.OverBagGift): boolean =>
  tab.Data.OverBagGiftTableByID.containsKey(overBagGiftId) &&
  tab.Data.OverBagGiftConditionTableByID.containsKey(conditionId);
