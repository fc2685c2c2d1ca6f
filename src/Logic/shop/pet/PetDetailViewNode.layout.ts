/*
 * Builds the popup for a pet: the stage, the name, the food, the sheet of effects and a row of
 * buttons. Each add function makes one region and returns the fields that belong to it, and the
 * popup spreads them into a single record. The parts are made whatever the pet is;
 * PetDetailViewNode then sets their texts and decides what shows. Only the preview lines have a
 * prefab of their own, because their number depends on the pet.
 */
import { fontSizes, palette } from "@/art/style";
import { Button, type Node, prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  column,
  figure,
  heading,
  headline,
  inset,
  label,
  picture,
  popup,
  richText,
  row,
  strong,
} from "@/kit";
import { CardAttrItemLvUpPreview } from "@/Logic/Main/CardAttrItemLvUpPreview";
import { PetDetailViewNode } from "./PetDetailViewNode";
import { petStage } from "./petStage.part";

const WIDTH = 540;

const preview = prefab(CardAttrItemLvUpPreview, { width: WIDTH, height: 52 }, (it, root) => {
  const line = inset(root, { width: WIDTH, height: 52 });
  // The button covers the whole line, not just the text at its right end.
  line.add(Button).onClick = () => it.onClick();
  // 18 - 540 / 2 is -252, and with the anchor on its left edge the row starts 18 inside the line.
  // The text on the right mirrors this at +252.
  const texts = row(line, { x: 18 - WIDTH / 2, anchor: [0, 0.5], spacing: 16 });
  const look = { x: WIDTH / 2 - 18, align: "right", color: palette.highlight } as const;
  return {
    level_1: label(texts, { bold: true }),
    title: label(texts, { text: "提升：", fontSize: fontSizes.small }),
    desctxt: label(texts, { fontSize: fontSizes.small }),
    richText: richText(line, {
      ...look,
      text: "全新形象 ›",
      fontSize: fontSizes.small,
      bold: true,
    }),
  };
});

const options = { title: "战宠", size: [600, 930] } as const;

export default popup(PetDetailViewNode, options, (it, body) => {
  const { spineNode, stage } = petStage(body, { y: 152 });
  const names = row(body, { y: 372, spacing: 14 });
  return {
    spineNode,
    node_uplv_spine: figure(stage, "spine/card/levelUp", { scale: 0.8, active: false }),
    lbName: label(names, headline),
    lblevel: label(names, { ...heading, color: palette.highlight }),
    ...addFood(body),
    ...addGrowth(body),
    ...addButtons(body, it),
  };
});

function addFood(body: Node) {
  const foodNode = inset(body, { x: 205, y: 318, width: 130, height: 48 });
  picture(foodNode, "ItemIcon/pet_food", { x: -40, width: 44, height: 44 });
  return { foodNode, lbCnt: label(foodNode, { ...strong, x: 18, width: 74, height: 36 }) };
}

/**
 * The sheet is anchored at its top, so the preview lines that setPreview adds to itemNode extend
 * it downwards from y 30.
 */
function addGrowth(body: Node) {
  const sheet = column(body, { y: 30, width: WIDTH, anchor: [0.5, 1], spacing: 10 });
  const effect = inset(sheet, { width: WIDTH, height: 92 });
  label(effect, { ...caption, text: "上阵效果", y: 24, color: palette.softText });
  const attrdesc = richText(effect, { ...amount, y: -14, width: WIDTH - 30, height: 40 });
  const damage = inset(sheet, { width: WIDTH, height: 52 });
  const values = row(damage, { spacing: 12 });
  label(values, { text: "全体伤害" });
  const lbValue0 = label(values, strong);
  // The arrow and the second value stand for the next level; setDamage hides the one and empties
  // the other when there is none.
  const jiantou_1 = picture(values, "cardDetail/next").node;
  const lbValue1 = label(values, { ...strong, color: palette.good });
  return {
    attrdesc,
    lbValue0,
    jiantou_1,
    lbValue1,
    itemNode: column(sheet, { spacing: 6 }),
    attrItemPrefab: preview,
  };
}

function addButtons(body: Node, it: PetDetailViewNode) {
  // All buttons are made side by side, and checkStep picks the ones that fit the pet and the place
  // it is seen from.
  const buttons = row(body, { y: -398, spacing: 24 });
  const btnUse = button(buttons, "出 战", { color: "green", click: () => it.onBtnUse() });
  // Has no text of its own, because its face is a row with a changing word and the price.
  const btnUpgrade = button(buttons, "", { width: 250, click: () => it.onBtnUpgrade() });
  const face = row(btnUpgrade.node, { y: 5, spacing: 10 });
  const lbUpgrade = label(face, heading);
  // Icon and number share a node, so that both vanish together when an upgrade costs nothing.
  const costNode = row(face, { name: "costNode", spacing: 2 });
  picture(costNode, "ItemIcon/pet_food", { width: 44, height: 44 });
  const btnBuy = button(buttons, "", { click: () => it.onBtnBuy() });
  return {
    btnUse,
    btnUpgrade,
    lbUpgrade,
    costNode,
    lbcost: label(costNode, strong),
    btnBuy,
    lbBuy: label(btnBuy.node, { ...heading, y: 5 }),
    btnConfirm: button(buttons, "确 定", { click: () => it.onClickClosed() }),
    lbSource: label(buttons, { text: "参加活动获得", color: palette.softText }),
  };
}
