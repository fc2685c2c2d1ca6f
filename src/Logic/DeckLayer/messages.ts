import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** A deck changes once the server has agreed, whichever screen asked for it. */
export default function listen(): void {
  Net.listen(Ptl.ChangeDecksRsp, async ({ result, deckIndex, deckItems }) => {
    const deck = Role.Instance.RoleData.decks[deckIndex];
    if (result !== proto.CommonErrorCode.Succeed || !deck) return;
    deck.deckItems = deckItems;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeTeamMessage);
    lobby()?.refreshDeckLayer();
  });

  Net.listen(Ptl.CopyDeckRsp, async ({ result, deckIndex, DeckData, lordData, talent }) => {
    const deck = Role.Instance.RoleData.decks[deckIndex];
    if (result !== proto.Msg_CopyDeckRsp.ErrorCode.Succeed || !deck) return;
    const own = (card: proto.FightCardData) =>
      Role.Instance.RoleItemAtrr.getItemByStaticID(card.staticId)?.id;
    // The deck may be somebody else's: a card that the player lacks leaves its place as it was.
    deck.deckItems = DeckData.flatMap((card, place) => own(card) ?? deck.deckItems[place] ?? []);
    if (lordData) deck.lord = own(lordData) ?? deck.lord;
    if (talent) deck.talent = talent;
    ShowTips("CopyTeamSuccess");

    Role.Instance.DeckIndex = deckIndex;
    const page = lobby()?.deck_script;
    if (page) page.selectTeam(deckIndex);
    else Net.request(Ptl.ChangeTeamIndexReq, { deckIndex });
  });
}
