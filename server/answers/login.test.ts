/*
 * Walks through logging in and making a role over test clients, from a new account to a second
 * login that replaces the first. accountOf stands for the step before the game server: it logs in
 * by name and password and returns the uid and token that LoginReq takes. Several tests depend on
 * the order of messages, which they read from unread, while received fetches the content of one.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { TestClient, testWorld } from "../TestClient";

const { Succeed, Failed, NoRole } = proto.Msg_LoginRsp.ErrorCode;
const Created = proto.Msg_CreatRoleRsp.ErrorCode;

/** What the account gateway hands out. */
async function accountOf(name: string) {
  // The assertion holds while the login succeeds; the tests use this one password throughout.
  const uid = (await testWorld.accounts.logIn(name, "password"))!;
  return { uid, token: testWorld.accounts.tokenOf(uid) };
}

test("a new account makes a role and finds it again", async () => {
  const account = await accountOf("小明");
  const client = new TestClient();
  client.send(Ptl.LoginReq, account);
  expect(client.received(Ptl.LoginRsp).result).toBe(NoRole);

  client.send(Ptl.GetRandomNickNameReq);
  const { nickName } = client.received(Ptl.GetRandomNickNameRsp);
  // A refused name must leave the client logged in and without a role, so that the next request
  // can still make one.
  client.send(Ptl.CreatRoleReq, { name: "<b>小明</b>" });
  expect(client.received(Ptl.CreatRoleRsp).result).toBe(Created.InvalidName);
  client.send(Ptl.CreatRoleReq, { name: nickName });
  // The client hears that the role was made before it gets the role's data; other features may add
  // messages after these two.
  expect(client.unread.slice(0, 2)).toEqual(["CreatRoleRsp", "SyncRole"]);

  const second = new TestClient();
  second.send(Ptl.LoginReq, account);
  // Between them, features tell what they have to.
  expect([second.unread.at(0), second.unread.at(-1)]).toEqual(["SyncRole", "LoginRsp"]);
  expect(second.received(Ptl.SyncRole).data).toMatchObject({ id: account.uid, name: nickName });
  expect(second.received(Ptl.LoginRsp)).toMatchObject({ result: Succeed, isFighting: false });
});

test("names that the client falls back on are taken, but for the account's id", async () => {
  const accounts = await Promise.all(["first", "second"].map(accountOf));
  // The first name is the account's own id, which gets replaced by a random one; the second only
  // looks like an id and has to be kept.
  const [id, other] = [accounts[0]!.uid, "x7Kp02Qa"];
  const given = [id, other].map((name, i) => {
    const client = new TestClient();
    client.send(Ptl.LoginReq, accounts[i]!);
    client.send(Ptl.CreatRoleReq, { name });
    expect(client.received(Ptl.CreatRoleRsp).result).toBe(Created.Succeed);
    return client.received(Ptl.SyncRole).data?.name;
  });
  // As long as a name may be that players choose.
  expect(given).toEqual([expect.stringMatching(/^[\u4e00-\u9fa5]+\d{1,2}$/), other]);
  expect(given[0]!.length).toBeLessThanOrEqual(7);
});

test("the later of two logins plays on, the earlier one has no more say", async () => {
  const account = await accountOf("twice");
  const [first, second] = [new TestClient(), new TestClient()];
  first.send(Ptl.LoginReq, account);
  first.send(Ptl.CreatRoleReq, { name: "twice" });
  second.send(Ptl.LoginReq, account);
  expect(first.unread.at(-1)).toBe("KickOff");
  expect(first.isClosed).toBe(true);

  first.send(Ptl.GuideSetStepReq, { guideStepID: 999, isTrunk: true });
  // KickOff is still the last message, so the request sent after it got no reply.
  expect(first.unread.at(-1)).toBe("KickOff");
  second.send(Ptl.GuideSetStepReq, { guideStepID: 500, isTrunk: true });
  // The later client gets its own step 500 back, not the 999 that the closed one sent.
  expect(second.received(Ptl.GuideSetStepRsp).guideStepID).toBe(500);
});

test("nobody gets in without the account's own token", async () => {
  const { uid, token } = await accountOf("victim");
  const owner = new TestClient();
  owner.send(Ptl.LoginReq, { uid, token });
  // The guesses are an empty token, the uid itself, a real token of another account, the right one
  // a character short and a character long, and 64 characters that take three bytes each in UTF-8,
  // so that its lengths in characters and in bytes differ.
  const forged = [
    "",
    uid,
    (await accountOf("thief")).token,
    token.slice(1),
    `${token}0`,
    "龙".repeat(64),
  ];
  for (const guess of forged) {
    const thief = new TestClient();
    thief.send(Ptl.LoginReq, { uid, token: guess });
    expect(thief.received(Ptl.LoginRsp).result).toBe(Failed);
    expect(thief.isClosed).toBe(true);
  }
  // Failed logins for the same uid mustn't throw out the player who is already in.
  expect(owner.isClosed).toBe(false);
});

test("whoever isn't logged in gets nothing", () => {
  const stranger = new TestClient();
  stranger.send(Ptl.PayStartReq, { rechargeID: 1001 });
  stranger.send(Ptl.CreatRoleReq, { name: "stranger" });
  expect(stranger.received(Ptl.PayStartRsp).errCode).not.toBe(0);
  expect(stranger.received(Ptl.CreatRoleRsp).result).toBe(Created.Failed);
  // The two refusals have been fetched above, so an empty list means that nothing else was sent.
  expect(stranger.unread).toEqual([]);
});

test("a new role isn't called what a rename would refuse", async () => {
  const client = new TestClient();
  client.send(Ptl.LoginReq, await accountOf("newcomer"));
  // The last name has 17 characters, one more than a new name may have; the others are short
  // enough and fail for what they contain.
  for (const name of ["笨蛋", "陪练晨星1", "a_b", "龙".repeat(17)]) {
    client.send(Ptl.CreatRoleReq, { name });
    expect(client.received(Ptl.CreatRoleRsp).result).toBe(Created.InvalidName);
  }
});
