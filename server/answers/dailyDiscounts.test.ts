/*
 * Looks at the day's pack, has it delivered, and looks again after a day. The same pack must be
 * refused once sold, and also once its day is over.
 */
import { expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { canBuy, deliver } from "../players/deliveries";
import { TestPlayer } from "../TestPlayer";

test("a pack at a discount is sold once a day, and tomorrow there is another one", () => {
  const client = new TestPlayer();
  const look = () => {
    client.send(Ptl.GetDiscountsGiftBagInfoReq);
    return client.received(Ptl.GetDiscountsGiftBagInfoRsp);
  };
  const { rechargeID, rewardList, discountsNum, bBought } = look();
  // 400 percent: the contents are worth four times the price.
  expect([bBought, rewardList.length, discountsNum]).toEqual([false, 2, 400]);
  deliver(client.player, rechargeID);
  const [pack] = client.received(Ptl.ReceiveDiscountsGiftBagRewardRsp).rewardList;
  expect(pack?.awards).toEqual(rewardList);
  expect([look().bBought, canBuy(client.player, rechargeID)]).toEqual([true, false]);

  pass(24 * 3600);
  const next = look();
  expect([next.bBought, canBuy(client.player, next.rechargeID)]).toEqual([false, true]);
  // Yesterday's pack stays closed although nothing was bought today: the sale goes by the pack of
  // the day.
  expect([next.rechargeID === rechargeID, canBuy(client.player, rechargeID)]).toEqual([
    false,
    false,
  ]);
});
