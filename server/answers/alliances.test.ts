/*
 * Plays through alliances from the client's side: test players send requests, and the tests read
 * the answers and pushes from their inboxes or look straight into the roles and the world. All
 * tests share one world, so alliances founded earlier may still exist, which is why names are
 * numbered and ids looked up. Inboxes keep what has not been read, so several tests clear them
 * before the step they are about. Time is moved on with pass, and a tick lets the world act on it.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { DEPUTY, LEADER, MEMBER, SENIOR } from "../alliances/Alliance";
import { shareGold } from "../alliances/letters";
import { mailsOf } from "../players/mails";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const { Succeed, Failed } = proto.CommonErrorCode;
const Founded = proto.Msg_CreateAllianceRsp.ErrorCode;
const Joined = proto.Msg_JoinAllianceRsp.ErrorCode;
const Ranked = proto.Msg_AllianceSetPostRankRsp.ErrorCode;
const Expelled = proto.Msg_ExpelMemberRsp.ErrorCode;
const Dealt = proto.Msg_DealAllianceJoinRsp.ErrorCode;
const { MailType_Alliance } = proto.MailType;
const { PushJoin, PushExpel } = proto.PushJoinOrExpelType;
const { AllianceChannel } = proto.ChatChannelType;

const [FREE, ON_CONFIRMATION, CLOSED] = [0, 1, 2];

function somebody(diamond = 1000): TestPlayer {
  const client = new TestPlayer({ diamond });
  // Enough cups to found an alliance. A plain TestPlayer lacks them, which the first test uses for
  // its beginner.
  client.player.role.rankData.maxScore = 600;
  // The role was changed directly and not through a request, hence the explicit save.
  testWorld.players.save();
  return client;
}

/**
 * Counts on through all tests, so that alliances founded without a given name get different ones.
 */
let count = 0;

function found(client: TestPlayer, JoinType = FREE, name = `星火${++count}`) {
  const request = { name, Icon: 3, Instruction: "一起玩", JoinType, JoinMinScore: 0 };
  client.send(Ptl.CreateAllianceReq, request);
  // Reading takes the message out of the inbox, so a second call for the same kind gives the next
  // one.
  return client.received(Ptl.CreateAllianceRsp);
}

/**
 * An empty string stands for no alliance, the same as in the role's own alliance data after an
 * expulsion.
 */
const idOf = (client: TestPlayer) => testWorld.alliances.of(client.player.role.id)?.id ?? "";
const rankIn = ({ player }: TestPlayer) => player.role.allianceData?.PostRank;

const join = (client: TestPlayer, allianceID: string) =>
  client.send(Ptl.JoinAllianceReq, { allianceID });

/** Without what isn't about alliances, and without the lines of their channel. */
const heard = (client: TestPlayer) =>
  client.unread.filter((name) => /Alliance(?!MsgPush)/.test(name) && !name.includes("Apply"));

test("founding costs diamonds, and asks for cups, a fit name and no other alliance", () => {
  const client = somebody(350);
  // One name contains an underscore, the other has seven characters. Both are turned down before
  // payment, which the balance further down confirms.
  expect(["坏_名", "一二三四五六七"].map((name) => found(client, FREE, name).result)).toEqual([
    Founded.AllianceInfoIncomplete,
    Founded.AllianceInfoIncomplete,
  ]);
  client.inbox.clear();
  const { result, allianceInfo } = found(client);
  expect([result, allianceInfo?.memberInfo[0]?.postRank]).toEqual([Founded.Succeed, LEADER]);
  // 350 - 300 = 50, so exactly one founding was paid for and the two refused names cost nothing.
  expect([client.player.role.diamond, rankIn(client)]).toEqual([50, LEADER]);
  // The 50 diamonds left wouldn't be enough either, but having an alliance is checked before the
  // price.
  expect(found(client).result).toBe(Founded.HaveAlliance);
  expect(found(somebody(50)).result).toBe(Founded.MoneyNotEnough);
  const beginner = new TestPlayer({ diamond: 1000 });
  expect(found(beginner).result).toBe(Founded.Failed);
});

