import { proto } from "@/Protocol/client_protocol";
import type { Rows } from ".";

/**
 * Taken from the protocol's enum, so the rows follow if its numbers change.
 */
const { MemberEmotionMsg, AlliancePvpInvitation, ShareSelfCardGroup } = proto.GlobalMessageType;

/**
 * Phrases are numbered from 1 by their order, so the first is 1 and the last 12. Add new ones at
 * the end: one put in between would shift the ids after it.
 */
export default {
  /** How the home page's chat line tells of what isn't text. */
  ChatBreviaryTable: [
    { MsgType: MemberEmotionMsg, Context: "[表情]" },
    { MsgType: AlliancePvpInvitation, Context: "[战斗邀请]" },
    { MsgType: ShareSelfCardGroup, Context: "[分享卡组]" },
  ],
  EmotionWordsTable: [
    "你好！",
    "祝你好运！",
    "打得不错！",
    "谢谢！",
    "看我的！",
    "好险啊！",
    "手滑了……",
    "首领来了！",
    "太厉害了！",
    "别着急嘛！",
    "承让承让！",
    "再来一局？",
  ].map((TextContent, i) => ({ ID: i + 1, TextContent })),
  TipsTable: {
    ChatCD: "说得太快了，请稍等片刻",
    UnSelectChatPrivateObj: "请先选择私聊对象",
    NoFriendOfChatTip: "对方不是你的好友，无法私聊",
    EmotionIDNotExist: "还没有获得这个表情",
    ChatMsgTextLimitLen: "消息太长了",
    ChatShareCardTitleTip: "标题太长了",
    ChatShareCardSuccessTip: "卡组分享成功",
    AddFriendSuccess: "好友申请已发送",
    FriendCountMaxLimit: "好友数量已达上限",
    FriendInexistence: "没有找到这位玩家",
    AlreadyIsFriend: "你们已经是好友了",
    PleaseAddFriend: "先加为好友才能私聊",
    FightInvitationOverTime: "邀请已失效",
    ChatFightAcceptNotEnough: "卡组中有卡牌低于邀请者要求的等级",
    RaidPveBossMatchTip: "恶魔战役",
    CooperationFightOpenTip: "合作模式尚未开启",
    CooperationFightNotEnough: "今日合作次数不足",
    HeZuoCishubuzu: "今日合作次数已用完",
    HaveBannedCard: "当前卡组含有合作模式禁用的卡牌",
    RaidPvebossNotOpen: "恶魔战役尚未开启",
    PveBossHeZuoCishubuzu: "今日战役次数已用完",
  },
} satisfies Rows;
