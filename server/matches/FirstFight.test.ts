/*
 * Drives the scripted first fights through protocol messages and ticks the shared test world by
 * hand, ten frames to a second. Most tests use a Newcomer, whose beginFight opens the fight,
 * reports ready and clears the inbox, so that they see only what their own requests cause.
 * Requests go out first, and a tick then shows the events that came of them. The last test adds a
 * second connection for the same role.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { settings } from "../settings";
import { TestClient, testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { playFirstFight } from "./Newcomer";

const { Succeed, Failed } = proto.Msg_FightBuildRsp.ErrorCode;

// The settings are one object shared with the server code, so the switch has to be put back
// afterwards.
beforeAll(() => Object.assign(settings, { tutorial: true }));
afterAll(() => Object.assign(settings, { tutorial: false }));

/** What a script needs, in seconds: when the fight may end, when the boss may come and fall. */
test.each([
  { number: 1, least: 10, isSurrender: true },
  { number: 2, least: 32, isSurrender: true },
  { number: 3, least: 31 + 20, isSurrender: false },
] as const)(
  "whoever follows the finger and then just builds wins fight $number, and not too soon",
  ({ number, least, isSurrender }) => {
    // The seed stands in the message of the first check, so a failure names the fight to replay.
    for (let seed = 1; seed <= 40; seed++) {
      const { end, seconds, bossCame, bossStood } = playFirstFight(number, seed);
      expect(end, `seed ${seed}`).toMatchObject({ isWin: true, isSurrender });
      expect(seconds).toBeGreaterThan(least);
      // Only the third fight is checked for a boss. Its two bounds, 31 seconds until the boss
      // comes and 20 while it stands, add up to its least length of 51.
      if (number !== 3) continue;
      expect(bossCame).toBeGreaterThan(31);
      expect(bossStood).toBeGreaterThan(20);
    }
  },
);

class Newcomer extends TestPlayer {
  get fight() {
    return testWorld.matches.of(this.player)!.fight;
  }

  /**
   * The match stands still until its only seat is ready, so FightReadyReq has to follow with the
   * id from the opening.
   */
  beginFight(): proto.Msg_StartMatchFightRsp {
    this.send(Ptl.StartMatchFightReq, { type: proto.FightType.RookiePvP });
    const opening = this.received(Ptl.StartMatchFightRsp);
    this.send(FightPtl.FightReadyReq, { fightInstanceId: opening.fightInstanceId });
    this.inbox.clear();
    return opening;
  }

  /** The next frame's events. */
  tick(): proto.FightEvtData[] {
    testWorld.matches.tick();
    // A frame without events isn't sent at all, so a missing message means an empty list.
    return this.unread.includes("FightEvent") ? this.received(FightPtl.FightEvent).data : [];
  }
}

// Each round loses first and then wins the same step, which shows that a defeat leaves the
// progress where it was.
test("three victories lead through the tutorial; defeats and a fourth fight change nothing", () => {
  const client = new Newcomer();
  const { role } = client.player;
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  // Without decks of the role's own, the cards checked below can only come from the configured
  // initial ones.
  role.decks = [];
  expect(role).toMatchObject({ guideTrunk: 0, rankData: { score: 0 } });
  for (const [step, score] of [
    [100, 10],
    [200, 20],
    [300, 30],
  ] as const) {
    const { type, myData } = client.beginFight();
    expect(type).toBe(proto.FightType.RookiePvP);
    expect(myData?.deckData.map(({ staticId }) => staticId)).toEqual(InitialCards);
    client.send(FightPtl.FightSurrender);
    expect(client.unread).toEqual(["FightEnd"]);
    expect(client.received(FightPtl.FightEnd)).toMatchObject({ isWin: false, changeCup: 0 });

    client.beginFight();
    testWorld.matches.of(client.player)?.win();
    // The order matters: settling the victory sends the new step before the seat gets its end.
    expect(client.unread).toEqual(["GuideSetStepRsp", "FightEnd"]);
    const set = client.received(Ptl.GuideSetStepRsp);
    expect(set).toMatchObject({ guideStepID: step, isTrunk: true });
    const end = client.received(FightPtl.FightEnd);
    expect(end).toMatchObject({ isWin: true, roleCup: score, changeCup: 10 });
  }
  // With guideTrunk at 300 no step lies ahead, so this victory is neither recorded nor rewarded.
  client.beginFight();
  testWorld.matches.of(client.player)?.win();
  expect(client.unread).toEqual(["FightEnd"]);
  expect(role).toMatchObject({ guideTrunk: 300, rankData: { score: 30, maxScore: 30 } });
  expect(tab.Data.RankScoreRewardTableByScore.getValue(30)?.FightNum).toBe(1);
});

