/*
 * Builds the pop-up that reveals what a summon gave: places for the opening effect, for a single
 * enlarged card and for a scrolling list of rows, with the buttons beneath.
 * SummonCardDiamondResult switches between them.
 */
import { addNode, Sprite } from "@/engine";
import { button, figure, heading, label, redDot, reveal, row, scrollArea } from "@/kit";
import { SummonCardDiamondResult } from "./SummonCardDiamondResult";
import { rebateCardRow } from "./UnpackRebateCard.part";

export default reveal(SummonCardDiamondResult, (it, root) => {
  const area = scrollArea(root, { y: -8, width: 600, height: 664, spacing: 16, padding: 24 });
  // Shares its place with the skip button; both start hidden, and the pop-up shows one or the
  // other.
  const btn_node = row(root, { y: -430, spacing: 30, active: false });
  button(btn_node, "确 定", { width: 220, color: "blue", click: () => it.onClickConfirm() });
  const again = button(btn_node, "继续召唤", {
    width: 220,
    click: () => it.onClickContinueSummonCard(),
  });
  // Price and dot hang on the button, so they vanish with it where summoning again isn't offered.
  const cost = row(again.node, { y: 62, spacing: 6 });
  return {
    node_spine_gxhd: figure(root, "spine/summon/banner", { y: 390, z: 1, active: false }),
    open_node: addNode(root),
    btn_skip: button(root, "跳 过", {
      y: -430,
      color: "blue",
      active: false,
      click: () => it.onClickSkipButton(),
    }),
    black_node: addNode(root, { y: 20, scale: 1.8 }),
    scrollview: area.node,
    rows: area.content,
    pre_groupCard: rebateCardRow("center"),
    btn_node,
    btn_again: again.node,
    spr_cost_icon: addNode(cost, { width: 44, height: 44 }).add(Sprite),
    label_diamon_num: label(cost, heading),
    reddotnode: redDot(again.node, { x: 100, y: 34, z: 1 }).node,
  };
});
