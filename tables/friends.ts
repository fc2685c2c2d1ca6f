/*
 * Gives the texts about friend requests, invitations to fight and the limit on endless defence.
 */
import type { Rows } from ".";

export default {
  TipsTable: {
    /** Around a name. */
    AlreadyLetPlayer: "已添加",
    AlreadyAddFriends: "为好友",
    AlreadyRefusePlayer: "已拒绝",
    OfFriendRequest: "的好友申请",
    FriendFighting: "好友正在对战中",
    FriendAway: "好友已经离线",
    FriendRefusesFight: "好友拒绝了您的邀请",
    FightInvitationCancel: "对方已取消邀请",
    InfiniteDefenseCountOver: "无尽防守次数已用完",
  },
} satisfies Rows;
