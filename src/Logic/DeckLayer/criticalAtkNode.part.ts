/*
 * Builds the box that shows one bonus value, with a tip bubble that explains it. `valueType` picks
 * the tip's title and text, and a click anywhere on the box goes to the component's
 * `onClickButton`.
 */
import { palette } from "@/art/style";
import { addPart, Button, type Node, type NodeOptions } from "@/engine";
import { amount, bubble, inset, label, remark } from "@/kit";
import { CriticalAtkNode, ValueType } from "./CriticalAtkNode";

const explanations = {
  [ValueType.CriticalAtk]: [
    "暴击时产生的伤害加成",
    "首次获得英雄或升级英雄以及提升生化科技等级时获得全体暴击伤害！",
  ],
  [ValueType.Damage]: ["上阵英雄的伤害加成", "首次获得或升级任意战宠，\n会提高全体英雄的伤害！"],
} as const;

const SIZE = { width: 330, height: 48 };

/**
 * `place` is spread last, so it can override the node's size and `z`; the inset inside keeps
 * `SIZE` all the same.
 */
export const criticalAtkNode = (
  parent: Node,
  valueType: ValueType,
  place: NodeOptions = {},
): CriticalAtkNode =>
  addPart(parent, CriticalAtkNode, { ...SIZE, z: 1, ...place }, (it, root) => {
    it.valueType = valueType;
    inset(root, SIZE);
    root.add(Button).onClick = () => it.onClickButton();
    const [title, text] = explanations[valueType];
    const tip = bubble(root, { x: 40, y: -30, width: 400, height: 136 });
    label(tip, { ...amount, text: title, y: -34 });
    label(tip, { ...remark, text, y: -84, width: 360, color: palette.text });
    return { lbValue: label(root, { ...amount, width: 310, height: 36 }), tip };
  });
