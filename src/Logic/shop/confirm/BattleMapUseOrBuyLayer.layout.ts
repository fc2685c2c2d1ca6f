/*
 * Builds the popup's nodes and returns them under the field names that BattleMapUseOrBuyLayer
 * declares.
 */
import { addNode, Sprite } from "@/engine";
import { amount, button, heading, label, popup } from "@/kit";
import { BattleMapUseOrBuyLayer } from "./BattleMapUseOrBuyLayer";

export default popup(BattleMapUseOrBuyLayer, { title: "战场", size: [540, 640] }, (it, body) => {
  // All three buttons share this spot and this handler, so setMap has to leave just one of them
  // active.
  const place = { y: -240, width: 230, click: () => it.onClick() };
  return {
    mapIcon: addNode(body, { y: 95, width: 352, height: 256 }).add(Sprite),
    title: label(body, { ...heading, y: -72 }),
    exchangeNodetxtSureTips: label(body, { text: "确定更换为此皮肤？", y: -140 }).node,
    buyPrice: label(body, { ...amount, y: -140 }),
    okNode: button(body, "确 定", place).node,
    gotobuyNode: button(body, "前往购买", place).node,
    buyNode: button(body, "购 买", place).node,
  };
});
