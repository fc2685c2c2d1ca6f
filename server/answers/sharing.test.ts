/*
 * Shares as a client would and checks the result, the diamonds and the list of kinds shared today.
 * The last part moves on by a day and shows that the list empties and the reward can be had again.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed, AlreadyReceivedReward } = proto.Msg_AfterSharedRewardRsp.ErrorCode;
const { SharedType_PVP, SharedType_PullCard } = tab.SharedType;

function share(client: TestPlayer, shareType: number): number {
  client.send(Ptl.AfterSharedRewardReq, { shareType });
  return client.received(Ptl.AfterSharedRewardRsp).result;
}

/** The kinds that the client takes for shared. */
const sharedOf = (client: TestPlayer): number[] =>
  client
    .received(Ptl.PushSharedOfToday)
    .sharedList.flatMap(({ type, bSharedOfToday }) => (bSharedOfToday ? type : []));

test("each kind of share brings its diamonds once a day", () => {
  const client = new TestPlayer();
  const { diamond } = client.player.role;
  // The repeated kind must be refused, and 99 is in no table.
  const kinds = [SharedType_PVP, SharedType_PVP, SharedType_PullCard, 99];
  const results = [Succeed, AlreadyReceivedReward, Succeed, Failed];
  expect(kinds.map((kind) => share(client, kind))).toEqual(results);
  // Two of the four shares succeed, and together they bring 20.
  expect(client.player.role.diamond - diamond).toBe(20);
  client.comeBack(false);
  // The order is that of the table, not that of sharing.
  expect(sharedOf(client)).toEqual([SharedType_PullCard, SharedType_PVP]);
  // With the older pushes gone, the list read below must come from the tick.
  client.inbox.clear();
  pass(24 * 3600);
  testWorld.tick();
  expect(sharedOf(client)).toEqual([]);
  expect(share(client, SharedType_PVP)).toBe(Succeed);
});
