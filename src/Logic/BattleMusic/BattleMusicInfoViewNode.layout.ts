/*
 * Lays out the popup for a battle music and ties its controls to BattleMusicInfoViewNode. From top
 * to bottom there are the name, the record with its play toggle, the bonus, the progress bar, the
 * preview hint and the buttons. What is visible at a time is left to the component, which gets the
 * nodes under its own field names.
 */
import { palette } from "@/art/style";
import { addNode, addPart, Drawing, type Node, Slider, SoundPlayer, Toggle } from "@/engine";
import { amount, button, headline, inset, label, picture, popup, row, strong } from "@/kit";
import { BAR, BattleMusicInfoViewNode } from "./BattleMusicInfoViewNode";

const options = { title: "战斗音乐", size: [560, 730] } as const;
const DISC = 154;
/** Of the disc in its picture. */
const RADIUS = 68;

export default popup(BattleMusicInfoViewNode, options, (it, body) => {
  const record = addNode(body, { y: 130, scale: 1.4 });
  const musicIcon = picture(record, "record/1", { width: DISC, height: DISC });
  const qv_mask = addNode(record, { opacity: 110 });
  const disc = { fill: palette.ink };
  // A square of 136 with corners of radius 68 is a full circle, as large as the disc.
  qv_mask.add(Drawing).rectangle(-RADIUS, -RADIUS, 2 * RADIUS, 2 * RADIUS, disc, RADIUS);
  const tog = addNode(record, { width: 90, height: 90 }).add(Toggle);
  // A checked toggle means that the music plays, so the blank side shows the play sign and the
  // mark shows pause.
  tog.blank = picture(tog.node, "UI/play").node;
  tog.mark = picture(tog.node, "UI/pause").node;
  tog.onClick = () => it.onTogEvent();
  const desNode = row(body, { y: -30, spacing: 8 });
  label(desNode, { text: "全体暴击伤害" });
  const tipNode = inset(body, { y: -190, width: 200, height: 44 });
  // All three buttons lie on the same spot; setView activates exactly one of them.
  const place = { y: -266 };
  return {
    player: addNode(body).add(SoundPlayer),
    tog,
    qv_mask,
    musicIcon,
    lbName: label(body, { ...headline, y: 276 }),
    desNode,
    attrvalue: label(desNode, amount),
    ...addProgress(body),
    tipNode,
    lbTip: label(tipNode, { text: "试听", color: palette.highlight }),
    btnConfirm: button(body, "确 定", { ...place, click: () => it.onClickClosed() }),
    btnUse: button(body, "使 用", { ...place, color: "green", click: () => it.onBtnUse() }),
    btnBuy: button(body, "购 买", { ...place, click: () => it.onBtnBuy() }),
  };
});

function addProgress(body: Node) {
  // Hidden until loadClip has a clip, since there is no length to show before.
  const sliderGroup = addNode(body, { y: -100, active: false });
  picture(sliderGroup, "UI/bar", { width: BAR + 8, height: 30, fit: "sliced" });
  // Anchored at its left end with no width yet: update widens it to the right, up to BAR.
  const bar = { x: -BAR / 2, width: 0, height: 22, anchor: [0, 0.5], fit: "sliced" } as const;
  return {
    sliderGroup,
    jindutiao: picture(sliderGroup, "UI/bar_yellow", bar).node,
    slider: addPart(sliderGroup, Slider, { width: BAR, height: 64 }, (_, root) => ({
      handle: picture(root, "UI/button_yellow", { width: 30, height: 44, fit: "sliced" }).node,
    })),
    lbstart: label(sliderGroup, { ...strong, text: "00:00", x: -BAR / 2, y: -40, align: "left" }),
    lbend: label(sliderGroup, { ...strong, x: BAR / 2, y: -40, align: "right" }),
  };
}
