/*
 * Tests how two players come together in a room: making and sharing one, waiting in it, joining
 * somebody else's, and the fight that follows. Each test starts in the lobby with a fresh
 * connection, acts through taps and typed numbers, and plays the server with receive. Requests are
 * checked with sent, and unread shows that none went out beyond those. The helpers carry a test
 * from an open room to the start of a match and on to the scene of the fight.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { pass } from "@/testing/clock";
import { fighter, opponent } from "@/testing/fight";
import { openLobby } from "@/testing/lobby";
import { run, tap, textOf, typeText } from "@/testing/stage";
import { useRows } from "@/testing/tables";

const { WorldChannelPvE, WorldChannelRaidPveBoss } = proto.FightType;
const { WorldChannel } = proto.ChatChannelType;
const Matched = proto.Msg_StartMatchFightRsp.ErrorCode;
const Joined = proto.Msg_AllianceFightAcceptRsp.ErrorCode;

const LAUNCH = "prefab/PveLauncherWithFriend";
const ROOM = "prefab/PveLauncherCreateRoom";

beforeAll(prepareClient);
beforeEach(async () => {
  useRows();
  connect();
  await openLobby();
});

/**
 * Gives the last line of the tips shown shortly after the act. Earlier tips may still be in view
 * above it, so the others are left out.
 */
async function tipAfter(act: () => void): Promise<string> {
  act();
  await run(0.1);
  return textOf("BlackTips").split("\n").at(-1) ?? "";
}

/**
 * Plays the server's word that a match begins. The fighters come along even with a failure, so
 * that the result alone decides what happens.
 */
async function start(type = WorldChannelPvE, result = Matched.Succeed): Promise<void> {
  const match = { myData: fighter(), otherData: opponent(), fightInstanceId: 7 };
  receive(Ptl.StartMatchFightRsp, { result, type, ...match });
  await run(0.1);
}

/** Opens the room that the server gives. */
async function openRoom(type = WorldChannelPvE): Promise<void> {
  // A popup that is already open is kept, along with the kind of fight that the test has set on
  // it.
  if (!GetPopLayer(LAUNCH)) await openPopup(LAUNCH);
  await run(0.3);
  receive(Ptl.CreatePveRoomRsp, { type, roomID: 4711 });
  await run(0.5);
  expect(textOf(GetPopLayer(ROOM)!)).toContain("4711");
}

/**
 * Gives the loading a second to report that it is ready, lets the server agree, and returns the
 * name of the scene that then runs.
 */
async function fightThatOpens(): Promise<string | undefined> {
  await run(1);
  sent(FightPtl.FightReadyReq);
  receive(FightPtl.FightReadyRsp, { result: proto.CommonErrorCode.Succeed });
  await run(0.1);
  return runningScene()?.name;
}

// --- The player's own room ---

test("a room is made for one kind of fight, and shows its number", async () => {
  const rooms = await openPopup(LAUNCH);
  await run(0.3);
  // Switches the senior choice on, which the request for a plain fight has to carry as bSenior.
  tap(rooms!.btn_select.node);
  tap("btnCreate");
  const plain = { type: WorldChannelPvE, channel: WorldChannel, bSenior: true, raidID: 0 };
  expect(sent(Ptl.CreatePveRoomReq)).toMatchObject(plain);

  // For a raid the request must say bSenior false, although the choice made above was never taken
  // back, and must name the raid.
  rooms!.setFightType(WorldChannelRaidPveBoss, 3);
  // Energy for the raid, without which no room would be asked for.
  Role.Instance.RaidPveBossInfo = new proto.Msg_GetRaidPveBossInfoRsp({ ownPower: 10 });
  tap("btnCreate");
  const raid = { type: WorldChannelRaidPveBoss, bSenior: false, raidID: 3 };
  expect(sent(Ptl.CreatePveRoomReq)).toMatchObject(raid);
  await openRoom(WorldChannelRaidPveBoss);
  tap("btnShare");
  const shared = { type: WorldChannelRaidPveBoss, roomID: 4711, raidID: 3, channel: WorldChannel };
  expect(sent(Ptl.CreatePveRoomShareReq)).toMatchObject(shared);
  // Once the server has confirmed the sharing, another tap brings a tip and no second request.
  receive(Ptl.CreatePveRoomShareRsp);
  expect(await tipAfter(() => tap("btnShare"))).toBe("已分享过");
  expect(unread()).not.toContain("CreatePveRoomShareReq");
});

test("no room without energy, attempts or with a banned card", async () => {
  const rooms = await openPopup(LAUNCH);
  await run(0.3);
  const create = () => tipAfter(() => tap("btnCreate"));
  // Five used is the limit; the four set further down leave one attempt, so that the check of the
  // cards is reached.
  BattleLayer.pveCount = 5;
  expect(await create()).toBe("今日合作次数已用完");
  BattleLayer.pveCount = 4;
  // Bans the card that the player has as lord, which makes the present deck unfit.
  useRows({ PveBannedCardTable: [{ CardID: Role.Instance.getCurrentLord() }] });
  expect(await create()).toBe("当前卡组含有合作模式禁用的卡牌");
  // One short of the 10 that a fight costs. The banned card is still in the table, yet for a raid
  // the tip must be about energy.
  const poor = { ownPower: 9, costPowerOnecTime: 10 };
  Role.Instance.RaidPveBossInfo = new proto.Msg_GetRaidPveBossInfoRsp(poor);
  rooms!.setFightType(WorldChannelRaidPveBoss, 1);
  expect(await create()).toBe("能量不足");
  expect(unread()).not.toContain("CreatePveRoomReq");
});

