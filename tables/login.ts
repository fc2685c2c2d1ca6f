/*
 * Holds the servers a player can log in to, the words for failed logins and refused names, and the
 * titles of shared cards.
 */
import type { Rows } from ".";

/**
 * Spread into both server rows, so a change here reaches both. The paths name no host.
 */
const addresses = {
  Address: "/login",
  NoticeVerAddr: "/ServerConfig/noticeVersion.json",
  NoticeAddr: "/ServerConfig/notices.json",
};

/**
 * The servers differ just in id, name and `SvcGroup`.
 */
export default {
  ServerlistTable: [
    { ID: 1, Name: "本地服务器", SvcGroup: "local", ...addresses },
    // Installed apps always log in here.
    { ID: 5002, Name: "正式服务器", SvcGroup: "release", ...addresses },
  ],
  TipsTable: {
    NeedAccount: "请输入账号",
    InputNameTip: "请输入姓名",
    InputIDTip: "请输入身份证号码",
    LoginConnErr: "登录失败，请检查账号、密码和网络",
    BannedTemporarily: "账号已在其他设备登录，请重新打开游戏",
    ChangeNameError1: "名字中含有不可用的字符",
    ChangeNameError2: "名字太长或太短",
    ChangeNameError3: "这个名字已经有人用了",
    OnlyChOrEngOrNum: "名字只能使用汉字、字母和数字",
    OpenConditionOfRankLv: "达到第一个段位后开放",
    HaveSensitiveWord: "内容含有敏感词或不能使用的字符，请修改",
    WechatLoginFailed: "微信登录失败，请稍后再试",
  },
  // Without pictures of its own a card shows the player's screen.
  WeChatShareConfigTable: [
    {
      Title: [
        "叠起你的英雄塔，守住最后的防线！",
        "三合一，再合一，下一个传说英雄就是你的",
        "怪物又来了，快来帮我守塔！",
      ],
    },
  ],
} satisfies Rows;
