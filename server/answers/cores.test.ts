/*
 * Covers drawing cores with stones, choosing one, and activating and raising it. Each test gets a
 * new player with 1000 gold and 1000 cups, just enough cups for cores to be open. Stones, copies,
 * levels and gold are then set right at the limit, so that each refusal has one cause and the next
 * step succeeds.
 */
import { beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";

const { CTI_YuanShi } = proto.ConstItemID;
const { Succeed, OperatorFailed, MaxLevel, NotEnoughMoney, NotEnoughPiece } =
  proto.Msg_CoreLevelUpRsp.ErrorCode;
/** A white and a golden card, whose first cores have their number and a 1. */
const [LUNA, ALPHA] = [11010, 14170];
const [CORE, GOLDEN_CORE] = [110101, 141701];

let client: TestPlayer;
beforeEach(() => {
  client = new TestPlayer({ gold: 1000 });
  client.player.role.rankData.historyMaxScore = 1000;
});

function collect(collectCount: number) {
  client.send(Ptl.CollectCoreReq, { collectCount });
  return client.received(Ptl.CollectCoreRsp);
}

test("stones bring cores, and every hundredth draw one of the player's choice", () => {
  const { player } = client;
  // A draw costs 10 stones, so this pays for 100 draws and leaves 5.
  player.add({ [CTI_YuanShi]: 1005 });
  // Only certain numbers of draws are offered, and neither 100 nor 0 is among them, whatever the
  // player could pay.
  expect([collect(100).result, collect(0).result]).toEqual([1, 1]);
  player.role.rankData.historyMaxScore = 999;
  expect(collect(1).result).toBe(1);
  player.role.rankData.historyMaxScore = 1000;

  client.unread.length = 0;
  const { items, exp, selectProgress } = collect(10);
  expect([items.length, exp, selectProgress]).toEqual([10, 10, 10]);
  for (const { staticId } of items) expect(player.item(staticId)).toMatchObject({ level: 1 });
  const pick = (coreStaticId: number) => {
    client.send(Ptl.SelectCoreReq, { coreStaticId });
    return client.received(Ptl.SelectCoreRsp);
  };
  // The player must already have a core to choose it. With both cores there, the refusal can only
  // come from the progress, which stands at 10.
  player.add({ [GOLDEN_CORE]: 1, [CORE]: 1 });
  expect(pick(GOLDEN_CORE).result).toBe(1);

  // Nine more tens bring the draws to 100. The single draw after them fails, as 5 stones are too
  // few.
  for (let i = 0; i < 9; i++) collect(10);
  expect(collect(1).result).toBe(1);
  expect(player.item(CTI_YuanShi)?.count).toBe(5);
  // The draws may have brought this core too, so the test compares with the count before the
  // choice.
  const had = player.item(GOLDEN_CORE)!.count;
  // Full progress doesn't help with a white core: only golden ones can be chosen.
  expect(pick(CORE).result).toBe(1);
  // One choice uses up the hundred, which is why the same request fails right afterwards.
  expect(pick(GOLDEN_CORE)).toMatchObject({ result: 0, selectProgress: 0 });
  expect(player.item(GOLDEN_CORE)?.count).toBe(had + 1);
  expect(pick(GOLDEN_CORE).result).toBe(1);
});

test("a core is activated once its place is open, and raised with copies and gold", () => {
  const { player } = client;
  player.add({ [CORE]: 1 });
  const core = player.item(CORE)!;
  const activate = () => {
    client.send(Ptl.CoreActiveReq, { Uuid: core.id });
    return client.received(Ptl.CoreActiveRsp).result;
  };
  const raise = () => {
    client.send(Ptl.CoreLevelUpReq, { coreUuid: core.id });
    return client.received(Ptl.CoreLevelUpRsp).result;
  };
  player.item(LUNA)!.level = 6;
  // The card's level opens the core's place: 6 is too low and 7 is enough.
  expect([activate(), core.active]).toEqual([1, false]);
  player.item(LUNA)!.level = 7;
  // Raising needs an active core, and a second activation is refused.
  expect([raise(), activate(), activate(), core.active]).toEqual([OperatorFailed, 0, 1, true]);

  // The row for white cores; index 1 holds the price of the step from level 1 to 2.
  const { Count, GoldCount } = tab.Data.CoreUpLevelTableByQuality.getValue(0)!;
  // There is gold enough but no spare copy, since the only one is the core itself.
  expect(raise()).toBe(NotEnoughPiece);
  player.add({ [CORE]: Count[1]! });
  player.role.gold = GoldCount[1]! - 1;
  expect(raise()).toBe(NotEnoughMoney);
  player.role.gold++;
  // The step takes exactly the spare copies and the gold, and leaves the core itself as the one
  // copy.
  expect([raise(), core.level, core.count, player.role.gold]).toEqual([Succeed, 2, 1, 0]);
  // The list has no price at this index, which is how the last level is recognised.
  core.level = Count.length;
  expect(raise()).toBe(MaxLevel);
  // Its card is somebody else's.
  player.add({ [10 * ALPHA + 1]: 1 });
  // The player owns the golden core but not card 14170 that it belongs to, so no level opens its
  // place.
  client.send(Ptl.CoreActiveReq, { Uuid: player.item(GOLDEN_CORE)!.id });
  expect(client.received(Ptl.CoreActiveRsp).result).toBe(1);
});
