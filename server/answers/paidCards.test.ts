/*
 * Tests the cards that pay out over time: the month card with renewals and absences, and the
 * lifelong card. A month card brings 300 diamonds at once and 40 by mail for each day, so the sums
 * tell how many days were paid.
 */
import { expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { deliver } from "../players/deliveries";
import { TestPlayer } from "../TestPlayer";

const DAY = 24 * 3600;
const { RechargeGoodsType_MonthCard, RechargeGoodsType_LifelongCard } = tab.RechargeGoodsType;

/**
 * Delivers the first row of the type without an order; false means that it wasn't for sale.
 */
const buy = ({ player }: TestPlayer, type: tab.RechargeGoodsType): boolean =>
  deliver(player, tab.Data.RechargeTable.find(({ GoodsType }) => GoodsType === type)!.ID);

test("a month card pays for each of its days once; days that are bought add up", () => {
  const client = new TestPlayer({ diamond: 0 });
  const gained = () => {
    client.takeMail();
    return client.player.role.diamond;
  };
  buy(client, RechargeGoodsType_MonthCard);
  const first = client.received(Ptl.ReceiveMonthWeekCardRewardRsp);
  // 300 at once and 40 for the first day.
  expect(gained()).toBe(340);
  buy(client, RechargeGoodsType_MonthCard);
  const second = client.received(Ptl.ReceiveMonthWeekCardRewardRsp);
  // The second card on the same day adds its 300 but no second daily reward, and moves the end by
  // 30 days.
  expect([gained(), second.overTimesUTC - first.overTimesUTC]).toEqual([640, 30 * DAY]);

  client.leave();
  pass(DAY);
  client.comeBack();
  // Coming back twice on one day brings a single reward: 640 + 40 = 680.
  client.leave();
  client.comeBack();
  expect(gained()).toBe(680);

  // Its owner may have been away.
  for (const days of [90, 1]) {
    client.leave();
    pass(days * DAY);
    client.comeBack();
  }
  // The 90 days outlast both cards. The day of purchase and the 60 days after it are paid, which
  // makes 61, and the last day away adds nothing.
  expect(gained()).toBe(600 + 61 * 40);
});

test("a day on which a month card ends and is bought again is paid once", () => {
  const client = new TestPlayer({ diamond: 0 });
  for (const days of [30, 1]) {
    buy(client, RechargeGoodsType_MonthCard);
    client.takeMail();
    client.leave();
    pass(days * DAY);
    client.comeBack();
    client.takeMail();
  }
  // The first card pays for the days 0 to 30, which are 31. The second is bought on day 30,
  // already paid, and so adds just day 31.
  expect(client.player.role.diamond).toBe(2 * 300 + 32 * 40);
});

test("the lifelong card is sold once, from the second grade on, and brings a map of its own", () => {
  const client = new TestPlayer({ diamond: 0 });
  expect(buy(client, RechargeGoodsType_LifelongCard)).toBe(false);
  // The highest score alone is raised, and that is enough to open the sale.
  client.player.role.rankData.historyMaxScore = 3000;
  expect(buy(client, RechargeGoodsType_LifelongCard)).toBe(true);
  expect(buy(client, RechargeGoodsType_LifelongCard)).toBe(false);
  const { Awards } = client.received(Ptl.BuyLifeLongCardRsp);
  const kinds = Awards.flatMap(({ awards }) => awards).map(({ rewardType }) => rewardType);
  expect(kinds).toContain(tab.RewardType.RewardType_BattleMap);
});
