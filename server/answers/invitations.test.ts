/*
 * Plays invitations to a fight through the messages of test clients: between friends, in the world
 * channel, in the alliance and with robots. The tests share one testWorld, whose time moves only
 * by pass, in seconds; what is due then happens at the next tick of the matches, the invitations
 * or the whole world. Messages wait in a client's inbox until received takes them out, so the
 * helpers clear or read what a later check must not find.
 */
import { expect, test, vi } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const { WorldChannel } = proto.ChatChannelType;
const { WorldChannelPvP, WorldChannelPvE, FriendPvp, FriendPve } = proto.FightType;
const Matched = proto.Msg_StartMatchFightRsp.ErrorCode;
const Invited = proto.Msg_InvitationFriendFightRsp.ErrorCode;

const idOf = (client: TestPlayer) => client.player.role.id;

/**
 * A friendship needs a request from both sides. The inboxes are emptied afterwards, so that the
 * tests see only the messages of the invitation.
 */
function friends(): [TestPlayer, TestPlayer] {
  const [one, other] = [new TestPlayer(), new TestPlayer()];
  one.send(Ptl.AddFriendReq, { roleID: idOf(other) });
  other.send(Ptl.AddFriendReq, { roleID: idOf(one) });
  for (const client of [one, other]) client.inbox.clear();
  return [one, other];
}

/**
 * Returns the first answer, which says whether the invitation went out. What the friend decides
 * comes later, as a message of its own.
 */
function inviteFriend(client: TestPlayer, roleID: string, type = FriendPvp) {
  client.send(Ptl.InvitationFriendFightReq, { type, roleID, message: "来一局" });
  return client.received(Ptl.InvitationFriendFightRsp).result;
}

/**
 * Waiting for an opponent is enough to make a player busy for invitations.
 */
const search = (client: TestPlayer) =>
  client.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });

/**
 * Needs a successful StartMatchFightRsp in the inbox and takes it out; the fight's id in it is
 * what the server wants back.
 */
