/*
 * Takes the requests with which players invite others to a fight, in the world channel, in their
 * alliance or as a friend, and those with which they accept or refuse. The handlers check the
 * request, send its result and then pass the matter to world.invitations, which holds the open
 * invitations and finds them by room number. At login a player catches up with what is open.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { readable } from "../Chat";
import { login } from "../occasions";
import { isFriend, isOnline } from "../players/friends";
import { mayCall, mayJoin } from "../players/partners";
import { isRobot } from "../robots";

const { WorldChannel, AllianceChannel } = proto.ChatChannelType;
const { WorldChannelPvP, WorldChannelPvE, WorldChannelRaidPveBoss } = proto.FightType;
const { AlliancePvP, AlliancePvE, AllianceChannelRaidPveBoss } = proto.FightType;
const { FriendPvp, FriendPve, FriendRaidPveBoss } = proto.FightType;
const { Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;
const { Succeed: MAY_JOIN } = proto.Msg_AllianceFightAcceptRsp.ErrorCode;

/**
 * The three lists tie a fight type to those it may be offered to; a type from another list is
 * refused.
 */
const TO_ALL: readonly proto.FightType[] = [
  WorldChannelPvP,
  WorldChannelPvE,
  WorldChannelRaidPveBoss,
];
const TO_ALLIANCE: readonly proto.FightType[] = [
  AlliancePvP,
  AlliancePvE,
  AllianceChannelRaidPveBoss,
];
const TO_FRIENDS: readonly proto.FightType[] = [FriendPvp, FriendPve, FriendRaidPveBoss];

login.on((player, world) => world.invitations.catchUp(player));

/** What nobody can fight yet leads back out of the loading screen. */
answer(Ptl.AllianceFightInvitationReq, (request, player, world) => {
  const { type, channel, bSenior, bCardLvLimit, raidID, message } = request;
  const terms = { type, bSenior, bCardLvLimit, raidID };
  // Stays null for another channel, but also for a player without an alliance. The check below
  // then asks for the world channel, so an alliance call without an alliance fails.
  const alliance = channel === AllianceChannel ? world.alliances.of(player.role.id) : null;
  const isKnown = alliance
    ? TO_ALLIANCE.includes(type)
    : channel === WorldChannel && TO_ALL.includes(type);
  if (!isKnown || !mayCall(player, terms)) {
    player.send(Ptl.StartMatchFightRsp, { result: Failed });
    return;
  }
  world.chat.sayBeside(player, message, alliance);
  // No friend is named here. For a call to the world channel the alliance's id is undefined.
  world.invitations.invite(player, null, terms, alliance?.id);
});

answer(Ptl.AllianceFightAcceptReq, ({ roomID, type, channel }, player, { invitations }) => {
  const { Succeed, OverTime } = proto.Msg_AllianceFightAcceptRsp.ErrorCode;
  const known = invitations.find(roomID, player);
  // A room whose type differs from the requested one is treated like an invitation that has run
  // out.
  const invitation = known?.type === type ? known : null;
  const result = invitation ? mayJoin(player, invitation) : OverTime;
  // The result goes out before the invitation is accepted, so the client has it before any message
  // of the fight.
  player.send(Ptl.AllianceFightAcceptRsp, { result, roomID, type, channel });
  if (invitation && result === Succeed) invitations.accept(invitation, player);
});

answer(Ptl.InvitationFriendFightReq, (request, player, world) => {
  const { type, roleID, bSenior, raidID, message } = request;
  const terms = { type, bSenior, raidID };
  const { Succeed, Failed, FightingNow, FriendInexistence } =
    proto.Msg_InvitationFriendFightRsp.ErrorCode;
  const reply = (result: proto.Msg_InvitationFriendFightRsp.ErrorCode) =>
    player.send(Ptl.InvitationFriendFightRsp, { result });
  // Null for a robot: it is neither checked for being busy nor sent a message, but the invitation
  // to it is still made.
  const friend = isRobot(roleID) ? null : world.players.find(roleID);
  if (!TO_FRIENDS.includes(type) || !mayCall(player, terms)) return reply(Failed);
  // Being away is checked before being busy, so a friend who has left is reported as missing.
  if (!isFriend(player, roleID) || !isOnline(world, roleID)) return reply(FriendInexistence);
  if (friend && world.invitations.isBusy(friend)) return reply(FightingNow);
  reply(Succeed);
  world.invitations.invite(player, roleID, terms);
  if (friend) world.invitations.tellFriend(player, friend, readable(message) ?? "");
});

answer(Ptl.OperatorFriendFightInvitationReq, ({ bAgree, roomID, type }, player, world) => {
  const { Succeed, Failed, AlreadyCancel } = proto.Msg_OperatorFriendFightInvitationRsp.ErrorCode;
  const invitation = world.invitations.find(roomID, player);
  // A refusal needs no further check, while agreeing has to pass mayJoin.
  const mayAgree = !bAgree || (invitation && mayJoin(player, invitation) === MAY_JOIN);
  // A missing invitation comes first, even for a refusal, which mayAgree would let through.
  const result = !invitation ? AlreadyCancel : mayAgree ? Succeed : Failed;
  player.send(Ptl.OperatorFriendFightInvitationRsp, { result, bAgree, type });
  if (!invitation || result !== Succeed) return;
  if (bAgree) world.invitations.accept(invitation, player);
  else world.invitations.refuse(invitation);
});
