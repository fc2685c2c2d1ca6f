/*
 * Answers what a player asks about other farms: lists of friends and followed farms with a hint
 * whether there is something to pick up, following and unfollowing, likes, the records of visits
 * and deeds, and calls for help. The handlers share the player's farmer record, which farmerOf
 * returns and which they change in place, and the daily counts from farmerToday. Refusals are
 * worked out before anything changes, and the player gets a reply either way.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { receiveCallers } from "../farm/callers";
import { hasFarm } from "../farm/Farm";
import { farmerOf, farmerToday, PICK_UPS } from "../farm/farmer";
import { askForHelp } from "../farm/help";
import { deedsAt, visitsTo } from "../farm/log";
import { farmAt, isPickable, ownFarm } from "../farm/places";
import { atRest } from "../occasions";
import { baseInfoOf, friendsOf } from "../players/friends";
import type { Player } from "../players/Player";
import type { World } from "../World";

const Liked = proto.Msg_FarmLikesRsp.ErrorCode;
const Followed = proto.Msg_FarmFollowRsp.ErrorCode;
const Left = proto.Msg_FarmCancelFollowRsp.ErrorCode;
const Helped = proto.Msg_FarmSeekHelpRsp.ErrorCode;

// Robots' visits are reckoned when somebody looks. Whoever is there hears of them at once.
atRest.on(receiveCallers);

function listOf(ids: readonly string[], player: Player, world: World): proto.FarmFriendInfoData[] {
  // The day's allowance is read once for the whole list. When it is used up, canPick is false for
  // everybody and isPickable isn't asked.
  const mayPick = farmerToday(player).farmPickUps < PICK_UPS;
  return ids.map(
    (id) =>
      new proto.FarmFriendInfoData({
        baseInfo: baseInfoOf(world, id),
        canPick: mayPick && isPickable(world, player, id),
      }),
  );
}

answer(Ptl.FarmFriendListReq, (_message, player, world) => {
  const friendList = listOf(friendsOf(player).friends, player, world);
  player.send(Ptl.FarmFriendListRsp, { friendList });
});

answer(Ptl.FarmFollowListReq, (_message, player, world) => {
  const friendList = listOf(farmerOf(player).followed, player, world);
  player.send(Ptl.FarmFollowListRsp, { friendList });
});

answer(Ptl.FarmFollowReq, ({ targetRoleID }, player, { people }) => {
  const { followed } = farmerOf(player);
  let result = Followed.Succeed;
  // The order decides which refusal is told: a player at MaxFollowCount who asks again for a
  // followed farm hears AlreadyFollow, not TopLimit.
  if (targetRoleID === player.role.id || !people.find(targetRoleID)) result = Followed.Failed;
  else if (followed.includes(targetRoleID)) result = Followed.AlreadyFollow;
  else if (followed.length >= tab.Data.GetKeyValue_ConfigTable().MaxFollowCount)
    result = Followed.TopLimit;
  else followed.push(targetRoleID);
  player.send(Ptl.FarmFollowRsp, { result, targetRoleID });
});

answer(Ptl.FarmCancelFollowReq, ({ targetRoleID }, player) => {
  const { followed } = farmerOf(player);
  const place = followed.indexOf(targetRoleID);
  // Without the check, an index of -1 would make splice remove the last followed farm instead.
  if (place >= 0) followed.splice(place, 1);
  const result = place >= 0 ? Left.Succeed : Left.NotFollow;
  player.send(Ptl.FarmCancelFollowRsp, { result, targetRoleID });
});

answer(Ptl.FarmLikesReq, ({ targetRoleID }, player, world) => {
  const { liked } = farmerOf(player);
  const day = farmerToday(player);
  const reply = (result: proto.Msg_FarmLikesRsp.ErrorCode) =>
    player.send(Ptl.FarmLikesRsp, { result });
  const place = targetRoleID === player.role.id ? null : farmAt(world, player, targetRoleID);
  if (!place) return reply(Liked.Failed);
  if (liked.includes(targetRoleID)) return reply(Liked.AlreadyLikes);
  // With a daily maximum of 3, the third like finds the count at 2 and passes; the fourth finds 3
  // and is refused.
  if (day.farmLikes >= tab.Data.GetKeyValue_ConfigTable().FarmLikesDailyMaxCount)
    return reply(Liked.LikesTopLimit);
  // The three changes belong together and come after all checks, so a refused like costs nothing
  // of the day's allowance.
  day.farmLikes++;
  liked.push(targetRoleID);
  place.farm.likes++;
  reply(Liked.Succeed);
});

answer(Ptl.FarmVisitRecordReq, (_message, player, world) => {
  ownFarm(player);
  player.send(Ptl.FarmVisitRecordRsp, { recordList: visitsTo(player, world) });
});

answer(Ptl.FarmRecodListReq, (_message, player, world) => {
  ownFarm(player);
  player.send(Ptl.FarmRecodListRsp, { recordList: deedsAt(player, world) });
});

answer(Ptl.FarmSeekHelpReq, (_message, player, { alliances }) => {
  // nextHelp is read after this attempt, so the reply carries whatever askForHelp left there.
  const isAsked = hasFarm(player) && askForHelp(player, alliances);
  player.send(Ptl.FarmSeekHelpRsp, {
    result: isAsked ? Helped.Succeed : Helped.Failed,
    nextSeekHelpTime: farmerOf(player).nextHelp,
  });
});
