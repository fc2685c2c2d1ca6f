/*
 * Lays out the picker of emotes and phrases and hands its parts to FightEmojiSelector, which fills
 * the grid and answers the clicks. The layouts for a single emote and a single phrase are passed
 * along, as the grid starts empty.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, LayoutBox, type Node, type NodeOptions } from "@/engine";
import { button, everywhere, iconButton, panel } from "@/kit";
import { tab, tabBar } from "@/kit/tabBar";
import preFightEmoji from "./FightEmoji.layout";
import { FightEmojiSelector } from "./FightEmojiSelector";
import preFightTXTEmoji from "./FightEmojiTXT.layout";

/** Lies over the whole parent, closed; its panel stands at `place`. */
export function emojiSelector(parent: Node, place: NodeOptions): FightEmojiSelector {
  const over: NodeOptions = {
    name: "emojiSelector",
    anchor: [0, 0],
    edges: everywhere,
    active: false,
  };
  return addPart(parent, FightEmojiSelector, over, (it, node) => {
    // The place is spread last, so a caller can override the size of the panel too.
    const root = panel(node, { width: 636, height: 264, ...place });
    const emojiContainer = addNode(root, { y: -28, width: 512, height: 184 });
    emojiContainer.add(LayoutBox).setStyle({ kind: "grid", spacing: 4 });
    const tabs = tabBar(root, { x: -140, y: 96 });
    const small = { width: 150, height: 50, fontSize: fontSizes.small };
    // The button that silences and the one that undoes it share this spot, so only one of them
    // should be active at a time.
    const silence = { ...small, x: 216, y: 96 };
    // Both arrows use the same picture; the one to the previous page is mirrored by an x scale of
    // -1.
    const arrow = { y: -28, width: 48, height: 64 };
    return {
      preFightEmoji,
      preFightTXTEmoji,
      root,
      emojiContainer,
      toggle_Emotion: tab(tabs, "表情", { ...small, click: () => it.onToggleIMg() }),
      toggle_TXTEmotion: tab(tabs, "短语", { ...small, click: () => it.onToggleTXT() }),
      btn_chan: button(root, "屏蔽对手", { ...silence, color: "blue" }),
      btnDisable: button(root, "取消屏蔽", { ...silence, color: "red" }),
      btn_pre: iconButton(root, "UI/arrow", { ...arrow, name: "btn_pre", x: -286, scale: [-1, 1] }),
      btn_next: iconButton(root, "UI/arrow", { ...arrow, name: "btn_next", x: 286 }),
    };
  });
}
