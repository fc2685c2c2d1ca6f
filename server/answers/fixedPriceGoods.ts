/*
 * Offers a short list of goods for cash, each limited to so many a week. Stock puts them on show
 * in the shop, and sell tells the payment side how many are left, how to deliver them and how to
 * refuse. Both read the same weekly count, and only a delivery raises it. A row's GoodsID is the
 * position of its goods, counted from 1, so it is lowered by one wherever an array or the client's
 * index is meant.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keepThisWeek } from "../players/PlayerData";
import { boxReward, itemReward } from "../players/rewards";
import { stock } from "../players/shelves";
import { thisWeek } from "../time";

const { CTI_Gold, CTI_SummonXingshi } = proto.ConstItemID;
const { FixedCashGoods } = proto.ShopGoodsType;
const { RechargeGoodsType_ShopFixedCash } = tab.RechargeGoodsType;
const { OpenFunctionName_ChallengeBossShop } = tab.OpenFunctionName;

const SWEEP_TICKET = 8;

/** In the order of their table, which has their names and limits. */
const goods = [
  boxReward(6),
  boxReward(3),
  boxReward(4),
  itemReward(CTI_SummonXingshi, 10),
  itemReward(CTI_Gold, 20_000),
  itemReward(SWEEP_TICKET, 30),
];

/** By position, how many the player has bought. */
const boughtOf = keepThisWeek<{ fixedPriceGoods: Record<number, number> }>({ fixedPriceGoods: {} });

const bought = (player: Player, position: number): number =>
  boughtOf(player).fixedPriceGoods[position] ?? 0;

/**
 * Both the list and the record are built from these rows, so the goods shown and the counts cover
 * the same offers.
 */
const offers = (): tab.RechargeTable[] =>
  tab.Data.RechargeTable.filter(({ GoodsType }) => GoodsType === RechargeGoodsType_ShopFixedCash);

stock(FixedCashGoods, {
  show: (player) => ({
    fixedCashList: offers().map(
      ({ ID, Price, GoodsID }) =>
        new proto.ShopCashGoods({ goods: goods[GoodsID - 1], cash: Price, rechargeID: ID }),
    ),
    fixedCashRecord: new Map(offers().map(({ GoodsID }) => [GoodsID, bought(player, GoodsID)])),
  }),
});

sell(RechargeGoodsType_ShopFixedCash, {
  left(player, { GoodsID }) {
    // A closed shop has nothing left, whatever the limit says.
    if (!isOpen(player, OpenFunctionName_ChallengeBossShop)) return 0;
    const row = tab.Data.ShopFixedCashGoodsTableByPos.getValue(GoodsID);
    // With a limit of 5 and 3 bought, 2 are left. Goods without a row count as having a limit of
    // 0.
    return (row?.LimitBuyTimes ?? 0) - bought(player, GoodsID);
  },

  round: thisWeek,

  deliver(player, { GoodsID }, count, _contents, isLate) {
    const one = goods[GoodsID - 1]!;
    // A late delivery isn't added to this week's count, so it takes nothing away from what can be
    // bought now.
    const boughtNum = bought(player, GoodsID) + (isLate ? 0 : count);
    boughtOf(player).fixedPriceGoods[GoodsID] = boughtNum;
    // All pieces go out as one reward: three times 20,000 gold become 60,000, with one answer for
    // the client.
    const rewardCount = count * one.rewardCount;
    // The answer lists what give returns, so an opened box shows its contents as well.
    const all = player.give([new proto.RewardSimpleInfo({ ...one, rewardCount })]);
    const index = GoodsID - 1;
    player.send(Ptl.BuyShopGoodsRsp, { buyType: FixedCashGoods, index, goods: all, boughtNum });
  },

  refuse(player, { GoodsID }) {
    const result = proto.CommonErrorCode.Failed;
    // The client gets the same kind of answer as for a delivery, with the index of the goods that
    // weren't sold.
    player.send(Ptl.BuyShopGoodsRsp, { result, buyType: FixedCashGoods, index: GoodsID - 1 });
  },
});
