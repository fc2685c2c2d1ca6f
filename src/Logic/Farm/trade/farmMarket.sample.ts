/*
 * Supplies ready-made states of the farm's trade popups for viewing. Each sample logs in a player
 * with chosen items, fills in goods where the market needs them, and opens the popup. The
 * confirmation and the swap popup also get setInfo afterwards, as they show nothing of their own
 * choosing.
 */
import type { Samples } from "@/dev/samples";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";

const { CTI_FarmCurrency } = proto.ConstItemID;

/** How many of the goods were bought already, by the place in the table. */
function offerGoods(bought: readonly number[] = []): proto.BlackMarketGoodsInfo[] {
  logIn({ diamond: 300 });
  // Turns table rows into the goods a server would send. A positive RechargeID makes a good one
  // for money. Rows past the end of bought count as not bought: [0, 2] means none of the first,
  // two of the second and none of the rest.
  const goods = tab.Data.FarmBlackMarketTable.map(
    (row, i) =>
      new proto.BlackMarketGoodsInfo({
        id: row.ID,
        rewards: [rewardOf(row)],
        purchaseType: row.RechargeID > 0 ? 1 : 0,
        rechargeID: row.RechargeID,
        costDiamond: row.CostDiamond,
        buyTimes: bought[i] ?? 0,
        maxBuyTimes: row.MaxBuyTimes,
        nextRefreshTime: row.IsDaily,
      }),
  );
  farmManager.setGoodsList(goods);
  return goods;
}

function openHome(sprites: number, cards: readonly number[] = []) {
  // Cards and sprites go into the same item list, the sprites as a currency with a count.
  const items = cards.map((staticId) => ({ staticId, level: 5 }));
  logIn({ items: [...items, { staticId: CTI_FarmCurrency, count: sprites }] });
  return openPopup("prefab/FarmSpriteHomeNode", { showAction: false });
}

export default {
  "the black market"() {
    offerGoods([0, 2, 3, 1]);
    return openPopup("prefab/FarmBlackMarketViewNode", { showAction: false });
  },
  async "one of its goods"() {
    const [, good] = offerGoods([0, 2]);
    const question = await openPopup("prefab/FarmBlackMarketBuyNode", { showAction: false });
    // A table with fewer than two rows has no second good; the popup then stays unfilled.
    if (good) question?.setInfo(good);
  },
  "the sprites' home"() {
    // Owns every card of the table, so that each tab has as much to show as its quality allows.
    const cards = tab.Data.CardTable.map(({ ID }) => ID);
    return openHome(1250, cards);
  },
  "no card to swap for": () => openHome(3),
  async "a card for sprites"() {
    logIn({ items: [{ staticId: CTI_FarmCurrency, count: 130 }] });
    const shop = await openPopup("prefab/FarmSpriteShopNode", { showAction: false });
    // 130 sprites at 50 each pay for two copies; a third would bring the price to 150.
    shop?.setInfo(2, 12010, 50);
  },
} satisfies Samples;
