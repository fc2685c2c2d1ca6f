/*
 * Takes a connection from its first message to a player in the game. A client must log in with uid
 * and token first; if the account has no role yet, it is told so and may then create one, after
 * which it enters the same way as a returning player. The handlers use answerAnyone because there
 * is no player to hand them yet, so each checks for itself how far the client has come.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answerAnyone } from "../answer";
import { missedFightOf } from "../matches/RankedFight";
import { noteInvitation, noteVisit } from "../players/invitedFriends";
import { checkName, randomName } from "../players/names";
import { newPlayer } from "../players/newPlayer";

const { Failed, NoRole } = proto.Msg_LoginRsp.ErrorCode;
const { Succeed, NameRepeat } = proto.Msg_ChangeNameRsp.ErrorCode;
const Created = proto.Msg_CreatRoleRsp.ErrorCode;

/** The client lengthens a name that is taken. */
const LONGEST_NEW_NAME = 16;
/** The client gets it back with its record, each time. */
const LONGEST_TOKEN = 1000;

answerAnyone(Ptl.LoginReq, ({ uid, token, sharedrid }, client) => {
  const { accounts, players, matches } = client.world;
  const refuse = () => {
    client.send(Ptl.LoginRsp, { result: Failed });
    client.close();
  };
  // A connection can log in only once: a second LoginReq is refused and closes it, just as a wrong
  // token does.
  if (client.account || !accounts.isToken(uid, token)) return refuse();
  const player = players.find(uid);
  // A damaged record has to stop here. If it were answered with NoRole, the client could go on to
  // create a new role under the same uid.
  if (players.isDamaged(uid)) return refuse();
  // The account is set even when there is no role, because CreatRoleReq refuses clients without
  // one.
  client.logIn(uid);
  if (!player) {
    client.send(Ptl.LoginRsp, { result: NoRole });
    return;
  }
  client.enter(player);
  noteVisit(client.world, sharedrid, player);
  const kept = missedFightOf(player);
  // The missed fight is copied into a message before the record is cleared, so it is told at one
  // login and not at the next.
  const missedFight = kept.missedFight && new proto.MissedFight(kept.missedFight);
  kept.missedFight = null;
  // This goes last: what entering and the visit send has to reach the client before the login's
  // result.
  client.send(Ptl.LoginRsp, { isFighting: matches.isFighting(player), missedFight });
});

answerAnyone(Ptl.GetRandomNickNameReq, (_message, client) => {
  client.send(Ptl.GetRandomNickNameRsp, { nickName: randomName(client.world.people) });
});

answerAnyone(Ptl.CreatRoleReq, (message, client) => {
  const { name, tiktokToken, recommendRoleID, wechatNickname, wechatAvatarUrl } = message;
  const { account, player, world } = client;
  // Throwing here leaves everything as it was, for strangers and for players who have a role
  // already.
  if (!account || player) throw new Error("Only accounts without a role may create one");
  // The client has no better name for newcomers, who choose their own after the tutorial.
  const ownName = name === account ? randomName(world.people) : name;
  // A random name passes through the same check as a chosen one.
  const check = checkName(ownName, world.people, LONGEST_NEW_NAME);
  if (check !== Succeed) {
    const result = check === NameRepeat ? Created.DuplicatedName : Created.InvalidName;
    client.send(Ptl.CreatRoleRsp, { result });
    return;
  }
  const created = newPlayer(account, ownName);
  // A token of 1000 characters is kept, one of 1001 is dropped without a word, and the role is
  // made either way.
  if (tiktokToken.length <= LONGEST_TOKEN) created.role.tiktokToken = tiktokToken;
  // The role is stored before the client enters with it, and the invitation is noted only once
  // both are done.
  world.players.add(created);
  client.send(Ptl.CreatRoleRsp, { result: Created.Succeed });
  client.enter(created);
  const onWechat = { wechatName: wechatNickname, wechatHead: wechatAvatarUrl };
  noteInvitation(world, recommendRoleID, created, onWechat);
});
