/*
 * Lays out the popup with the list of chapters and the prefab for its rows. `ChapterMapList` makes
 * one row per chapter, and `ChapterMapShortNode` fills it.
 */
import { Button, prefab } from "@/engine";
import { headline, inset, label, picture, popup, scrollArea, strong } from "@/kit";
import { ChapterMapList } from "./ChapterMapList";
import { ChapterMapShortNode } from "./ChapterMapShortNode";

/**
 * Shared by the row and its picture, so that the picture covers the whole area that can be
 * touched.
 */
const ROW = { width: 540, height: 180 };

const row = prefab(ChapterMapShortNode, ROW, (it, root) => {
  const mapIcon = picture(root, "chapter/1/short", ROW);
  root.add(Button).onClick = () => it.onClick();
  // All three marks lie on the same spot; `setView` shows exactly one of them.
  const mark = (text: string, icon: string) => {
    const node = inset(root, { x: -164, y: -36, width: 150, height: 52 });
    picture(node, icon, { x: -46, width: 40, height: 40 });
    label(node, { ...strong, text, x: 16 });
    return node;
  };
  return {
    mapIcon,
    mapName: label(root, { ...headline, x: -240, y: 36, align: "left" }),
    runningNode: mark("进行中", "fight/flag"),
    passedChapter: mark("已通关", "UI/check_mark"),
    locknode: mark("未开启", "UI/lock"),
  };
});

/**
 * Three rows with their gaps take 3 × 180 + 2 × 20 = 580 of the 610 in height; more than that has
 * to be scrolled.
 */
export default popup(ChapterMapList, { title: "冒险章节", size: [600, 710] }, (_, body) => ({
  svrList: scrollArea(body, { y: -22, width: 560, height: 610, spacing: 20, padding: 10 }),
  chapterNode: row,
}));
