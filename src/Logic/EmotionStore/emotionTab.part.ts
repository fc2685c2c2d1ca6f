/*
 * Builds the deck page's tab of emotes and hands its nodes to EmotionStoreLayer. The head holds
 * eight frames for the emotes in use and a count; the content below has one section for the other
 * owned emotes and one for those still missing. The same frame is used in the head and in rows of
 * four, which reach the layer as a prefab. A click on a frame goes to its own EmotionFrame, while
 * a touch that ends on the head's parent sends a local message that resets the emotes.
 */
import { addClips, addNode, addPart, Button, LayoutBox, type Node, prefab } from "@/engine";
import { amount, column, everywhere, inset, label, picture, redDot, remark } from "@/kit";
import { shake } from "@/kit/shake";
import { collectionSection, collectionSheet, TAB_WIDTH } from "@/Logic/DeckLayer/tabSheet.part";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { EmotionFrame } from "./EmotionFrame";
import { EmotionFrameGroup } from "./EmotionFrameGroup";
import { EmotionStoreLayer } from "./EmotionStoreLayer";

const CELL = { width: 143, height: 126 } as const;
/**
 * Also enters the head's height: 48 + 2 * (126 + 10) + 16 = 336, so a wider gap makes the head
 * taller too.
 */
const GAP = 10;
/** The emotes at hand, two rows below their title. */
const FIXED = 48 + 2 * (CELL.height + GAP) + 16;

const emotionFrame = (parent: Node): EmotionFrame =>
  addPart(parent, EmotionFrame, CELL, (it, root) => {
    inset(root, CELL);
    root.add(Button).onClick = () => it.onClickEmotion();
    return {
      idle: addNode(root, { scale: 0.8 }),
      preview: addNode(root, { z: 1, scale: 0.95 }),
      node_empty: picture(root, "cards/empty").node,
      node_red_dot: redDot(root, { x: 58, y: 50, z: 2, active: false }).node,
      shaking: addClips(root, { wait: shake }),
    };
  });

/**
 * Four frames and three gaps need 4 * 143 + 3 * 10 = 602 of the row's width.
 */
const group = prefab(EmotionFrameGroup, { width: TAB_WIDTH }, (_, root) => {
  root.add(LayoutBox).setStyle({ kind: "row", spacing: GAP, align: "left" });
  return { frames: [0, 1, 2, 3].map(() => emotionFrame(root)) };
});

/** The collection of emotes, on the deck page. */
export const emotionTab = (parent: Node): EmotionStoreLayer =>
  addPart(parent, EmotionStoreLayer, { edges: everywhere }, (_, root) => {
    const { head, content } = collectionSheet(root, "表情", { spacing: GAP, fixed: FIXED });
    // Touches beside the emotes.
    head.parent?.on("touch-end", () =>
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetEmotionState),
    );
    const top = column(head, { y: -38, anchor: [0.5, 1], spacing: GAP });
    const atHand = collectionSection(top, "出战表情");
    return {
      slots: [0, 1, 2, 3, 4, 5, 6, 7].map(() => emotionFrame(atHand)),
      lbl_count: label(head, { ...amount, x: 284, align: "right" }),
      own_area: collectionSection(content, "其他表情", 1),
      node_all_equipped: label(content, { ...remark, text: "所有表情都已出战" }).node,
      unown_area: collectionSection(content, "未获得的表情", 1),
      pfb_group: group,
    };
  });