function ready(client: TestPlayer): void {
  const { result, fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  expect(result).toBe(Matched.Succeed);
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
}

test("friends fight each other, each from their own side, and it costs nothing", () => {
  const [one, other] = friends();
  expect(inviteFriend(one, idOf(other))).toBe(Invited.Succeed);
  const { fightInvitation } = other.received(Ptl.PushInvitationFriendFight);
  expect(fightInvitation).toMatchObject({ message: "来一局", roleID: idOf(one) });
  const { roomID, type } = fightInvitation;
  other.send(Ptl.OperatorFriendFightInvitationReq, { bAgree: true, roomID, type });
  // The order matters here: the answer to the agreement has to arrive before the fight starts.
  expect(other.unread.slice(0, 2)).toEqual([
    "OperatorFriendFightInvitationRsp",
    "StartMatchFightRsp",
  ]);
  other.received(Ptl.OperatorFriendFightInvitationRsp);

  ready(one);
  // One player alone doesn't start the fight; the answer comes once both are ready.
  expect(one.unread).not.toContain("FightReadyRsp");
  ready(other);
  const tags = [one, other].map((client) => client.received(FightPtl.FightReadyRsp).playerTag);
  // Whoever invited has side 0, and whoever accepted has side 1.
  expect(tags).toEqual([0, 1]);
  one.send(FightPtl.FightSurrender);
  const ends = [one, other].map((client) => client.received(FightPtl.FightEnd));
  // The one who surrendered loses and the other wins, but neither gains or loses cups.
  expect(ends.map(({ isWin, changeCup }) => [isWin, changeCup])).toEqual([
    [false, 0],
    [true, 0],
  ]);
});

test("who refuses, is busy or away doesn't fight; who invited gets out of the loading screen", () => {
  const [one, other] = friends();
  inviteFriend(one, idOf(other));
  const { fightInvitation } = other.received(Ptl.PushInvitationFriendFight);
  const { roomID, type } = fightInvitation;
  other.send(Ptl.OperatorFriendFightInvitationReq, { bAgree: false, roomID, type });
  // The same message type as the first answer to the invitation, sent a second time, now with the
  // friend's refusal.
  expect(one.received(Ptl.InvitationFriendFightRsp).result).toBe(Invited.RefuseInvite);
  other.inbox.clear();
  // The refusal has removed the invitation, so agreeing to the same room afterwards finds nothing.
  other.send(Ptl.OperatorFriendFightInvitationReq, { bAgree: true, roomID, type });
  const { AlreadyCancel } = proto.Msg_OperatorFriendFightInvitationRsp.ErrorCode;
  expect(other.received(Ptl.OperatorFriendFightInvitationRsp).result).toBe(AlreadyCancel);

  inviteFriend(one, idOf(other));
  const second = other.received(Ptl.PushInvitationFriendFight).fightInvitation.roomID;
  one.send(Ptl.CancelMatchFightReq);
  expect(one.received(Ptl.CancelMatchFightRsp).result).toBe(0);
  // The friend is told which room is gone, by the number that came with the invitation.
  expect(other.received(Ptl.PushCancelFriendFight).roomID).toBe(second);

  // The type does belong to those for friends; it is mayCall that turns these new players down.
  expect(inviteFriend(one, idOf(other), FriendPve)).toBe(Invited.Failed);
  // From here on the friend is searching for an opponent, and so is busy.
  other.send(Ptl.StartMatchFightReq, { type: proto.FightType.PvP });
  expect(inviteFriend(one, idOf(other))).toBe(Invited.FightingNow);
  other.leave();
  expect(inviteFriend(one, idOf(other))).toBe(Invited.FriendInexistence);
  // Nobody has made friends with r3, which gets the same answer as a friend who is away.
  expect(inviteFriend(one, "r3")).toBe(Invited.FriendInexistence);
  one.inbox.clear();
  // With no invitation open there is nothing to cancel, and the client gets a failed start
  // instead, which leads it out of the loading screen.
  one.send(Ptl.CancelMatchFightReq);
  expect(one.received(Ptl.StartMatchFightRsp).result).toBe(Matched.Failed);
});

// Each row holds the end of the title, the answer that the inviter should get, and what the friend
// does while the invitation is open.
test.each([
  ["turns to a fight", Invited.FightingNow, search],
  ["goes", Invited.FriendInexistence, (client: TestPlayer) => client.leave()],
])("nobody waits for a friend who %s", (_, answer, leave) => {
  const [one, other] = friends();
  inviteFriend(one, idOf(other));
  leave(other);
  expect(one.received(Ptl.InvitationFriendFightRsp).result).toBe(answer);
  // The invitation has already ended by itself, so cancelling finds nothing and is answered with a
  // failed start.
  one.send(Ptl.CancelMatchFightReq);
  expect(one.received(Ptl.StartMatchFightRsp).result).toBe(Matched.Failed);
});

test("an invitation in the channel is taken once, and its record ends with the fight", () => {
  const [one, other, third] = [new TestPlayer(), new TestPlayer(), new TestPlayer()];
  one.send(Ptl.AllianceFightInvitationReq, { type: WorldChannelPvP, channel: WorldChannel });
  const { roomID, playerInfo } = other.received(Ptl.PushAllianceFightInvite).fightInvite;
  expect(playerInfo.pvpCardInfo.cardLists).toHaveLength(5);
  // The clients try in turn, and the order makes the result: the inviter can't take their own
  // invitation, the second player gets it, and the third comes too late.
  const results = [one, other, third].map((client) => {
    client.send(Ptl.AllianceFightAcceptReq, {
      roomID,
      type: WorldChannelPvP,
      channel: WorldChannel,
    });
    return client.received(Ptl.AllianceFightAcceptRsp).result;
  });
  const { Succeed, OverTime } = proto.Msg_AllianceFightAcceptRsp.ErrorCode;
  expect(results).toEqual([OverTime, Succeed, OverTime]);
  // Those who don't take part follow the fight as a record under the same room number.
  expect(third.received(Ptl.PushAllianceFightStart).fightStart.roomID).toBe(roomID);

  // The other one never opens the fight.
  ready(one);
  // A little over a minute without the second player being ready ends the wait.
  pass(61);
  testWorld.matches.tick();
  // Here 1 means that the fight doesn't take place; a fight that begins answers with 0.
  expect(one.received(FightPtl.FightReadyRsp).result).toBe(1);
  expect(third.received(Ptl.PushAllianceFightEnd).fightEnd.overData).not.toBeNull();
  expect(testWorld.matches.isFighting(one.player)).toBe(false);
});

test("the record of a fight that breaks off ends, too", () => {
  const [one, other, third] = [new TestPlayer(), new TestPlayer(), new TestPlayer()];
  const room = { type: WorldChannelPvP, channel: WorldChannel };
  one.send(Ptl.AllianceFightInvitationReq, room);
  const { roomID } = other.received(Ptl.PushAllianceFightInvite).fightInvite;
  other.send(Ptl.AllianceFightAcceptReq, { ...room, roomID });
  for (const client of [one, other]) ready(client);
  // The error is expected to be logged, so the console is kept quiet.
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Replaces the tick of this one fight, so that the next tick of the matches runs into the error.
  testWorld.matches.of(one.player)!.fight.tick = () => {
    throw new Error("A broken skill");
  };
  testWorld.matches.tick();
  one.received(FightPtl.FightEnd);
  // The record is closed with empty overData, as there is no regular outcome to show.
  expect(third.received(Ptl.PushAllianceFightEnd).fightEnd).toMatchObject({ roomID, overData: {} });
});

test("who turns to another fight before a duel has begun hears no more of it", () => {
  const [one, other] = friends();
  inviteFriend(one, idOf(other));
  const { roomID, type } = other.received(Ptl.PushInvitationFriendFight).fightInvitation;
  other.send(Ptl.OperatorFriendFightInvitationReq, { bAgree: true, roomID, type });
  ready(one);
  // One player is ready and the other isn't, so the duel hasn't begun when the training fight
  // starts.
  one.send(Ptl.StartMatchFightReq, { type: proto.FightType.Training });
  expect(other.received(FightPtl.FightReadyRsp).result).toBe(1);
  // Being ready after that changes nothing: the duel is gone and the answer is 1 again.
  ready(other);
  expect(other.received(FightPtl.FightReadyRsp).result).toBe(1);
  // Only the start of the training fight is there, and no FightReadyRsp from the duel.
  expect(one.unread).toEqual(["StartMatchFightRsp"]);
});

test("robots accept after a moment; an invitation that nobody takes runs out", () => {
  const client = new TestPlayer();
  client.send(Ptl.AddFriendReq, { roleID: "r20" });
  inviteFriend(client, "r20");
  // The robot accepts at a tick, not during the request, so time has to pass and the invitations
  // have to tick.
  pass(2);
  testWorld.invitations.tick();
  // As with players, whoever accepts stands on side 1.
  expect(testWorld.matches.of(client.player)?.fight.side(1).fighter.roleId).toBe("r20");
  ready(client);
  expect(client.received(FightPtl.FightReadyRsp).result).toBe(0);
  client.send(FightPtl.FightSurrender);

  client.send(Ptl.AllianceFightInvitationReq, { type: WorldChannelPvP, channel: WorldChannel });
  const { roomID } = client.received(Ptl.PushAllianceFightInvite).fightInvite;
  // After two minutes the invitation runs out: the inviter gets a failed start, and the channel
  // hears that the room is gone.
  pass(120);
  testWorld.invitations.tick();
  expect(client.received(Ptl.StartMatchFightRsp).result).toBe(Matched.Failed);
  expect(client.received(Ptl.PushCancelAllianceFightInvite).roomID).toBe(roomID);
});

test("whoever is alone finds robots in the channel that invite, and accept", () => {
  // Players of earlier tests are still online in the shared world and would keep this one from
  // being alone. The values are copied first, so that closing a client can't disturb the loop.
  for (const client of [...testWorld.online.values()]) client.onClose();
  const client = new TestPlayer();
  const opponent = () => testWorld.matches.of(client.player)?.fight.side(1).fighter.roleId;
  const place = { type: WorldChannelPvP, channel: WorldChannel };
  pass(180);
  testWorld.invitations.tick();
  const { roomID, playerInfo } = client.received(Ptl.PushAllianceFightInvite).fightInvite;
  const { summary } = testWorld.people.find(playerInfo.roleID)!;
  expect(playerInfo.allianceName).toBe(summary.allianceName);
  client.send(Ptl.AllianceFightAcceptReq, { ...place, roomID });
  ready(client);
  expect(opponent()).toBe(playerInfo.roleID);
  client.send(FightPtl.FightSurrender);

  pass(90);
  testWorld.invitations.tick();
  const [line] = client.received(Ptl.ChatMsgPush).msg;
  // This invitation is a line of chat, and its room number stands in the text as six digits. The
  // number alone is enough to join.
  const number = Number(/\d{6}/.exec(line!.content)?.[0]);
  pass(170);
  const room = { type: WorldChannelPvE, channel: WorldChannel, roomID: number };
  client.send(Ptl.AllianceFightAcceptReq, room);
  ready(client);
  expect(opponent()).toMatch(/^r/);
  client.send(FightPtl.FightSurrender);

  client.send(Ptl.AllianceFightInvitationReq, place);
  client.inbox.clear();
  // After nine seconds no robot has come yet; the tenth brings one.
  pass(9);
  testWorld.invitations.tick();
  expect(client.unread).toEqual([]);
  pass(1);
  testWorld.invitations.tick();
  ready(client);
  expect(opponent()).toMatch(/^r/);
});

test("who invites all again and again is heard every few seconds", () => {
  const [one, other] = [new TestPlayer(), new TestPlayer()];
  const invite = () =>
    one.send(Ptl.AllianceFightInvitationReq, { type: WorldChannelPvP, channel: WorldChannel });
  // Of ten invitations in a row, the channel hears the first at once. The others come together as
  // a single one within the next five seconds, which makes two.
  for (let i = 0; i < 10; i++) invite();
  const heard = () => other.unread.filter((name) => name === "PushAllianceFightInvite").length;
  expect(heard()).toBe(1);
  for (let second = 0; second < 5; second++) {
    pass(1);
    testWorld.tick();
  }
  expect(heard()).toBe(2);
});

test("a room that is shared late shows as long as an invitation; its number works on", () => {
  const [host, reader] = [new TestPlayer({ level: 30 }), new TestPlayer()];
  Object.assign(host.player.role.rankData, { score: 3000, historyMaxScore: 3000 });
  const room = { type: WorldChannelPvE, channel: WorldChannel };
  const open = () => {
    host.send(Ptl.CreatePveRoomReq, room);
    return host.received(Ptl.CreatePveRoomRsp).roomID;
  };
  const roomID = open();
  // Longer than the 120 seconds for which an invitation shows, but the room stays open.
  pass(130);
  testWorld.invitations.tick();
  reader.inbox.clear();
  // Opening again leads back to the same room: the number cancelled further down is the one from
  // the first call.
  open();
  host.send(Ptl.CreatePveRoomShareReq, room);
  // The time shown counts from the sharing, not from the opening 130 seconds earlier.
  expect(reader.received(Ptl.PushAllianceFightInvite).fightInvite.startTime).toBe(now());
  // At 119 seconds after the sharing nothing has happened yet; at 120 the invitation disappears
  // from the channel.
  pass(119);
  testWorld.invitations.tick();
  expect(reader.unread).toEqual([]);
  pass(1);
  testWorld.invitations.tick();
  expect(reader.received(Ptl.PushCancelAllianceFightInvite).roomID).toBe(roomID);
  // Who comes now hears nothing of it.
  reader.comeBack(false);
  expect(reader.unread).not.toContain("PushAllianceFightInvite");
  // Only the display has ended. Whoever knows the number still finds the room.
  expect(testWorld.invitations.find(roomID, reader.player)).not.toBeNull();
});

test("an invitation to the alliance is read with its words and terms, also by who logs in later", () => {
  const [one, other] = [1, 2].map(() => new TestPlayer({ diamond: 1000 })) as [
    TestPlayer,
    TestPlayer,
  ];
  one.player.role.rankData.maxScore = 600;
  const rules = { Icon: 3, Instruction: "一起玩", JoinType: 0, JoinMinScore: 0 };
  one.send(Ptl.CreateAllianceReq, { name: "切磋", ...rules });
  const { allianceID } = one.received(Ptl.CreateAllianceRsp).allianceInfo!.baseInfo!;
  other.send(Ptl.JoinAllianceReq, { allianceID });
  other.inbox.clear();
  const place = {
    type: proto.FightType.AlliancePvP,
    channel: proto.ChatChannelType.AllianceChannel,
  };
  one.send(Ptl.AllianceFightInvitationReq, { ...place, message: "谁来", bCardLvLimit: true });
  expect(other.received(Ptl.PushAllianceFightInvite).fightInvite.bCardLvLimit).toBe(true);
  // The words travel as an ordinary chat message beside the invitation, not inside it.
  expect(other.received(Ptl.ChatMsgPush).msg.map(({ content }) => content)).toEqual(["谁来"]);

  other.leave();
  other.comeBack(false);
  // At login the open invitations come as one list instead of single messages.
  const { fightInvite } = other.received(Ptl.PushRecentlyAllianceFightInfo);
  expect(fightInvite.map(({ playerInfo }) => playerInfo.roleID)).toEqual([idOf(one)]);
});
