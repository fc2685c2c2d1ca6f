/*
 * Follows one gift from the ranked fight that brings it, through the choice of a hero and an
 * order, to a delivery after the gift's end.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { rankedFight } from "../occasions";
import { leftToBuy } from "../players/deliveries";
import { TestPlayer } from "../TestPlayer";

const GIFT = 9803;
const [GOLDEN, WHITE] = [14130, 11020];

test("a new grade brings a gift for a day, sold once with the hero chosen before", () => {
  const client = new TestPlayer();
  const { player } = client;
  player.role.rankData = new proto.RankData({ ...player.role.rankData, score: 320 });
  // The second fight finds the same grade and so brings no further gift.
  for (let i = 0; i < 2; i++) rankedFight.happen(player);
  const { bagGifts } = client.received(Ptl.PushOverBagGift);
  expect(bagGifts.map(({ overBagGiftId }) => overBagGiftId)).toEqual([GIFT]);

  const choose = (cardID: number) => {
    client.send(Ptl.PreSelectCardBySelfReq, { cardID, rechargeID: GIFT });
    // The reply doesn't say whether the choice was accepted, so the stock is asked instead.
    return leftToBuy(player, GIFT);
  };
  // Without a hero, or with a white one, there is nothing to buy; the golden one opens the sale.
  expect([leftToBuy(player, GIFT), choose(WHITE), choose(GOLDEN)]).toEqual([0, 0, 1]);
  client.send(Ptl.PayStartReq, { rechargeID: GIFT });
  const { orderID } = client.received(Ptl.PayStartRsp);
  // What was ordered in time is delivered later, too.
  pass(25 * 3600);
  // The gift ended an hour ago, but its order was made in time.
  client.send(Ptl.PayEndReq, { orderID });
  expect(client.received(Ptl.BuyOverBagGiftRsp).rewardList[0]?.awards).toMatchObject([
    { rewardId: GOLDEN, rewardCount: 1 },
  ]);
  expect(leftToBuy(player, GIFT)).toBe(0);
});
