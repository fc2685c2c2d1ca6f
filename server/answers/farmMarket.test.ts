/*
 * Goes through the ways in which a farm earns and spends: daily packs, skins for diamonds or
 * money, cards for sprites, the cat that saves part of the harvest, and gifts for levels. Each
 * test makes a farmer of its own and talks to the server by messages alone, apart from setting up
 * the state it needs. Where one message came twice, the earlier is read first, and some of the
 * checks count on that.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { farmOf } from "../farm/Farm";
import { TestPlayer } from "../TestPlayer";
import { now, startOf, today } from "../time";

const { Succeed, Failed, NotEnoughMoney, SellOut } = proto.Msg_FarmBlackMarketBuyRsp.ErrorCode;
const Exchanged = proto.Msg_FarmShopExchangeRsp.ErrorCode;
const Received = proto.Msg_ReceiveFarmStoreRsp.ErrorCode;
const { CTI_FarmCurrency, CTI_Farm_JiaSu_10 } = proto.ConstItemID;

const DAY = 24 * 3600;
const [FREE_PACK, PACK, BEACH, SNOW, POND] = [1, 2, 25, 26, 61];

/**
 * A score of 800 is enough to have a farm. A plain test player has none.
 */
function farmer(role: Partial<proto.RoleData> = {}): TestPlayer {
  const client = new TestPlayer(role);
  client.player.role.rankData.historyMaxScore = 800;
  return client;
}

/**
 * Plays a whole purchase for money, and tells whether the server opened an order at all. Goods
 * that are sold out are refused at the start, before any payment.
 */
function pay(client: TestPlayer, rechargeID: number): boolean {
  client.send(Ptl.PayStartReq, { rechargeID });
  const { orderID } = client.received(Ptl.PayStartRsp);
  if (orderID) client.send(Ptl.PayEndReq, { orderID });
  return orderID !== "";
}

test("packs are sold anew each day, skins once", () => {
  // After the two skins this pays for one pack but not for two.
  const client = farmer({ diamond: 300 + 200 + 3 });
  const buy = (id: number, amount = 1) => {
    client.send(Ptl.FarmBlackMarketBuyReq, { id, amount });
    return client.received(Ptl.FarmBlackMarketBuyRsp).result;
  };
  const goods = (id: number) => {
    client.send(Ptl.FarmBlackMarketInfoReq);
    return client.received(Ptl.FarmBlackMarketInfoRsp).goodsList.find((one) => one.id === id);
  };
  // Worked out before any time passes, since it is also how far the clock is moved later.
  const midnight = startOf(today() + 1);
  expect(goods(FREE_PACK)).toMatchObject({
    buyTimes: 0,
    maxBuyTimes: 1,
    nextRefreshTime: midnight,
  });
  // In turn: an amount below 1 is no request, two are more than the one allowed, one is right, and
  // then none is left.
  expect([buy(FREE_PACK, -1), buy(FREE_PACK, 2), buy(FREE_PACK), buy(FREE_PACK)]).toEqual([
    ...[Failed, SellOut, Succeed, SellOut],
  ]);
  expect(client.player.item(CTI_Farm_JiaSu_10)?.count).toBe(3);
  // The snow skin is sold for money only, so asking for it with diamonds fails whatever the player
  // has.
  expect([buy(BEACH), buy(BEACH), buy(POND), buy(SNOW)]).toEqual([
    ...[Succeed, SellOut, Succeed, Failed],
  ]);
  expect([buy(PACK, 2), buy(PACK)]).toEqual([NotEnoughMoney, Succeed]);
  pass(midnight - now());
  // The count of the pack starts anew at midnight. The skin still counts as bought, because the
  // farm owns it.
  expect([goods(FREE_PACK)?.buyTimes, goods(BEACH)?.buyTimes]).toEqual([0, 1]);
  expect(buy(FREE_PACK)).toBe(Succeed);
});

test("a skin for money is worn by its buyer alone, and raises what hatches", () => {
  const client = farmer();
  const { id } = client.player.role;
  const recharge = tab.Data.FarmBlackMarketTableByID.getValue(SNOW)!.RechargeID;
  const wear = (skin: number) => {
    client.send(Ptl.FarmSkinChangeReq, { id: skin });
    return client.received(Ptl.FarmSkinChangeRsp).result;
  };
  const { NotExist } = proto.Msg_FarmSkinChangeRsp.ErrorCode;
  // It can't be worn before it is bought, and can't be bought again after.
  expect([wear(SNOW), pay(client, recharge), pay(client, recharge)]).toEqual([
    ...[NotExist, true, false],
  ]);
  // This is the delivery, not the refusal that followed it.
  expect(client.received(Ptl.FarmBlackMarketBuyRsp)).toMatchObject({ id: SNOW, amount: 1 });
  expect(wear(SNOW)).toBe(0);
  client.send(Ptl.GetFarmInfoReq, { roleID: id });
  const { baseInfo } = client.received(Ptl.GetFarmInfoRsp).farmInfo;
  expect(baseInfo).toMatchObject({ skinID: SNOW, ProductionAddition: 7 });
  client.send(Ptl.FarmProductSkinChangeReq, { id: POND });
  expect(client.received(Ptl.FarmProductSkinChangeRsp).result).toBe(NotExist);
  // Without a farm nothing is left to buy, so no order is opened.
  expect(pay(new TestPlayer(), recharge)).toBe(false);
});

