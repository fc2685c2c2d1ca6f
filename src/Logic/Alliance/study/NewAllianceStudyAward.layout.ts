/*
 * Lays out the popup with last week's cards and ties its nodes to the fields that
 * NewAllianceStudyAward and its cells declare. The list takes the row prefab built here, and each
 * row holds its own slots. A press on a card's cover goes to that slot's onDraw, the button below
 * to the popup's onPreview.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, prefab } from "@/engine";
import { button, iconButton, label, list, popup, remark, simpleItem } from "@/kit";
import { CARDS_IN_A_ROW, NewAllianceStudyAward } from "./NewAllianceStudyAward";
import { NewAllianceStudyAwardCell, StudyCardSlot } from "./NewAllianceStudyAwardCell";

const WIDTH = 550;

const card = (parent: Node, x: number): StudyCardSlot =>
  addPart(parent, StudyCardSlot, { x, width: 100, height: 118 }, (it, root) => {
    // Reward and name hang on this node, so StudyCardSlot.show can turn both on or off with one
    // switch.
    const node_face = addNode(root);
    return {
      node_cover: iconButton(root, "alliance/study/card", { click: () => it.onDraw() }).node,
      node_face,
      item: simpleItem(node_face, { y: 12, size: 84, named: false }),
      lb_name: label(node_face, { y: -46, width: 104, height: 26, fontSize: 18 }),
    };
  });

/**
 * The slots' x runs -220, -110, 0, 110, 220; cards 100 wide leave gaps of 10 and take 540 of the
 * 550.
 */
const cards = prefab(NewAllianceStudyAwardCell, { width: WIDTH, height: 118 }, (_, root) => ({
  slots: Array.from({ length: CARDS_IN_A_ROW }, (_, i) =>
    card(root, 110 * (i - (CARDS_IN_A_ROW - 1) / 2)),
  ),
}));

export default popup(NewAllianceStudyAward, { title: "上周奖池", size: [600, 820] }, (it, body) => {
  label(body, { ...remark, text: "上周提交过材料的成员可以翻开一张卡牌", y: 330 });
  button(body, "奖励预览", {
    y: -344,
    width: 220,
    height: 80,
    fontSize: fontSizes.text,
    color: "blue",
    click: () => it.onPreview(),
  });
  return {
    list: list(body, { y: 8, width: WIDTH, height: 600, spacing: 10 }),
    cell: cards,
  };
});