test("the script decides where which tower stands, and who comes; the rest waits in a pause", () => {
  // Progress of 100 makes this the second fight, where no tower brings mana by itself.
  const client = new Newcomer({ guideTrunk: 100 });
  client.beginFight();
  const own = { cmdID: 1, isPlayer: true };
  // In a pause the ticks still carry out requests, but enemies don't move and towers don't shoot.
  // That keeps the events below free of anything the script didn't ask for.
  client.send(FightPtl.FightGuidePauseReq);
  client.send(FightPtl.FightGuideAddEnemyReq, { isPlayer: true, enemyID: 8, enemyHP: 100 });
  client.send(FightPtl.FightGuideBuildReq, { ...own, gridIndex: 1, deckIndex: 2 });
  client.send(FightPtl.FightGuideBuildReq, { ...own, gridIndex: 3, deckIndex: 2, isFree: true });
  // Without isPlayer the request reads as false and builds for the opponent.
  client.send(FightPtl.FightGuideBuildReq, { gridIndex: 7, deckIndex: 0 });
  client.send(FightPtl.FightGuideAddMana, { isPlayer: true, mana: 50 });
  const [added, ...built] = client.tick();
  expect(added?.addEnemy?.enemies).toMatchObject([{ enemyTableID: 8, maxHp: 100, playerTag: 0 }]);
  const towers = built.flatMap(({ buildTower }) => buildTower?.tower ?? []);
  expect(towers).toMatchObject([
    { playerTag: 0, gridIndex: 1, cmdId: 1, free: false },
    { playerTag: 0, gridIndex: 3, cmdId: 1, free: true },
    { playerTag: 1, gridIndex: 7 },
  ]);
  // Each side has paid for one tower. The player's 150 are the same 100 plus the 50 added, so the
  // free tower took nothing.
  expect(client.fight.sides.map(({ mana }) => mana)).toEqual([150, 100]);

  // Both towers came from deck place 2, but the result has to show the card at place 3: the script
  // names it, and nothing is drawn.
  const merge = { ...own, srcGridIndex: 1, dstGridIndex: 3, deckIndex: 3 };
  client.send(FightPtl.FightGuideCompoundReq, merge);
  const [merged] = client.tick();
  const cardID = tab.Data.GetKeyValue_ConfigTable().InitialCards[3];
  expect(merged?.compound?.compoundTower).toMatchObject({ gridIndex: 3, cardID, towerCompound: 2 });
  // The enemy still has its full 100 and hasn't moved after two ticks, since the pause holds.
  expect(client.fight.side(0).enemies).toMatchObject([{ way: 0, hp: 100 }]);

  // Whatever is 0 doesn't travel.
  client.send(FightPtl.FightGuideBuildReq, { ...own, deckIndex: 3, isFree: true });
  // Cell 1 is free again because the merge above moved its tower into cell 3.
  client.send(FightPtl.FightGuideBuildReq, { ...own, gridIndex: 1, deckIndex: 3, isFree: true });
  client.tick();
  // The target cell is left out and has to be read as cell 0, not as a missing value.
  client.send(FightPtl.FightGuideCompoundReq, { ...own, srcGridIndex: 1 });
  const [tower] = client.tick().map(({ compound }) => compound?.compoundTower);
  expect(tower).toMatchObject({ gridIndex: 0, towerCompound: 2 });

  client.send(FightPtl.FightGuideResumeReq);
  expect(client.tick().map(({ evt }) => evt)).toEqual([proto.FightEvtNum.AttackEnemy]);
});