test("an application waits for somebody to agree; who is taken in hears all at once, also later", () => {
  const [leader, one, other] = [somebody(), somebody(), somebody()];
  found(leader, ON_CONFIRMATION);
  // Drops what founding has sent, so that only the consequences of the applications are left to
  // read.
  leader.inbox.clear();
  const id = idOf(leader);
  for (const client of [one, other]) join(client, id);
  // An applicant gets no message while waiting; only the role's data shows where the application
  // went.
  expect([heard(one), one.player.role.allianceData?.applyingAllianceID]).toEqual([[], id]);
  expect(leader.received(Ptl.PushAllianceApplyMessage).haveMessage).toBe(true);
  // Gone before the decision, to see that a player can be taken in while away and learns of it on
  // return.
  other.leave();
  const deal = (client: TestPlayer, result: boolean) => {
    leader.send(Ptl.DealAllianceJoinReq, { roleID: client.player.role.id, result });
    return leader.received(Ptl.DealAllianceJoinRsp).result;
  };
  // The calls run in order, so the second one for the same applicant finds the application already
  // settled.
  expect([deal(one, true), deal(one, true), deal(other, true)]).toEqual([
    Dealt.Succeed,
    Dealt.AlreadyDealed,
    Dealt.Succeed,
  ]);
  // The order matters as well: the role's new data arrives before the answer to the request and
  // the push.
  expect(heard(one)).toEqual([
    "SyncRoleAllianceData",
    "JoinAllianceRsp",
    "PushJoinOrExpelAllianceMsg",
  ]);
  other.comeBack(false);
  expect(other.received(Ptl.PushJoinOrExpelAllianceMsg).type).toBe(PushJoin);
  expect(other.player.role.allianceData?.allianceID).toBe(id);

  const late = somebody();
  join(late, id);
  expect(deal(late, false)).toBe(Dealt.Succeed);
  // A refusal only updates the role's data, which ends the application; there is neither an answer
  // to the old request nor a push.
  expect(heard(late)).toEqual(["SyncRoleAllianceData"]);
});

test("applications end when an alliance no longer asks its officers", () => {
  const [leader, applicant] = [somebody(), somebody()];
  found(leader, ON_CONFIRMATION);
  join(applicant, idOf(leader));
  // Removes the push that announced the application. Otherwise the check below would read that
  // one, with haveMessage still true.
  leader.inbox.clear();
  // An empty introduction is accepted when changing an alliance, unlike when founding one.
  const rules = { Instruction: "", JoinType: FREE, JoinMinScore: 0, Icon: 1 };
  leader.send(Ptl.ModifyAllianceInfoReq, rules);
  expect(leader.received(Ptl.PushAllianceApplyMessage).haveMessage).toBe(false);
  // Applying alone sends no such message, so the first one to be read here comes from the refusal.
  expect(applicant.received(Ptl.SyncRoleAllianceData).allianceData.applyingAllianceID).toBe("");
});

test("each look at alliances brings others, and none that is closed to the player", () => {
  const client = somebody();
  const look = () => {
    client.send(Ptl.RecommendAllianceReq);
    return client
      .received(Ptl.RecommendAllianceRsp)
      .allianceInfo.map(({ allianceID }) => allianceID);
  };
  const [first, second] = [look(), look()];
  // Two looks of ten alliances each without a repetition. This needs at least 20 alliances in the
  // world that are open to the player.
  expect(new Set([...first, ...second]).size).toBe(20);
  const types = [...first, ...second].map((id) => testWorld.alliances.find(id)!.joinType);
  expect(types).not.toContain(CLOSED);
});

test("ranks go step by step, from above; the one who becomes leader takes the former's place", () => {
  const [leader, deputy, member] = [somebody(), somebody(), somebody()];
  found(leader);
  for (const client of [deputy, member]) join(client, idOf(leader));
  const appoint = (by: TestPlayer, whom: TestPlayer, postRank: number) => {
    by.send(Ptl.AllianceSetPostRankReq, { postRank, roleID: whom.player.role.id });
    return by.received(Ptl.AllianceSetPostRankRsp).result;
  };
  const expel = (by: TestPlayer, whom: TestPlayer) => {
    by.send(Ptl.ExpelMemberReq, { memberUUID: whom.player.role.id });
    return by.received(Ptl.ExpelMemberRsp).result;
  };
  // A plain member can't become deputy directly. The same request succeeds once the rank in
  // between has been given, so the order of the three counts.
  expect([DEPUTY, SENIOR, DEPUTY].map((rank) => appoint(leader, deputy, rank))).toEqual([
    Ranked.PermissionDenied,
    Ranked.Succeed,
    Ranked.Succeed,
  ]);
  // Three different reasons to refuse: the target is the leader, the one who asks is a plain
  // member, and the number goes past MEMBER.
  expect([
    appoint(deputy, leader, DEPUTY),
    appoint(member, deputy, SENIOR),
    appoint(leader, member, MEMBER + 1),
  ]).toEqual([Ranked.PermissionDenied, Ranked.PermissionDenied, Ranked.PermissionDenied]);
  // Elements are evaluated from left to right, so both ranks are read after the appointment.
  expect([appoint(leader, deputy, LEADER), rankIn(deputy), rankIn(leader)]).toEqual([
    Ranked.Succeed,
    LEADER,
    DEPUTY,
  ]);
  expect(deputy.unread).toContain("PushAllianceLeaderChange");
  // The former leader is deputy by now, and therefore can't expel the new leader but still can
  // expel a member.
  expect([expel(member, leader), expel(leader, deputy), expel(leader, member)]).toEqual([
    Expelled.PermissionDenied,
    Expelled.PermissionDenied,
    Expelled.Succeed,
  ]);
  // The push from joining is still unread and comes out first; the one about the expulsion
  // follows.
  expect(member.received(Ptl.PushJoinOrExpelAllianceMsg).type).toBe(PushJoin);
  expect(member.received(Ptl.PushJoinOrExpelAllianceMsg).type).toBe(PushExpel);
  expect([idOf(member), member.player.role.allianceData?.allianceID]).toEqual(["", ""]);
});

