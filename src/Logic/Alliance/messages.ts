/*
 * Connects the server's messages about alliances with the client's state. Handlers show a tip for
 * the result, change the player's role data and the cached alliance, set the red dots and then
 * send local messages, on which the pages redraw. Coming in always runs through enter and going
 * away through leave, so that role data, cache and marks change together. The cache may be empty
 * at any time, and the handlers that patch it check for that.
 */
import type { TipKey } from "@/generated/tips";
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
import { MainMessage } from "@/Logic/Common/account/MainMessage";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { JoinType } from "./alliance.rules";

const { AlliancePositionType_Leader, AlliancePositionType_Member } = tab.AlliancePositionType;

const Created = proto.Msg_CreateAllianceRsp.ErrorCode;
const Joined = proto.Msg_JoinAllianceRsp.ErrorCode;
const Dealt = proto.Msg_DealAllianceJoinRsp.ErrorCode;
const Appointed = proto.Msg_AllianceSetPostRankRsp.ErrorCode;
const Expelled = proto.Msg_ExpelMemberRsp.ErrorCode;
const Modified = proto.Msg_ModifyAllianceInfoRsp.ErrorCode;
const Renamed = proto.Msg_ModifyAllianceNameRsp.ErrorCode;

/**
 * Result codes without an entry stay silent in showTip, as most successes do here. The satisfies
 * clause checks each text against the known tips but keeps the exact keys.
 */
const tips = {
  creating: {
    [Created.HaveAlliance]: "AlreadyHaveAlliance",
    [Created.MoneyNotEnough]: "DiamondNotEnough",
    [Created.AllianceInfoIncomplete]: "HaveSensitiveWord",
    [Created.SensitiveWordError]: "HaveSensitiveWord",
  },
  joining: {
    [Joined.HaveAlliance]: "AlreadyHaveAlliance",
    [Joined.MemberFull]: "AllianceMemberAlreadyFull",
    [Joined.SeasonScoreNotEnough]: "SeasonScoreNotEnough",
  },
  dealing: {
    [Dealt.Failed]: "AllianceMemberAlreadyFull",
    [Dealt.AlreadyDealed]: "AllianceApplyDealed",
    [Dealt.PastDue]: "AllianceApplyPastdue",
  },
  appointing: {
    [Appointed.Inexistence]: "InexistenceAllianceMember",
    [Appointed.PermissionDenied]: "PermissionDeniedAppoint",
  },
  expelling: {
    [Expelled.Succeed]: "ExpelSuccess",
    [Expelled.Inexistence]: "InexistenceAllianceMember",
    [Expelled.PermissionDenied]: "PermissionDeniedExpelPerson",
  },
  modifying: {
    [Modified.Succeed]: "ModifyAllianceSuccess",
    [Modified.NoAuth]: "NoModifyAlliancePermission",
    [Modified.SensitiveWordError]: "HaveSensitiveWord",
    [Modified.ModifyLimit]: "ForbidModifyAllianceInfo",
  },
  renaming: {
    [Renamed.NoAuth]: "NoModifyAlliancePermission",
    [Renamed.SensitiveWordError]: "HaveSensitiveWord",
    [Renamed.MoneyNotEnough]: "DiamondNotEnough",
  },
} satisfies Record<string, Record<number, TipKey>>;

/** What they tell changes the list of members, too. */
const changesOfMembers: readonly proto.GlobalMessageType[] = [
  proto.GlobalMessageType.JoinAllianceMsg,
  proto.GlobalMessageType.ExitAllianceMsg,
  proto.GlobalMessageType.AllianceExpelMsg,
  proto.GlobalMessageType.AllianceSetPostRankMsg,
];

/**
 * Looked up at each use, so that no handler keeps an instance for itself.
 */
const cache = () => AllianceDataCacheManager.getInstance();

