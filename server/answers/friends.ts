/*
 * Keeps friendships and applications between players, robots included, in step with what the
 * clients show. An application waits with the one who was asked until that player answers it, or
 * asks back, which counts as agreeing. Both ways remove the application first and then call
 * befriend, which works for both sides. The login either brings an application from a robot, once
 * per player, or tells the client whether any are waiting.
 */
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { login } from "../occasions";
import {
  applicationsOf,
  applyTo,
  baseInfoOf,
  befriend,
  friendInfoOf,
  friendsOf,
  hasRoom,
  isFriend,
  isOnline,
  tellApplications,
  unfriend,
} from "../players/friends";
import { keep } from "../players/PlayerData";
import { isRobot, robotNear } from "../robots";

/** A robot has asked, which it does once. */
const robots = keep<{ wasAsked: boolean }>({ wasAsked: false });

const isNamed = (id: string) => (application: { readonly id: string }) => application.id === id;

login.on((player) => {
  const kept = robots(player);
  const { role } = player;
  // Until the guide is done no robot applies, and the flag stays unset, so a later login makes up
  // for it.
  if (!kept.wasAsked && role.guideTrunk >= GuideStep.GuideTrunkDone) {
    kept.wasAsked = true;
    applyTo(player, robotNear(role.rankData.score).id);
    // applyTo has already told the player of the new application.
    return;
  }
  // Also that there are none: the client may know of some from before a lost line.
  tellApplications(player);
});

answer(Ptl.GetFriendInfoListReq, (_message, player, world) => {
  const friendList = friendsOf(player).friends.map((id) => friendInfoOf(world, id));
  player.send(Ptl.GetFriendInfoListRsp, { friendList });
});

answer(Ptl.GetFriendOnlineStateListReq, (_message, player, world) => {
  const friendList = friendsOf(player).friends.map(
    (roleID) => new proto.FriendOnlineState({ roleID, bOnline: isOnline(world, roleID) }),
  );
  player.send(Ptl.GetFriendOnlineStateListRsp, { friendList });
});

answer(Ptl.CheckPlayerIsMyFriendReq, ({ playerUUID }, player) => {
  player.send(Ptl.CheckPlayerIsMyFriendRsp, { bMyFriend: isFriend(player, playerUUID) });
});

answer(Ptl.AddFriendReq, ({ roleID, roleName }, player, world) => {
  const { Succeed, AlreadyFriend, ReachUpperLimit, RoleInexistence } =
    proto.Msg_AddFriendRsp.ErrorCode;
  const reply = (result: proto.Msg_AddFriendRsp.ErrorCode) =>
    player.send(Ptl.AddFriendRsp, { result });
  // The id goes before the name, which is looked up only if no id was sent. An unknown name leaves
  // the id empty, and nobody is found.
  const id = roleID || (world.people.idOf(roleName) ?? "");
  // Robots aren't looked for among the players, so for them a missing player is no reason to
  // refuse.
  const asksRobot = isRobot(id);
  const other = asksRobot ? null : world.players.find(id);
  if (id === player.role.id || (!asksRobot && !other)) return reply(RoleInexistence);
  if (isFriend(player, id)) return reply(AlreadyFriend);
  // A friendship takes up room on both sides, so both are checked; for a robot only the player's
  // own list counts.
  if (!hasRoom(player) || (other && !hasRoom(other))) return reply(ReachUpperLimit);

  const own = applicationsOf(player);
  // Whoever asks back agrees.
  if (asksRobot || own.applications.some(isNamed(id))) {
    // A robot that is asked may have applied at the login, so its application has to go as well.
    own.applications = own.applications.filter(({ id: applicant }) => applicant !== id);
    tellApplications(player);
    befriend(world, player, id);
    // Here the friend's data needs a message of its own. When an application is agreed to, the
    // answer brings it along.
    player.send(Ptl.ChangeFriendInfo, { friendInfo: friendInfoOf(world, id) });
  } else if (other) {
    const { applications } = applicationsOf(other);
    const { MaxFriendApplyCount } = tab.Data.GetKeyValue_ConfigTable();
    // Someone who has already applied is let through even if the list is full. With room for 30,
    // say, a repeated application still succeeds, while that of a 31st player is refused.
    const isNew = !applications.some(isNamed(player.role.id));
    if (isNew && applications.length >= MaxFriendApplyCount) return reply(ReachUpperLimit);
    applyTo(other, player.role.id);
  }
  reply(Succeed);
});

answer(Ptl.GetFriendApplyListReq, (_message, player, world) => {
  const friendApplyList = applicationsOf(player).applications.map(
    ({ id, time }) =>
      new proto.FriendApplyData({ baseInfo: baseInfoOf(world, id), applyTime: time }),
  );
  player.send(Ptl.GetFriendApplyListRsp, { friendApplyList });
});

answer(Ptl.OperatorFriendApplyReq, ({ bAgree, roleID }, player, world) => {
  const { Succeed, Failed, ReachUpperLimit } = proto.Msg_OperatorFriendApplyRsp.ErrorCode;
  const kept = applicationsOf(player);
  // Goes out with every answer, refusals included.
  const newFriendInfo = friendInfoOf(world, roleID);
  const reply = (result: proto.Msg_OperatorFriendApplyRsp.ErrorCode) =>
    player.send(Ptl.OperatorFriendApplyRsp, { result, bAgree, newFriendInfo });
  // Only someone who applied can be accepted, so a client can't make a friend of any id it likes.
  if (!kept.applications.some(isNamed(roleID))) return reply(Failed);
  const other = world.players.find(roleID);
  // Room matters only for agreeing; turning someone down works with a full list. The application
  // stays when there is no room, so it can be accepted later.
  if (bAgree && (!hasRoom(player) || (other && !hasRoom(other)))) return reply(ReachUpperLimit);
  kept.applications = kept.applications.filter(({ id }) => id !== roleID);
  // After the removal, so that the client hears whether others are still waiting.
  tellApplications(player);
  if (bAgree) befriend(world, player, roleID);
  reply(Succeed);
});

answer(Ptl.DeleteFriendReq, ({ roleID }, player, world) => {
  const { Succeed, FriendInexistence } = proto.Msg_DeleteFriendRsp.ErrorCode;
  // Worked out before anything is ended, because afterwards isFriend would no longer hold and the
  // answer would be empty.
  const friends = roleID.filter((id) => isFriend(player, id));
  for (const id of friends) unfriend(world, player, id);
  player.send(Ptl.DeleteFriendRsp, {
    result: friends.length > 0 ? Succeed : FriendInexistence,
    roleID: friends,
  });
});
