/*
 * Answers the messages with which players list, join and leave the fights of others. The state
 * lives in matches.rooms; these handlers only check it and turn it into replies. Joining takes two
 * steps: the first says whether the room may be watched, and the second, sent when the client is
 * ready, enters the player as a watcher.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";

const Joined = proto.Msg_JoinLiveRoomRsp.ErrorCode;
const Ready = proto.Msg_LiveRoomReadyRsp.ErrorCode;

answer(Ptl.LiveRoomListReq, (_message, player, { matches }) => {
  player.send(Ptl.LiveRoomListRsp, { rooms: matches.rooms.listFor(player) });
});

// The player watches once the client has opened the fight.
answer(Ptl.JoinLiveRoomReq, ({ roomId }, player, { matches }) => {
  // This comes before the checks, so even a join that is refused ends the watching of an earlier
  // room.
  matches.rooms.leave(player);
  const isThere = matches.rooms.has(roomId, player);
  const isFree = !matches.isFighting(player);
  // A missing room goes first: a player who is fighting gets Noexist for it, and Failed only for a
  // room that is there.
  const result = !isThere ? Joined.Noexist : isFree ? Joined.Succeed : Joined.Failed;
  player.send(Ptl.JoinLiveRoomRsp, { roomId, result });
});

answer(Ptl.LiveRoomReadyReq, ({ roomId }, player, { matches }) => {
  // Both conditions are looked at again, since a fight may have begun or the room closed after the
  // join. The order matters too: for a player who is fighting, watch isn't called at all.
  const isThere = !matches.isFighting(player) && matches.rooms.watch(player, roomId);
  player.send(Ptl.LiveRoomReadyRsp, { result: isThere ? Ready.Succeed : Ready.Failed });
});

answer(Ptl.ExitLiveRoomReq, (_message, player, { matches }) => {
  matches.rooms.leave(player);
  player.send(Ptl.ExitLiveRoomRsp);
});

answer(Ptl.LiveRoomInfoReq, ({ instanceId }, player, { matches }) => {
  const watcherCount = matches.rooms.watchersOf(instanceId);
  player.send(Ptl.LiveRoomInfoRsp, { instanceId, watcherCount });
});
