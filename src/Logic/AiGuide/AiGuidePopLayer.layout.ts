/*
 * Lays out the list of lessons as nested prefabs: the popup's scroll area takes blocks, and a
 * block takes cells. Nothing is instantiated here but the frame; the components fill it from the
 * table.
 */
import { addNode, LayoutBox, prefab, Sprite } from "@/engine";
import { button, heading, inset, label, picture, popup, scrollArea, strong } from "@/kit";
import { AiGuideCell } from "./AiGuideCell";
import { AiGuideInner } from "./AiGuideInner";
import { AiGuidePopLayer } from "./AiGuidePopLayer";

const WIDTH = 560;
const CELL = { width: WIDTH, height: 178 } as const;
/**
 * Where the texts begin: the icon ends at -188 + 84 = -104, and 12 are left between.
 */
const TEXT = { x: -92, align: "left" } as const;

const cell = prefab(AiGuideCell, CELL, (it, root) => {
  inset(root, CELL);
  button(root, "实战体验", {
    x: 180,
    y: -50,
    width: 176,
    height: 66,
    click: () => it.onClickFight(),
  });
  const award = addNode(root, { x: -92, y: -52 });
  label(award, { ...strong, text: "首胜", align: "left" });
  return {
    spr_icon: addNode(root, { x: -188, width: 168, height: 156 }).add(Sprite),
    lbl_title: label(root, { ...heading, ...TEXT, y: 66 }),
    lbl_desc: label(root, { ...TEXT, y: 14, width: 350, height: 56 }),
    node_firstaward: award,
    rewardIcon: picture(award, "", { x: 76, width: 44, height: 44 }),
    lbl_firstaward: label(award, { ...strong, x: 100, align: "left" }),
  };
});

const block = prefab(AiGuideInner, { width: WIDTH }, (_, root) => {
  // Title and cells share this column, since `layout_content` is the root itself; the title comes
  // first because it is added first.
  root.add(LayoutBox).setStyle({ kind: "column", spacing: 8 });
  return { title: label(root, heading), layout_content: root, aiGuideCell: cell };
});

const options = {
  title: "游戏教程",
  size: [610, 980],
  // Goes through the component's own method, which hides the popup and so lets it forget that it
  // was open.
  close: (it: AiGuidePopLayer) => it.closelayer(),
} as const;

export default popup(AiGuidePopLayer, options, (_, body) => ({
  content: scrollArea(body, { y: -22, width: WIDTH, height: 850, spacing: 16 }).content,
  aiGuideInner: block,
}));
