/*
 * Lays out the season pass popup: season and progress on top, the two reward columns below, and a
 * preview strip over the lower end of the list. Several nodes share a place on purpose, and
 * BossBoxLayer decides which of them shows. The cell prefabs are handed over as they are, since
 * the layer picks one for each row.
 */
import { fontSizes, palette } from "@/art/style";
import { addClips, addNode, addPart, Button, Clip, type Node } from "@/engine";
import {
  bubble,
  button,
  heading,
  headline,
  label,
  list,
  picture,
  popup,
  progressBar,
  strong,
} from "@/kit";
import { BossBoxLayer } from "./BossBoxLayer";
import { BossboxPreviewTips } from "./BossboxPreviewTips";
import { goldBagCell, levelCell, offerCell } from "./passCells.part";
import { seasonCountdown } from "./seasonCountdown.part";

/**
 * These numbers are plain text and don't follow the tables, so a change of the rules has to be
 * made here too.
 */
const RULES =
  "收集10个能量可提升等级， 每隔24小时解除一个等级的时间锁定 ，周末将解锁2个。 若购买通行证，则会解除所有奖励的 时间锁定。";

/** Comes up from below. */
const rise = new Clip(0.25, {
  ".": [
    { at: 0, scale: 0.6, opacity: 0 },
    { at: 0.25, scale: 1, opacity: 255 },
  ],
});

/**
 * The strip is 92 high, so at y -456 its top edge is at -410. The list ends at -134 - 376 = -510,
 * and its bottomPadding of 100 lets the last row scroll clear of the strip.
 */
const preview = (parent: Node, y: number) =>
  addPart(parent, BossboxPreviewTips, { y, z: 1, width: 400, height: 92 }, (it, root) => {
    // The whole strip is the button, so a tap anywhere on it counts.
    root.add(Button).onClick = () => it.onClick();
    picture(root, "seasonPass/lane", { width: 400, height: 92, fit: "sliced" });
    picture(root, "UI/arrow", { x: 166, angle: -90, width: 40, height: 40 });
    const text = { x: -88, width: 210, height: 34, align: "left" } as const;
    return {
      icon: picture(root, "ItemIcon/gold", { x: -142, width: 76, height: 76 }),
      level: label(root, { ...strong, ...text, y: 18, color: palette.highlight }),
      rewardName: label(root, { ...strong, ...text, y: -18 }),
      clip: addClips(root, { BossboxPreviewTips: rise }),
    };
  });

export default popup(BossBoxLayer, { title: "赛季通行证", size: [600, 1050] }, (it, body) => {
  const header = { width: 564, height: 190 };
  const seasonBg = picture(body, "season/background", { ...header, y: 384, fit: "sliced" });
  const bar = progressBar(body, { x: -112, y: 350, width: 264, height: 40, color: "yellow" });
  // The single and the double energy icon lie on the same spot of the bar; showDoubleEnergy fades
  // one out and the other in.
  const energy = { x: -122, width: 58, height: 58 };
  const center = { ...strong, x: -14 };
  // What the energy leads to.
  const next = addNode(body, { x: 30, y: 354, width: 108, height: 108 });
  // Badge and gold bag fill the same spot. initTopInfo shows the bag once the pass is owned and
  // the top level is reached, the badge otherwise.
  const badge = picture(next, "seasonPass/badge/0", { width: 108, height: 108 });
  const bag = picture(next, "seasonPass/gold_bag", { width: 100, height: 100 });
  // Starts hidden and is opened by the layer's touch handler; z 2 keeps it above the preview
  // strip, which has z 1.
  const tips = bubble(body, { x: 30, y: 300, z: 2, width: 460, height: 170, active: false });
  label(tips, { text: RULES, y: -85, width: 410, fontSize: fontSizes.small });
  const column = { ...heading, y: 266 };
  label(body, { ...column, text: "通行证奖励", x: -190 });
  label(body, { ...column, text: "免费奖励", x: 190 });
  // The keys are the fields that BossBoxLayer declares. The buy button and the "bought" label
  // share x 188, y 352, and initTopInfo never activates both.
  return {
    seasonBg,
    seasonTitle: label(body, { ...headline, x: -262, y: 446, align: "left" }),
    seasonTime: seasonCountdown(body, { x: 130, y: 444 }),
    shouldBuynode1: button(body, "购买通行证", {
      x: 188,
      y: 352,
      width: 172,
      height: 84,
      fontSize: fontSizes.text,
      click: () => it.onEvilBtn(),
    }).node,
    notBuynode1: label(body, {
      ...strong,
      text: "已购买通行证",
      x: 188,
      y: 352,
      active: false,
      color: palette.good,
    }).node,
    nextNode: next,
    nextTipsNode: tips,
    nextLevelIcon_node: badge,
    GoldSpineNode: bag.node,
    nextLevel: label(badge.node, { ...strong, y: 2, fontSize: fontSizes.title }),
    normal_progressbar: bar,
    spr_normal_energy: picture(bar.node, "ItemIcon/energy", energy).node,
    spr_double_energy: picture(bar.node, "seasonPass/double", { ...energy, width: 74 }).node,
    normal_progresstxt: label(bar.node, center),
    aleadygetallaward: label(bar.node, {
      ...center,
      text: "已领取所有奖励",
      active: false,
      fontSize: fontSizes.small,
    }),
    list: list(body, { y: -134, width: 564, height: 752, spacing: 8, bottomPadding: 100 }),
    levelCell,
    goldBagCell,
    offerCell,
    previewtip: preview(body, -456),
  };
});
