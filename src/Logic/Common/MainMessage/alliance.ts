/*
 * Turns the server's alliance messages into changes of the cached alliance data, the red dots and
 * the news waiting for the lobby. The handlers don't ask which screen is open; they store what
 * came, and only the support message announces itself by a local message.
 */
import {
  clearSelfAllianceInfo,
  DefaultEnterPageType,
  FightFromWhichLayer,
  setRoleAllianceData2,
} from "@/Logic/Alliance/AllianceCommonInterface";
import { AllianceDataCacheManager } from "@/Logic/Alliance/AllianceDataCacheManager";
import { AllianceJoinMsgManager } from "@/Logic/Alliance/AllianceJoinMsgManager";
import { MainMessage } from "@/Logic/Common/MainMessage";
import { RedDotType, ReddotManager } from "@/Logic/Common/ReddotManager";
import { Role } from "@/Logic/Common/Role";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { on } from "./handler";

export const allianceHandlers = [
  on(Ptl.SyncRoleAllianceData, ({ allianceData }) => setRoleAllianceData2(allianceData)),

  on(Ptl.PushJoinOrExpelAllianceMsg, ({ iconIdx, name, type }) => {
    AllianceJoinMsgManager.getInstance().saveMsg(iconIdx, name, type);
  }),

  on(Ptl.PushAllianceExpelMember, () => {
    // The player's alliance data, the page entered by default and the red dots are reset together,
    // so none of them still refers to the alliance that was left.
    clearSelfAllianceInfo();
    FightFromWhichLayer.getInstance().DefaultEnterPageState = DefaultEnterPageType.FightType;
    ReddotManager.getInstance().CleanAllianceRedTip();
  }),

  on(Ptl.PushAllianceLeaderChange, () => {
    MainMessage.Instance.setPopAllianceLeaderReplace(true);
  }),

  on(Ptl.PushAllianceApplyMessage, ({ applyList, haveMessage }) => {
    const { allianceInfo } = AllianceDataCacheManager.getInstance();
    // The list is replaced as a whole, but only if alliance info is cached. The red dot follows
    // haveMessage in either case.
    if (allianceInfo) allianceInfo.applyInfo = applyList;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.AllianceApplyInfo, haveMessage);
  }),

  on(Ptl.PushSupportInfo, ({ applicantID, donorName, cardID, curGainSupportCnt }) => {
    // Only support for the player's own request is news; donations to other members end here.
    if (applicantID !== Role.Instance.ID) return;
    lobbyNews.allianceSupportPushMsgList.push({ donorName, cardID, curGainSupportCnt });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyDealSupportPushMsg);
  }),
];