test("sprites buy copies of the player's own cards, by quality", () => {
  const client = farmer();
  const { player } = client;
  const [blueCard, golden] = [1, 3].map((quality) =>
    tab.Data.CardTable.find(({ ID }) => tab.Data.ItemTableByID.getValue(ID)?.Quality === quality),
  );
  const exchange = (exchangeID: number, cardID: number, amount: number) => {
    client.send(Ptl.FarmShopExchangeReq, { exchangeID, cardID, amount });
    return client.received(Ptl.FarmShopExchangeRsp).result;
  };
  player.add({ [CTI_FarmCurrency]: 149, [blueCard!.ID]: 1 });
  // Read after adding, as the player may have had copies from the start.
  const { count } = player.item(blueCard!.ID)!;
  // Two copies cost 149 - 49 = 100 in the end, so 50 each. Three would cost 150, which is one more
  // than there is. The refusals before take nothing.
  expect([
    exchange(1, blueCard!.ID, 1),
    exchange(4, golden!.ID, 1),
    exchange(2, blueCard!.ID, 0),
    exchange(2, blueCard!.ID, 3),
    exchange(2, blueCard!.ID, 2),
  ]).toEqual([
    Exchanged.CardNotExist,
    Exchanged.CardNotExist,
    Exchanged.Failed,
    Exchanged.ItemNotEnough,
    Exchanged.Succeed,
  ]);
  expect(player.item(blueCard!.ID)?.count).toBe(count + 2);
  expect(player.item(CTI_FarmCurrency)?.count).toBe(49);
});

test("the cat keeps half of each harvest, and gives it out while it is active", () => {
  const client = farmer();
  const { player } = client;
  const { FarmStoreRechargeID, FarmStoreLimitAmount } = tab.Data.GetKeyValue_ConfigTable();
  const cat = () => {
    client.send(Ptl.GetFarmStoreInfoReq);
    return client.received(Ptl.GetFarmStoreInfoRsp);
  };
  const receive = () => {
    client.send(Ptl.ReceiveFarmStoreReq);
    return client.received(Ptl.ReceiveFarmStoreRsp);
  };
  const harvest = (sprites: number) => {
    // The egg bears 60, of which all but the wanted number are marked as taken. For 15 sprites, 45
    // are gone already.
    farmOf(player).nests[0] = { product: 6, finishTime: now(), flippers: [], taken: 60 - sprites };
    client.send(Ptl.FarmAutoPickUpReq, { roleID: player.role.id });
  };
  harvest(15);
  // Half of 15 is rounded down to 7. The cat collects before it is active, but doesn't hand
  // anything over.
  expect([cat().amount, receive().result]).toEqual([7, Received.NotActive]);
  pay(client, FarmStoreRechargeID);
  pay(client, FarmStoreRechargeID);
  // The answer to the first purchase. The second adds its 30 days to the end of the first and
  // doesn't start them again from now.
  expect(client.received(Ptl.FarmStoreBuyRsp).activeTime).toBe(now() + 30 * DAY);
  expect(cat().activeTime).toBe(now() + 60 * DAY);
  expect([receive().amount, receive().result, cat().amount]).toEqual([7, Received.Failed, 0]);
  // The player got the full 15 at the harvest, so the cat's 7 come on top and aren't taken from
  // them.
  expect(player.item(CTI_FarmCurrency)?.count).toBe(15 + 7);
  // Forty times 30 would be 1200, but the store stops at its limit.
  for (let i = 0; i < 40; i++) harvest(60);
  expect(cat().amount).toBe(FarmStoreLimitAmount);
});

test("each level brings a gift once", () => {
  const client = farmer();
  const list = () => {
    client.send(Ptl.FarmRewardHomeReq);
    return client.received(Ptl.FarmRewardHomeRsp).list.map(({ status }) => status);
  };
  const take = (id: number) => {
    client.send(Ptl.ReceiveFarmRewardReq, { id });
    return client.received(Ptl.ReceiveFarmRewardRsp);
  };
  // Exactly enough for level 3, so the gifts of levels 1 to 3 are reached and the fourth isn't.
  farmOf(client.player).exp = tab.Data.FarmLevelExpTableByLevel.getValue(3)!.Exp;
  const { diamond } = client.player.role;
  // In turn: due, taken already, not reached yet, and no such gift.
  expect([take(2).result, take(2).result, take(4).result, take(99).result]).toEqual([0, 1, 1, 1]);
  expect(client.player.role.diamond).toBe(diamond + 10);
  // Here 1 means due, 2 taken and 0 not reached. Taking the second gift leaves the first one due.
  expect(list().slice(0, 4)).toEqual([1, 2, 1, 0]);
});