export default function listen(): void {
  listenToMembership();
  listenToOfficers();

  Net.listen(Ptl.QueryAllianceInfoRsp, ({ allianceInfo }) => {
    if (!allianceInfo) ShowTips("AllianceInfoError");
    // The rest is skipped as well when the cache doesn't accept the answer.
    if (!allianceInfo || !cache().take(allianceInfo)) return;
    checkRedDotOfApplyList(allianceInfo.applyInfo.length);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ApplyInfo);
  });

  Net.listen(Ptl.AllianceMsgPush, ({ msg }) => {
    // The push isn't used to patch the list; the alliance is asked for afresh instead.
    if (changesOfMembers.includes(msg.msgType)) cache().query();
  });

  Net.listen(Ptl.PushAllianceLevelUp, ({ level, exp }) => {
    const { allianceInfo } = cache();
    if (!allianceInfo) return;
    // Compared before the new level is written, since afterwards both would be equal. A push that
    // raises only the experience gives no tip.
    if (level !== allianceInfo.baseInfo.level) ShowTips("Alliance_Level_Change");
    Object.assign(allianceInfo.baseInfo, { level, exp });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_Alliance_Exp_Level);
  });

  // Recommendations and search results share one list, so the later answer replaces the earlier
  // one.
  for (const answer of [Ptl.RecommendAllianceRsp, Ptl.SearchAllianceRsp] as const)
    Net.listen(answer, ({ allianceInfo }) => cache().setAllianceInfoList(allianceInfo));

  Net.listen(Ptl.PushJoinOrExpelAllianceMsg, ({ iconIdx, name, type }) => {
    AllianceJoinMsgManager.getInstance().saveMsg(iconIdx, name, type);
  });
}

/** The player comes into an alliance, rises in it, and is sent away. */
function listenToMembership(): void {
  Net.listen(Ptl.SyncRoleAllianceData, ({ allianceData }) => {
    setRoleAllianceData2(allianceData);
    // Comes after the new data, so that the check for officers sees it.
    leaveOffice();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateMainPageAllianceName);
  });
  // The player may have risen meanwhile, or be gone. The lobby asks for all else.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => {
    leaveOffice();
    // An alliance in the cache of a player who belongs to none means that the news of leaving was
    // lost with the connection. This does what the push or the answer would have done.
    if (cache().allianceInfo && !Role.Instance.isInAlliance) leave();
  });

  Net.listen(Ptl.CreateAllianceRsp, ({ result, allianceInfo }) => {
    showTip(tips.creating, result);
    // Whoever founds an alliance leads it; the rank is passed on because the handler sets it
    // itself.
    if (result === Created.Succeed) enter(allianceInfo, AlliancePositionType_Leader);
  });

  Net.listen(Ptl.JoinAllianceRsp, ({ result, allianceInfo }) => {
    showTip(tips.joining, result);
    // Failed has no entry among the tips, as its text comes from a table.
    if (result === Joined.Failed) tellOfClosedDoor();
    // All refusals end here, Failed included, so that only success reaches enter.
    if (result !== Joined.Succeed) return cache().takeBackRequest();
    enter(allianceInfo, AlliancePositionType_Member);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Join_Alliance_Success);
  });

  Net.listen(Ptl.QuitAllianceRsp, ({ result }) => {
    if (result !== proto.CommonErrorCode.Succeed) return;
    ShowTips("ExitAllianceSuccess");
    // The same steps follow for the expelled and for those who find out on reconnecting; only the
    // tip belongs to quitting.
    leave();
  });

  Net.listen(Ptl.PushAllianceExpelMember, () => {
    FightFromWhichLayer.getInstance().DefaultEnterPageState = DefaultEnterPageType.FightType;
    leave();
  });

  Net.listen(Ptl.PushAllianceLeaderChange, () => {
    // Merely notes that the notice is due; the alliance's data stays as it is.
    MainMessage.Instance.setPopAllianceLeaderReplace(true);
  });
}

/** Applications no longer concern who is no officer any more. */
function leaveOffice(): void {
  // Officers keep their mark. For a player who never was one, putting it out changes nothing.
  if (!cache().checkIsLeaderOrDeputyLeader()) checkRedDotOfApplyList(0);
}

function leave(): void {
  // Cleared before the messages, so that the listeners already see a player without an alliance.
  clearSelfAllianceInfo();
  ReddotManager.getInstance().CleanAllianceRedTip();
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyExitAllianceInfo);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateMainPageAllianceName);
}

function tellOfClosedDoor(): void {
  const condition = tab.Data.AllianceJoinConditonTableByID.getValue(JoinType.Closed);
  // Without a row for closed alliances, nothing is said.
  if (condition) ShowTipsOfCustomString(condition.JoinConditionDes);
}

