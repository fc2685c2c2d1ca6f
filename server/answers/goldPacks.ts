/*
 * Stocks the shop with packs of gold for diamonds. The price shown and the price charged both come
 * from `worthOf`, so they agree.
 */
import { proto } from "@/Protocol/client_protocol";
import { worthOf } from "../economy";
import { itemReward } from "../players/rewards";
import { stock } from "../players/shelves";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

const packs = [1000, 5000, 20_000].map((count) => itemReward(CTI_Gold, count));

stock(proto.ShopGoodsType.Gold, {
  show: () => ({
    commonList: packs.map((goods) => {
      const cost = new proto.ItemSimpleInfo({ itemId: CTI_Diamond, itemCount: worthOf(goods) });
      return new proto.ShopNormalGoods({ goods, cost });
    }),
  }),

  // The index refers to the order in which `show` lists the packs. An unknown one gives null
  // before anything is paid.
  buy(player, index) {
    const goods = packs[index];
    return goods && player.pay({ [CTI_Diamond]: worthOf(goods) }) ? player.give([goods]) : null;
  },
});
