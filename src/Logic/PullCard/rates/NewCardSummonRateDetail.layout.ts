/*
 * Gives the popup of summon rates a set of rules that promises a hero for 30 pulls.
 */
import { popup } from "@/kit";
import { RateDetailPopLayer } from "./RateDetailPopLayer";
import { summonRates } from "./summonRates.part";

const rules = [
  "1. 玩家可花费钻石召唤英雄，10连召唤九折优惠！",
  "2. 10连召唤必得金色英雄！",
  "3. 30连抽必得当期限时英雄。",
  "4. 召唤掉落概率如下（含保底）：",
];

export default popup(RateDetailPopLayer, { title: "概率说明", size: [580, 820] }, (_, body) =>
  summonRates(body, rules),
);
