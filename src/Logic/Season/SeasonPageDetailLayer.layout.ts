/*
 * Puts the rules of the season road into a titled pop-up; after the title, the text alternates
 * between heading and paragraph, and new chapters should keep that order.
 */
import { popup } from "@/kit";
import { article } from "@/kit/article";
import { SeasonPageDetailLayer } from "./SeasonPageDetailLayer";

const rules = [
  "赛季之路",
  "一、奖杯",
  "排位对战获胜得奖杯，落败会丢掉一些。奖杯越多，段位越高。",
  "二、奖励",
  "到达路上的一格，就能领取那里的奖励。奖励按本赛季的最高奖杯数解锁，之后丢了奖杯也能领取。",
  "三、段位",
  "进入新的段位，会得到新英雄和一份礼物，宝箱也会更好。",
  "四、新赛季",
  "赛季结束时发放赛季奖励，然后大家重新出发。没有领取的奖励由邮件送达。",
] as const;

export default popup(SeasonPageDetailLayer, { title: "说明", size: [560, 640] }, (_, body) => {
  article(body, rules, { width: 500, height: 530, y: -18 });
  return {};
});
