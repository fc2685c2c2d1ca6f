/*
 * Lays out the popup of ranking rewards and one row of it, with the places on the left and the
 * items on the right.
 */
import { prefab } from "@/engine";
import { heading, inset, label, list, popup, row, simpleItemPrefab } from "@/kit";
import { WorldBoss_RewardRank_Item } from "./WorldBoss_RewardRank_Item";
import { WorldBoss_RewardRankView } from "./WorldBoss_RewardRankView";

const WIDTH = 552;
const ROW = 112;

/**
 * The items hang from their right end at x 256; three of them take 3 * 84 + 2 * 10 = 272.
 */
const places = prefab(WorldBoss_RewardRank_Item, { width: WIDTH, height: ROW }, (_, root) => {
  inset(root, { width: WIDTH, height: ROW });
  return {
    lbRank: label(root, { ...heading, x: -248, align: "left" }),
    rewardsNode: row(root, { x: WIDTH / 2 - 20, anchor: [1, 0.5], spacing: 10 }),
    itemCell: simpleItemPrefab({ size: 84, named: false }),
  };
});

export default popup(
  WorldBoss_RewardRankView,
  { title: "排行奖励", size: [584, 850] },
  (_, body) => ({
    list: list(body, { y: -24, width: WIDTH, height: 732, spacing: 8 }),
    cell: places,
  }),
);
