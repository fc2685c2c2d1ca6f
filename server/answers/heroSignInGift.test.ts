/*
 * Takes the sign-in gift through its whole life: signing, catching up on missed days, the final
 * reward and the end by time. A helper sends the messages and cuts each answer down to what the
 * tests compare. The clock and the player's diamonds are changed directly, so every step starts
 * from a known day and purse.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { deliver } from "../players/deliveries";
import { TestPlayer } from "../TestPlayer";

const DAY = 24 * 3600;
const { Succeed, Failed, AppendNoDiamond, NoActive } = proto.Msg_HeroGiftSignInRsp.ErrorCode;
const { HeroGiftType_Prometheus } = tab.HeroGiftType;

function buyer(diamond: number) {
  const client = new TestPlayer({ diamond });
  return {
    client,
    buy: () =>
      deliver(
        client.player,
        tab.Data.HeroGiftTableByID.getValue(HeroGiftType_Prometheus)!.RechargeID,
      ),
    gifts() {
      client.send(Ptl.HeroGiftInfoReq);
      return client.received(Ptl.HeroGiftInfoRsp).heroGifts;
    },
    sign(signDay: number) {
      client.send(Ptl.HeroGiftSignInReq, { signDay });
      return client.received(Ptl.HeroGiftSignInRsp).result;
    },
    // Asks for the final reward, true if it was given.
    end() {
      client.send(Ptl.HeroGiftLastRewardReq);
      return client.received(Ptl.HeroGiftLastRewardRsp).result === 0;
    },
  };
}

test("today is free, a missed day costs diamonds, and no day can be signed twice", () => {
  const { HeroGiftAppendSigninCost: cost } = tab.Data.GetKeyValue_ConfigTable();
  const { client, buy, sign } = buyer(0);
  expect(sign(1)).toBe(NoActive);
  expect([buy(), buy()]).toEqual([true, false]);
  // Still on day 1: day 2 hasn't come, day 1 is signed, and signing it again is refused.
  expect([sign(2), sign(1), sign(1)]).toEqual([Failed, Succeed, Failed]);

  pass(2 * DAY);
  client.player.role.diamond = cost - 1;
  // Now it is day 3. Day 2 was missed and costs one diamond more than there is, while day 3 is
  // free and succeeds all the same.
  expect([sign(2), sign(3)]).toEqual([AppendNoDiamond, Succeed]);
  client.player.role.diamond = cost;
  expect(sign(2)).toBe(Succeed);
  expect(client.player.item(13000)?.count).toBe(5);
});

test("every day signed brings the final reward, which ends the gift; it can be bought again", () => {
  const { client, buy, gifts, sign, end } = buyer(0);
  buy();
  const { HeroGiftLastRewardID: last } = tab.Data.GetKeyValue_ConfigTable();
  // The row numbered last holds the final reward, so the days to sign run from 1 to last - 1.
  for (let day = 1; day < last; day++) {
    // The final reward is refused while a day is missing, and its row can't be signed like a day.
    expect([end(), sign(last), sign(day)]).toEqual([false, Failed, Succeed]);
    // The clock stays on the last signing day, where the final reward is then claimed.
    if (day < last - 1) pass(DAY);
  }
  expect(gifts()[0]?.prometheus?.signInDays).toHaveLength(last - 1);
  const before = client.player.role.diamond;
  expect([end(), end()]).toEqual([true, false]);
  expect(client.player.role.diamond).toBeGreaterThan(before);
  // The elements are evaluated in order: no gift, then a purchase, then one gift again.
  expect([gifts(), buy(), gifts().length]).toEqual([[], true, 1]);
});

test("the gift ends at the midnight after its last day", () => {
  const { buy, gifts, sign } = buyer(1000);
  buy();
  const [gift] = gifts();
  const { HeroGiftValidPeriod } = tab.Data.GetKeyValue_ConfigTable();
  expect(new Date(gift!.endTimestamp * 1000).getHours()).toBe(0);
  const left = gift!.endTimestamp - gift!.startTimestamp;
  // The first day is a partial one, hence the rounding up: bought at 15:00 with a period of 14
  // days, 13 days and 9 hours are left, which count as 14.
  expect(Math.ceil(left / DAY)).toBe(HeroGiftValidPeriod);
  // One second before the end the last day can still be signed; at the end itself the gift is
  // gone.
  pass(left - 1);
  expect(sign(HeroGiftValidPeriod)).toBe(Succeed);
  pass(1);
  expect([sign(1), gifts()]).toEqual([NoActive, []]);
});
