/*
 * Sample scenes that show the kit's parts in use. One fills a window of fixed size with tabs, a
 * scrolling list, rich text, bars and buttons; the other writes a line in each kind of text. Both
 * build straight onto the scene they are given and keep no state between them.
 */
import { fontSizes, qualityColors } from "@/art/style";
import type { Samples } from "@/dev/samples";
import { addNode, type Node } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  headline,
  inset,
  label,
  picture,
  progressBar,
  remark,
  richText,
  scrollArea,
  strong,
  tab,
  tabBar,
  window,
} from "@/kit";

/* The shared parts of all screens, together on one. */

const friends = [
  ["火炮手小红", qualityColors.golden],
  ["冰冰法师", qualityColors.violet],
  ["叮咚王子", qualityColors.blue],
  ["无名小卒", qualityColors.white],
  ["第五个人", qualityColors.white],
] as const;

/**
 * Labels aligned left take `x` as their left edge, so both lines start at -160. The row reaches
 * 250 to either side, and the button ends at 180 + 58 = 238, within it.
 */
function addFriend(list: Node, name: string, color: string): void {
  const row = inset(list, { width: 500, height: 96 });
  picture(row, "StartScene/tower_red", { x: -205, width: 56, height: 84 });
  label(row, { text: name, x: -160, y: 17, align: "left", color, bold: true });
  label(row, { ...remark, text: "公会：大富翁俱乐部 Lv.35", x: -160, y: -18, align: "left" });
  button(row, "拜访", { x: 180, width: 116, height: 68, color: "blue", fontSize: fontSizes.text });
}

/**
 * The keys double as the texts shown, so every line names its own kind.
 */
const kinds = { headline, heading, strong, caption, amount, remark };

export default {
  everything: (scene) => {
    const body = window(scene, { title: "好友", size: [580, 900], close: () => {} });
    // What comes back is the window's body, so it is the parent that has to be moved to bring the
    // whole window to the middle.
    body.parent?.setPosition(scene.width / 2, scene.height / 2);
    const tabs = tabBar(body, { y: 345 });
    for (const [i, text] of ["好友", "关注的人", "记录"].entries()) {
      tab(tabs, text, { checked: i === 0 });
    }
    const list = scrollArea(body, { y: 100, width: 520, height: 400 });
    // Five rows of 96 with four gaps of 12 make 528, more than the area's 400, so there is
    // something to scroll.
    for (const [name, color] of friends) addFriend(list.content, name, color);
    richText(body, {
      y: -155,
      width: 500,
      text:
        "活动期间参与对战或合作模式所获得的<color=#00ff00>能量数量x2</c>，" +
        "已完成<color=red>(3/10)</color>，请<link=go>前往源力室</link>。",
    });
    progressBar(body, { y: -220, width: 500 }).progress = 0.63;
    progressBar(body, { y: -262, width: 500, color: "yellow" }).progress = 0.06;
    button(body, "取消", { x: -175, y: -350, width: 160, color: "blue" });
    button(body, "灰", { y: -350, width: 160 }).interactable = false;
    button(body, "确定", { x: 175, y: -350, width: 160 });
  },
  "kinds of text": (scene) => {
    // Here the window hangs on a node in the middle and needs no move. It has no height either,
    // and grows with its lines.
    const middle = addNode(scene, { x: scene.width / 2, y: scene.height / 2 });
    const body = window(middle, { title: "文字", size: [500] });
    for (const [name, kind] of Object.entries(kinds)) label(body, { ...kind, text: name });
  },
} satisfies Samples;
