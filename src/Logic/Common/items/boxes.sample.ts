/*
 * Shows the pop-ups for rewards with made-up contents. Most samples go through `open`, which logs
 * in, settles which heroes count as known and passes the list on to `popRewardLayer_Ex`; `choose`
 * opens a screen of its own instead.
 */
import type { Samples } from "@/dev/samples";
import { after } from "@/engine";
import { GetPopLayer, openPopup, popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { GetNewCard } from "./GetNewCard";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

type Item = readonly [id: number, count: number];

/**
 * Other samples take the first few of these, so the order matters: `slice(0, 3)` gives 1, 2 and
 * 11000.
 */
const MANY: readonly Item[] = [
  [1, 640],
  [2, 20],
  [11000, 12],
  [11001, 8],
  [11010, 6],
  [12000, 5],
  [13040, 2],
  [14040, 1],
  [3, 5],
];

/** The heroes are known already, but for those that are named. */
function open(items: readonly Item[], box?: Item, newHeroes: readonly number[] = []): void {
  logIn();
  for (const [id] of items) GetNewCard.hasCardIds.set(id, id);
  // Has to come after the loop above: 14040 is among the items as well, and would otherwise be
  // known again.
  for (const id of newHeroes) GetNewCard.hasCardIds.delete(id);
  const reward = (rewardType: number, [rewardId, rewardCount]: Item) =>
    new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
  const contents = items.map((item) => reward(RewardType_ItemType, item));
  // A box goes in front of its contents and is told from them by its reward type alone.
  popRewardLayer_Ex(box ? [reward(RewardType_BoxType, box), ...contents] : contents);
}

async function choose(): Promise<void> {
  logIn();
  const choice = await openPopup("prefab/SeasonRewardSelect");
  choice?.initData(100, [11000, 10], [13040, 10]);
}

/* Boxes are opened, and what was in them shows. */
export default {
  "several rewards": () => open(MANY),
  "more than fits": () => open([...Array(24)].map((_, i) => [i + 1, 3])),
  "a box": () => open(MANY.slice(0, 5), [2, 1]),
  "a golden card": () => open([[14040, 1], ...MANY.slice(0, 3)], [4, 1]),
  "a golden card for the first time"() {
    open([[14040, 1], ...MANY.slice(0, 3)], undefined, [14040]);
    // The pop-up for the new card needs time to open, hence the delay. If it is not there after
    // half a second, nothing happens.
    after(0.5, () => GetPopLayer("prefab/GetNewCard")?.get(GetNewCard)?.hide());
  },
  "a choice": choose,
  "a box to choose from": () => open(MANY.slice(0, 6), [7, 2]),
} satisfies Samples;