function enter(info: proto.AllianceInfo | null | undefined, post: tab.AlliancePositionType): void {
  // A success without details leaves everything unchanged here.
  if (!info) return;
  // The rank comes from the caller, since only the alliance's base info is passed on in the next
  // line. The local messages wait until role data and cache are both filled.
  Role.Instance.RoleData.allianceData.PostRank = post;
  setRoleAllianceData(info.baseInfo);
  cache().take(info);
  // Those that were offered or found before: a later search begins without.
  cache().setAllianceInfoList([]);
  cache().askForNews();
  // Of asking for cards.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceSupportCD);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateMainPageAllianceName);
}

/** What the leader and the deputies decide. */
function listenToOfficers(): void {
  Net.listen(Ptl.PushAllianceApplyMessage, ({ applyList, haveMessage }) => {
    const { allianceInfo } = cache();
    if (allianceInfo) allianceInfo.applyInfo = applyList;
    // The mark follows the server's flag and not the length of the list, and it is set even when
    // no alliance is cached.
    ReddotManager.getInstance().UpdateRedDot(RedDotType.AllianceApplyInfo, haveMessage);
  });

  Net.listen(Ptl.DealAllianceJoinRsp, ({ result, roleID, applyInfo, memberInfo }) => {
    const { allianceInfo, applicants } = cache();
    // Shown before the check of the cache, so the officer hears of a refusal in any case.
    showTip(tips.dealing, result);
    if (!allianceInfo) return;
    const name = applicants.get(roleID);
    // Whether the applicant was let in is read from the new list of members: who is on it was
    // accepted, who isn't was turned down.
    const isMember = memberInfo.some((one) => one.roleID === roleID);
    // The name comes from the remembered applicants; without it no decision is announced, but the
    // lists are still updated.
    if (result === Dealt.Succeed && name) tellDecision(name, isMember);
    // Done for failures, too: if another officer was quicker, the lists in the answer replace the
    // outdated ones.
    Object.assign(allianceInfo, { applyInfo, memberInfo });
    checkRedDotOfApplyList(applyInfo.length);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ApplyInfo);
  });

  // No rank is changed here; the push about a new post makes the cache ask for the members again.
  Net.listen(Ptl.AllianceSetPostRankRsp, ({ result }) => showTip(tips.appointing, result));

  Net.listen(Ptl.ModifyAllianceInfoRsp, ({ result, baseInfo }) => {
    showTip(tips.modifying, result);
    const { allianceInfo } = cache();
    if (result !== Modified.Succeed || !baseInfo) return;
    // The role data holds its own copy of the name, which has to change along with the cache.
    Role.Instance.RoleData.allianceData.allianceName = baseInfo.name;
    if (allianceInfo) allianceInfo.baseInfo = baseInfo;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceBaseInfo, baseInfo);
  });

  Net.listen(Ptl.ModifyAllianceNameRsp, ({ result, name }) => {
    showTip(tips.renaming, result);
    const { allianceInfo } = cache();
    if (result !== Renamed.Succeed || !allianceInfo) return;
    // Changes just the name within the base info, whereas ModifyAllianceInfoRsp replaces all of
    // it.
    allianceInfo.baseInfo.name = name;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Alliance_ChangeName);
  });

  Net.listen(Ptl.ExpelMemberRsp, ({ result, memberUUID }) => {
    showTip(tips.expelling, result);
    const { allianceInfo } = cache();
    if (!allianceInfo || result !== Expelled.Succeed) return;
    const { memberInfo } = allianceInfo;
    // The expelled member goes at once, without waiting for a fresh list. filter builds a new
    // array, so one handed out earlier keeps its content.
    allianceInfo.memberInfo = memberInfo.filter(({ roleID }) => roleID !== memberUUID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ApplyInfo);
  });
}

function tellDecision(name: string, mayJoin: boolean): void {
  const { PlayerText, ApplyJoinAllianceText, RefuseJoinAllianceText, ApplyText } =
    tab.Data.GetKeyValue_ConfigTable();
  // The two sentences are built differently: the name follows PlayerText on acceptance and
  // RefuseJoinAllianceText on refusal.
  ShowTipsOfCustomString(
    mayJoin ? PlayerText + name + ApplyJoinAllianceText : RefuseJoinAllianceText + name + ApplyText,
  );
}

function showTip(texts: Readonly<Record<number, TipKey>>, result: number): void {
  // A code that isn't in the table gives undefined and therefore no tip.
  const tip = texts[result];
  if (tip) ShowTips(tip);
}
