/*
 * Lays out an ending in two stages: first both sides face each other, then the player's panel
 * rises and a sheet with prizes or with advice takes the room below. Both sheets and the second
 * stage's button are built at once but hidden, and NewFightEndAfterGuide decides when to switch.
 * All parts are returned under the names of its fields, and clicks go straight to its methods.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addClips, addNode, addPart, Clip, LayoutBox, type Node, Skeleton } from "@/engine";
import { button, heading, label, panel, picture, reveal, simpleItemPrefab } from "@/kit";
import { CardFigure } from "@/Logic/Main/CardFigure";
import { fighterPanel } from "./FighterPanel.part";
import { NewFightEndAfterGuide } from "./NewFightEndAfterGuide";
import { adviceList, bonusRow, CELL, outcome, prizeSheet, scoreItem } from "./results.part";

const bold = { bold: true, outline: textOutline } as const;
/**
 * Shared by the buttons of both stages, so that the way on stays in one place.
 */
const BOTTOM = -480;

/** Of the player's own side, before and after the first button. */
const LOW = -124;
/**
 * The same height as the opponent's panel, whose place the player's own takes when it rises.
 */
const HIGH = 190;

/**
 * The key is the name of the node to move, so it has to match the name given to the panel below.
 * The panel goes from -124 past its goal to 206, a little enlarged, and settles at 190 after 0.4
 * seconds.
 */
const rise = new Clip(0.4, {
  mine_info_node: [
    { at: 0, y: LOW, scale: 1 },
    { at: 0.28, y: HIGH + 16, scale: 1.03 },
    { at: 0.4, y: HIGH, scale: 1 },
  ],
});

/** How much the score has changed, with the icon of the score that counts here. */
function change(side: Node, color: typeof palette.good | typeof palette.bad) {
  const text = label(side, {
    ...bold,
    active: false,
    x: 130,
    y: 60,
    align: "left",
    fontSize: 44,
    color,
  });
  const icon = (path: string) => picture(text.node, path, { x: -30, width: 50, height: 50 }).node;
  // Both icons are children of the text and lie on the same spot. They vanish with it, and only
  // one of them should be active at a time.
  return { text, season: icon("ItemIcon/season_score"), arena: icon("ItemIcon/tb_leitaijifen_da") };
}

/**
 * The sheet after a win: rows for the single bonuses, a strip for the items, and a line for a
 * fight that brings none.
 */
function prizes(root: Node) {
  const sheet = prizeSheet(root, { active: false, y: -170 });
  const base = bonusRow(sheet, { reason: "基础奖励", scored: false });
  // The text ends in a multiplication sign, and the label made next supplies the number behind it.
  const streak = bonusRow(sheet, { reason: "连胜奖励 ×" });
  const times = label(streak.node, { ...bold, x: -126, align: "left", color: palette.highlight });
  const bonuses = {
    Win_award_3: bonusRow(sheet, { reason: "每日首胜" }),
    Win_award_4: bonusRow(sheet, { reason: "终身特权" }),
  };
  const rewardLayout = addNode(sheet, { height: CELL + 24 });
  rewardLayout.add(LayoutBox).setStyle({ kind: "row", spacing: 12, scaled: true });
  const nothing = { text: "这场只为切磋，没有奖励", active: false, color: palette.softText };
  return {
    ...bonuses,
    mine_info_node_win: sheet,
    rewardLayout,
    lbl_nothing: label(sheet, nothing),
    Win_award_1: base,
    Win_award_2: streak,
    Win_award_2_times: times,
  };
}

/**
 * The counterpart of the prizes after a defeat, with advice instead of rewards. It is hidden too,
 * as only one of the two sheets fits here.
 */
function comfort(root: Node) {
  const sheet = panel(root, { active: false, y: -150, width: 612, height: 360 });
  label(sheet, { ...heading, text: "再来一场！", y: 140 });
  return { mine_info_node_fail: sheet, advice: adviceList(sheet, { y: -16 }) };
}

export default reveal(NewFightEndAfterGuide, (it, root) => {
  // Handed to the player's panel as its marks, so FighterPanel.show switches them like its own
  // badges. They hang on the root and not on the panel, and so stay at the top while it rises.
  const win = outcome(root, "win", { y: 440, scale: 0.84 });
  const lose = outcome(root, "lose", { y: 440, scale: 0.84 });
  const other_node = fighterPanel(root, { y: 190, color: "red" });
  const mine_info_node = fighterPanel(root, {
    name: "mine_info_node",
    y: LOW,
    color: "blue",
    marks: { spr_win: win, spr_lose: lose },
  });
  const Vs_node = label(root, {
    ...bold,
    text: "VS",
    y: 33,
    z: 3,
    fontSize: 64,
    color: palette.highlight,
  }).node;
  // Gain and loss are two labels on the same spot, each with its colour and icons; both start
  // hidden.
  const gained = change(mine_info_node.node, palette.good);
  const lost = change(mine_info_node.node, palette.bad);
  const fight_data = addNode(root, { y: -310 });
  // One place for both friend buttons, counted from the panel that each belongs to.
  const friend = { x: 90, y: 70, width: 150, height: 64, fontSize: fontSizes.small } as const;
  return {
    ...prizes(root),
    ...comfort(root),
    hero: addPart(root, CardFigure, { x: -232, y: 304, scale: 0.56, active: false }, (_, node) => ({
      body: addNode(node).add(Skeleton),
    })),
    other_node,
    mine_info_node,
    Vs_node,
    rise: addClips(root, { rise }),
    add_cups: gained.text,
    winScore: gained.season,
    winAranaScore: gained.arena,
    decr_cups: lost.text,
    failScore: lost.season,
    failAranaScore: lost.arena,
    fight_data,
    btn_fight_data: button(fight_data, "伤害统计", {
      color: "blue",
      click: () => it.onClickOpenDamage(),
    }),
    btn_add_friend: button(other_node.node, "加好友", {
      ...friend,
      color: "green",
      click: () => it.onAddFriend(),
    }),
    btn_add_friendLiveMine: button(mine_info_node.node, "加好友", {
      ...friend,
      color: "green",
      click: () => it.onAddWatched(),
    }),
    btn_ensure_btn: button(root, "确 定", {
      name: "btn_exit_uplv",
      y: BOTTOM,
      width: 260,
      click: () => it.onOK(),
    }),
    btn_yes: button(root, "返回大厅", {
      active: false,
      y: BOTTOM,
      width: 260,
      // Starts hidden on the spot of the button before it: the first touch there leads to the
      // second stage, the next one out.
      click: () => it.onClickConfirm(),
    }),
    node_share_btn: button(root, "分享录像", {
      active: false,
      x: 230,
      y: BOTTOM,
      width: 160,
      color: "green",
      fontSize: fontSizes.text,
      click: () => it.onShareVideoBtn(),
    }),
    simpleaward: simpleItemPrefab({ size: CELL, named: false }),
    scorePrefab: scoreItem,
  };
});
