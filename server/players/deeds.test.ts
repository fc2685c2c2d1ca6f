/*
 * Checks the counting of deeds from the outside: a test client sends the requests a player would,
 * and `timesDone` then tells what was counted. The cases set accepted actions against refused or
 * repeated ones, one kind of fight against another, and a developers' command against the same
 * command without the right to it.
 */
import { afterEach, expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { RankedFight } from "../matches/RankedFight";
import { TrainingFight } from "../matches/TrainingFight";
import { settings } from "../settings";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { OtherDeed, timesDone } from "./deeds";
import { boxReward } from "./rewards";

const { CTI_Gold } = proto.ConstItemID;
const {
  TaskFinishType_CallCardCount,
  TaskFinishType_OpenBoxCount,
  TaskFinishType_CardLvUpCount,
  TaskFinishType_RechargeCount,
  TaskFinishType_RechargeAmount,
  TaskFinishType_AddGameFriendCount,
} = tab.TaskFinishType;

// The settings are shared by all tests here, so the flag is put back even when a test fails.
afterEach(() => {
  settings.developer = false;
});

test("what players do is counted, what they are refused isn't", () => {
  // Without gold the first request to level up is refused; the same request after the 10,000 is
  // the one that counts.
  const client = new TestPlayer({ gold: 0 });
  const { player } = client;
  const card = player.item(tab.Data.GetKeyValue_ConfigTable().InitialCards[0]!)!;
  client.send(Ptl.CardLevelUpReq, { cardUuid: card.id });
  player.add({ [CTI_Gold]: 10_000 });
  client.send(Ptl.CardLevelUpReq, { cardUuid: card.id });

  player.give([boxReward(1)]);
  // Two boxes in one gift count as two, which makes 3 with the one before.
  player.give([boxReward(1), boxReward(2)]);

  // The second request asks for somebody who is a friend already and mustn't count again.
  for (const roleID of ["r1", "r1"]) client.send(Ptl.AddFriendReq, { roleID });

  const goods = tab.Data.RechargeTable.find(
    ({ GoodsType }) => GoodsType === tab.RechargeGoodsType.RechargeGoodsType_ShopDiamond,
  )!;
  client.send(Ptl.PayStartReq, { rechargeID: goods.ID });
  const { orderID } = client.received(Ptl.PayStartRsp);
  // An order that is ended twice is still one purchase: one recharge, and its price once.
  for (let i = 0; i < 2; i++) client.send(Ptl.PayEndReq, { orderID });

  const counted = [
    TaskFinishType_CardLvUpCount,
    TaskFinishType_OpenBoxCount,
    TaskFinishType_AddGameFriendCount,
    TaskFinishType_RechargeCount,
    TaskFinishType_RechargeAmount,
  ].map((deed) => timesDone(player, deed));
  expect(counted).toEqual([1, 3, 1, 1, goods.Price]);
});

test.each([
  { Kind: RankedFight, count: 1 },
  { Kind: TrainingFight, count: 0 },
])("a tower that is built in a $Kind.name counts $count times", ({ Kind, count }) => {
  const client = new TestPlayer();
  testWorld.matches.begin(client.player, Kind);
  const { fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
  client.send(FightPtl.FightBuildReq, { cmdID: 1 });
  for (let tick = 0; tick < 3; tick++) testWorld.matches.tick();
  // Shows that the tower was accepted in both kinds of fight, so the 0 for training doesn't come
  // from a refused build.
  expect(client.received(FightPtl.FightBuildRsp).result).toBe(0);
  expect(timesDone(client.player, TaskFinishType_CallCardCount)).toBe(count);
});

test("developers count many of each at once", () => {
  const client = new TestPlayer();
  const command = () => client.send(Ptl.SimpleGmReq, { content: "task 50" });
  // Sent before the flag is set, so it must count nothing; otherwise the numbers below would be
  // 100.
  command();
  expect(timesDone(client.player, OtherDeed.Merge)).toBe(0);
  settings.developer = true;
  command();
  // One from each of the two enums that `countEachDeed` goes through.
  const deeds = [OtherDeed.Merge, tab.TaskFinishType.TaskFinishType_FightCount];
  expect(deeds.map((deed) => timesDone(client.player, deed))).toEqual([50, 50]);
});
