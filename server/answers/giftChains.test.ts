/*
 * Follows one player through two gift chains, from their start on a tick to the end of the first.
 * Both conditions are met at the outset, which shows that the second chain has to wait for the
 * next day.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { countDeed } from "../players/deeds";
import { leftToBuy } from "../players/deliveries";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const DAY = 24 * 3600;
const { Successed, Failed } = proto.Msg_GetLimitedTimeGiftRewardRsp.ErrorCode;

const chainsOf = (client: TestPlayer) => {
  client.send(Ptl.GetLimitedTimeGiftDataReq);
  return client.received(Ptl.GetLimitedTimeGiftDataRsp).data;
};

test("one new chain begins a day, and its gifts are taken in order", () => {
  const client = new TestPlayer();
  const begun = () => {
    testWorld.tick();
    return client.received(Ptl.NewLimitedTimeGiftRewardPush).newGift?.giftType;
  };
  client.player.role.level = 10;
  countDeed(client.player, tab.TaskFinishType.TaskFinishType_FightWinCount, 10);
  expect(begun()).toBe(1);
  pass(DAY);
  expect(begun()).toBe(3);
  expect(chainsOf(client).map(({ giftType }) => giftType)).toEqual([1, 3]);

  const [first, second, third] = [...chainsOf(client)[0]!.giftStatus.keys()];
  // Only the gift whose turn it is can be claimed: the second comes too early, the first works
  // once, and the third still waits for the second.
  const results = [second, first, first, third].map((giftId) => {
    client.send(Ptl.GetLimitedTimeGiftRewardReq, { giftId });
    return client.received(Ptl.GetLimitedTimeGiftRewardRsp).result;
  });
  expect(results).toEqual([Failed, Successed, Failed, Failed]);
  expect(leftToBuy(client.player, second!)).toBe(1);
  // Three days after its start chain 1 is over, while chain 3, begun a day later, has a day left.
  pass(2 * DAY);
  expect(leftToBuy(client.player, second!)).toBe(0);
  expect(chainsOf(client).map(({ giftType }) => giftType)).toEqual([3]);
});
