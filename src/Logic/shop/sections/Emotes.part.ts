/*
 * Builds the emote panel: a countdown, a shelf with three goods cells side by side, and a label
 * for the case that no emotes are on sale. The label starts hidden, and Emotes switches it on when
 * the list comes in empty.
 */
import { addPart, type Node } from "@/engine";
import { heading, label, row } from "@/kit";
import { emotionGoodsNode } from "@/Logic/EmotionStore/EmotionGoodsNode.part";
import { Emotes } from "./Emotes";
import { staysFor } from "./refresh.part";
import { sectionPanel, sectionPlace } from "./section.part";

export const emotes = (page: Node, help: (button: Node) => void): Emotes =>
  addPart(page, Emotes, sectionPlace("node_emotion_goods"), (_, root) => {
    const panel = sectionPanel(root, "英雄表情");
    const { time } = staysFor(panel, "更换倒计时:", help);
    const shelf = row(panel, { spacing: 10 });
    return {
      lbl_emotion_refresh_time: time,
      cells: Array.from({ length: 3 }, () => emotionGoodsNode(shelf)),
      node_emotion_goods_allBought: label(panel, {
        ...heading,
        text: "售卖表情已全部收集",
        active: false,
      }).node,
    };
  });
