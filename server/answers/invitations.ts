import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { readable } from "../Chat";
import { isFriend, isOnline } from "../players/friends";
import { isRobot } from "../robots";

const { WorldChannel } = proto.ChatChannelType;
const { WorldChannelPvP, FriendPvp } = proto.FightType;
const { Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;

/** What nobody can fight yet leads back out of the loading screen. */
answer(Ptl.AllianceFightInvitationReq, (request, player, world) => {
  const { type, channel, bSenior, message } = request;
  if (type !== WorldChannelPvP || channel !== WorldChannel) {
    player.send(Ptl.StartMatchFightRsp, { result: Failed });
    return;
  }
  world.chat.sayBeside(player, message);
  world.invitations.invite(player, null, { type, bSenior });
});

answer(Ptl.AllianceFightAcceptReq, ({ roomID, type, channel }, player, { invitations }) => {
  const { Succeed, OverTime } = proto.Msg_AllianceFightAcceptRsp.ErrorCode;
  const invitation = invitations.find(roomID, player);
  const result = invitation ? Succeed : OverTime;
  player.send(Ptl.AllianceFightAcceptRsp, { result, roomID, type, channel });
  if (invitation) invitations.accept(invitation, player);
});

answer(Ptl.InvitationFriendFightReq, ({ type, roleID, bSenior, message }, player, world) => {
  const { Succeed, Failed, FightingNow, FriendInexistence } =
    proto.Msg_InvitationFriendFightRsp.ErrorCode;
  const reply = (result: proto.Msg_InvitationFriendFightRsp.ErrorCode) =>
    player.send(Ptl.InvitationFriendFightRsp, { result });
  const friend = isRobot(roleID) ? null : world.players.find(roleID);
  if (type !== FriendPvp) return reply(Failed);
  if (!isFriend(player, roleID) || !isOnline(world, roleID)) return reply(FriendInexistence);
  if (friend && world.invitations.isBusy(friend)) return reply(FightingNow);
  reply(Succeed);
  world.invitations.invite(player, roleID, { type, bSenior });
  if (friend) world.invitations.tellFriend(player, friend, readable(message) ?? "");
});

answer(Ptl.OperatorFriendFightInvitationReq, ({ bAgree, roomID, type }, player, world) => {
  const { Succeed, AlreadyCancel } = proto.Msg_OperatorFriendFightInvitationRsp.ErrorCode;
  const { RefuseInvite } = proto.Msg_InvitationFriendFightRsp.ErrorCode;
  const invitation = world.invitations.find(roomID, player);
  const result = invitation ? Succeed : AlreadyCancel;
  player.send(Ptl.OperatorFriendFightInvitationRsp, { result, bAgree, type });
  if (!invitation) return;
  if (bAgree) world.invitations.accept(invitation, player);
  else {
    if ("role" in invitation.from)
      invitation.from.send(Ptl.InvitationFriendFightRsp, { result: RefuseInvite });
    world.invitations.drop(invitation);
  }
});