test("when the leader leaves, a player follows before any robot; with the last one it ends", () => {
  const [leader, heir] = [somebody(), somebody()];
  found(leader);
  const id = idOf(leader);
  pass(120);
  for (let i = 0; i < 3; i++) testWorld.tick();
  // Founder and three robots. The heir joins after them, so taking over can't be explained by
  // having been there longest.
  expect(Object.keys(testWorld.alliances.find(id)!.members)).toHaveLength(4);
  join(heir, id);
  for (const client of [heir, leader]) client.inbox.clear();
  const leave = (client: TestPlayer) => {
    client.send(Ptl.QuitAllianceReq);
    return client.received(Ptl.QuitAllianceRsp).result;
  };
  // Leaving twice succeeds twice, because the first answer may not have reached the client.
  expect([leave(leader), leave(leader)]).toEqual([Succeed, Succeed]);
  expect(heard(leader)).toEqual([]);
  expect([rankIn(heir), heir.unread.includes("PushAllianceLeaderChange")]).toEqual([LEADER, true]);
  leave(heir);
  // Three robots are still members at this point, yet the alliance ends along with its last
  // player.
  expect(testWorld.alliances.find(id)).toBeNull();
});

test("whoever leaves and founds another one at once takes nobody along", () => {
  const [founder, member] = [somebody(), somebody()];
  found(founder);
  const first = idOf(founder);
  join(member, first);
  founder.send(Ptl.QuitAllianceReq);
  // Neither time nor a tick lies between leaving and founding, so the new id has to differ even
  // within the same moment.
  found(founder);
  expect(idOf(founder)).not.toBe(first);
  expect(idOf(member)).toBe(first);
});

test("robots' alliances take players at once, after a while, or never", () => {
  // Ids of robots' alliances begin with "ra". The world has to contain one of each join type, as
  // the result is used without a check.
  const types = [FREE, ON_CONFIRMATION, CLOSED].map(
    (type) => testWorld.alliances.all().find((one) => /^ra/.test(one.id) && one.joinType === type)!,
  );
  const clients = types.map(({ id }) => {
    const client = somebody();
    join(client, id);
    return client;
  });
  const members = () => clients.map((client) => idOf(client) !== "");
  // Only the free one takes the player immediately. The closed one has refused outright, while the
  // other leaves the application waiting until time has passed.
  expect(members()).toEqual([true, false, false]);
  expect(clients[2]!.received(Ptl.JoinAllianceRsp).result).toBe(Joined.Failed);
  pass(10);
  testWorld.tick();
  expect(members()).toEqual([true, true, false]);
});

test("only members read and write in the alliance's channel, and newcomers not what was before", () => {
  const [leader, late] = [somebody(), somebody()];
  const say = (client: TestPlayer, message: string) => {
    client.send(Ptl.ChatSendMessageReq, { channel: AllianceChannel, message });
    return client.received(Ptl.ChatSendMessageRsp).result;
  };
  const { NoAlliance } = proto.Msg_ChatSendMessageRsp.ErrorCode;
  expect(say(leader, "hi")).toBe(NoAlliance);
  found(leader);
  leader.inbox.clear();
  expect(say(leader, "先来")).toBe(proto.Msg_ChatSendMessageRsp.ErrorCode.Succeed);
  // Puts a clear distance in time between the first line and the newcomer's arrival.
  pass(60);
  join(late, idOf(leader));
  say(leader, "欢迎");
  expect(late.unread).toContain("ChatMsgPush");
  // Coming back sends the channel's lines again, which is where something from before the joining
  // could slip in.
  late.comeBack(false);
  const texts: string[] = [];
  // Reads every push there is, since a forbidden line might be in any of them, and skips those of
  // other channels.
  while (late.unread.includes("ChatMsgPush")) {
    const { channel, msg } = late.received(Ptl.ChatMsgPush);
    if (channel === AllianceChannel) texts.push(...msg.map(({ content }) => content));
  }
  expect(texts).toContain("欢迎");
  expect(texts).not.toContain("先来");
});

