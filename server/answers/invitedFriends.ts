/*
 * Answers the client's requests about invited friends, in three parts: stages that a season's
 * friends fill, a reward for each single friend, and a daily reward for visits by the shared card.
 * The state and its rules lie in the invitedFriends module of the players; the handlers read it,
 * check whether the function is open, mark what is claimed and turn the result into messages.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { isOpen } from "../players/gates";
import {
  dailyReward,
  friendsOf,
  invitationsOf,
  isDailyRewardDue,
  stageOf,
  takeStage,
  visitsToday,
} from "../players/invitedFriends";
import { itemReward } from "../players/rewards";

const { Succeed, Failed } = proto.CommonErrorCode;
const { OpenFunctionName_InviteFriend } = tab.OpenFunctionName;
const { CTI_Diamond } = proto.ConstItemID;

answer(Ptl.SharedGameReq, (_message, player, world) => {
  const season = invitationsOf(player, world);
  const { row, count } = stageOf(season);
  player.send(Ptl.SharedGameRsp, {
    // Without a stage the client shows nothing.
    CurIndex: row && isOpen(player, OpenFunctionName_InviteFriend) ? row.ID : 0,
    SharedFriendsCnt: count,
    TotalCnt: season.friends,
  });
});

// Who counts for the stage, and then who may do so yet.
answer(Ptl.SharedListReq, (_message, player, world) => {
  const { count } = stageOf(invitationsOf(player, world));
  const friends = friendsOf(player);
  // The last friends that count fill the current stage; earlier ones were used up by stages
  // already taken. With 5 that count and a count of 2, the slice starts at 3 and shows the last
  // two. Without Math.max, a count of 4 for 3 friends would give slice(-1) and show only one.
  const counting = friends.filter(({ counts }) => counts);
  const shown = [
    ...counting.slice(Math.max(0, counting.length - count)),
    ...friends.filter(({ counts }) => !counts),
  ];
  player.send(Ptl.SharedListRsp, {
    sharedFriends: shown.map(
      ({ id, wechatHead }) =>
        new proto.SharedFriends({
          wechatHeadIconURl: wechatHead,
          indexCard: world.people.find(id)?.summary.headID,
          rankScore: world.people.find(id)?.bestCups,
        }),
    ),
  });
});

answer(Ptl.GetSharedAwardReq, (_message, player, world) => {
  // Taking a stage moves the player on to the next, so it happens only if the function is open. An
  // empty list means that nothing was due.
  const due = isOpen(player, OpenFunctionName_InviteFriend)
    ? takeStage(invitationsOf(player, world))
    : [];
  player.send(Ptl.GetSharedAwardRsp, {
    result: due.length > 0 ? Succeed : Failed,
    awards: due.length > 0 ? [new proto.VecRewardSimpleInfo({ awards: player.give(due) })] : [],
  });
});

// --- For each friend ---

answer(Ptl.AleadySharedListReq, (_message, player, world) => {
  // The result isn't used: the call is there for what it does to the player's state, before the
  // friends are read.
  invitationsOf(player, world);
  const friends = friendsOf(player).filter(({ counts }) => counts);
  player.send(Ptl.AleadySharedListRsp, {
    sharedFriends: friends.map(({ id, isPaid, wechatName, wechatHead }) => {
      // A friend whom the directory doesn't know is still listed, with an empty name and picture
      // 0.
      const { roleName = "", headID = 0 } = world.people.find(id)?.summary ?? {};
      return new proto.AleadySharedFriends({
        player: new proto.SharedPlayer({
          playerUid: id,
          name: roleName,
          indexCard: headID,
          wechatName,
          wechatHeadIconURl: wechatHead,
        }),
        aleadyGetAward: isPaid,
      });
    }),
  });
});

answer(Ptl.GetOneSharedAwardReq, ({ playerUid }, player) => {
  const friend = friendsOf(player).find(({ id }) => id === playerUid);
  // Refuses a stranger, a friend who doesn't count yet, one already paid for, and a player for
  // whom the function isn't open.
  if (!friend?.counts || friend.isPaid || !isOpen(player, OpenFunctionName_InviteFriend)) {
    player.send(Ptl.GetOneSharedAwardRsp, {
      result: proto.Msg_GetOneSharedAwardRsp.ErrorCode.Failed,
    });
    return;
  }
  // Marks the friend, not the player, so each friend pays once and a second request for the same
  // one is refused.
  friend.isPaid = true;
  const { InviteFriendsAwardDemondCount } = tab.Data.GetKeyValue_ConfigTable();
  const awards = player.give([itemReward(CTI_Diamond, InviteFriendsAwardDemondCount)]);
  player.send(Ptl.GetOneSharedAwardRsp, { awards });
});

// --- Each day ---

answer(Ptl.DailyShareInviteReq, (_message, player, world) => {
  // The reward is shown whether or not it is claimed; todayFinish tells the client which.
  const { visitors, isClaimed: todayFinish } = visitsToday(player);
  player.send(Ptl.DailyShareInviteRsp, {
    reward: dailyReward,
    sharedFriends: visitors.map(
      ({ id, wechatHead }) =>
        new proto.SharedFriends({
          wechatHeadIconURl: wechatHead,
          indexCard: world.people.find(id)?.summary.headID,
        }),
    ),
    todayFinish,
  });
});

answer(Ptl.GetDailyShareInviteRewardReq, (_message, player) => {
  const visits = visitsToday(player);
  // Has to be asked before isClaimed is set below, which closes the reward for the day.
  if (!isDailyRewardDue(player, visits)) {
    player.send(Ptl.GetDailyShareInviteRewardRsp, { result: Failed });
    return;
  }
  visits.isClaimed = true;
  // One reward goes in, so the first of the returned list is the one to show.
  const [reward] = player.give([dailyReward]);
  player.send(Ptl.GetDailyShareInviteRewardRsp, { reward });
});
