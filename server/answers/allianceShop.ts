/*
 * Runs the alliance's daily shop, where members spend their contribution points. The first look of
 * the day draws the goods and keeps them with their purchase counts; a purchase names only a place
 * in that kept list. So nothing can be bought before the shop has been looked at, and both
 * handlers reach the same price through priceOf.
 */
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { POINT, worthOf } from "../economy";
import { canUse } from "../players/gates";
import { addPoints, pointsOf } from "../players/medals";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";

const { Succeed, Failed } = proto.Msg_AllianceShopBuyRsp.ErrorCode;
const { CTI_Gold, CTI_AdvertTicket, CTI_SweepTicket, CTI_SummonXingshi } = proto.ConstItemID;
const { CTI_PetFood, CTI_BiochemicalLvUpItem, CTI_BlindBoxVoucher } = proto.ConstItemID;
const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } =
  tab.ItemQuality;

/**
 * One place of the shop: `count` pieces for each purchase, at most `most` purchases a day, open
 * from the alliance's `level`. Only `bought` changes after the draw.
 */
interface Good {
  readonly itemId: number;
  readonly count: number;
  readonly most: number;
  readonly level: number;
  bought: number;
}

/** Drawn when the player looks at them, so that a purchase always gets what was shown. */
const shopToday = keepToday<{ allianceGoods: Good[] }>({ allianceGoods: [] });

/** The alliance's levels from which the places open. The first is free. */
const LEVELS = [1, 1, 1, 1, 2, 3, 4, 6, 8];

/**
 * The order matters: the index is the place, which decides the level from LEVELS and makes the
 * first good free.
 */
function drawGoods(player: Player): Omit<Good, "level" | "bought">[] {
  const good = (itemId: number, count: number, most: number) => ({ itemId, count, most });
  const card = (quality: tab.ItemQuality, count: number, most: number) =>
    draw(cardsOfSeason(player.role.rankData.fightId, quality), 1).map((id) =>
      good(id, count, most),
    );
  const others = [
    good(CTI_PetFood, 20, 2),
    good(CTI_BiochemicalLvUpItem, 20, 2),
    good(CTI_SweepTicket, 2, 2),
    good(CTI_AdvertTicket, 2, 2),
  ].filter(({ itemId }) => canUse(player, itemId));
  return [
    good(CTI_Gold, 200, 1),
    good(CTI_Gold, 1000, 3),
    ...card(ItemQuality_White, 5, 3),
    ...card(ItemQuality_Blue, 2, 3),
    ...draw(others, 2),
    ...card(ItemQuality_Violet, 1, 2),
    draw([good(CTI_SummonXingshi, 1, 1), good(CTI_BlindBoxVoucher, 1, 1)], 1)[0]!,
    ...card(ItemQuality_Golden, 1, 1),
  ];
}

const rewardOf = ({ itemId, count }: Good) => itemReward(itemId, count);

/**
 * The worth of the goods in whole points, and at least 1 outside the first place: a worth of 2.6
 * points costs 3, one of 0.3 costs 1 and not 0.
 */
const priceOf = (good: Good, place: number): number =>
  place === 0 ? 0 : Math.max(1, Math.round(worthOf(rewardOf(good)) / POINT));

answer(Ptl.GetAllianceShopInfoReq, (_message, player, { alliances }) => {
  if (!alliances.of(player.role.id)) {
    player.send(Ptl.GetAllianceShopInfoRsp);
    return;
  }
  const shop = shopToday(player);
  // An empty list means that today's goods haven't been drawn. Later looks keep the goods and what
  // was bought of them.
  if (shop.allianceGoods.length === 0)
    shop.allianceGoods = drawGoods(player).map((good, i) => ({
      ...good,
      level: LEVELS[i] ?? 1,
      bought: 0,
    }));
  player.send(Ptl.GetAllianceShopInfoRsp, {
    contributePoint: pointsOf(player),
    shopInfo: shop.allianceGoods.map(
      (good, i) =>
        new proto.AllianceShopGoodsInfo({
          goods: rewardOf(good),
          cost: new proto.ItemSimpleInfo({ itemCount: priceOf(good, i) }),
          buyTimes: good.bought,
          maxBuyTimes: good.most,
          unlockLevel: good.level,
        }),
    ),
  });
});

answer(Ptl.AllianceShopBuyReq, ({ idx }, player, { alliances }) => {
  const alliance = alliances.of(player.role.id);
  // A place out of range, or a shop not yet drawn, gives undefined here and is refused below.
  const good = shopToday(player).allianceGoods[idx];
  const isForSale = alliance && good && alliance.level >= good.level && good.bought < good.most;
  const price = good ? priceOf(good, idx) : 0;
  if (!isForSale || pointsOf(player) < price) {
    player.send(Ptl.AllianceShopBuyRsp, { result: Failed, contributePoint: pointsOf(player), idx });
    return;
  }
  // Changes the kept object itself, so the next look and the next purchase see the new count.
  good.bought++;
  addPoints(player, -price);
  const rewards = player.give([rewardOf(good)]);
  const contributePoint = pointsOf(player);
  player.send(Ptl.AllianceShopBuyRsp, { result: Succeed, contributePoint, rewards, idx });
});