test("whoever comes and goes all the time doesn't fill the channel", () => {
  const [leader, guest] = [somebody(), somebody()];
  found(leader);
  const alliance = testWorld.alliances.find(idOf(leader))!;
  leader.send(Ptl.ChatSendMessageReq, { channel: AllianceChannel, message: "先来" });
  // A hundred comings and goings after one real message, which must still be among the alliance's
  // lines at the end.
  for (let i = 0; i < 50; i++) {
    join(guest, alliance.id);
    guest.send(Ptl.QuitAllianceReq);
  }
  expect(alliance.lines.map(({ content }) => content)).toContain("先来");
  // The lines' times may run ahead of the clock only a little: less than 30, even after fifty
  // rounds within one moment.
  expect(Math.max(...alliance.lines.map(({ utcTime }) => utcTime!))).toBeLessThan(now() + 30);
});

test("a new name costs diamonds once, and everybody has it at once", () => {
  const [leader, member] = [somebody(), somebody()];
  found(leader);
  join(member, idOf(leader));
  const rename = (client: TestPlayer, name: string) => {
    client.send(Ptl.ModifyAllianceNameReq, { name });
    return client.received(Ptl.ModifyAllianceNameRsp).result;
  };
  const { NoAuth } = proto.Msg_ModifyAllianceNameRsp.ErrorCode;
  // The leader sends the same name twice. Both requests succeed, but only the first is paid.
  expect([rename(member, "山海"), rename(leader, "山海"), rename(leader, "山海")]).toEqual([
    NoAuth,
    Succeed,
    Succeed,
  ]);
  // 1000 - 300 for founding - 200 for the name = 500; a second charge would leave 300. The member
  // has the new name without having asked for anything.
  expect([leader.player.role.diamond, member.player.role.allianceData?.allianceName]).toEqual([
    500,
    "山海",
  ]);
  leader.send(Ptl.QueryAllianceInfoReq, { allianceID: "nowhere" });
  expect(leader.received(Ptl.QueryAllianceInfoRsp).result).toBe(Failed);
});

test("founded alliances stand on the leaderboard, too", () => {
  const leader = somebody();
  // Has to exceed the score of every other alliance in the shared world, because the test expects
  // the first place.
  leader.player.role.rankData.score = 90_000;
  testWorld.players.save();
  found(leader);
  pass(60);
  leader.send(Ptl.GetAllianceRankingListReq);
  const [first] = leader.received(Ptl.GetAllianceRankingListRsp).rankingList;
  expect(first).toMatchObject({ allianceID: idOf(leader), numberOfMember: 1, score: 90_000 });
});

test("members are greeted by mail, and get gold when another one buys the season's pass", () => {
  const [buyer, member, stranger] = [somebody(), somebody(), somebody()];
  found(buyer);
  join(member, idOf(buyer));
  buyer.send(Ptl.PayStartReq, { rechargeID: 3001 });
  const { orderID } = buyer.received(Ptl.PayStartRsp);
  // Ends the same order twice, though the member must get only one gift for it.
  for (let i = 0; i < 2; i++) buyer.send(Ptl.PayEndReq, { orderID });
  // Gifts aren't delivered during the purchase itself but when the payouts are worked through.
  testWorld.payouts.tick();
  const letters = ({ player }: TestPlayer) =>
    mailsOf(player).flatMap(({ letter }) => (letter.type === MailType_Alliance ? letter : []));
  expect(letters(member).map(({ title }) => title)).toEqual(["欢迎加入公会", "来自公会成员的礼物"]);
  expect(letters(member)[1]!.rewards).toMatchObject([{ rewardCount: 500 }]);
  // The buyer gets neither a greeting as founder nor a share of the own gift, and outsiders get
  // nothing.
  expect([...letters(buyer), ...letters(stranger)]).toEqual([]);

  // However many do, nobody's record is filled by it.
  for (let i = 0; i < 200; i++) shareGold(testWorld, buyer.player.role.id);
  for (let i = 0; i < 20; i++) testWorld.payouts.tick();
  for (let i = 0; i < 200; i++) shareGold(testWorld, buyer.player.role.id);
  for (let i = 0; i < 20; i++) testWorld.payouts.tick();
  // Without a limit there would be 2 + 400 letters. The second round shows that it also holds
  // after earlier gifts have been delivered.
  expect(letters(member)).toHaveLength(51);
});
