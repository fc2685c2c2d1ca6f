/*
 * Plays fights through the client's own messages and checks the replies, their order and what they
 * leave behind in the player. Fighter adds to a test player the match and the random numbers that
 * the server dealt out, by which builds and merges can be foretold. Time passes only through wait,
 * which ticks all matches of the shared testWorld; each test therefore makes its own fighters. To
 * reach a situation quickly, tests write mana, hearts or decks straight into the side.
 */
import { expect, test, vi } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Enemy } from "../fight/Enemy";
import { timesDone } from "../players/deeds";
import { TestClient, testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;

const CELLS = 15;

/** A client in a ranked fight. */
class Fighter extends TestPlayer {
  static inFight(): Fighter {
    const fighter = new Fighter();
    // The match has to exist before the ready request, which needs its ID. The numbers are taken
    // before the inbox is cleared, or nothing could be foretold; after that, a test sees only what
    // it causes itself.
    fighter.findMatch();
    fighter.send(FightPtl.FightReadyReq, { fightInstanceId: fighter.match.id });
    fighter.numbers.push(...fighter.received(FightPtl.FightRandomNum).num);
    fighter.inbox.clear();
    return fighter;
  }

  /** By which the client foretells what comes. */
  readonly numbers: number[] = [];

  /**
   * Can be used only after findMatch; before that there is no seat to return.
   */
  get match() {
    return testWorld.matches.of(this.player)!;
  }

  /**
   * The player sits on side 0 and the opponent on side 1.
   */
  get side() {
    return this.match.fight.side(0);
  }

  findMatch(): void {
    this.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
    // Enough ticks for the search to end with an opponent.
    wait(3);
  }

  /** As the client does it: a cell where there is a choice, then a card. */
  foretellBuild(): { gridIndex: number; cardID: number } {
    const empty = this.side.emptyCells;
    // The numbers must be used in the server's order. With 15 empty cells, a 17 gives 17 % 15 = 2,
    // the third empty cell. For the last empty cell no number is drawn, and taking one would shift
    // all that follow.
    const cell = empty.length > 1 ? this.numbers.shift()! % empty.length : 0;
    return { gridIndex: empty[cell]!, cardID: this.foretellCard() };
  }

  foretellCard(): number {
    const { deckData } = this.side.fighter;
    // With five cards, an 8 gives 8 % 5 = 3, the fourth card of the deck.
    return deckData[this.numbers.shift()! % deckData.length]!.staticId;
  }

  /** What happened to the player's own towers since the last time. */
  ownTowers(): proto.FightTowerData[] {
    const towers: proto.FightTowerData[] = [];
    // Several frames may have piled up, so all unread events are gone through, in their order.
    while (this.unread.includes("FightEvent")) {
      for (const { buildTower, compound } of this.received(FightPtl.FightEvent).data) {
        towers.push(...(buildTower?.tower ?? []));
        if (compound) towers.push(compound.compoundTower);
      }
    }
    // The events tell of both sides' towers.
    return towers.filter(({ playerTag }) => playerTag === 0);
  }

  disconnect(): void {
    this.client.close();
  }

  loseLastHeart(): void {
    const enemy = new Enemy(this.match.fight.newId(), 0, tab.Data.EnemyTable[0]!, 1e6, 0);
    // So far along that the enemy arrives at the next tick. With a single heart left, this decides
    // the fight.
    enemy.way = 1e6;
    this.side.enemies.push(enemy);
    this.side.hearts = 1;
    this.inbox.clear();
  }
}

/**
 * A tick stands for 100 milliseconds of the fight, so wait(0.1) is exactly one tick and wait(3) is
 * thirty. No real time passes.
 */
function wait(seconds: number): void {
  for (let tick = 0; tick < 10 * seconds; tick++) testWorld.matches.tick();
}

test("a match is found, opens when the client is ready, and tells nothing before", () => {
  const client = new Fighter();
  client.findMatch();
  expect(client.unread).toEqual(["StartMatchFightRsp"]);
  const { result, fightInstanceId, myData, otherData } = client.received(Ptl.StartMatchFightRsp);
  expect(result).toBe(Succeed);
  expect(myData?.deckData.map(({ staticId }) => staticId)).toHaveLength(5);
  expect(otherData?.deckData).toHaveLength(5);

  // An ID that isn't that of the player's match is refused and doesn't open the fight.
  client.send(FightPtl.FightReadyReq, { fightInstanceId: fightInstanceId + 1 });
  expect(client.received(FightPtl.FightReadyRsp).result).toBe(Failed);
  // These five seconds must not count: the timestamp below is still 0, and no FightEvent has come.
  wait(5);
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
  expect(client.unread).toEqual(["FightReadyRsp", "FightRandomNum"]);
  const ready = { result: Succeed, timestamp: 0, mana: 110, cost: 10, playerTag: 0 };
  expect(client.received(FightPtl.FightReadyRsp)).toMatchObject(ready);
  wait(5);
  expect(client.unread).toContain("FightEvent");
});

test("a search can be cancelled until it has found somebody", () => {
  // These hide the Succeed of the whole file, as this reply has its own codes.
  const { Succeed, CancelFailed } = proto.Msg_CancelMatchFightRsp.ErrorCode;
  const client = new Fighter();
  client.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
  // No tick lies between the two requests, so the search can't have found anybody yet.
  client.send(Ptl.CancelMatchFightReq);
  expect(client.received(Ptl.CancelMatchFightRsp).result).toBe(Succeed);
  // The cancelled search is also answered as a failed start, which the client needs to leave its
  // loading screen.
  expect(client.received(Ptl.StartMatchFightRsp).result).not.toBe(Succeed);
  client.findMatch();
  // Read away, so that the empty inbox at the end proves that the refusal comes alone.
  client.received(Ptl.StartMatchFightRsp);
  client.send(Ptl.CancelMatchFightReq);
  expect(client.received(Ptl.CancelMatchFightRsp).result).toBe(CancelFailed);
  expect(client.unread).toEqual([]);
});

test("what the client foretells of its builds and merges comes true", () => {
  const client = Fighter.inFight();
  // Enough for all builds, so that their rising price doesn't stop the test halfway.
  client.side.mana = 1e6;
  for (let cmdID = 1; cmdID <= CELLS; cmdID++) {
    // Foretold before the request is sent, because the foretelling needs the cells as they are
    // without the new tower.
    const foretold = client.foretellBuild();
    client.send(FightPtl.FightBuildReq, { cmdID });
    // The server may deal out further numbers after a build. They go to the end of the list, or a
    // later build would run out of them.
    while (client.unread.includes("FightRandomNum")) {
      client.numbers.push(...client.received(FightPtl.FightRandomNum).num);
    }
    wait(0.1);
    expect(client.ownTowers()).toMatchObject([{ ...foretold, towerCompound: 1, cmdId: cmdID }]);
  }

  const { towers } = client.side;
  const plain = towers.map((tower) => tower?.card.staticId);
  // Finds the first card that already stands in an earlier cell, and merges that earlier tower
  // into it. For the cards 7, 3, 9, 3 the target is cell 3 and the source cell 1. Fifteen towers
  // from five cards always contain such a pair.
  const dstGridIndex = plain.findIndex((card, cell) => plain.indexOf(card) < cell);
  const srcGridIndex = plain.indexOf(plain[dstGridIndex]);
  // A merge draws only one number, for the card; the cell is given by the target.
  const cardID = client.foretellCard();
  client.send(FightPtl.FightCompoundReq, { cmdID: 99, srcGridIndex, dstGridIndex });
  wait(0.1);
  const merged = { gridIndex: dstGridIndex, cardID, towerCompound: 2, cmdId: 99 };
  expect(client.ownTowers()).toMatchObject([merged]);

  client.send(FightPtl.FightSyncRandomReq);
  // What the server still holds equals what the client has left, so both have used up the same
  // numbers.
  expect(client.received(FightPtl.FightSyncRandomRsp).num).toEqual(client.numbers);
});

test("a success is told after the frame that shows it, a failure at once", () => {
  const client = Fighter.inFight();
  client.send(FightPtl.FightBuildReq, { cmdID: 1 });
  // The first tick carries out the build and shows the tower; only the second one brings the
  // reply.
  wait(0.1);
  expect(client.unread).toEqual(["FightEvent"]);
  wait(0.1);
  expect(client.unread).toEqual(["FightEvent", "FightBuildRsp"]);
  expect(client.received(FightPtl.FightBuildRsp)).toMatchObject({ result: Succeed, cmdID: 1 });
  client.received(FightPtl.FightEvent);

  // From here on nothing is waited for: without a tick, all four refusals have to be there
  // already.
  client.side.mana = 0;
  client.send(FightPtl.FightBuildReq, { cmdID: 2 });
  // Cell 99 lies outside the 15 cells.
  client.send(FightPtl.FightCompoundReq, { cmdID: 3, srcGridIndex: 0, dstGridIndex: 99 });
  client.send(FightPtl.FightStrengthReq, { cmdID: 4, strengthIndex: 0 });
  client.send(FightPtl.FightLordSkillReq);
  expect(client.received(FightPtl.FightBuildRsp)).toMatchObject({ result: Failed, cmdID: 2 });
  expect(client.received(FightPtl.FightCompoundRsp)).toMatchObject({ result: Failed, cmdID: 3 });
  expect(client.received(FightPtl.FightStrengthRsp)).toMatchObject({ result: Failed, cmdID: 4 });
  expect(client.received(FightPtl.FightLordSkillRsp).result).toBe(Failed);
  // Only the first build has left a tower; the refused commands changed nothing on the board.
  expect(client.side.towers.filter(Boolean)).toHaveLength(1);
});

test("strength and the lord's skill are paid and tell how it goes on", () => {
  const client = Fighter.inFight();
  // Nobody defends this side, so it needs hearts to last through the thirty seconds.
  client.side.hearts = 99;
  client.side.mana = 1000;
  client.send(FightPtl.FightStrengthReq, { cmdID: 1, strengthIndex: 4 });
  // Paid at the request itself, before any tick: 1000 - 100 = 900.
  expect(client.side.mana).toBe(900);
  client.send(FightPtl.FightLordSkillReq);
  // Refused at the start of the fight, granted after the thirty seconds below with the mana filled
  // up again.
  expect(client.received(FightPtl.FightLordSkillRsp).result).toBe(Failed);
  wait(30);
  client.side.mana = 1000;
  client.send(FightPtl.FightLordSkillReq);
  // Two ticks, as a success is told only after the frame that shows it.
  wait(0.2);
  const { result, countdown, nextCost } = client.received(FightPtl.FightLordSkillRsp);
  expect({ result, nextCost }).toEqual({ result: Succeed, nextCost: client.side.lord.price });
  // In milliseconds: the wait for the next cast has only just begun, so a cast right after it is
  // refused.
  expect(countdown).toBeGreaterThan(29_000);
  client.send(FightPtl.FightLordSkillReq);
  expect(client.received(FightPtl.FightLordSkillRsp).result).toBe(Failed);
});

test("the server plays for whoever asks with a deck that it knows, until told to stop", () => {
  const { Activate, DeActivate } = proto.DeletegateOP;
  const { Succeed, Failed, DeletegateCDNotRunOut } = proto.Msg_DeletegateOperateRsp.ErrorCode;
  const client = Fighter.inFight();
  const { side } = client;
  const ask = (op: proto.DeletegateOP) => {
    // Cleared so that the reply read next belongs to this request.
    client.inbox.clear();
    client.send(FightPtl.DeletegateOperateReq, { op });
    return client.received(FightPtl.DeletegateOperateRsp).result;
  };
  // A new player's own deck and score aren't enough. After both are replaced below, the same
  // request succeeds.
  expect(ask(Activate)).toBe(Failed);

  const [known] = tab.Data.DelegateRobot!;
  side.fighter.deckData = known!.CardID.map((staticId) => new proto.FightCardData({ staticId }));
  side.fighter.rankScore = 1e4;
  side.hearts = 99;
  const firstCost = side.cost;
  expect(ask(Activate)).toBe(Succeed);
  // Stopping right after the start is refused; at the end of the test, fifty seconds later, it
  // succeeds.
  expect(ask(DeActivate)).toBe(DeletegateCDNotRunOut);
  wait(10);
  // The test sends no build request, so a risen price shows that the server has built.
  expect(side.cost).toBeGreaterThan(firstCost);
  side.mana = 1e4;
  wait(40);
  // Nobody asked for the lord's skill here, so this message comes from a cast by the server.
  const { countdown, nextCost } = client.received(FightPtl.FightLordSkillRsp);
  expect(countdown).toBeGreaterThan(0);
  expect(nextCost).toBe(side.lord.price);

  expect(ask(DeActivate)).toBe(Succeed);
  side.mana = 1e4;
  wait(5);
  // With plenty of mana and nobody playing, nothing may be spent any more.
  expect(side.mana).toBeGreaterThanOrEqual(1e4);
});

test("a snapshot follows its frame, and after the end the client gets the end again", () => {
  const client = Fighter.inFight();
  client.send(FightPtl.FightBuildReq, { cmdID: 1 });
  client.send(FightPtl.FightSnapshotReq);
  client.send(FightPtl.FightSnapshotReq);
  // Neither request is answered before the frame that carries out the build.
  expect(client.unread).toEqual([]);
  wait(0.1);
  // The second one has what the snapshot has no field for. The client waits for all that it asked for.
  const board = ["FightSnapshotRsp", "FightEvent"];
  expect(client.unread).toEqual(["FightEvent", ...board, ...board]);
  // The mana is 110 less the 10 of the build, so the snapshot already contains it.
  expect(client.received(FightPtl.FightSnapshotRsp)).toMatchObject({ result: Succeed, mana: 100 });

  client.inbox.clear();
  // Giving up ends the fight without waiting for a tick.
  client.send(FightPtl.FightSurrender);
  const end = client.received(FightPtl.FightEnd);
  expect(end).toMatchObject({ isWin: false, isSurrender: true });
  client.send(FightPtl.FightSnapshotReq);
  expect(client.received(FightPtl.FightSnapshotRsp).result).toBe(Failed);
  // The same end is sent again, not one worked out anew.
  expect(client.received(FightPtl.FightEnd)).toEqual(end);

  // Somebody who never fought also gets an end: a surrender that leaves the cups as they are.
  const stranger = new TestPlayer();
  stranger.send(FightPtl.FightSnapshotReq);
  expect(stranger.received(FightPtl.FightSnapshotRsp).result).toBe(Failed);
  const { isSurrender, roleCup } = stranger.received(FightPtl.FightEnd);
  expect({ isSurrender, roleCup }).toEqual({
    isSurrender: true,
    roleCup: stranger.player.role.rankData.score,
  });
});

test("a fight goes on while the player is away, and the player comes back to it", () => {
  const first = Fighter.inFight();
  const { match, player } = first;
  first.disconnect();
  wait(20);
  const client = new TestClient();
  const uid = player.role.id;
  // A second connection logs in as the same player, while the first one is closed.
  client.send(Ptl.LoginReq, { uid, token: testWorld.accounts.tokenOf(uid) });
  expect(client.received(Ptl.LoginRsp).isFighting).toBe(true);
  client.send(Ptl.ReconnetFightReq);
  const { fightInstanceId, otherData } = client.received(Ptl.ReconnetFightRsp);
  expect([fightInstanceId, otherData?.name]).toEqual([match.id, match.fight.side(1).fighter.name]);
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
  // The fight's clock has run on to twenty seconds and doesn't start again when the player gets
  // ready anew.
  expect(client.received(FightPtl.FightReadyRsp).timestamp).toBe(20_000);
  expect(client.unread).not.toContain("FightRandomNum");
});

test("a second match ends the first", () => {
  const client = Fighter.inFight();
  const first = client.match;
  client.findMatch();
  // The first fight counts as given up, while the new one is still open.
  expect(first.end?.isSurrender).toBe(true);
  expect(client.match).not.toBe(first);
  expect(client.match.end).toBeNull();
});

test("the last heart decides over cups, streak and reward", () => {
  const client = Fighter.inFight();
  const { role } = client.player;
  const { score } = role.rankData;
  wait(10);
  client.loseLastHeart();
  wait(0.1);
  expect(client.unread).toEqual(["FightEvent", "FightEnd"]);
  const lost = client.received(FightPtl.FightEnd);
  expect(lost).toMatchObject({ isWin: false, isSurrender: false, roleCup: role.rankData.score });
  // changeCup is the size of the change, also for a defeat: it is taken off here and added after
  // the win below.
  expect(lost.roleCup).toBe(score - lost.changeCup);
  // One record for each of the five cards in the deck.
  expect(lost.myDamage.damageRecord.size).toBe(5);

  // An advert brings the cups back, once.
  for (let advert = 0; advert < 2; advert++) client.send(Ptl.WatchAdResumeSeasonScoreReq);
  // If the second advert counted too, the score would lie above the old one.
  expect(role.rankData.score).toBe(score);

  client.findMatch();
  const { gold } = role;
  client.send(FightPtl.FightReadyReq, { fightInstanceId: client.match.id });
  client.match.win();
  const won = client.received(FightPtl.FightEnd);
  expect(won.roleCup).toBe(score + won.changeCup);
  expect(won.continuousWinCount).toBe(1);
  expect(role.gold).toBeGreaterThan(gold);
  // The box is the main prize; it waits in the lobby.
  expect(won.rewards[0]?.rewardType).toBe(tab.RewardType.RewardType_BoxType);
  client.send(Ptl.GetRankPackageInfoReq);
  const [box] = client.received(Ptl.GetRankPackageInfoRsp).rankBoxList;
  expect(box?.boxId).toBe(won.rewards[0]?.rewardId);

  const { TaskFinishType_FightCount, TaskFinishType_FightWinCount } = tab.TaskFinishType;
  const done = [TaskFinishType_FightCount, TaskFinishType_FightWinCount].map((deed) =>
    timesDone(client.player, deed),
  );
  // Both fights count as fought, and one of them as won.
  expect(done).toEqual([2, 1]);
  client.send(Ptl.GetContinuousWinBoxRewardStatusReq);
  expect(client.received(Ptl.GetContinuousWinBoxRewardStatusRsp).maxContinueWin).toBe(1);
});

test("a fight for training brings and costs nothing", () => {
  const client = new Fighter();
  // A deep copy, because the fights could otherwise change the values to compare with.
  const before = structuredClone({ ...client.player.role.rankData });
  for (const isWin of [true, false]) {
    client.send(Ptl.StartMatchFightReq, { type: proto.FightType.Training });
    expect(client.received(Ptl.StartMatchFightRsp).type).toBe(proto.FightType.Training);
    client.send(FightPtl.FightReadyReq, { fightInstanceId: client.match.id });
    wait(1);
    // Drops what the running fight has sent, so that the check below sees only what its end sends.
    client.inbox.clear();
    if (isWin) client.match.win();
    else client.match.giveUp();
    expect(client.unread).toEqual(["FightEnd"]);
    const end = client.received(FightPtl.FightEnd);
    expect(end).toMatchObject({ isWin, roleCup: before.score, changeCup: 0, rewards: [] });
  }
  expect(client.player.role.rankData).toMatchObject(before);
});

test("a fight that breaks off lets its player go, and the others go on", () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const [broken, other] = [Fighter.inFight(), Fighter.inFight()];
  // Replaces the tick of this one fight only; the other fighter's match keeps its own.
  vi.spyOn(broken.match.fight, "tick").mockImplementation(() => {
    throw new Error("broken");
  });
  wait(5);
  expect(broken.received(FightPtl.FightEnd).isSurrender).toBe(true);
  // All fifty ticks have reached the other fight, although the broken one threw an error.
  expect(other.match.fight.time).toBe(5000);
  // The console is shared with other tests and must speak again.
  vi.restoreAllMocks();
});
