/*
 * Lays out the popup that explains the invitation rules as one article; nothing in it changes, so
 * no members are returned.
 */
import { article, popup } from "@/kit";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/**
 * The 500 and the 10 are plain text here, not read from the config table.
 */
const rules = [
  "邀请好友",
  "一、如何邀请",
  "点击邀请按钮，把游戏卡片分享给好友。好友通过卡片进入游戏并创建角色，就会出现在你的邀请名单里。",
  "二、阶段奖励",
  "好友的奖杯达到500后计入当前阶段。人数足够时即可领取奖励，并进入下一阶段。每个赛季最多计入10位好友，未领取的奖励在赛季结束后通过邮件发放。",
  "三、好友奖励",
  "每位计入的好友还会带来一份钻石，在邀请列表中领取。",
];

export default popup(PopLayer, { title: "活动说明", size: [580, 640] }, (_, body) => {
  article(body, rules, { width: 520, height: 510, y: -20 });
  return {};
});
