/*
 * Builds the newcomers' panel with its progress bar and fight button, plus a present above it, and
 * hands them to a GuideBlock, which shows either this panel or the nonGuideNode passed in.
 */
import { fontSizes } from "@/art/style";
import { addPart, type Node } from "@/engine";
import { button, caption, heading, iconButton, label, panel, progressBar } from "@/kit";
import { GuideBlock } from "./GuideBlock";

export function addGuideBlock(parent: Node, nonGuideNode: Node, fight: () => void): GuideBlock {
  return addPart(parent, GuideBlock, {}, (it, root) => {
    const guideNode = panel(root, { width: 620, height: 112 });
    label(guideNode, { ...heading, text: "新手训练", x: -150, y: 22 });
    const guideProgressBar = progressBar(guideNode, { x: -150, y: -20, width: 250 });
    button(guideNode, "开始战斗", {
      name: "btnGuideFight",
      x: 146,
      width: 290,
      height: 92,
      fontSize: fontSizes.title,
      click: fight,
    });
    // Hangs on the root and not on guideNode, so hiding the panel leaves the present alone;
    // GuideBlock switches it by a condition of its own.
    const guideRewardNode = iconButton(root, "Lobby/present", {
      name: "btnGuideReward",
      x: 206,
      y: 104,
      click: () => it.takeRookieReward(),
    }).node;
    return {
      guideNode,
      nonGuideNode,
      guideProgressBar,
      lblGuideProgress: label(guideProgressBar.node, caption),
      guideRewardNode,
    };
  });
}
