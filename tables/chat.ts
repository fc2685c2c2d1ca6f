import type { Rows } from ".";

export default {
  EmojiTable: [
    { ID: 1, Name: "你好", SpineID: 22001, StaticIcon: "emote/hello", SoundKey: "Emote_hello" },
    { ID: 2, Name: "加油", SpineID: 22002, StaticIcon: "emote/cheer", SoundKey: "Emote_cheer" },
    {
      ID: 3,
      Name: "惊讶",
      SpineID: 22003,
      StaticIcon: "emote/surprise",
      SoundKey: "Emote_surprise",
    },
    { ID: 4, Name: "哭泣", SpineID: 22004, StaticIcon: "emote/cry", SoundKey: "Emote_cry" },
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
  SpineTable: [
    { ID: 22001, Url: "spine/emote/hello", ScaleX: 1, ScaleY: 1 },
    { ID: 22002, Url: "spine/emote/cheer", ScaleX: 1, ScaleY: 1 },
    { ID: 22003, Url: "spine/emote/surprise", ScaleX: 1, ScaleY: 1 },
    { ID: 22004, Url: "spine/emote/cry", ScaleX: 1, ScaleY: 1 },
  ],
  TipsTable: {
    ChatMsgTextLimitLen: "消息太长了",
    ChatShareCardTitleTip: "标题太长了",
    AddFriendSuccess: "好友申请已发送",
    FriendCountMaxLimit: "好友数量已达上限",
    FriendInexistence: "没有找到这位玩家",
    AlreadyIsFriend: "你们已经是好友了",
    PleaseAddFriend: "先加为好友才能私聊",
  },
} satisfies Rows;
