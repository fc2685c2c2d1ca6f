/*
 * Builds the window of the season's ladder and hands its live parts to RainbowTaskLayer. The
 * scrolling list fills the space between a head, hung from the top edge, and a foot, standing on
 * the bottom edge, so both keep their place at other screen heights. Texts and counts stay empty
 * here and are filled by the layer's initData when the server has answered.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, KeepsHeight, type Node, prefab, Sprite, screen } from "@/engine";
import {
  amount,
  button,
  caption,
  headline,
  helpPanel,
  iconButton,
  inset,
  label,
  list,
  picture,
  row,
  strong,
} from "@/kit";
import { RainbowPreviewTips } from "./RainbowPreviewTips";
import { ROPE, rainbowTaskCell } from "./RainbowTaskInfoCell.part";
import { RainbowTaskLayer } from "./RainbowTaskLayer";

/** What the clouds at either end hide of the ladder. */
const HEAD = 268;
const FOOT = 168;

/**
 * One text with line breaks. The numbers are part of the strings, so a rule put in between means
 * renumbering those after it.
 */
const rules = [
  "1. 赛季任务进度及奖励领取状态在新赛季0点时进行刷新重置。",
  "2. 完成赛季任务，领取对应奖励，消耗钻石可解锁更高级奖励。",
  "3.领取完免费任务奖励后，可开启下一任务。",
  "4. 单条任务未完成时可进行刷新。",
  "5. 奖励中的经验领取后，直接加到账号经验中。",
].join("\n");

/**
 * The builder uses preview, a const declared further down, so it mustn't run before the whole
 * module has been evaluated.
 */
export default prefab(RainbowTaskLayer, {}, (it, root) => {
  const { width, height } = screen;
  root.setSize(width, height);
  root.add(KeepsHeight);
  picture(root, "rainbow/sky", { width, height });
  picture(root, "rainbow/stars", { y: height / 2, anchor: [0.5, 1] });
  // The centre moves down because the head hides more than the foot. At a height of 1280 the list
  // is 844 high around y = -50, so it reaches from 372 (640 - 268) down to -472 (-640 + 168).
  const ladder = list(root, {
    y: (FOOT - HEAD) / 2,
    width,
    height: height - HEAD - FOOT,
    spacing: 0,
  });

  const head = addNode(root, { y: height / 2 });
  picture(head, "rainbow/clouds", { y: 48 - HEAD });
  label(head, { ...headline, text: "彩虹任务", y: -52 });
  const countdown = row(head, { y: -106, spacing: 10 });
  label(countdown, { ...strong, text: "离赛季结束" });
  const btn_help = iconButton(head, "UI/help", {
    x: -268,
    y: -56,
    // Reads the field at the press, because the panel is made later, in the returned object.
    click: () => it.node_help_info.toggle(),
  });
  const column = { ...strong, y: -146, fontSize: 26 } as const;
  label(head, { ...column, text: "升级奖励", x: -ROPE });
  label(head, { ...column, text: "免费奖励", x: ROPE });
  // Both buttons share this spot and start inactive; showWhetherBought then turns on one and turns
  // off the other.
  const upgrade = { x: -ROPE, y: -192, width: 128, height: 68 } as const;
  // The server tells which of them it is.
  const btn_buy = button(head, "", { ...upgrade, active: false, click: () => it.onClickBuy() });
  const bought = button(head, "已升级", { ...upgrade, active: false, fontSize: fontSizes.text });
  // It merely states that the upgrade is done, so it takes no press.
  bought.interactable = false;
  // A child of the button, whose own text is empty, so the price hides together with it.
  const price = row(btn_buy.node, { y: 4, spacing: 4 });
  picture(price, "ItemIcon/diamond", { width: 36, height: 36 });

  const foot = addNode(root, { y: -height / 2 });
  picture(foot, "rainbow/ground", { y: FOOT + 20, anchor: [0.5, 1] });
  // The keys are the names of the layer's fields, so renaming one here means renaming it in
  // RainbowTaskLayer too.
  return {
    lbl_over_left_time: label(countdown, { ...strong, color: palette.highlight }),
    btn_buy,
    lbl_diamond_cnt: label(price, strong),
    spr_after_buy_flag: bought.node,
    btn_help,
    node_help_info: helpPanel(root, rules, { y: height / 2 - 100, width: 560 }),
    btn_closed: button(foot, "关 闭", {
      x: 200,
      y: 64,
      width: 180,
      click: () => it.onClickClosed(),
    }),
    list_view: ladder,
    pfb_task_info_bar: rainbowTaskCell,
    node_preview_tips: preview(foot),
  };
});

/** The reward at the top of the ladder. */
const preview = (parent: Node): RainbowPreviewTips =>
  addPart(parent, RainbowPreviewTips, { x: -110, y: 66, width: 380, height: 100 }, (it, root) => {
    inset(root, { width: 380, height: 100 });
    // The button sits on the root, so a press beside the icon or the texts counts too.
    root.add(Button).onClick = () => it.onClickScroll();
    const line = { x: -80, align: "left" } as const;
    label(root, { ...strong, ...line, text: "经验值星星!", y: 22 });
    label(root, { ...caption, ...line, text: "等级:", y: -22 });
    return {
      spr_icon: addNode(root, { x: -134, width: 76, height: 76 }).add(Sprite),
      lbl_count: label(root, {
        ...amount,
        x: 170,
        y: 22,
        align: "right",
        fontSize: fontSizes.text,
      }),
      lbl_level: label(root, {
        ...amount,
        x: -26,
        y: -22,
        align: "left",
        fontSize: fontSizes.small,
      }),
    };
  });
