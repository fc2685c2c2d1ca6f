/*
 * Checks the rewards for inviting new accounts: the stages of a season, and the daily visits by a
 * shared card. Guests are made by join, which goes through login and the creation of a role like a
 * real client; the hosts then ask for their stage or visitors. Time passes in seconds, and what
 * wasn't claimed in time is looked for among the mails.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { noteInvitation } from "../players/invitedFriends";
import { mailsOf } from "../players/mails";
import { newPlayer } from "../players/newPlayer";
import { addCups, currentSeason } from "../players/season";
import { TestClient, testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const DAY = 24 * 60 * 60;
const { Succeed, Failed } = proto.CommonErrorCode;

function host(): TestPlayer {
  const client = new TestPlayer({ diamond: 0 });
  client.player.role.rankData.historyMaxScore = 400;
  return client;
}

/**
 * Counts on through all tests, since they share one world and each account needs a name of its
 * own.
 */
let accounts = 0;

/** Makes a new account that comes by the host's card, and gives it cups. */
async function join({ player }: TestPlayer, cups: number, wechatAvatarUrl = "") {
  const inviter = player.role.id;
  const uid = (await testWorld.accounts.logIn(`guest${++accounts}`, "password"))!;
  const account = { uid, token: testWorld.accounts.tokenOf(uid) };
  const client = new TestClient();
  // The host is named twice: here for the visit, and below, at the creation of the role, as the
  // one who recommended it.
  client.send(Ptl.LoginReq, { ...account, sharedrid: inviter });
  const role = { name: `guest${accounts}`, recommendRoleID: inviter, wechatAvatarUrl };
  client.send(Ptl.CreatRoleReq, role);
  const guest = testWorld.players.find(uid)!;
  Object.assign(guest.role.rankData, { score: cups, historyMaxScore: cups });
  // The cups were written straight into the role, so the directory of people has to be updated to
  // know them.
  testWorld.people.update(guest);
  return account;
}

function stageOf(client: TestPlayer) {
  client.send(Ptl.SharedGameReq);
  const { CurIndex, SharedFriendsCnt, TotalCnt } = client.received(Ptl.SharedGameRsp);
  // In this order: the current stage, the friends that count towards it, and those of the whole
  // season.
  return [CurIndex, SharedFriendsCnt, TotalCnt];
}

function claim(client: TestPlayer) {
  client.send(Ptl.GetSharedAwardReq);
  return client.received(Ptl.GetSharedAwardRsp).result;
}

test("only new accounts with enough cups count; what the season leaves comes by mail", async () => {
  const client = host();
  expect([stageOf(client), claim(client)]).toEqual([[1, 0, 0], Failed]);
  // One cup short of the 500 that a friend needs.
  await join(client, 499);
  expect(claim(client)).toBe(Failed);
  for (let i = 0; i < 3; i++) await join(client, 500);
  // Three friends stand at stage 1. Claiming it uses up one of them, so stage 2 begins with 2,
  // while the season's total stays 3.
  expect([stageOf(client), claim(client), stageOf(client)]).toEqual([
    ...[[1, 3, 3], Succeed, [2, 2, 3]],
  ]);
  const before = mailsOf(client.player).length;
  const season = currentSeason();
  // Goes on day by day until the season changes, whatever its length.
  while (currentSeason() === season) pass(DAY);
  expect(stageOf(client)).toEqual([1, 0, 0]);
  expect(mailsOf(client.player).length).toBeGreaterThan(before);
});

test("no more friends count in a season than it allows", async () => {
  const client = host();
  for (let i = 0; i < 12; i++) await join(client, 600);
  expect(stageOf(client)).toEqual([1, 10, 10]);
  const claims = Array.from({ length: 5 }, () => claim(client));
  // The four stages use up all ten friends, so the fifth claim has nothing to take.
  expect(claims).toEqual([Succeed, Succeed, Succeed, Succeed, Failed]);
  // There is still a stage, without which the client shows nothing.
  expect(stageOf(client)).toEqual([5, 0, 10]);
});

test("a friend who has lost cups since still counts", async () => {
  const client = host();
  const guest = testWorld.players.find((await join(client, 500)).uid)!;
  // Leaves 470 cups, below the 500 needed, but the friend reached them once.
  addCups(guest.role.rankData, -30);
  testWorld.people.update(guest);
  expect(stageOf(client)).toEqual([1, 1, 1]);
});

test("accounts that nobody plays leave room for friends, and take none from them", async () => {
  const client = host();
  await join(client, 500);
  for (let i = 0; i < 60; i++) {
    const idle = newPlayer(`idle${i}`, `idle${i}`);
    // Notes the invitation directly, for accounts that are never added to the world's players.
    noteInvitation(testWorld, client.player.role.id, idle, { wechatName: "", wechatHead: "" });
  }
  await join(client, 500);
  expect(stageOf(client)).toEqual([1, 2, 2]);
});

test("whoever comes by the card counts for that day only, whose reward then comes by mail, and nobody for themselves", async () => {
  const client = host();
  const visitors = () => {
    client.send(Ptl.DailyShareInviteReq);
    return client.received(Ptl.DailyShareInviteRsp).sharedFriends;
  };
  const account = await join(client, 0, "http://unsafe/picture");
  // The picture's address isn't passed on to the client; the visitor appears without one.
  expect(visitors().map(({ wechatHeadIconURl }) => wechatHeadIconURl)).toEqual([""]);
  expect(client.received(Ptl.PushDailyShareInviteTips).bHave).toBe(true);
  const letters = () =>
    mailsOf(client.player).filter(({ letter }) => letter.title === "每日邀请").length;
  // The first day brings the letter for the unclaimed reward; the second has no visitors and adds
  // no other.
  for (let i = 0; i < 2; i++) {
    pass(DAY);
    expect([visitors(), letters()]).toEqual([[], 1]);
  }
  const own = client.player.role.id;
  const again = (sharedrid: string, login = account) =>
    new TestClient().send(Ptl.LoginReq, { ...login, sharedrid });
  // The host logs in by their own card, which must not count as a visit.
  again(own, { uid: own, token: testWorld.accounts.tokenOf(own) });
  client.comeBack();
  expect(visitors()).toEqual([]);
  again("u999999");
  // The same guest comes twice on one day and is counted once.
  again(own);
  again(own);
  expect(visitors()).toHaveLength(1);
});
