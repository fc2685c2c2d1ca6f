/*
 * Plays cooperative fights without a server: the helpers feed fight events straight into the
 * scene, and `receive` hands in messages. The tests then read the scene's public nodes and labels,
 * the requests sent and the pop-up that opened. `scene` is renewed before each test, and a test
 * that needs other fighters or an onlooker opens its own.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightStatus } from "@/Logic/Fight/FightScene";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { getPveMaxCount, openedPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { fightEnd, fighter, play } from "@/testing/fight";
import { find, run, tap, textOf } from "@/testing/stage";
import { openTeamFight } from "@/testing/teamFight";
import type { FightPvEScene } from "./FightPvEScene";

const Evt = proto.FightEvtNum;

let scene: FightPvEScene;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  scene = await openTeamFight();
});

/**
 * Names the same boss for all waves, so whether one is announced depends on the number alone.
 */
const wave = (waveNum: number) =>
  play(scene, { evt: Evt.NewWave, newWave: new proto.FightEvtNewWave({ waveNum, bossId: 101 }) });

/**
 * The half follows from the id: odd ids get `playerTag` 1, even ones 0. Each enemy has 9 hit
 * points and is worth 5 mana.
 */
const enemies = (enemyTableID: number, ...ids: number[]) =>
  play(scene, {
    evt: Evt.AddEnemy,
    addEnemy: new proto.FightEvtAddEnmey({
      enemies: ids.map(
        (enemyID) =>
          new proto.EnemyData({ enemyID, enemyTableID, playerTag: enemyID % 2, maxHp: 9, mana: 5 }),
      ),
    }),
  });

/**
 * The damage equals the 9 hit points, and `dead` marks the enemy as fallen.
 */
const kill = (enmeyId: number) =>
  play(scene, {
    evt: Evt.AttackEnemy,
    attackEnemy: new proto.FightEvtAttackEnemy({
      attacks: [new proto.FightAttackData({ enmeyId, damage: 9, dead: true })],
    }),
  });

// Wave 10 is the last with a white flag. Bosses are announced where the number leaves 1 when
// divided by 10, thus in 1 and 11 but not in 2 or 10.
test.each([
  [1, true, true],
  [2, true, false],
  [10, true, false],
  [11, false, true],
])("wave %i: the white flag shows: %s, a boss is announced: %s", async (number, flag, boss) => {
  wave(number);
  // The forecast waits for the banner's delay, so it can't be read right after the event.
  await run(1.1);
  expect([scene.pveSurrendNode.active, scene.bossname.text !== ""]).toEqual([flag, boss]);
});

test("the counters follow the waves; whoever only assists gets a little gold", async () => {
  const rewards = () =>
    [scene.lblRewardGold, scene.lblRewardSoul, scene.lblRewardBox].map(({ text }) => Number(text));
  const { PveInitalGold, AssistantPveRewardGold } = tab.Data.GetKeyValue_ConfigTable();
  wave(1);
  // The first wave sets the gold at once, so no wait is needed here.
  expect(rewards()).toEqual([PveInitalGold, 0, 0]);
  const [first] = tab.Data.PveRewardTable;
  // A wave pays when the next one begins: while it runs, the gold is still the initial amount.
  wave(first!.Wave);
  await run(0.4);
  expect(rewards()[0]).toBe(PveInitalGold);
  wave(first!.Wave + 1);
  // Nothing to see yet, because the gold is counted up over 0.3 seconds.
  expect(rewards()[0]).toBe(PveInitalGold);
  await run(0.4);
  expect(rewards()[0]).toBe(PveInitalGold + first!.Gold);

  // A count that has reached the maximum makes the player an assistant, who gets the fixed gold
  // and nothing else even in wave 50.
  BattleLayer.pveCount = getPveMaxCount();
  wave(50);
  await run(0.4);
  expect(rewards()).toEqual([AssistantPveRewardGold, 0, 0]);
});

test("what falls on either half brings mana; gold flies off when the last boss has fallen", async () => {
  scene.setMana(0);
  // Ids 1 and 2 stand on different halves.
  enemies(1, 1, 2);
  for (const id of [1, 2]) kill(id);
  // 5 from each half: the partner's kill counts as much as the own one.
  expect(scene.currentMana).toBe(10);

  enemies(101, 3, 4);
  const flying = () => scene.getEffectCount(20025);
  // The other boss still stands, so no gold flies yet.
  kill(3);
  expect(flying()).toBe(0);
  kill(4);
  expect(flying()).toBe(1);
});

