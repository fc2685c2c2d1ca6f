/*
 * Sets up two scenes for looking at the offers without a server: a column of gift bags, and the
 * summon gifts above the lifelong card. The messages a server would send are built here, mostly
 * from the tables, and go through the same setView calls as in the game.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { giftBagCell, longLifeCardPfb, newSummonGiftNodeItem } from "./offers.part";

const { RewardType_ItemType, RewardType_BattleMap } = tab.RewardType;

const goods = (rewardId: number, rewardCount: number, rewardType = RewardType_ItemType) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

/**
 * Takes rewards and limit from the bag's own row, so the ID has to be in the table.
 */
function giftBag(GiftBagID: number, BuyedTimes = 0): proto.GiftBagCell {
  const row = tab.Data.GiftBagTableByGiftBagID.getValue(GiftBagID)!;
  const Reward = rewardsOf(row.AwardIDSet, row.AwardCountSet, row.AwardTypeSet);
  const { LimitBuyTimes: MaxBuyTimes } = row;
  return new proto.GiftBagCell({ GiftID: GiftBagID, MaxBuyTimes, BuyedTimes, Reward });
}

export default {
  "gift bags"(scene: Node) {
    logIn();
    for (const [i, id] of [8101, 8102, 8105, 8107, 8108].entries()) {
      const cell = giftBagCell.instantiate();
      // Steps of 214 leave 8 between cells 206 high: 1000, 786, 572, 358, 144.
      cell.node.setPosition(320, 1000 - 214 * i);
      scene.addChild(cell.node);
      // The second and fourth bag have one purchase behind them.
      cell.setView(giftBag(id, i % 2));
    }
  },
  "summon gifts and the lifelong card"(scene: Node) {
    logIn();
    for (const [i, { ID }] of tab.Data.SummonGiftTable.entries()) {
      // Each gift ends 30000 seconds before the one to its left: 80000, 50000, 20000 from now.
      const endTimeStamp = getServerUtcTime() + 80000 - 30000 * i;
      const gift = new proto.SummonGift({ uuid: `${ID}`, id: ID, endTimeStamp });
      newSummonGiftNodeItem(scene, { x: 122 + 198 * i, y: 960 }).setView(gift);
    }
    // Both states at once, the card for sale above the bought one.
    for (const bBought of [false, true])
      longLifeCardPfb(scene, { x: 320, y: bBought ? 370 : 660 }).setView(
        new proto.LifeLongGoodsInfo({
          price: 98,
          award: [goods(2, 1, RewardType_BattleMap), goods(1, 50000), goods(2, 1000)],
          mailAward: [goods(1, 1000), goods(2, 30)],
          bBought,
        }),
      );
  },
} satisfies Samples;
