/*
 * Applies the server's answers about decks to the player's role and then tells the screens.
 * Requests are sent elsewhere; listen() registers one handler for each kind of answer. The
 * handlers that change a deck first check the result and that the deck exists, then write to
 * RoleData, and only then announce the change, since screens that refresh read the role again.
 */
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { chooseDeck, forgetChoices, settleChoice } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { EXTRA_MSG, Net } from "@/Protocol/Net";

/** A deck changes once the server has agreed, whichever screen asked for it. */
export default function listen(): void {
  // Any result but Succeed settles the choice as refused. Waiting goes away in both cases, or a
  // refusal would leave it up.
  Net.listen(Ptl.ChangeTeamIndexRsp, ({ result }) => {
    Waiting.Hide(WaitingTag.ChangeTeamIndex);
    settleChoice(result === proto.Msg_ChangeTeamIndexRsp.ErrorCode.Succeed);
  });
  // A choice whose answer was lost with the old line would otherwise stay pending after the new
  // connection.
  Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, forgetChoices);

  Net.listen(Ptl.SetLordRsp, ({ result, lord }) => {
    // The lord goes to the deck in use when the answer arrives.
    const deck = Role.Instance.RoleData.decks[Role.Instance.DeckIndex];
    if (result === proto.CommonErrorCode.Failed) ShowTips("SwitchDevilError");
    if (result !== proto.CommonErrorCode.Succeed || !deck) return;
    deck.lord = lord;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshDevilInfo);
  });

  Net.listen(Ptl.ChangeDecksRsp, ({ result, deckIndex, deckItems }) => {
    const deck = Role.Instance.RoleData.decks[deckIndex];
    if (result !== proto.CommonErrorCode.Succeed || !deck) return;
    deck.deckItems = deckItems;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeTeamMessage);
    lobby()?.refreshDeckLayer();
  });

  // The waiting time is kept only after a success in the world channel; for other channels cd is
  // ignored.
  Net.listen(Ptl.ChatSendShareCardsRsp, ({ result, channel, cd }) => {
    const { Succeed, CD } = proto.Msg_ChatSendShareCardsRsp.ErrorCode;
    if (result === CD) ShowTips("ChatCD");
    if (result !== Succeed) return;
    ShowTips("ChatShareCardSuccessTip");
    if (channel === proto.ChatChannelType.WorldChannel)
      ManagerLocalChatMsg.getInstance().ChatCD = cd;
  });

  Net.listen(Ptl.CopyDeckRsp, ({ result, deckIndex, DeckData, lordData, talent }) => {
    const deck = Role.Instance.RoleData.decks[deckIndex];
    if (result !== proto.Msg_CopyDeckRsp.ErrorCode.Succeed || !deck) return;
    // Gives the id of the player's own item of the same kind, or undefined. Where the old deck has
    // nothing at that place either, flatMap drops the entry: with [a, b] in the deck and three
    // copied cards of which only the first is owned, as x, the result is [x, b].
    const own = (card: proto.FightCardData) =>
      Role.Instance.RoleItemAtrr.getItemByStaticID(card.staticId)?.id;
    // The deck may be somebody else's: a card that the player lacks leaves its place as it was.
    deck.deckItems = DeckData.flatMap((card, place) => own(card) ?? deck.deckItems[place] ?? []);
    if (lordData) deck.lord = own(lordData) ?? deck.lord;
    if (talent) deck.talent = talent;
    ShowTips("CopyTeamSuccess");

    chooseDeck(deckIndex);
    lobby()?.refreshDeckLayer();
  });
}
