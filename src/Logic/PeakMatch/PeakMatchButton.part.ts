/*
 * Builds the lobby's button for the tournament and hands its changing nodes to PeakMatchButton,
 * which fills and switches them.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node } from "@/engine";
import { label, picture, row, strong } from "@/kit";
import { PeakMatchButton } from "./PeakMatchButton";

const SIZE = { width: 178, height: 84 } as const;

/** Beside the player's name plate. */
export function addPeakMatchButton(page: Node): PeakMatchButton {
  const place = { name: "peakMatch", ...SIZE, edges: { left: 288, top: 92 } };
  return addPart(page, PeakMatchButton, place, (it, root) => {
    picture(root, "ranking/ground/own", { ...SIZE, fit: "sliced" });
    root.add(Button).onClick = () => it.onClickButton();
    picture(root, "PeakMatch/cup", { x: -60, y: 16, width: 40, height: 40 });
    label(root, { ...strong, text: "巅峰赛", x: 14, y: 20, fontSize: 22 });
    // This and openNode lie in the same place; showStep turns on one of them and turns off the
    // other.
    const lockNode = addNode(root, { y: -14 });
    label(lockNode, { ...strong, text: "未开启" });
    const openNode = addNode(root);
    // The three labels in the row form one phrase, such as 距 + 选拔赛 + 开始, and lbtime stands below
    // with the time left.
    const what = row(openNode, { y: -4 });
    const small = { ...strong, fontSize: 18 } as const;
    label(what, { ...small, text: "距" });
    return {
      lockNode,
      openNode,
      lbMatchName: label(what, small),
      label1: label(what, small),
      lbtime: label(openNode, {
        ...strong,
        y: -27,
        fontSize: fontSizes.small,
        color: palette.highlight,
      }),
    };
  });
}