test("after three minutes the room is given up, once, also if nobody looked", async () => {
  await openRoom();
  await run(20);
  // Moves the clock on in one leap, as if the game had not been looked at. Together with the 20
  // seconds before, the one after and the half second in openRoom, 166.5 of the 180 have gone, so
  // the display must read about 13.
  pass(145);
  await run(1);
  expect(textOf(GetPopLayer(ROOM)!)).toMatch(/00:00:1\d/);
  expect(unread()).not.toContain("CancelMatchFightReq");
  // Goes beyond the 13 seconds or so that were left.
  await run(15);
  sent(Ptl.CancelMatchFightReq);
  // sent has taken the one request, so a second cancellation would still turn up in unread.
  expect([GetPopLayer(ROOM), unread().includes("CancelMatchFightReq")]).toEqual([null, false]);
});

test("a lost connection ends the room, and the player is told", async () => {
  await openRoom();
  disconnect();
  connect();
  // Pushed inside tipAfter, so that the tip read is the one that this message brings.
  const back = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  expect(await tipAfter(back)).toContain("房间已解散");
  await run(0.3);
  expect(GetPopLayer(ROOM)).toBeNull();
});

test("who has watched a fight plays in the next one, also after a start that failed", async () => {
  // Leaves the state of someone who has watched a fight, which must not turn the next one into
  // watching.
  FightMsgManager.Instance.battleLiveFightType = proto.BattleLiveFightType.FigthLivePVE;
  await openRoom();
  // A start that fails has to leave the player in the main scene and the next start unharmed.
  await start(WorldChannelPvE, Matched.Failed);
  expect(runningScene()?.name).toBe("MainScene");
  await start();
  const loading = runningScene()?.getBelow(LoadingPrefab);
  // The partner is there.
  expect(loading?.node_cutdown_time.active).toBe(false);
  expect(textOf(loading!.node)).not.toContain("正在寻找队友");
  expect(await fightThatOpens()).toBe("FightPvEScene");
  // Cleared by the time the fight opens, so that later fights don't count as watched either.
  expect(FightMsgManager.Instance.battleLiveFightType).toBeNull();
});

test.each([
  [proto.FightType.FriendRaidPveBoss, "恶魔战役"],
  [WorldChannelPvE, "无尽防守"],
  [proto.FightType.AlliancePvP, "友谊赛"],
])("whoever has invited to kind %i reads what they wait for, and how long", async (type, title) => {
  FightLoader.Instance.MatchChatFight(type);
  await run(1);
  const loading = runningScene()!.getBelow(LoadingPrefab)!;
  expect(loading.lbl_pvp_title.text).toBe(title);
  // Allows 110 to 119 seconds left after one second of waiting. The 120 that pass next are
  // therefore sure to go beyond the end, where the match has to be cancelled.
  expect(loading.lbl_cutdown_time.text).toMatch(/^1分5\d秒$/);
  pass(120);
  await run(1);
  sent(Ptl.CancelMatchFightReq);
});

// --- Somebody else's ---

test.each(["", "0", "abc", "1.5", "1e30", "-3"])("'%s' is no room", async (number) => {
  await openPopup("prefab/PveLauncherJoinRoom");
  await run(0.3);
  typeText("edit_room", number);
  expect(await tipAfter(() => tap("btnJoin"))).toBe("房间号错误");
  expect(unread()).not.toContain("AllianceFightAcceptReq");
});

test("a fight begins only for whoever was let into the room", async () => {
  const entrance = await openPopup("prefab/PveLauncherJoinRoom");
  // Decides which type the request carries and so which kind of room is entered.
  entrance!.setFightType(WorldChannelRaidPveBoss);
  await run(0.3);
  typeText("edit_room", "4711");
  tap("btnJoin");
  // Once is enough.
  tap("btnJoin");
  const room = { roomID: 4711, type: WorldChannelRaidPveBoss, channel: WorldChannel };
  expect(sent(Ptl.AllianceFightAcceptReq)).toMatchObject(room);
  expect(unread()).not.toContain("AllianceFightAcceptReq");
  const refuse = (result: proto.Msg_AllianceFightAcceptRsp.ErrorCode) =>
    tipAfter(() => receive(Ptl.AllianceFightAcceptRsp, { result }));
  expect(await refuse(Joined.RaidEnergyNotEnough)).toBe("次数不足");
  // A refusal without a text of its own is shown by its number.
  expect(await refuse(Joined.Failed)).toBe("错误码1");
  // The match arrives after the refusals, so it must not be followed: the player gets a tip and
  // stays in the main scene.
  await start(WorldChannelRaidPveBoss);
  expect(await tipAfter(() => {})).toBe("房间号不存在");
  expect(runningScene()?.name).toBe("MainScene");

  // The same start now opens the fight, because the server has let the player in first.
  receive(Ptl.AllianceFightAcceptRsp, { result: Joined.Succeed });
  await start(WorldChannelRaidPveBoss);
  expect(await fightThatOpens()).toBe("FightPvEScene_PveBoss");
});

test("who only assists needs no allowed deck, and joins plain fights", async () => {
  // The same ban that keeps a player from making a room must not stop one who assists.
  useRows({ PveBannedCardTable: [{ CardID: Role.Instance.getCurrentLord() }] });
  await openPopup("prefab/PveLauncherZhuZhanRoom");
  await run(0.3);
  typeText("edit_room", "12");
  tap("btnAssist");
  // No kind of fight was set on this popup, so the plain one has to be its default.
  expect(sent(Ptl.AllianceFightAcceptReq)).toMatchObject({ roomID: 12, type: WorldChannelPvE });
});
