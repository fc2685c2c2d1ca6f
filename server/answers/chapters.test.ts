/*
 * Plays chapter passes from the start request to the end of the fight and checks which ones may be
 * entered and what they pay. Most fights are decided at once through the seat in the test world;
 * the last one runs tick by tick to see its waves. Passes ending in 5 or 0 are boss passes here
 * and need the other fight type.
 */
import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { timesDone } from "../players/deeds";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { ChapterPassNormal, ChapterPassBoss } = proto.FightType;
const { CTI_Diamond } = proto.ConstItemID;
const Matched = proto.Msg_StartMatchFightRsp.ErrorCode;

/**
 * Returns whether the start was allowed. If so, ready has been sent too, and the player has a seat
 * whose fight is still undecided.
 */
function start(client: TestPlayer, passId: number, type = ChapterPassNormal): boolean {
  client.inbox.clear();
  client.send(Ptl.StartMatchFightReq, { type, passId });
  const { result, fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  if (result === Matched.Succeed) client.send(FightPtl.FightReadyReq, { fightInstanceId });
  return result === Matched.Succeed;
}

function win(client: TestPlayer, passId: number, type = ChapterPassNormal): proto.Msg_FightEnd {
  expect(start(client, passId, type)).toBe(true);
  testWorld.matches.of(client.player)!.win();
  return client.received(FightPtl.FightEnd);
}

/**
 * score holds the cups of the moment, which the tests change later, while historyMaxScore stays at
 * 1000 throughout.
 */
const climber = (score: number) => {
  const client = new TestPlayer();
  Object.assign(client.player.role.rankData, { score, historyMaxScore: 1000 });
  return client;
};

test("passes are won in turn, and each pays once", () => {
  const client = climber(50);
  // Pass 102 comes before its turn, 101 is no boss pass, and 1 is the number of a chapter rather
  // than a pass.
  expect([start(client, 102), start(client, 101, ChapterPassBoss), start(client, 1)]).toEqual([
    false,
    false,
    false,
  ]);
  const { diamond } = client.player.role;
  expect(win(client, 101)).toMatchObject({ isWin: true, changeCup: 0 });
  expect(client.player.role.diamond).toBe(diamond + 5);
  expect(win(client, 101).rewards).toEqual([]);
  for (const pass of [102, 103, 104]) win(client, pass);
  const end = win(client, 105, ChapterPassBoss);
  expect(end.rewards.map(({ rewardId }) => rewardId)).toContain(CTI_Diamond);
  client.send(Ptl.GetChapterPassInfoReq);
  expect(client.received(Ptl.GetChapterPassInfoRsp)).toMatchObject({
    winPass: [101, 102, 103, 104, 105],
    openChapterIDs: [1],
  });
  // Pass 101 was won twice and the other four once, so a repeated win counts as a deed though it
  // pays nothing.
  expect(timesDone(client.player, tab.TaskFinishType.TaskFinishType_FightWinCount)).toBe(6);
});

test("the next chapter asks for the whole one before and for cups, which may go once a pass is won", () => {
  const client = climber(319);
  for (let pass = 101; pass <= 110; pass++)
    win(client, pass, pass % 5 === 0 ? ChapterPassBoss : ChapterPassNormal);
  expect(start(client, 301)).toBe(false);
  // One cup short: 319 where 320 are asked for, although all of chapter 1 is won.
  expect(start(client, 201)).toBe(false);
  client.player.role.rankData.score = 320;
  win(client, 201);
  client.player.role.rankData.score = 10;
  // Pass 201 has been won, so it stays open even with 10 cups.
  expect(start(client, 201)).toBe(true);
});

test("the last boss ends a pass, and the fastest are remembered once each", () => {
  const client = climber(50);
  const times = [400, 150, 300].map((seconds) => {
    start(client, 101);
    // The fight's clock counts milliseconds. Setting it just before the win fixes the time that is
    // recorded.
    testWorld.matches.of(client.player)!.fight.time = 1000 * seconds;
    testWorld.matches.of(client.player)!.win();
    return seconds;
  });
  client.send(Ptl.ChapterPassBossLastRecordReq, { passID: 101 });
  // Records come from the world that the tests share, so those of other players are left out. Of
  // 400, 150 and 300 seconds a single entry with 150 remains.
  const own = client
    .received(Ptl.ChapterPassBossLastRecordRsp)
    .FightDatas.filter(({ roleId }) => roleId === client.player.role.id);
  expect(own).toMatchObject([{ passTimeTotal: Math.min(...times) }]);

  expect(start(client, 101)).toBe(true);
  const { fight } = testWorld.matches.of(client.player)!;
  // So many hearts that enemies getting through can't end the fight before the last boss.
  Object.assign(fight.side(0), { hearts: 1e6 });
  let bosses = 0;
  // The limit of ten minutes in fight time ends the loop if nobody wins, and the expectations
  // below then fail.
  while (!fight.winners && fight.time < 600_000) {
    const events = fight.tick()?.data ?? [];
    bosses += events.filter(({ bossAppear }) => bossAppear).length;
    // Brings each enemy down to at most 1 health after the tick, so the waves fall quickly without
    // skipping the fight's own course.
    for (const enemy of fight.side(0).enemies) enemy.hp = Math.min(enemy.hp, 1);
    fight.automatic.add(0);
  }
  expect([fight.waves.number, bosses]).toEqual([3, 1]);
  expect(fight.winners).toEqual([fight.side(0)]);
});
