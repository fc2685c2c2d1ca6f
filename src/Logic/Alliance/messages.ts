import {
  checkRedDotOfApplyList,
  clearSelfAllianceInfo,
  DefaultEnterPageType,
  FightFromWhichLayer,
  setRoleAllianceData,
  setRoleAllianceData2,
} from "@/Logic/Alliance/AllianceCommonInterface";
import { AllianceDataCacheManager } from "@/Logic/Alliance/AllianceDataCacheManager";
import { AllianceJoinMsgManager } from "@/Logic/Alliance/AllianceJoinMsgManager";
import { MainMessage } from "@/Logic/Common/MainMessage";
import { RedDotType, ReddotManager } from "@/Logic/Common/ReddotManager";
import { Role } from "@/Logic/Common/Role";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export default function listen(): void {
  Net.listen(Ptl.SyncRoleAllianceData, ({ allianceData }) => setRoleAllianceData2(allianceData));

  Net.listen(Ptl.JoinAllianceRsp, ({ result, allianceInfo }) => {
    if (result !== proto.Msg_JoinAllianceRsp.ErrorCode.Succeed || !allianceInfo) return;
    const { AlliancePositionType_Member } = tab.AlliancePositionType;
    Role.Instance.RoleData.allianceData.PostRank = AlliancePositionType_Member;
    setRoleAllianceData(allianceInfo.baseInfo);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateMainPageAllianceName);
  });

  Net.listen(Ptl.QueryAllianceInfoRsp, ({ result, allianceInfo }) => {
    if (result === proto.CommonErrorCode.Succeed && allianceInfo)
      checkRedDotOfApplyList(allianceInfo.applyInfo.length);
  });

  Net.listen(Ptl.PushJoinOrExpelAllianceMsg, ({ iconIdx, name, type }) => {
    AllianceJoinMsgManager.getInstance().saveMsg(iconIdx, name, type);
  });

  Net.listen(Ptl.PushAllianceExpelMember, () => {
    clearSelfAllianceInfo();
    FightFromWhichLayer.getInstance().DefaultEnterPageState = DefaultEnterPageType.FightType;
    ReddotManager.getInstance().CleanAllianceRedTip();
  });

  Net.listen(Ptl.PushAllianceLeaderChange, () => {
    MainMessage.Instance.setPopAllianceLeaderReplace(true);
  });

  Net.listen(Ptl.PushAllianceApplyMessage, ({ applyList, haveMessage }) => {
    const { allianceInfo } = AllianceDataCacheManager.getInstance();
    if (allianceInfo) allianceInfo.applyInfo = applyList;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.AllianceApplyInfo, haveMessage);
  });

  Net.listen(Ptl.PushSupportInfo, ({ applicantID, donorName, cardID, curGainSupportCnt }) => {
    if (applicantID !== Role.Instance.ID) return;
    lobbyNews.allianceSupportPushMsgList.push({ donorName, cardID, curGainSupportCnt });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyDealSupportPushMsg);
  });
}
