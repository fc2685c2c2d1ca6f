/*
 * Lays out the popup in which a core is activated, raised or just looked at: the core with its
 * glow and upgrade animation, a line for its effect, the cost and a row of buttons. All the
 * buttons are made here at once; the view then switches them by the core's state, and never shows
 * activate and upgrade together.
 */
import { addNode, Skeleton, Sprite } from "@/engine";
import { amount, button, figure, heading, inset, label, picture, popup, row, strong } from "@/kit";
import { CoreUpGradeViewNode } from "./CoreUpGradeViewNode";
import { coreSlot } from "./coreSlot.part";

const options = { title: "核心升级", size: [560, 700] } as const;

export default popup(CoreUpGradeViewNode, options, (it, body) => {
  // Glow, core and animation share this scale. Glow and animation replace y by 146, which works
  // because the later key wins in a spread.
  const place = { y: 110, scale: 1.5 };
  const glow = addNode(body, { ...place, y: 146 }).add(Skeleton);
  const icon = coreSlot(body, place);

  const line = inset(body, { y: -74, width: 480, height: 72 });
  const spr_attr = addNode(line, { x: -204, width: 48, height: 48 }).add(Sprite);
  const values = row(line, { x: 218, anchor: [1, 0.5], spacing: 2 });

  const cost = row(body, { y: -142, spacing: 8 });
  picture(cost, "ItemIcon/gold", { width: 44, height: 44 });
  const buttons = row(body, { y: -242, spacing: 28 });
  // Has no caption of its own: lbl_uplv sits on its node and changes its text at the top level.
  const uplv = button(buttons, "", { name: "btn_uplv", click: () => it.onClick() });
  return {
    lbl_name: label(body, { ...heading, y: 256 }),
    icon,
    glow,
    sp_uplv: figure(body, "spine/cardCore/shengji/shengji", { ...place, y: 146, z: 1 }),
    spr_attr,
    lbl_attr: label(line, { ...strong, x: -166, align: "left" }),
    lbl_value: label(values, { ...heading, ...amount }),
    lbl_unit: label(values, { ...strong, ...amount }),
    node_cost: cost,
    lbl_cost: label(cost, heading),
    btn_get: button(buttons, "前往获取", { color: "blue", click: () => it.toGetCore() }),
    btn_active: button(buttons, "激 活", { color: "green", click: () => it.onBtnActive() }),
    btn_uplv: uplv,
    lbl_uplv: label(uplv.node, { ...heading, y: 5 }),
    btn_ok: button(buttons, "确 定", { click: () => it.onClickClosed() }),
  };
});
