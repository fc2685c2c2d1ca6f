/*
 * Checks how the day's cooperation fights are used up and won back. The first two tests buy fights
 * through messages, with the day's count set by hand; the last one works on the player directly,
 * where takeReward uses up an attempt each time.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { attemptsLeft, cooperationToday, takeReward } from "../players/cooperation";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;

test("adverts bring back as many used fights as are allowed a day, diamonds any number", () => {
  const { PveBuyCountCost } = tab.Data.GetKeyValue_ConfigTable();
  // Enough for one purchase with a diamond to spare, so the second one for diamonds must fail.
  const client = new TestPlayer({ diamond: PveBuyCountCost + 1 });
  cooperationToday(client.player).cooperation.used = 5;
  const buy = (byAd: boolean) => {
    client.send(Ptl.BuyPveCountReq, { byAd });
    const { result, pveCount } = client.received(Ptl.BuyPveCountRsp);
    return [result, pveCount];
  };
  // The fourth advert fails although one fight is still used, so it is the day's limit of three
  // that stops it, not a lack of used fights.
  expect([false, false, true, true, true, true].map(buy)).toEqual([
    [Succeed, 4],
    [Failed, 4],
    [Succeed, 3],
    [Succeed, 2],
    [Succeed, 1],
    [Failed, 1],
  ]);
  // The refused purchase has taken nothing.
  expect(client.player.role.diamond).toBe(1);
  client.send(Ptl.GetPveStatusReq);
  expect(client.received(Ptl.GetPveStatusRsp)).toMatchObject({ pveCount: 1, pveAdCount: 3 });
});

test("nobody buys a fight that they still have", () => {
  const client = new TestPlayer();
  client.send(Ptl.BuyPveCountReq, { byAd: true });
  expect(client.received(Ptl.BuyPveCountRsp).result).toBe(Failed);
});

test("whoever buys the pass after the day's last attempt has two more", () => {
  const { player } = new TestPlayer();
  // For a new player what is left is the whole allowance, so using that many leaves none.
  cooperationToday(player).cooperation.used = attemptsLeft(player);
  expect(attemptsLeft(player)).toBe(0);
  player.role.isDemonPass = true;
  // The pass adds its two attempts to a day that was already used up, and each reward takes one
  // away.
  for (const left of [2, 1, 0]) {
    expect(attemptsLeft(player)).toBe(left);
    takeReward(player, 10);
  }
});