test("an escape on either half costs both, and the last heart ends the fight for both", async () => {
  const pet = new proto.FightPetData({ staticId: 1001, level: 1 });
  // Opened again because the hearts depend on the pet that a fighter brings into the fight.
  scene = await openTeamFight({ my: fighter({ pet }) });
  const hearts = scene.playerHp[0]!;
  expect([hearts > 1, scene.heartNode.active, scene.heartCnt.text]).toEqual([
    true,
    true,
    `x${hearts}`,
  ]);
  // The hit goes to one player, but both lose the heart.
  scene.hurtPlayer(1, 1);
  expect(scene.playerHp).toEqual([hearts - 1, hearts - 1]);
  // More damage than there are hearts left: the count stops at 0.
  scene.hurtPlayer(0, 9);
  expect([scene.playerHp, scene.heartCnt.text]).toEqual([[0, 0], "x0"]);
  // Checked without waiting, so the scene ends the fight by itself, before any message says so.
  expect(scene.status).toBe(FightStatus.ShowingEndEffect);
});

test("partners talk: every line is kept, a dot tells of new ones, a tap beside closes", async () => {
  // The lines arrive as the partner's messages would, while the chat is closed.
  const hear = (content: string) => receive(FightPtl.FightChatContentSync, { content });
  for (const line of ["上面", "要漏了"]) hear(line);
  const { FightPrivateChannel } = proto.ChatChannelType;
  const lines = ManagerLocalChatMsg.getInstance().getLocalMsgCache(FightPrivateChannel);
  expect(lines?.map(({ content }) => content)).toEqual(["上面", "要漏了"]);
  // The chat hasn't been opened yet, so the lines count as unseen.
  expect(scene.chatNodeReddot.active).toBe(true);

  tap("btnChat");
  await run(0.6);
  expect([scene.bchatOpen, scene.chatNodeReddot.active]).toEqual([true, false]);
  expect(textOf(scene.chatNode.node)).toContain("要漏了");
  tap(find("btn_close"));
  expect(scene.bchatOpen).toBe(false);
  tap("btnChat");
  // Hits the scene beside the chat, which closes it as the button does.
  tap({ x: 320, y: 300 });
  expect(scene.bchatOpen).toBe(false);
  // After closing, a new line lights the dot again; the earlier opening had put it out.
  hear("来了");
  expect(scene.chatNodeReddot.active).toBe(true);
});

test("nobody gives up after wave 10, not even in a dialog that was open already", async () => {
  wave(10);
  // Wave 10 still allows it, so this first dialog does send the request.
  await scene.PveSurrender();
  tap("btnOk");
  // Reads that request, so that the last check isn't about this one.
  sent(FightPtl.FightSurrender);
  await run(0.5);
  await scene.PveSurrender();
  // The wave changes while the second dialog is open, and its OK comes too late.
  wave(11);
  tap("btnOk");
  expect(unread()).not.toContain("FightSurrender");
});

// 5 is the first wave with a result to show, 4 falls just short of it.
test.each([
  [4, "prefab/PvEFightEndFail"],
  [5, "prefab/PvEFightEnd"],
] as const)("a fight that ends in wave %i opens %s", async (waveNum, path) => {
  // The best is 5 already, so an end in wave 4 must not lower it.
  Role.Instance.RoleData.maxWaveNum = 5;
  scene.fightEnd(fightEnd({ waveNum, isSurrender: true }));
  await run(0.5);
  expect(openedPopup(path)).not.toBeNull();
  expect(Role.Instance.RoleData.maxWaveNum).toBe(5);
});

test("whoever looks on can't give up or talk for others, and their waves aren't the own best", async () => {
  scene = await openTeamFight({ isWatched: true });
  await run();
  // A wave in which a player would see the flag, so its absence is due to looking on.
  wave(3);
  expect([scene.pveSurrendNode.active, scene.btnEmoji?.active]).toEqual([false, false]);
  const { myFightData, otherFightData } = FightMsgManager.Instance;
  const FightDatas = [myFightData!, otherFightData!];
  // Onlookers learn of the end through this message. Its wave of 80 would be a new best if it were
  // counted.
  scene.liveFightEnd(new proto.Msg_LiveFinishPush({ FightDatas, WaveNum: 80 }));
  await run(0.5);
  expect(openedPopup("prefab/PvEFightEnd")).not.toBeNull();
  expect(Role.Instance.RoleData.maxWaveNum).toBe(0);
});
