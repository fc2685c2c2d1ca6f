/*
 * Lays out the chooser: a grid of eggs, three in a row, and a button to confirm. An item is built
 * with both its faces, the lock with the score and the clock with the time, and setProduct later
 * shows the one that applies.
 */
import { addNode, addPart, Button, LayoutBox, type Node } from "@/engine";
import { cancelOr, caption, inset, label, picture, popup, row, strong } from "@/kit";
import { tab } from "@/Table/table_gen";
import { FarmProduceItem } from "./FarmProduceItem";
import { FarmProduceViewNode } from "./FarmProduceViewNode";

/**
 * Shared by the item, its background and its highlight, so that they cover each other exactly.
 */
const SIZE = { width: 172, height: 234 } as const;

const item = (parent: Node): FarmProduceItem =>
  addPart(parent, FarmProduceItem, SIZE, (it, root) => {
    root.add(Button).onClick = () => it.onClick();
    inset(root, SIZE);
    const highlight = picture(root, "rankBoxes/ready", { ...SIZE, fit: "sliced" }).node;
    // Just a first picture; setProduct puts in the product's own icon.
    const egg = picture(root, "farm/egg/1", { y: 40 });
    const lockGroup = addNode(root);
    picture(lockGroup, "UI/lock", { y: 24, width: 84, height: 84 });
    const score = row(lockGroup, { y: -76, spacing: 4 });
    picture(score, "ItemIcon/season_score", { width: 36, height: 36 });
    const timeGroup = row(root, { y: -90, spacing: 4 });
    picture(timeGroup, "fight/clock", { width: 28, height: 28 });
    return {
      egg,
      highlight,
      lockGroup,
      timeGroup,
      lbUnlockScore: label(score, caption),
      lbTime: label(timeGroup, caption),
      lbAmount: label(root, { ...strong, y: -56 }),
    };
  });

export default popup(FarmProduceViewNode, { title: "孵化", size: [590, 700] }, (it, body) => {
  const grid = addNode(body, { y: 40 });
  grid.add(LayoutBox).setStyle({ kind: "grid", columns: 3, spacing: 12 });
  cancelOr(it, body, -278, "确 定", { click: () => it.onConfirm() });
  // One item for each row of the table. The popup's setInfo gives them the products 1, 2, 3 and so
  // on by position, so the product IDs have to run from 1 without gaps.
  return { items: tab.Data.FarmProductTable.map(() => item(grid)) };
});
