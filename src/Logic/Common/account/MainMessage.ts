import { APP_HIDDEN, events } from "@/engine";
import {
  DefaultEnterPageType,
  FightFromWhichLayer,
} from "@/Logic/Alliance/AllianceCommonInterface";
import { ManagerAllianceInnerMsg } from "@/Logic/Alliance/ManagerAllianceInnerMsg";
import { ManagerChatFightMsg } from "@/Logic/Chat/ManagerChatFightMsg";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "@/Logic/Chat/ManagerPrivateChatMsg";
import { expectUnsortedChats } from "@/Logic/Chat/messages";
import { dropPending } from "@/Logic/Friend/pendingInvitation";
import { LoginData } from "@/Logic/Login/LoginData";
import { reportWechatUser } from "@/Logic/Login/wechatName";
import { ManagerNotice } from "@/Logic/Notices/ManagerNotice";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { USER_INFO_GRANTED } from "@/Update/wechatUser";
import { ofAccount, ofDevice } from "./account";
import { Native2JsInterface, TarnUserExtraData } from "./Native2JsInterface";
import { Role, type RoleRecord } from "./Role";

/**
 * What every feature's `messages.ts` exports: it listens to what the server sends by itself, or
 * answers to more than one screen.
 */
type Listen = () => void;

const everyFeature = import.meta.glob<Listen>("/src/Logic/**/messages.ts", {
  import: "default",
  eager: true,
});

/** They listen from the first login on, before any screen does, so screens find all up to date. */
const listenOnce = ofDevice(() => {
  const device = {};
  for (const listen of Object.values(everyFeature)) listen();
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWxShareResult, reportShare, device);
  events.on(USER_INFO_GRANTED, reportWechatUser, device);
  events.on(APP_HIDDEN, saveStores, device);
  Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, saveStores, device);
  return device;
});

/** What a login sets off, and what the server tells of the player as a whole. */
export class MainMessage {
  private static readonly current = ofAccount(() => new MainMessage());

  static get Instance(): MainMessage {
    return MainMessage.current();
  }

  /** How many cards the player may still choose for free. */
  PushSelectCardBySelfTimeLeft = 0;
  private isNewLeader = false;

  /** At every login. */
  init(): void {
    listenOnce();
    expectUnsortedChats();
    ManagerAllianceInnerMsg.getInstance().dropRequests();
    ManagerChatFightMsg.getInstance().dropOpen();
    dropPending();
    ManagerNotice.getInstance().init();
    FightFromWhichLayer.getInstance().DefaultEnterPageState = DefaultEnterPageType.FightType;
    LoginData.Instance.clue_token = Role.Instance.RoleData.tiktokToken;
    tellApp(Role.Instance.RoleData);
  }

  /** Whether the player leads the alliance now and hasn't been told. */
  getPopAllianceLeaderReplace(): boolean {
    return this.isNewLeader;
  }

  setPopAllianceLeaderReplace(isNewLeader: boolean): void {
    this.isNewLeader = isNewLeader;
  }
}

function saveStores(): void {
  ManagerLocalChatMsg.getInstance().destroy();
  ManagerAllianceInnerMsg.getInstance().destroy();
  ManagerPrivateChatMsg.getInstance().destroy();
  ManagerNotice.getInstance().destroy();
}

/** The app has shared something through WeChat; 0: it went well. */
function reportShare(code: number): void {
  Native2JsInterface.getInstance().ReportedShare(code === 0);
}

/** The app on a phone passes it on to the publisher. */
function tellApp({ id, name, level }: RoleRecord): void {
  const app = Native2JsInterface.getInstance();
  app.setRoleName(name);
  app.setRoleID(id);
  app.setRoleLevel(level);
  if (LoginData.Instance.tarn_step !== 2) return;
  app.submitExtendData(TarnUserExtraData.TYPE_CREATE_ROLE);
  LoginData.Instance.tarn_step = 3;
}
