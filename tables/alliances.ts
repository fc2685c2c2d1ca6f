/*
 * Supplies the fixed data for alliances: how they grow, who may join, what their messages say and
 * what members can hand in. Part of it is computed from short lists, where the position in the
 * list becomes the level or the ID, so the order of those lists is data too. The rest is written
 * out and keyed by enum members or by tip names. Everything ends up in one object of tables, which
 * `satisfies Rows` checks without widening its inferred type.
 */
import { proto } from "@/Protocol/client_protocol";
import { HelpTitleName, ItemQuality, ItemType } from "@/Table/enums";
import type { Rows } from ".";

/**
 * The rows below are keyed by the protocol's own message numbers, so a text is found by the type
 * of the message that arrived. A message type without a row there has no text in this table.
 */
const {
  JoinAllianceMsg,
  AllianceSetPostRankMsg,
  AllianceExpelMsg,
  ExitAllianceMsg,
  CreateAllianceMsg,
  AllianceLevelUp,
  AllianceHotSpring_MemberGetBox,
} = proto.GlobalMessageType;

/** The experience at which each level begins. */
const levels = [0, 1000, 2500, 5000, 9000, 15000, 23000, 33000, 46000, 62000];

/**
 * Levels come from the index: level 1 begins at 0 experience with 12 members and a daily limit of
 * 300, level 10 at 62000 with 30 members and 1200. The thresholds must stay ascending, and a new
 * one at the end adds a level by itself. Join conditions are numbered 0 to 2 and badges 0 to 29 in
 * the same way, so inserting an entry in the middle renumbers those after it. `%s` in a text is a
 * placeholder and has to survive any rewording.
 */
export default {
  AllianceLevelTable: levels.map((Exp, i) => ({
    Level: i + 1,
    Exp,
    MemberCount: 12 + 2 * i,
    DailyExpTopLimit: 300 + 100 * i,
    DailyMedalTopLimit: 200,
  })),
  /** What happened to whoever is named before, by the kind of message. */
  AllianceInnerMsgTable: [
    { MsgType: JoinAllianceMsg, DecText: "玩家已加入公会" },
    { MsgType: AllianceSetPostRankMsg, DecText: "变更为" },
    { MsgType: AllianceExpelMsg, DecText: "玩家已被驱逐出公会" },
    { MsgType: ExitAllianceMsg, DecText: "已退出公会" },
    { MsgType: CreateAllianceMsg, DecText: "创建公会成功" },
    { MsgType: AllianceLevelUp, DecText: "恭喜大家,公会已升至%s级" },
    { MsgType: AllianceHotSpring_MemberGetBox, DecText: "领取了樱花宝箱" },
  ],
  AllianceJoinConditonTable: ["自由加入", "确认后加入", "非公开"].map((JoinConditionDes, ID) => ({
    ID,
    JoinConditionDes,
  })),
  /** Cups that an alliance can ask for. */
  AllianceJoinMinScoreTable: [
    0, 200, 400, 700, 1000, 1300, 1700, 2000, 2300, 2700, 3100, 3500, 4000,
  ].map((MinSeasonScore) => ({ MinSeasonScore })),
  /** Badges that an alliance can take. */
  AllianceIconTable: Array.from({ length: 30 }, (_, ID) => ({
    ID,
    IconPath: `alliance/badge/${ID}`,
  })),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_AllianceHelp,
      Title: "公会规则",
      Content: [
        "1. 成员捐献可为公会增加经验，每日增加的经验有上限",
        "2. 公会经验足够时自动升级，等级越高，成员上限越高",
        "3. 各等级的成员上限：",
      ],
    },
  ],
  /** What any member can hand in for the alliance's study. */
  ItemTable: [
    {
      ID: 201,
      Name: "研究手稿",
      Icon: "ItemIcon/study_notes",
      Desc: "研究首领时使用，对每位首领都有效",
      Type: ItemType.ItemType_AllianceStudyBoss,
    },
    {
      ID: 202,
      Name: "研究卷轴",
      Icon: "ItemIcon/study_scroll",
      Desc: "研究首领时使用，对每位首领都有效",
      Type: ItemType.ItemType_AllianceStudyBoss,
      Quality: ItemQuality.ItemQuality_Blue,
    },
    {
      ID: 203,
      Name: "研究典籍",
      Icon: "ItemIcon/study_book",
      Desc: "研究首领时使用，对每位首领都有效",
      Type: ItemType.ItemType_AllianceStudyBoss,
      Quality: ItemQuality.ItemQuality_Violet,
    },
  ],
  TipsTable: {
    NoAllianceTip: "请先加入公会",
    AlreadyHaveAlliance: "您已加入公会",
    AllianceMemberAlreadyFull: "公会成员已满",
    SeasonScoreNotEnough: "您的奖杯未达到入会要求",
    AlreadySendJoinAlliance: "您已提交申请，请耐心等待",
    AllianceInfoError: "公会信息获取失败",
    Alliance_Refresh_tip: "请%s秒后再刷新",
    Alliance_Search_None: "没有找到符合条件的公会",
    Alliance_Create_Over_500: "奖杯达到500后才能创建公会",
    AllianceNameIsInValid: "请输入公会名称",
    AllianceIntroIsInValid: "请输入公会宣言",
    CreateAllianceSuccess: "公会创建成功",
    ExitAllianceSuccess: "您已退出公会",
    NoHaveApplyInfo: "暂无入会申请",
    AllianceApplyDealed: "该申请已被处理",
    AllianceApplyPastdue: "该申请已过期",
    NoModifyAlliancePermission: "您没有修改公会信息的权限",
    ForbidModifyAllianceInfo: "暂时不能修改公会信息",
    ModifyAllianceSuccess: "公会信息修改成功",
    PermissionDeniedAppoint: "您没有任命成员的权限",
    PermissionDeniedExpelPerson: "您没有移出成员的权限",
    InexistenceAllianceMember: "该玩家已不在公会中",
    ExpelSuccess: "已将该成员移出公会",
    Msg_AllianceHotspringBoxRsp_BoxCountNoAvail: "宝箱已被领完",
  },
} satisfies Rows;
