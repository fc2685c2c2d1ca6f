/*
 * Spends free picks on cards and checks the result and the number left after each request. Refused
 * requests are mixed in to show that they cost nothing.
 */
import { expect, test } from "vitest";
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { addFreePicks } from "../players/freePicks";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Error: Refused } = proto.Msg_SelectCardBySelfRsp.ErrorCode;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;

test("a golden card is given for each free pick, and nothing else", () => {
  const client = new TestPlayer();
  // The cards are taken from season 1, which has to be a new player's season for the golden one to
  // be accepted. The default of 0 only satisfies the compiler.
  const [golden = 0] = cardsOfSeason(1, ItemQuality_Golden);
  const [violet = 0] = cardsOfSeason(1, ItemQuality_Violet);
  const pick = (cardStaticId: number) => {
    client.send(Ptl.SelectCardBySelfReq, { cardStaticId });
    const { result, leftTimes } = client.received(Ptl.SelectCardBySelfRsp);
    return [result, leftTimes];
  };
  expect(pick(golden)).toEqual([Refused, 0]);
  addFreePicks(client.player, 2);
  // The wrong quality is refused and both picks remain.
  expect(pick(violet)).toEqual([Refused, 2]);
  expect([pick(golden), pick(golden), pick(golden)]).toEqual([
    [Succeed, 1],
    [Succeed, 0],
    [Refused, 0],
  ]);
  // Three requests with two picks give two cards, not three.
  expect(client.player.item(golden)?.count).toBe(2);
});
