/*
 * Plays one player through the wheel with the luck fixed, so that place 0 comes up whenever a draw
 * succeeds. The same client draws on throughout, so each step depends on the diamonds and the
 * day's count left by the one before.
 */
import { expect, test, vi } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.Msg_DiamondLotteryRsp.ErrorCode;
const { CTI_YuanShi } = proto.ConstItemID;

function draw(client: TestPlayer) {
  client.send(Ptl.DiamondLotteryReq);
  return client.received(Ptl.DiamondLotteryRsp);
}

test("the day's first draw is free, the others bring as many stones as they cost", () => {
  vi.spyOn(Math, "random").mockReturnValue(0);
  const client = new TestPlayer({ diamond: 249 });
  const { role } = client.player;
  // Diamonds aren't what is missing here: once the score alone is raised, the same draw succeeds
  // and costs nothing.
  expect(draw(client).result).toBe(Failed);
  Object.assign(role.rankData, { score: 950, historyMaxScore: 950 });

  const paid: number[] = [];
  for (let i = 1; i <= 4; i++) {
    const { diamond } = role;
    expect(draw(client)).toMatchObject({ result: Succeed, lotteryCount: i, postion: 0 });
    paid.push(diamond - role.diamond);
  }
  expect(paid).toEqual([0, 20, 50, 80]);
  // The wheel's own stones come to those on top.
  expect(client.player.item(CTI_YuanShi)?.count).toBe(4 * 100 + 10 + 20 + 50 + 80);
  // The four draws took 150 of the 249 diamonds. The 99 that are left don't pay for the fifth, and
  // a refusal takes none of them.
  expect([draw(client).result, role.diamond]).toEqual([Failed, 99]);

  client.player.add({ 2: 1 });
  expect([draw(client).result, draw(client).result]).toEqual([Succeed, Failed]);
  pass(24 * 3600);
  expect(draw(client)).toMatchObject({ result: Succeed, lotteryCount: 1 });
});
