/*
 * Buys all six emotes that are for sale, three on each of two days, and then finds the shop empty.
 * The purse holds the price of exactly six, so each purchase can be followed in what is left.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed, AlreadyHoldEmotion, NonEmotion } = proto.Msg_BuyEmotionRsp.ErrorCode;

test("the shop sells three emotes a day, until the player has them all", () => {
  const price = tab.Data.GetKeyValue_ConfigTable().BuyEmotionGoodsPrice;
  const client = new TestPlayer({ diamond: 6 * price });
  const offered = () => {
    client.send(Ptl.GetShopInfoReq);
    return client.received(Ptl.GetShopInfoRsp).emotionList;
  };
  const buy = (goodsIdx: number, emotionID: number) => {
    client.send(Ptl.BuyEmotionReq, { goodsIdx, emotionID });
    return client.received(Ptl.BuyEmotionRsp).result;
  };
  const [first, second, third] = offered().map(({ emotionID }) => emotionID);
  // The place and the emote must fit together: the second emote isn't at place 0. Only the middle
  // purchase costs anything.
  expect([buy(0, second!), buy(0, first!), buy(0, first!)]).toEqual([
    NonEmotion,
    Succeed,
    AlreadyHoldEmotion,
  ]);
  expect(offered().map(({ bBought }) => bBought)).toEqual([true, false, false]);
  expect(client.player.role.diamond).toBe(5 * price);
  expect([buy(1, second!), buy(2, third!)]).toEqual([Succeed, Succeed]);

  pass(24 * 3600);
  for (const [i, { emotionID }] of offered().entries()) {
    // The last price is still there by now. One diamond less makes the purchase fail, and the
    // emote stays on offer for the next try.
    if (i === 2) client.player.role.diamond--;
    expect(buy(i, emotionID)).toBe(i < 2 ? Succeed : Failed);
  }
  client.player.role.diamond = price;
  buy(2, offered()[2]!.emotionID);
  pass(24 * 3600);
  expect(offered()).toEqual([]);
});
