/*
 * Builds the cell that stands for one challenge in the hub, with its titles, its wins and losses
 * and a row for the time. The whole cell is a button and has a smaller one for help on it.
 * ChallengeCell receives the parts and the taps.
 */
import { palette } from "@/art/style";
import { Button, type Prefab, prefab } from "@/engine";
import { amount, headline, iconButton, inset, label, picture, remark, row, strong } from "@/kit";
import { ChallengeCell } from "./ChallengeCell";
import { winsAndLosses } from "./winsAndLosses.part";

/**
 * The page for fights takes the size of its head from here, too.
 */
export const CELL = { width: 604, height: 150 };
const LEFT = -176;

export const challengeCell: Prefab<ChallengeCell> = prefab(ChallengeCell, CELL, (it, root) => {
  const background = picture(root, "challenge/ground_1", CELL);
  root.add(Button).onClick = () => it.onClick();
  // Anchored at its left edge, the row grows to the right from LEFT and stays in line with the
  // titles, however long the time gets.
  const leftTimenode = row(root, { x: LEFT, y: -44, anchor: [0, 0.5], spacing: 6 });
  const compeleteNode = inset(root, { x: 212, y: 0, width: 140, height: 48 });
  picture(compeleteNode, "UI/check_mark", { x: -44, width: 36, height: 36 });
  label(compeleteNode, { ...strong, text: "已完成", x: 16 });
  iconButton(root, "UI/help", {
    name: "btnHelp",
    x: 268,
    y: 42,
    width: 44,
    height: 44,
    click: () => it.onClickHelp(),
  });
  return {
    background,
    icon: picture(root, "challenge/1", { x: -236, width: 104, height: 104 }),
    title: label(root, { ...headline, x: LEFT, y: 42, align: "left" }),
    subtitle: label(root, { ...strong, x: LEFT, y: 0, align: "left", width: 380, height: 30 }),
    winlosenode: winsAndLosses(root, { x: 188, y: -44 }),
    compeleteNode,
    freenode: label(root, { ...strong, text: "免费", x: 212, y: 42, color: palette.good }).node,
    leftTimenode,
    timeTitle: label(leftTimenode, { ...remark, color: palette.text }),
    leftTime: label(leftTimenode, amount),
  };
});
