/*
 * Builds the choice between two cards and the view of the chosen one, together with the clips that
 * move them. The clips find their targets by node names and paths, so "node_select", "left",
 * "right", "card", "more" and "info" have to agree between the clips and the nodes. The result
 * view lies ready but inactive beside the two sides, and the cards start to breathe or travel only
 * through the clips added to their parents.
 */
import { fontSizes, palette } from "@/art/style";
import { addClips, addNode, Clip, type Node } from "@/engine";
import {
  button,
  cardProgress,
  commonItem,
  headline,
  label,
  reveal,
  ribbon,
  row,
  strong,
} from "@/kit";
import { SeasonRewardSelect } from "./SeasonRewardSelect";

/** Of the cards' middles from the middle of the screen. */
const ASIDE = 156;

/** They come in from both sides. */
const appear = new Clip(
  0.45,
  {
    "node_select/left": [
      { at: 0, x: -ASIDE - 420, angle: 14 },
      { at: 0.3, x: -ASIDE + 20, angle: -3 },
      { at: 0.45, x: -ASIDE, angle: 0 },
    ],
    "node_select/right": [
      { at: 0, x: ASIDE + 420, angle: -14 },
      { at: 0.3, x: ASIDE - 20, angle: 3 },
      { at: 0.45, x: ASIDE, angle: 0 },
    ],
    "node_select/left/more": [
      { at: 0.25, opacity: 0 },
      { at: 0.45, opacity: 255 },
    ],
    "node_select/right/more": [
      { at: 0.25, opacity: 0 },
      { at: 0.45, opacity: 255 },
    ],
  },
  { events: { setCardData: 0, enterPageAnimOver: 0.44 } },
);

/** Asks to be touched. */
const breathe = new Clip(
  1.6,
  {
    card: [
      { at: 0, scale: 1 },
      { at: 0.8, scale: 1.06 },
      { at: 1.6, scale: 1 },
    ],
  },
  { loop: true },
);

/** The chosen card goes to the middle, and tells about itself. */
const choose = (from: number) =>
  new Clip(0.9, {
    card: [
      { at: 0, x: from, scale: 0.8 },
      { at: 0.35, x: 0, scale: 1.25 },
      { at: 0.55, scale: 1 },
    ],
    info: [
      { at: 0.45, opacity: 0, y: -30 },
      { at: 0.8, opacity: 255, y: 0 },
    ],
  });

/**
 * The name is also part of a path in the opening clip. The item sits in a "card" node of its own,
 * so breathing scales the card while the opening moves and tilts the whole side.
 */
function side(parent: Node, name: string, x: number) {
  const node = addNode(parent, { name, x });
  addClips(node, { season_select_card_scale: breathe });
  const item = commonItem(addNode(node, { name: "card" }), { size: 180 });
  // Transparent at first; the opening clip fades it in between 0.25 and 0.45 seconds, when the
  // card has nearly arrived.
  const more = addNode(node, { name: "more", opacity: 0 });
  return {
    node,
    item,
    bar: cardProgress(more, { y: -170, width: 200, height: 36 }),
    look: button(more, "查看", {
      y: -232,
      width: 140,
      height: 64,
      color: "blue",
      fontSize: fontSizes.text,
    }),
  };
}

export default reveal(SeasonRewardSelect, (it, root) => {
  // Belongs on the root because its paths start with "node_select". Its closing event comes at
  // 0.44 seconds, just inside the clip's length of 0.45.
  addClips(root, { SeaSonRewardSelectAppear: appear });
  const lbl_title = addNode(root);
  ribbon(lbl_title, "选择一张卡牌", 280);
  const node_select = addNode(root, { name: "node_select", y: 30 });
  // Left is 0 and right is 1 in all the arrays returned below, and the request for the reward uses
  // the same numbers.
  const sides = [side(node_select, "left", -ASIDE), side(node_select, "right", ASIDE)];

  const node_result = addNode(root, { active: false, y: 100 });
  // The clips differ only in where the card starts, -156 or 156, which is where the chosen one
  // stood. It reaches the middle at 0.35 seconds, and the text follows from 0.45.
  addClips(node_result, {
    card_left_to_right: choose(-ASIDE),
    card_right_to_left: choose(ASIDE),
  });
  const result_item = commonItem(addNode(node_result, { name: "card" }), { size: 250 });
  // The name has a label of its own further down.
  result_item.setNameNodeVisible(false);
  const info = addNode(node_result, { name: "info", opacity: 0 });
  const line = row(info, { y: -226, spacing: 16 });
  return {
    lbl_title,
    node_select,
    sides: sides.map(({ node }) => node),
    items: sides.map(({ item }) => item),
    bars: sides.map(({ bar }) => bar),
    btn_look: sides.map(({ look }) => look),
    node_result,
    result_item,
    lbl_card_name: label(info, { ...headline, y: -178 }),
    lbl_quality: label(line, strong),
    lbl_level: label(line, strong),
    result_bar: cardProgress(info, { y: -280, width: 250, height: 40 }),
    lbl_can_level_up: label(info, {
      ...strong,
      text: "可以升级了！",
      y: -326,
      color: palette.good,
      active: false,
    }),
    btn_close: button(root, "确 定", {
      name: "btn_close",
      y: -420,
      width: 230,
      active: false,
      click: () => it.clickClose(),
    }),
  };
});
