import type { Rows } from ".";

export default {
  ServerlistTable: [
    { ID: 1, Name: "本地服务器", SvcGroup: "local", Address: "/login" },
    // Installed apps always log in here.
    { ID: 5002, Name: "正式服务器", SvcGroup: "release", Address: "/login" },
  ],
  TipsTable: {
    LoginConnErr: "连接服务器失败，请稍后再试",
    BannedTemporarily: "您已被暂时禁止登录",
    ChangeNameError1: "名字中含有不可用的字符",
    HaveSensitiveWord: "内容含有敏感词，请修改",
  },
} satisfies Rows;
