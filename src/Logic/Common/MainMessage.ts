/*
 * Collects the handler lists of the sibling modules and registers them with Net, along with one
 * local message and two engine events. A login runs init, which registers only the first time;
 * forgetAccount drops what belongs to a single account. Two values wait here between a server push
 * and whoever reads them: the free card choices and the leader flag. The alliance and offers
 * modules set them through MainMessage.Instance, so they and this module import each other. That
 * works because they touch the class only inside callbacks, once everything has loaded.
 */
import { APP_HIDDEN, events } from "@/engine";
import { AllianceJoinMsgManager } from "@/Logic/Alliance/AllianceJoinMsgManager";
import { ManagerAllianceInnerMsg } from "@/Logic/Alliance/ManagerAllianceInnerMsg";
import { ManagerChatFightMsg } from "@/Logic/Chat/ManagerChatFightMsg";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "@/Logic/Chat/ManagerPrivateChatMsg";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { reportWechatUser } from "@/Logic/Login/wechatName";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { ManagerNotice } from "@/Logic/Notices/ManagerNotice";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { ManagerQuestion } from "@/Logic/QuestionnaireSurvey/ManagerQuestion";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { USER_INFO_GRANTED } from "@/Update/wechatUser";
import { allianceHandlers } from "./MainMessage/alliance";
import { chatHandlers, expectUnsortedChats } from "./MainMessage/chat";
import { connectionHandlers } from "./MainMessage/connection";
import { coreHandlers } from "./MainMessage/cores";
import { deckHandlers } from "./MainMessage/decks";
import { friendHandlers } from "./MainMessage/friends";
import { invitationHandlers } from "./MainMessage/invitations";
import { itemHandlers } from "./MainMessage/items";
import { limitHandlers } from "./MainMessage/limits";
import { offerHandlers } from "./MainMessage/offers";
import { paymentHandlers } from "./MainMessage/payments";
import { playerHandlers } from "./MainMessage/player";
import { reportShare, sharingHandlers } from "./MainMessage/sharing";
import { taskHandlers } from "./MainMessage/tasks";
import { timeHandlers } from "./MainMessage/time";
import { tournamentHandlers } from "./MainMessage/tournament";

/**
 * Takes the server's messages that concern the player as a whole. It listens from the first login on,
 * before any screen does, so screens find the player's state up to date.
 */
export class MainMessage {
  private static instance: MainMessage | null = null;

  static get Instance(): MainMessage {
    MainMessage.instance ??= new MainMessage();
    return MainMessage.instance;
  }

  /** How many cards the player may still choose for free. */
  PushSelectCardBySelfTimeLeft = 0;
  /**
   * A flag and not a count: two changes of leader before it is read are one piece of news.
   */
  private isNewLeader = false;
  /**
   * Once true it stays true, so the registrations outlast a change of account.
   */
  private isListening = false;

  /** At every login. */
  init(): void {
    // These three steps stand before the guard because each login needs them, not just the first.
    // This one makes the chat module sort the next batch of messages again.
    expectUnsortedChats();
    ManagerNotice.getInstance().init();
    ManagerQuestion.getInstance().loadQuestionRedDotTip();
    // A second login ends here, so no handler is registered twice.
    if (this.isListening) return;
    this.isListening = true;
    const handlers = [
      ...connectionHandlers,
      ...playerHandlers,
      ...itemHandlers,
      ...deckHandlers,
      ...coreHandlers,
      ...paymentHandlers,
      ...timeHandlers,
      ...limitHandlers,
      ...taskHandlers,
      ...offerHandlers,
      ...sharingHandlers,
      ...allianceHandlers,
      ...invitationHandlers,
      ...friendHandlers,
      ...chatHandlers,
      ...tournamentHandlers,
    ];
    // Each entry pairs an id with a function that decodes the raw body itself, so this loop needs
    // to know nothing of the message types.
    for (const { id, take } of handlers) Net.listenProtocol(id, take, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWxShareResult, reportShare, this);
    events.on(USER_INFO_GRANTED, reportWechatUser, this);
    // The app can be hidden many times in one run. The handlers stay registered meanwhile, and
    // later messages reach these managers through getInstance again.
    events.on(APP_HIDDEN, this.saveStores, this);
  }

  private saveStores(): void {
    ManagerLocalChatMsg.getInstance().destroy();
    ManagerAllianceInnerMsg.getInstance().destroy();
    ManagerChatFightMsg.getInstance().destroyAllData();
    ManagerPrivateChatMsg.getInstance().destroy();
    ManagerNotice.getInstance().destroy();
  }

  /** What waits to be shown isn't meant for another account. */
  forgetAccount(): void {
    // The listeners are left alone: handlers that need the player look up Role.Instance when a
    // message comes, so they serve the next account too.
    this.PushSelectCardBySelfTimeLeft = 0;
    this.isNewLeader = false;
    lobbyNews.clear();
    collectCoreManager.clear();
    peakMatchManager.clear();
    AllianceJoinMsgManager.getInstance().clear();
    ManagerChatFightMsg.getInstance().destroyAllData();
  }

  /** Whether the player leads the alliance now and hasn't been told. */
  getPopAllianceLeaderReplace(): boolean {
    // Reading doesn't lower the flag. Whoever tells the player has to pass false to the setter, or
    // the next call answers true again.
    return this.isNewLeader;
  }

  setPopAllianceLeaderReplace(isNewLeader: boolean): void {
    this.isNewLeader = isNewLeader;
  }
}
