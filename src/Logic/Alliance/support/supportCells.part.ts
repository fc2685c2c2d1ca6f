/*
 * Builds the two list templates for a support request, one for the player's own and one for those
 * of others. The outer cell draws the ground, the help button and a tip that starts hidden, while
 * the request itself, with its card, progress and support button, is a part of its own nested in
 * that ground. The cell's script gets that part as `model`. Each click goes to the script of the
 * part that made the button: help to the cell, support to the model.
 */
import { fontSizes } from "@/art/style";
import { addClips, addPart, Clip, type Node, prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  column,
  heading,
  iconButton,
  inset,
  label,
  panel,
  playerCard,
  progressBar,
  remark,
  row,
} from "@/kit";
import { AllianceSupportModel } from "./AllianceSupportModel";
import { ChatSupportPfb, FOLDING } from "./ChatSupportPfb";

export const WIDTH = 556;
const HEIGHT = 180;

/**
 * Opening takes half of FOLDING, closing the whole of it.
 */
const expand_support_tip = new Clip(FOLDING / 2, {
  ".": [
    { at: 0, scale: 0.6, opacity: 0 },
    { at: FOLDING / 2, scale: 1, opacity: 255 },
  ],
});
const shrink_support_tip = new Clip(FOLDING, {
  ".": [
    { at: 0, scale: 1, opacity: 255 },
    { at: FOLDING, scale: 0.6, opacity: 0 },
  ],
});

const supportCell = (isOwn: boolean) =>
  prefab(ChatSupportPfb, { anchor: [0.5, 1], width: WIDTH, height: HEIGHT }, (it, root) => {
    // The cell is anchored at its top edge, so its middle lies at -180 / 2 = -90.
    const ground = { y: -HEIGHT / 2, width: WIDTH, height: HEIGHT };
    const card = isOwn ? panel(root, ground) : inset(root, ground);
    const help = { x: WIDTH / 2 - 38, y: 54, z: 2, width: 44, height: 44 };
    const model = supportModel(card);
    iconButton(card, "UI/help", { ...help, name: "btn_help", click: () => it.onClickHelp() });
    // Covers all but the face, the name and its own button.
    const tip = panel(card, { x: 62, y: -24, z: 3, active: false, width: 412, height: 118 });
    const lines = column(tip, { align: "left", spacing: 10 });
    // Adds one line to the tip and returns only the label of the value, as the text beside it
    // stays fixed. The lines stack in the order of the calls below.
    const fact = (text: string) => {
      const line = row(lines, { spacing: 12 });
      label(line, { ...remark, text });
      return label(line, amount);
    };
    return {
      model,
      node_tip: addClips(tip, { expand_support_tip, shrink_support_tip }),
      lbl_score: fact("今日支援积分"),
      lbl_reset_time: fact("重置倒计时"),
    };
  });

function supportModel(parent: Node): AllianceSupportModel {
  return addPart(parent, AllianceSupportModel, { width: WIDTH, height: HEIGHT }, (it, root) => {
    // 150 - 278 = -128, the left edge that the title, the bar and the given count share. The bar
    // is placed by its middle, so half its width is added: -128 + 108 = -20.
    const left = 150 - WIDTH / 2;
    const title = row(root, { x: left, y: 52, anchor: [0, 0.5], spacing: 10 });
    const lbl_name = label(title, heading);
    label(title, { ...remark, text: "请求支援" });
    const progress_bar = progressBar(root, { x: left + 108, y: 6, width: 216, height: 32 });
    const node_given = row(root, { x: left, y: -46, anchor: [0, 0.5], spacing: 10 });
    label(node_given, { ...remark, text: "我已支援" });
    const give = { x: WIDTH / 2 - 90, y: -38, width: 148, height: 70, fontSize: fontSizes.text };
    return {
      node_card: playerCard(root, { x: 78 - WIDTH / 2, size: 112 }),
      lbl_name,
      progress_bar,
      lbl_progress: label(progress_bar.node, caption),
      node_given,
      lbl_given: label(node_given, amount),
      btn_support: button(root, "支 援", {
        ...give,
        name: "btn_support",
        click: () => it.onClickSupport(),
      }),
    };
  });
}

/** The templates of the list, by whose request it is. */
export const supportCells = {
  pfb_other_support: supportCell(false),
  pfb_self_support: supportCell(true),
};
