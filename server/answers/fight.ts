/*
 * Turns the client's fight messages into calls on the matches and on the player's seat. Each kind
 * of fight registers an entrance, and the start request picks one by its type. Commands go through
 * seat.command, which takes the action to carry out on the fight and a callback that learns
 * whether it worked; the callback counts the deed and sends the reply. The rest restores a client
 * that lost track, passes on chat, and ends fights.
 */
import { isPractice } from "@/Logic/BattleLive/fightKinds.rules";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { readable } from "../Chat";
import { entrance, entrances } from "../entrances";
import { castLordSkill } from "../fight/lordSkill";
import { merge } from "../fight/merging";
import { build, strengthen } from "../fight/towers";
import { FirstFight } from "../matches/FirstFight";
import type { Seat } from "../matches/Seat";
import { TrainingFight } from "../matches/TrainingFight";
import { countDeed, type Deed, OtherDeed } from "../players/deeds";
import type { Player } from "../players/Player";
import { settings } from "../settings";
import type { World } from "../World";

const { Succeed, Failed } = proto.CommonErrorCode;
const { PvP, RookiePvP, Training } = proto.FightType;
const Matched = proto.Msg_StartMatchFightRsp.ErrorCode;
const {
  TaskFinishType_CallCardCount,
  TaskFinishType_StrengthTimes,
  TaskFinishType_UseDevilSkillCount,
} = tab.TaskFinishType;
const Built = proto.Msg_FightBuildRsp.ErrorCode;

// --- Into the fight ---

entrance(PvP, (player, _request, { matches }) => {
  // This only starts the search, so the match comes later; the other two entrances begin their
  // fight at once. True means that the request was accepted.
  matches.search(player);
  return true;
});

entrance(RookiePvP, (player, _request, { matches }) => {
  matches.begin(player, FirstFight);
  return true;
});

entrance(Training, (player, _request, { matches }) => {
  matches.begin(player, TrainingFight);
  return true;
});

// Nothing else than a refusal leads out of the loading screen.
answer(Ptl.StartMatchFightReq, (request, player, world) => {
  // A type without an entrance gives undefined and is refused like an entrance that returns false.
  if (!entrances.get(request.type)?.(player, request, world))
    player.send(Ptl.StartMatchFightRsp, { result: Matched.Failed });
});

// Also whoever waits for nothing, as after a refused invitation, has to get out of the loading screen.
answer(Ptl.CancelMatchFightReq, (_message, player, { matches }) => {
  // These hide the Succeed of the whole file, because the reply has its own codes.
  const { Succeed, CancelFailed } = proto.Msg_CancelMatchFightRsp.ErrorCode;
  // Asked before the waiting is stopped, since both replies below depend on how things stood at
  // the request.
  const isFighting = matches.isFighting(player);
  matches.stopWaiting(player);
  if (!isFighting) player.send(Ptl.StartMatchFightRsp, { result: Matched.Failed });
  player.send(Ptl.CancelMatchFightRsp, { result: isFighting ? CancelFailed : Succeed });
});

answer(Ptl.ReconnetFightReq, (_message, player, { matches }) => {
  const seat = matches.of(player);
  // A fight that has ended can't be entered again, even if the player still has a seat in it.
  if (seat && !seat.end) player.send(Ptl.ReconnetFightRsp, { result: Succeed, ...seat.opening });
  else player.send(Ptl.ReconnetFightRsp, { result: Failed });
});

answer(FightPtl.FightReadyReq, ({ fightInstanceId }, player, { matches }) => {
  const seat = matches.of(player);
  // The ID is compared so that a late message for an earlier match doesn't open the present one.
  if (seat?.id === fightInstanceId && !seat.end) seat.ready();
  else player.send(FightPtl.FightReadyRsp, { result: Failed });
});

// --- The player's commands ---

const resultOf = (isDone: boolean) => (isDone ? Succeed : Failed);

/** The fight that the player is in; without one, the request is refused. */
function seatOf(player: Player, { matches }: World): Seat {
  // Looks only for a seat, not at whether its fight has ended. The error stops the handler before
  // it sends anything itself.
  const seat = matches.of(player);
  if (!seat) throw new Error("This player isn't in a fight");
  return seat;
}

