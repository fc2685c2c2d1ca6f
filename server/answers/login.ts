import { Ptl, proto } from "@/Protocol/client_protocol";
import { answerAnyone } from "../answer";
import { noteInvitation, noteVisit } from "../players/invitedFriends";
import { randomName } from "../players/names";
import { newPlayer } from "../players/newPlayer";
import { ROBOT_PREFIX } from "../robots";

const { Failed, NoRole } = proto.Msg_LoginRsp.ErrorCode;
const Created = proto.Msg_CreatRoleRsp.ErrorCode;

/** Letters and digits of any script; markup must not get into others' chats. */
const NAME = /^[\p{L}\p{N}_]{1,16}$/u;

answerAnyone(Ptl.LoginReq, ({ uid, token, sharedrid }, client) => {
  const { accounts, players, matches } = client.world;
  if (client.account || !accounts.isToken(uid, token)) {
    client.send(Ptl.LoginRsp, { result: Failed });
    client.close();
    return;
  }
  const player = players.find(uid);
  client.logIn(uid);
  if (!player) {
    client.send(Ptl.LoginRsp, { result: NoRole });
    return;
  }
  client.enter(player);
  noteVisit(client.world, sharedrid, player);
  client.send(Ptl.LoginRsp, { isFighting: matches.isFighting(player) });
});

answerAnyone(Ptl.GetRandomNickNameReq, (_message, client) => {
  client.send(Ptl.GetRandomNickNameRsp, { nickName: randomName(client.world.people) });
});

answerAnyone(Ptl.CreatRoleReq, (message, client) => {
  const { name, tiktokToken, recommendRoleID, wechatNickname, wechatAvatarUrl } = message;
  const { account, player, world } = client;
  if (!account || player) throw new Error("Only accounts without a role may create one");
  if (!NAME.test(name) || name.startsWith(ROBOT_PREFIX)) {
    client.send(Ptl.CreatRoleRsp, { result: Created.InvalidName });
    return;
  }
  if (name !== account && world.people.idOf(name)) {
    client.send(Ptl.CreatRoleRsp, { result: Created.DuplicatedName });
    return;
  }
  // The client has no better name for newcomers, who choose their own after the tutorial.
  const created = newPlayer(account, name === account ? randomName(world.people) : name);
  created.role.tiktokToken = tiktokToken;
  world.players.add(created);
  client.send(Ptl.CreatRoleRsp, { result: Created.Succeed });
  client.enter(created);
  const onWechat = { wechatName: wechatNickname, wechatHead: wechatAvatarUrl };
  noteInvitation(world, recommendRoleID, created, onWechat);
});
