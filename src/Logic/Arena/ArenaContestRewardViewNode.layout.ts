/*
 * Lays out the pop-up of ranking rewards: two tabs, a note on the time and the list with its row
 * template. Both tabs call the same onTogEvent, which looks up for itself which of them is
 * checked.
 */
import { addNode, prefab, Sprite } from "@/engine";
import { headline, label, list, picture, popup, row, simpleItem, strong, tab, tabBar } from "@/kit";
import { ArenaContestRewardItem } from "./ArenaContestRewardItem";
import { ArenaContestRewardViewNode } from "./ArenaContestRewardViewNode";

const SIZE = { width: 552, height: 116 } as const;

const places = prefab(ArenaContestRewardItem, SIZE, (_, root) => {
  // Shared by the icon of the place and its text, so that the text lies over the icon.
  const x = -200;
  const ground = picture(root, "UI/inset", { ...SIZE, fit: "sliced" });
  // Anchored at its right end, at 276 - 20 = 256, so the items keep 20 from the right edge of the
  // row.
  const items = row(root, { x: SIZE.width / 2 - 20, anchor: [1, 0.5], spacing: 10 });
  return {
    ground,
    spr_rank_bg: addNode(root, { x, scale: 1.2 }).add(Sprite),
    lbl_rank_lv: label(root, { ...headline, x, y: 4, width: 130, height: 44 }),
    items: [0, 1, 2, 3].map(() => simpleItem(items, { size: 80, named: false })),
  };
});

const options = { title: "排名奖励", size: [584, 960] } as const;

export default popup(ArenaContestRewardViewNode, options, (it, body) => {
  const bar = tabBar(body, { y: 390 });
  const kind = (text: string) => tab(bar, text, { click: () => it.onTogEvent() });
  return {
    togDaily: kind("每日"),
    togWeekly: kind("每周"),
    lbnote: label(body, { ...strong, y: 330 }),
    list: list(body, { y: -76, width: SIZE.width, height: 768, spacing: 8 }),
    cell: places,
  };
});
