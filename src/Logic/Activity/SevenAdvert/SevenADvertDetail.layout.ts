/*
 * Builds the window that lists advert places, and the prefab for its rows. Each row has a
 * description over a progress bar, with a button at the side.
 */
import { fontSizes } from "@/art/style";
import { prefab } from "@/engine";
import { button, heading, inset, label, list, popup, progressBar, strong } from "@/kit";
import { SevenADDetail } from "./SevenADDetail";
import { SevenADetailCell } from "./SevenADetailCell";

const ROW = { width: 542, height: 108 } as const;
/**
 * Shared by the button and the label for completion: they lie on the same spot, and the cell shows
 * one or the other.
 */
const SIDE = { x: 188, width: 130, height: 64 } as const;

const row = prefab(SevenADetailCell, ROW, (it, root) => {
  inset(root, ROW);
  const progress = progressBar(root, { x: -86, y: -22, width: 330, height: 32, color: "yellow" });
  return {
    progress,
    desc: label(root, { ...strong, x: -248, y: 22, align: "left" }),
    protxt: label(progress.node, { ...heading, fontSize: fontSizes.small }),
    gotoBtn: button(root, "前往", { ...SIDE, click: () => it.onClick() }).node,
    aleadyComplete: label(root, { ...heading, ...SIDE, fontSize: fontSizes.text, text: "已完成" })
      .node,
  };
});

export default popup(SevenADDetail, { title: "观看广告", size: [586, 806] }, (_, body) => ({
  m_cell_prefab: row,
  list: list(body, { y: -10, width: ROW.width, height: 706 }),
}));
