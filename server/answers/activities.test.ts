/*
 * Opens boxes through messages and follows two numbers, the boxes left until the next pick and the
 * picks at hand, then spends the one pick that was earned.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";

const { HighClass, Honour } = proto.PullCardType;
const { Succeed, Failed, ReceiveCountNotEnough } = proto.Msg_ReceiveUnpackRebateCardRsp.ErrorCode;

test("ten of the best boxes earn a golden card of the pool, once", () => {
  const client = new TestPlayer({ diamond: 20 * 850 });
  const leftAfter = (pullCardType: proto.PullCardType) => {
    client.send(Ptl.PullCardReq, { pullCardType });
    return client.received(Ptl.PullCardRsp).leftBuySuperBoxCount;
  };
  const rebate = () => {
    client.send(Ptl.LimitActivityReq);
    return client.received(Ptl.LimitActivityRsp).openingActivities[0]!.unpackRebateInfo!;
  };
  const pick = (selectCardID: number) => {
    client.send(Ptl.ReceiveUnpackRebateCardReq, { selectCardID });
    return client.received(Ptl.ReceiveUnpackRebateCardRsp).result;
  };
  const { goldCardIDList } = rebate();
  const [card] = goldCardIDList;
  const [{ CardID: excluded } = { CardID: 0 }] = tab.Data.UnpackRebateExclusiveCardTable;
  expect(goldCardIDList).not.toContain(excluded);
  // A box of the other type leaves the count at 10 and earns no pick.
  expect([leftAfter(HighClass), pick(card!)]).toEqual([10, ReceiveCountNotEnough]);

  for (let i = 0; i < 9; i++) leftAfter(Honour);
  // The array is filled from left to right: after nine boxes there is no pick yet, then the tenth
  // is opened and the count starts again at 10.
  expect([rebate().unpackRebateCount, leftAfter(Honour)]).toEqual([0, 10]);
  expect(rebate().unpackRebateCount).toBe(1);
  expect(pick(excluded)).toBe(Failed);
  const had = client.player.item(card!)?.count ?? 0;
  // The refused card before this didn't use up the pick, so the first claim succeeds and the
  // second finds none left.
  expect([pick(card!), pick(card!)]).toEqual([Succeed, ReceiveCountNotEnough]);
  expect(client.player.item(card!)?.count).toBe(had + 1);
});
