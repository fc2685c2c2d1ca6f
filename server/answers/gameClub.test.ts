/*
 * Follows one player through sixty days of sharing and claims the rewards on the way. Each claim
 * is tried at moments when it has to fail as well: before sharing, a second time, or with too few
 * days.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { Succeed } = proto.CommonErrorCode;
const { DailyShare, TotalShare } = proto.Msg_ReceiveQQDailyShareRewardReq.ShareType;

test("sharing counts once a day; sixty days bring one golden card of choice", () => {
  const client = new TestPlayer();
  const share = () => {
    client.send(Ptl.DoQQDailyShareReq);
    return client.received(Ptl.DoQQDailyShareRsp).dayCount;
  };
  const claim = (type: number, curDay = 0) => {
    client.send(Ptl.ReceiveQQDailyShareRewardReq, { type, curDay });
    return client.received(Ptl.ReceiveQQDailyShareRewardRsp).result === Succeed;
  };
  const choose = (selectCardID: number) => {
    client.send(Ptl.ReceiveGoldCardReq, { selectCardID });
    return client.received(Ptl.ReceiveGoldCardRsp).result === Succeed;
  };
  // The second share on the same day succeeds but leaves the count at 1.
  expect([claim(DailyShare), share(), share()]).toEqual([false, 1, 1]);
  expect([claim(DailyShare), claim(DailyShare)]).toEqual([true, false]);
  // After one day the reward for day 1 can be had once, and the one for day 3 not yet.
  expect([claim(TotalShare, 1), claim(TotalShare, 1), claim(TotalShare, 3)]).toEqual([
    true,
    false,
    false,
  ]);
  // The card itself is fine, but only one day has been counted so far.
  expect(choose(14130)).toBe(false);
  // The first day was counted above, so the loop adds the other 59, one share a day.
  for (let day = 2; day <= 60; day++) {
    pass(24 * 3600);
    expect(share()).toBe(day);
  }
  // Of choice, and golden.
  expect([claim(TotalShare, 60), choose(11010), choose(14130), choose(14130)]).toEqual([
    false,
    false,
    true,
    false,
  ]);
  // Of the three tries with this card, just the one on day 60, before it was claimed, brought it.
  expect(client.player.item(14130)?.count).toBe(1);
});
