import { operator } from "@/Update/operator";

import type { Page } from "./pages";
import { settings } from "./settings";
import { now } from "./time";

/* The notice board, as two files: clients fetch the notices only if the version has risen. */

/** The notices may change with each start. */
const Version = now();

const news = {
  title: "公告",
  content: [
    `<center><size=40><b>欢迎来到${operator.gameName}！</b></size>`,
    "各位召唤师，这里的英雄都是会打仗的积木：叠得越高，守得越牢。",
    "<size=30><color=#c0392b>最近更新</color></size>",
    "· 公会开张了：在“社交”里创建或加入一个公会，和伙伴们聊天、切磋。",
    "· 邮箱会替你保管奖励，记得去领取。",
    "· 表情可以自己搭配：卡组页的“外观”里有全部表情。",
    "<center><color=#7a5a3a>祝各位旗开得胜！</color>",
  ],
};

const maintenance = {
  title: "停服维护",
  content: [
    "<center><size=40><b>服务器维护中</b></size>",
    "我们正在维护服务器，暂时无法进入游戏。",
    "维护结束后会自动为你重新登录，请稍等片刻。",
    "<center><color=#7a5a3a>感谢你的耐心等待！</color>",
  ],
};

export const noticeVersion: Page = () => ({ Version });

/** For all channels. Without one, clients don't keep the notice. */
export const notices: Page = () => ({
  MiddleNotice: { ...(settings.maintenance ? maintenance : news), channel: 0 },
});