// The step to win is fixed when the fight begins, here 100. The client moves on to 402 meanwhile,
// so settling has to compare again and gives no cups either.
test("whoever is further by now isn't led back by a victory", () => {
  const client = new Newcomer();
  client.beginFight();
  client.send(Ptl.GuideSetStepReq, { isTrunk: true, guideStepID: 402 });
  testWorld.matches.of(client.player)?.win();
  expect(client.player.role).toMatchObject({ guideTrunk: 402, rankData: { score: 0 } });
});

test("no script fills the board", () => {
  const client = new Newcomer();
  client.beginFight();
  const enemy = { isPlayer: true, enemyID: 1, enemyHP: 100 };
  // Enemies join at once, without a tick. The first 100 fill the half and the other 900 are
  // dropped without an answer.
  for (let i = 0; i < 1000; i++) client.send(FightPtl.FightGuideAddEnemyReq, enemy);
  expect(client.fight.side(0).enemies).toHaveLength(100);
});

test("what a script asks for in vain is refused, so that the client takes it back", () => {
  const client = new Newcomer();
  client.beginFight();
  const build = (cmdID: number, gridIndex: number, deckIndex: number) =>
    client.send(FightPtl.FightGuideBuildReq, { cmdID, isPlayer: true, gridIndex, deckIndex });
  build(1, 0, 0);
  // Cell 0 is already asked for by command 1, cell 15 lies past the last cell, 14, and deck place
  // 5 past the last card, 4. Refusals are answered without a tick.
  for (const [cmdID, cell, slot] of [
    [2, 0, 1],
    [3, 15, 0],
    [4, 1, 5],
  ] as const) {
    build(cmdID, cell, slot);
    expect(client.received(FightPtl.FightBuildRsp)).toMatchObject({ result: Failed, cmdID });
  }
  // The answer to command 1 comes only with the ticks, after the refusals of later commands.
  client.tick();
  client.tick();
  expect(client.received(FightPtl.FightBuildRsp)).toMatchObject({ result: Succeed, cmdID: 1 });
});

test("no wave comes before it is asked for; then a tower of the very first fight brings mana", () => {
  const client = new Newcomer();
  client.beginFight();
  // The deck place is left out, so this builds the card at place 0. Cell 14 is where a tower
  // brings mana in the first fight.
  client.send(FightPtl.FightGuideBuildReq, { isPlayer: true, gridIndex: 14 });
  const [built] = client.tick();
  const towerInstanceID = built?.buildTower?.tower[0]?.towerID;
  const events = (seconds: number) =>
    Array.from({ length: 10 * seconds }, () => client.tick()).flat();
  // Twenty seconds, 200 ticks, bring neither a wave nor mana: both wait for the script.
  expect(events(20)).toEqual([]);
  client.send(FightPtl.FightGuideStartWave, { guideWaveID: 100, disableAiEnemy: true, maxWave: 1 });
  const [wave, produced, ...later] = events(6);
  expect(wave?.newWave).toMatchObject({ waveNum: 1, bossId: 0 });
  expect(produced?.produce).toMatchObject({ playerTag: 0, towerInstanceID });
  const halves = later.flatMap(({ addEnemy }) => addEnemy?.enemies ?? []);
  // With disableAiEnemy the wave goes to the player's half only, so tag 1 mustn't turn up.
  expect(new Set(halves.map(({ playerTag }) => playerTag))).toEqual(new Set([0]));
});

test("such a fight ends with its connection", () => {
  const first = new Newcomer();
  first.beginFight();
  const uid = first.player.role.id;
  const client = new TestClient();
  // Logging in again as the same role must find no fight to return to.
  client.send(Ptl.LoginReq, { uid, token: testWorld.accounts.tokenOf(uid) });
  expect(client.received(Ptl.LoginRsp).isFighting).toBe(false);
});
