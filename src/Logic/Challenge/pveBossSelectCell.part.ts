import { fontSizes, palette } from "@/art/style";
import { addNode, Button, type Node, prefab } from "@/engine";
import { amount, caption, heading, inset, label, picture, remark, row } from "@/kit";
import { pveBossSelectCell } from "./pveBossSelectCell";

const WIDTH = 534;
const HEIGHT = 92;
const LEFT = 22 - WIDTH / 2;

/** An icon or a word, and behind it a number. */
function fact(line: Node, name: string) {
  const group = row(line, { spacing: 4 });
  label(group, { ...remark, text: name });
  return label(group, { ...amount, fontSize: fontSizes.small });
}

export const bossCell = prefab(pveBossSelectCell, { width: WIDTH, height: HEIGHT }, (it, root) => {
  inset(root, { width: WIDTH, height: HEIGHT });
  root.add(Button).onClick = () => it.onPress();
  const names = row(root, { x: LEFT, y: 20, anchor: [0, 0.5], spacing: 2 });
  const facts = row(root, { x: LEFT, y: -20, anchor: [0, 0.5], spacing: 20 });
  const action = { x: WIDTH / 2 - 84 };
  const openingNode = picture(root, "UI/button_yellow", {
    ...action,
    width: 136,
    height: 72,
    fit: "sliced",
  }).node;
  const price = row(openingNode, { y: 4, spacing: 4 });
  picture(price, "ItemIcon/stamina", { width: 40, height: 40 });
  const lockNode = addNode(root, action);
  picture(lockNode, "UI/lock", { y: 14, width: 38, height: 44 });
  return {
    nanDu: label(names, { ...heading, color: palette.highlight }),
    title: label(names, heading),
    value: fact(facts, "奖励"),
    needLevel: fact(facts, "建议卡牌等级"),
    needItemValue: label(price, heading),
    unlockLevel: label(lockNode, { ...caption, y: -24 }),
    lockNode,
    openingNode,
  };
});