/** Practice brings nothing. */
function countIn({ match, player }: Seat, deed: Deed): void {
  // The callbacks call this only after a success, so failed commands count nowhere.
  if (!isPractice(match.type)) countDeed(player, deed);
}

answer(FightPtl.FightBuildReq, ({ cmdID }, player, world) => {
  const seat = seatOf(player, world);
  // The callback runs at once for a failure, but for a success only after the frame that shows the
  // tower. The cmdID goes back to the client, which can tell by it which request is meant.
  seat.command(cmdID, build, (isDone) => {
    if (isDone) countIn(seat, TaskFinishType_CallCardCount);
    const result = isDone ? Built.Succeed : Built.Failed;
    player.send(FightPtl.FightBuildRsp, { result, cmdID });
  });
});

answer(FightPtl.FightCompoundReq, ({ cmdID, srcGridIndex, dstGridIndex }, player, world) => {
  const seat = seatOf(player, world);
  seat.command(
    cmdID,
    (fight, side, command) => merge(fight, side, srcGridIndex, dstGridIndex, command),
    (isDone) => {
      if (isDone) countIn(seat, OtherDeed.Merge);
      player.send(FightPtl.FightCompoundRsp, { result: resultOf(isDone), cmdID });
    },
  );
});

answer(FightPtl.FightStrengthReq, ({ cmdID, strengthIndex }, player, world) => {
  const seat = seatOf(player, world);
  seat.command(
    cmdID,
    (fight, side) => strengthen(fight, side, strengthIndex),
    (isDone) => {
      if (isDone) countIn(seat, TaskFinishType_StrengthTimes);
      player.send(FightPtl.FightStrengthRsp, { result: resultOf(isDone), cmdID });
    },
  );
});

answer(FightPtl.FightLordSkillReq, (aim, player, world) => {
  const seat = seatOf(player, world);
  // The request's ID isn't used, so the command gets 0. The seat sends the reply itself, as that
  // also holds the countdown and the next price.
  seat.command(
    0,
    (fight, side) => castLordSkill(fight, side, aim),
    (isDone) => {
      if (isDone) countIn(seat, TaskFinishType_UseDevilSkillCount);
      seat.tellLordSkill(isDone);
    },
  );
});

answer(FightPtl.DeletegateOperateReq, ({ op }, player, world) => {
  // Isn't a command: the seat answers directly, without waiting for a frame.
  const result = seatOf(player, world).delegate(op);
  player.send(FightPtl.DeletegateOperateRsp, { result, op });
});

answer(FightPtl.FightChatContent, ({ content }, player, world) => {
  const { match } = seatOf(player, world);
  const text = readable(content);
  // If nothing readable is left, nobody hears of the message.
  if (!text) return;
  // The sender gets no copy; everybody else in the match does.
  for (const { player: other } of match.seats)
    if (other !== player) other.send(FightPtl.FightChatContentSync, { content: text });
});

answer(FightPtl.FightTTL, (message, player) => player.send(FightPtl.FightTTL, message));

// --- Back to what the server knows ---

answer(FightPtl.FightSyncRandomReq, (_message, player, world) => seatOf(player, world).sendPool());

answer(FightPtl.FightSnapshotReq, ({ isLiveRoom, instanceId }, player, { matches }) => {
  if (isLiveRoom) {
    // False means that there is no board to get for this player, who is then sent out of the room.
    if (!matches.rooms.requestBoard(player, instanceId)) player.send(Ptl.ExitLiveRoomRsp);
    return;
  }
  // If the seat takes the request, it answers later, after the next frame. Without a seat, or when
  // the seat declines, the refusal and the end follow at once, in this order.
  if (matches.of(player)?.requestSnapshot()) return;
  player.send(FightPtl.FightSnapshotRsp, { result: Failed });
  // The player may still stand in a fight whose end went past them.
  player.send(FightPtl.FightEnd, matches.endOf(player));
});

// --- The end ---

answer(FightPtl.FightSurrender, (_message, player, world) => seatOf(player, world).giveUp());

answer(FightPtl.FightGmWin, (_message, player, world) => {
  // Outside developer mode the message has no effect and gets no reply.
  if (settings.developer) seatOf(player, world).win();
});
