/*
 * Builds the input parts that an `AllianceForm` works with, measured downwards from the given top.
 * Taps go to the form's methods, and the form gets back the fields and labels to read and write.
 * The lengths allowed come from the alliance's rules.
 */
import { addNode, Button, type Label, type Node, Sprite } from "@/engine";
import { editBox, heading, iconButton, inset, label, remark } from "@/kit";
import type { AllianceForm } from "./AllianceForm";
import { LONGEST_INTRODUCTION, LONGEST_NAME } from "./alliance.rules";

const WIDTH = 520;

/** The badge with name and introduction beside it, and below who may join. `y`: of its top. */
export function allianceForm(body: Node, it: AllianceForm, y: number) {
  // Half of its height of 148 is 74, which puts the upper edge exactly at `y`.
  const badge = inset(body, { name: "btn_badge", x: -190, y: y - 74, width: 140, height: 148 });
  badge.add(Button).onClick = () => it.onClickBadge();
  label(badge, { ...remark, text: "更换徽章", y: -56 });
  // Reaches from -108 to 260: 12 beside the badge, and flush with the wide field below.
  const beside = { x: 76, width: 368 };
  return {
    spr_badge: addNode(badge, { y: 12, width: 92, height: 92 }).add(Sprite),
    edit_name: editBox(body, {
      ...beside,
      name: "edit_name",
      y: y - 36,
      height: 70,
      placeholder: `名称，最多${LONGEST_NAME}个字`,
      maxLength: LONGEST_NAME,
    }),
    edit_instruction: editBox(body, {
      name: "edit_instruction",
      y: y - 238,
      width: WIDTH,
      height: 150,
      placeholder: "介绍一下你的公会",
      maxLength: LONGEST_INTRODUCTION,
      multiline: true,
    }),
    lbl_join_type: choice(body, "加入方式", y - 356, (step) => it.turnJoinType(step)),
    lbl_min_score: choice(body, "最低奖杯", y - 432, (step) => it.turnMinScore(step)),
  };
}

/**
 * A caption and a value between two arrows. It returns the value's label empty, and the arrows
 * report just a step of -1 or 1, so the form must write the text itself.
 */
function choice(body: Node, text: string, y: number, turn: (step: 1 | -1) => void): Label {
  label(body, { ...remark, text, x: -WIDTH / 2, y, align: "left" });
  const arrow = { y, width: 44, height: 58 };
  // The same picture as on the right, mirrored by the negative scale.
  iconButton(body, "UI/arrow", { ...arrow, x: -96, scale: [-1, 1], click: () => turn(-1) });
  iconButton(body, "UI/arrow", { ...arrow, x: 236, click: () => turn(1) });
  const field = inset(body, { x: 70, y, width: 260, height: 60 });
  return label(field, { ...heading, width: 240, height: 44 });
}
