/*
 * Buys three kinds of card on a test server and checks the diamonds that each brings, at once and
 * a day later. gain measures an act by the change in the player's diamonds, and impatiently
 * doubles a purchase to show that the second call adds nothing. The steps share one player and one
 * clock, so their order matters.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { Role } from "@/Logic/Common/account/Role";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { clock, run } from "@/testing/stage";
import { ShopMain } from "./ShopMain";
import { showShopSection } from "./showShopSection";

const DAY = 24 * 3600;

beforeAll(prepareClient);

test("month, advert and lifelong card are sold in the shop, and bring their rewards the next day", async () => {
  const player = await new ServerInside().logIn("subscriber");
  // The score goes into the server's player and into the client's role data, so that both agree
  // before the scene loads.
  player.role.rankData.historyMaxScore = 320;
  player.role.rankData.score = 320;
  Object.assign(Role.Instance.RoleData.rankData, { score: 320, historyMaxScore: 320 });
  await loadScene("MainScene");
  await run(2);
  showShopSection("node_zhuanshi");
  await run(2);
  const { paidCards, lifelongCard } = runningScene()!.getBelow(ShopMain)!;
  const { monthCard, advertCard } = paidCards;
  expect([paidCards.node.active, lifelongCard.node.active]).toEqual([true, true]);

  /** In diamonds, with the mails that come of it. */
  const gain = async (act: () => void) => {
    const before = Role.Instance.Diamond;
    act();
    await run(5);
    // Rewards sent by mail count only once they are collected, so this comes before the second
    // reading.
    Net.request(Ptl.AutoReceiveMailRewardReq);
    await run(1);
    return Role.Instance.Diamond - before;
  };
  const impatiently = (buy: () => void) => () => {
    buy();
    buy();
  };
  expect(await gain(impatiently(() => monthCard.onClickBuy()))).toBe(300 + 40);
  expect(await gain(impatiently(() => advertCard.onClickBuy()))).toBe(180 + 20);
  expect(ActivityController.getInstance().isBuyAdvertCard()).toBe(true);
  expect(await gain(impatiently(() => lifelongCard.card.buy()))).toBe(980 + 20);
  expect(await gain(() => lifelongCard.card.buy())).toBe(0);

  const days = () => [monthCard, advertCard].map(({ leftDays }) => leftDays.text);
  expect(days()).toEqual(["29天", "6天"]);
  const nextDay = () => {
    // Moves the wall clock on by 86,400,000 milliseconds, which takes the counters from 29 and 6
    // to 28 and 5.
    clock.startOfWallClock += DAY * 1000;
  };
  // One daily share from each of the three cards.
  expect(await gain(nextDay)).toBe(40 + 20 + 20);
  expect(days()).toEqual(["28天", "5天"]);
});
