/*
 * Offers the diamond packs of the recharge table in the shop and hands them over once they are
 * paid for. The shop and the delivery ask the same record whether a pack is the player's first of
 * its kind. They also share one filtered list, so the index in the delivery's message matches the
 * place in the shop.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { stock } from "../players/shelves";

const { CTI_Diamond } = proto.ConstItemID;
const { Diamond } = proto.ShopGoodsType;
const { RechargeGoodsType_ShopDiamond } = tab.RechargeGoodsType;

const PER_YUAN = 10;

/** The packs that the player has bought before: the first of each counts double. */
const boughtOf = keep<{ diamondPacks: number[] }>({ diamondPacks: [] });

const packs = (): tab.RechargeTable[] =>
  tab.Data.RechargeTable.filter(({ GoodsType }) => GoodsType === RechargeGoodsType_ShopDiamond);

const isFirst = (player: Player, { ID }: tab.RechargeTable): boolean =>
  !boughtOf(player).diamondPacks.includes(ID);

stock(Diamond, {
  show: (player) => ({
    cashList: packs().map(
      (pack) =>
        new proto.ShopCashGoods({
          goods: itemReward(CTI_Diamond, PER_YUAN * pack.Price),
          cash: pack.Price,
          rechargeID: pack.ID,
          bFirstRecharge: isFirst(player, pack),
        }),
    ),
  }),
});

sell(RechargeGoodsType_ShopDiamond, {
  deliver(player, pack, count) {
    // Read before the pack is noted below, or no purchase would ever count as the first.
    const bonus = isFirst(player, pack) ? 1 : 0;
    if (bonus) boughtOf(player).diamondPacks.push(pack.ID);
    // Only one pack of the first purchase is doubled, not the whole order: three packs at a price
    // of 6 bring 10 * 6 * (3 + 1) = 240 diamonds.
    const goods = player.give([itemReward(CTI_Diamond, PER_YUAN * pack.Price * (count + bonus))]);
    const index = packs().findIndex(({ ID }) => ID === pack.ID);
    player.send(Ptl.BuyShopGoodsRsp, { buyType: Diamond, index, goods, boughtNum: count });
  },
});
