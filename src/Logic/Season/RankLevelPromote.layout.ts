/*
 * Lays out the news of a changed grade. The stars belong on the emblem of the animated figure,
 * which has to load first, so they are made hidden on the root and moved over afterwards.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, Skeleton } from "@/engine";
import { button, label, reveal, ribbon, strong } from "@/kit";
import { starsNode } from "@/kit/starsNode";
import { RankLevelPromote } from "./RankLevelPromote";

export default reveal(RankLevelPromote, (it, root) => {
  const node_spine = addNode(root, { y: 90 }).add(Skeleton);
  const node_stars = starsNode(root, { size: 380, active: false });
  node_spine.setData("spine/season/grade").then(() => {
    // If the figure has no emblem, the stars stay on the root, and the next line shows them there.
    node_spine.nodeAt("emblem")?.addChild(node_stars.node);
    node_stars.node.active = true;
  });
  return {
    node_spine,
    node_stars,
    lbl_title: ribbon(root, "晋级成功", 390),
    lbl_grade: label(root, { ...strong, y: -190, fontSize: 64, color: palette.highlight }),
    lbl_tip: label(root, {
      ...strong,
      text: "新段位的奖励在赛季之路上等你",
      y: -260,
      fontSize: fontSizes.text,
    }),
    btn_close: button(root, "确 定", {
      active: false,
      y: -380,
      width: 240,
      click: () => it.setVisible(false),
    }),
  };
});
