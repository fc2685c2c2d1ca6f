/*
 * Builds the popup that leafs through the grades: an arrow on each side of the grade, a column for
 * the rows of boxes and a remark at the foot. `boxRow` is the prefab of one row, whose slots
 * report a tap with their index. The popup makes rows from it as it needs them.
 */
import { addNode, Button, LayoutBox, prefab, Sprite } from "@/engine";
import { column, heading, iconButton, inset, label, popup, remark, row, strong } from "@/kit";
import { BoxRateBoxGroup } from "./BoxRateBoxGroup";
import { BoxRatePopLayer } from "./BoxRatePopLayer";

const BOX = { width: 160, height: 180 };

/**
 * Three slots of 160 and two gaps of 16 make up the width of 512.
 */
const boxRow = prefab(BoxRateBoxGroup, { width: 512, height: BOX.height }, (it, root) => {
  root.add(LayoutBox).setStyle({ kind: "row", spacing: 16, align: "left" });
  const slots = [0, 1, 2].map((i) => {
    // Slots start hidden, and `BoxRateBoxGroup.initData` shows those that get a box.
    const slot = inset(root, { ...BOX, active: false });
    slot.add(Button).onClick = () => it.onClickOpenBox(i);
    const icon = addNode(slot, { y: 20, width: 116, height: 116 }).add(Sprite);
    return { icon, title: label(slot, { ...strong, y: -64, width: 148, height: 32 }) };
  });
  return { icons: slots.map(({ icon }) => icon), titles: slots.map(({ title }) => title) };
});

export default popup(BoxRatePopLayer, { title: "宝箱概率", size: [580, 640] }, (it, body) => {
  const grade = row(body, { y: 214, spacing: 4 });
  // `way` gives both the side and the direction: -1 puts the arrow at -180 and mirrors the
  // picture.
  const arrow = (way: number, click: () => void) =>
    iconButton(body, "UI/arrow", { x: way * 180, y: 214, scale: [way, 1], click }).node;
  label(body, {
    ...remark,
    text: "竞技场等级影响宝箱中可掉落的英雄范围",
    y: -264,
    width: 500,
  });
  return {
    btn_pre: arrow(-1, () => it.onClickPre()),
    btn_next: arrow(1, () => it.onClickNext()),
    lbl_normal_season_tip: label(grade, { ...heading, text: "竞技场" }).node,
    lbl_season_lv: label(grade, heading),
    lbl_high_season_tip: label(grade, { ...heading, text: "联赛" }).node,
    node_content: column(body, { y: -32, spacing: 16 }),
    pfb_box_group: boxRow,
  };
});
