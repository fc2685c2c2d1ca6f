/*
 * Gives the same popup a set of rules that grants boxes of choice after 25 and 50 summons.
 */
import { popup } from "@/kit";
import { RateDetailPopLayer } from "./RateDetailPopLayer";
import { summonRates } from "./summonRates.part";

const rules = [
  "1. 玩家可花费钻石召唤英雄，10连召唤九折优惠！",
  "2. 10连召唤必得金色英雄！",
  "3. 累计召唤25次获得1个紫卡自选宝箱。",
  "3. 累计召唤50次获得1个金卡自选宝箱。",
  "4. 召唤掉落概率如下（含保底）：",
];

export default popup(RateDetailPopLayer, { title: "概率说明", size: [580, 820] }, (_, body) =>
  summonRates(body, rules),
);
