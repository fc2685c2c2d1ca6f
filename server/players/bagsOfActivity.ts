import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { sell } from "./deliveries";
import type { Player } from "./Player";
import { times } from "./rewards";

interface BoughtBag {
  giftId: number;
  /** All that the player has bought of it. */
  boughtNum: number;
  awards: proto.RewardSimpleInfo[];
}

interface Terms {
  readonly isFor: (player: Player) => boolean;
  /** By gift bag: how many the player has bought. It is changed here. */
  readonly boughtBy: (player: Player) => Record<number, number>;
  /** When that begins anew. */
  readonly round: () => number;
  readonly tell: (player: Player, bag: BoughtBag) => void;
  readonly refuse: (player: Player) => void;
}

/** Sells the gift bags of an activity, each as often as its row says. */
export function sellBags(
  type: tab.RechargeGoodsType,
  { isFor, boughtBy, round, tell, refuse }: Terms,
): void {
  sell(type, {
    left(player, goods) {
      const bag = bagOf(goods);
      if (!bag || !isFor(player)) return 0;
      return bag.LimitBuyTimes - (boughtBy(player)[bag.GiftBagID] ?? 0);
    },

    round,

    deliver(player, goods, count, _contents, isLate) {
      const bag = bagOf(goods);
      if (!bag) throw new Error(`There is no gift bag for ${goods.ID}`);
      const { GiftBagID: giftId, AwardIDSet, AwardCountSet, AwardTypeSet } = bag;
      const bought = boughtBy(player);
      const boughtNum = (bought[giftId] ?? 0) + (isLate ? 0 : count);
      bought[giftId] = boughtNum;
      const rewards = rewardsOf(AwardIDSet, AwardCountSet, AwardTypeSet);
      tell(player, { giftId, boughtNum, awards: player.give(times(count, rewards)) });
    },

    refuse,
  });
}

const bagOf = ({ ID }: tab.RechargeTable) =>
  tab.Data.GiftBagTable.find(({ RechargeID }) => RechargeID === ID);
