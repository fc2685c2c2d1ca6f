/*
 * Lays out the question about an emote, with the idle emote and the played one on a common stage.
 */
import { addNode } from "@/engine";
import { inset, popup } from "@/kit";
import { BuyEmotionConfirm } from "./BuyEmotionConfirm";
import { buyButton, question } from "./question.part";

export default popup(BuyEmotionConfirm, { title: "购买", size: [540, 640] }, (it, body) => {
  // The stage takes the tap for a replay; a z of 1 puts the played emote in front.
  const stage = inset(body, { y: -30, width: 260, height: 260 });
  return {
    lbl_emotion_name: question(body, ["确定要购买", "商品吗？"]),
    node_emotion: stage,
    node_emotion_idle: addNode(stage),
    node_play_emotion: addNode(stage, { z: 1, scale: 1.5 }),
    lbl_cost: buyButton(body, "ItemIcon/diamond", () => it.onClickBuy()).cost,
  };
});
