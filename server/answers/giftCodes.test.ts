/*
 * Sends a series of codes for two players in turn. The second succeeds with the same code, which
 * shows that use is remembered per player.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { freePicksOf } from "../players/freePicks";
import { settings } from "../settings";
import { TestPlayer } from "../TestPlayer";

const { AlreadyExchange, Invalid, Succeed } = proto.Msg_ExchangeCodeRsp.ErrorCode;

test("a gift code is good once for every player, and nothing else is", () => {
  const { giftCode } = settings;
  for (const client of [new TestPlayer({ diamond: 0 }), new TestPlayer({ diamond: 0 })]) {
    // A leading space spoils the code, since it is compared exactly.
    const results = ["", ` ${giftCode}`, giftCode, giftCode].map((code) => {
      client.send(Ptl.ExchangeCodeReq, { code });
      return client.received(Ptl.ExchangeCodeRsp);
    });
    expect(results.map(({ result }) => result)).toEqual([
      Invalid,
      Invalid,
      Succeed,
      AlreadyExchange,
    ]);
    // The players start with no diamonds, so the balance equals the first reward.
    expect(client.player.role.diamond).toBe(results[2]!.rewards[0]!.rewardCount);
    expect(freePicksOf(client.player).freePicks).toBe(1);
  }
});
