/*
 * Builds the season strip at the top of the page: stars for the rank, the cups, a progress bar and
 * the reward that comes next or can be taken. It creates and places the nodes, while SeasonBar
 * gets them by name to fill in and move. A tap on the strip opens the season page, and the help
 * icon has a trigger of its own. Three helpers each return the fields for one part, and these are
 * spread into one result.
 */
import { fontSizes, palette } from "@/art/style";
import { addClips, addNode, addPart, Button, Clip, type Node } from "@/engine";
import { caption, iconButton, inset, label, picture, progressBar, strong } from "@/kit";
import { starsNode } from "@/kit/starsNode";
import { HelpTrigger } from "@/Logic/Common/dialogs/HelpTrigger";
import { SeasonBar } from "./SeasonBar";

/**
 * Shared by the bar and the bubble of the next reward, so that both move together when y changes.
 */
const BAR = { x: 42, y: -22, width: 408, height: 32 };

/** Draws the eye to what is to be won. */
const breath = new Clip(
  1.2,
  {
    ".": [
      { at: 0, scale: 1 },
      { at: 0.6, scale: 1.1 },
      { at: 1.2, scale: 1 },
    ],
  },
  { loop: true },
);

export function addSeasonBar(page: Node): SeasonBar {
  const place = { name: "starsbg", width: 620, height: 110, edges: { top: 184 } };
  return addPart(page, SeasonBar, place, (it, root) => {
    inset(root, { width: 620, height: 110 });
    root.add(Button).onClick = () => it.onClickOpenSeasonPage();
    // Icon and number hang on one node, so they can be moved or scaled as one.
    const cups = addNode(root, { x: -142, y: 24 });
    picture(cups, "ItemIcon/season_score", { width: 46, height: 46 });
    const help = iconButton(root, "UI/help", { x: -4, y: 24, width: 36, height: 36 });
    Object.assign(help.node.add(HelpTrigger), { ID: 1, y: -24, anchorY: 1 });
    return {
      node_rank_level_starsNode: starsNode(root, { x: -246, y: 10, size: 110 }),
      cups,
      help: help.node,
      roleLvLb: label(cups, { ...strong, x: 28, align: "left", fontSize: 38 }),
      lbl_next_grade: label(root, {
        x: 196,
        y: 22,
        width: 176,
        height: 30,
        align: "right",
        fontSize: fontSizes.small,
        color: palette.softText,
      }),
      ...progress(root),
      ...nextReward(root),
      ...dueReward(root),
    };
  });
}

function progress(root: Node) {
  // Needs the raised z below, because the picture for the best score is added later and would
  // otherwise cover the present progress.
  const bar = progressBar(root, { ...BAR, color: "blue" });
  // Behind the bar itself shows how far the player has been.
  bar.bar.node.zIndex = 1;
  const { x, width, height } = bar.bar.node;
  // Takes place and size from the bar itself to match it. Anchored at the left, it keeps that end
  // fixed when its width changes.
  const best = picture(bar.node, "UI/bar_blue", {
    anchor: [0, 0.5],
    x,
    width,
    height,
    opacity: 100,
    fit: "sliced",
  });
  return { progress_season_reward: bar, spr_max_score_bar: best.node };
}

function nextReward(root: Node) {
  // Gets no x here, so it starts at the middle of the strip; y is -22 + 4 = -18.
  const node_rank_reward = addNode(root, { y: BAR.y + 4 });
  const bubble = picture(node_rank_reward, "UI/bubble", { width: 72, height: 72, fit: "sliced" });
  const icon = { y: 3, width: 46, height: 46 };
  // Lies on the same spot as the ordinary icon and starts hidden; whoever shows one has to hide
  // the other.
  const grade = picture(bubble.node, "Lobby/level", { ...icon, active: false }).node;
  return {
    node_rank_reward,
    spr_rank_reward_bubble: addClips(bubble.node, { timeboxbubblebreath01: breath }),
    spr_rank_reward_icon: picture(bubble.node, "", icon),
    spr_special_reward_icon: grade,
    lbl_special_rank_lv: label(grade, { ...strong, y: 2 }),
  };
}

function dueReward(root: Node) {
  const node_receive_reward = addNode(root, { x: 256, y: 4, active: false });
  // Set on the whole group, so rays, icon, tip and count swell together, from 1 to 1.1 and back in
  // 1.2 seconds.
  const light = addClips(node_receive_reward, { breath });
  light.play();
  picture(node_receive_reward, "quality/golden/rays", { scale: 0.5 });
  const icon = picture(node_receive_reward, "", { width: 72, height: 72 });
  const tip = picture(node_receive_reward, "UI/button_green", {
    name: "spr_reward_tip",
    y: -36,
    width: 84,
    height: 36,
    fit: "sliced",
  });
  label(tip.node, { ...caption, text: "可领取", y: 2 });
  // The red dot carries a number, returned as lbl_reward_cnt, and not just a mark.
  const mark = picture(node_receive_reward, "UI/red_dot", { x: 36, y: 34, width: 34, height: 34 });
  return {
    node_receive_reward,
    spr_receive_reward_icon: icon,
    lbl_reward_cnt: label(mark.node, { y: 1, bold: true, fontSize: fontSizes.small }),
  };
}
