/*
 * Answers what a client asks before, during and after a fight: finding one, coming back to it,
 * giving commands in it and ending it. The handlers hold no state of their own; they look up the
 * player's match in the world and hand the work to it. Commands go through the match's command
 * method together with a callback, which sends the result to the player once the match reports it.
 */
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { castLordSkill } from "../fight/lordSkill";
import { merge } from "../fight/merging";
import { build, strengthen } from "../fight/towers";
import type { Match } from "../matches/Match";
import type { Player } from "../players/Player";
import { settings } from "../settings";
import type { World } from "../World";

const { Succeed, Failed } = proto.CommonErrorCode;
const { PvP, RookiePvP } = proto.FightType;
const Matched = proto.Msg_StartMatchFightRsp.ErrorCode;
const Built = proto.Msg_FightBuildRsp.ErrorCode;

// --- Into the fight ---

answer(Ptl.StartMatchFightReq, ({ type }, player, { matches }) => {
  // Nothing is answered here when a search or a first fight begins; only other types get a direct
  // refusal.
  if (type === PvP) matches.search(player);
  else if (type === RookiePvP) matches.beginFirstFight(player);
  else player.send(Ptl.StartMatchFightRsp, { result: Matched.Failed });
});

answer(Ptl.CancelMatchFightReq, (_message, player, { matches }) => {
  // These names hide the outer Succeed on purpose of type: this answer has an error code enum of
  // its own.
  const { Succeed, CancelFailed } = proto.Msg_CancelMatchFightRsp.ErrorCode;
  const result = matches.cancel(player) ? Succeed : CancelFailed;
  player.send(Ptl.CancelMatchFightRsp, { result });
});

answer(Ptl.ReconnetFightReq, (_message, player, { matches }) => {
  const match = matches.of(player);
  // A match can still be found after its end, so the end is checked too; otherwise the client
  // would be led back into a fight that is over.
  if (match && !match.end) player.send(Ptl.ReconnetFightRsp, { result: Succeed, ...match.opening });
  else player.send(Ptl.ReconnetFightRsp, { result: Failed });
});

answer(FightPtl.FightReadyReq, ({ fightInstanceId }, player, { matches }) => {
  const match = matches.of(player);
  // The id has to be that of the current fight, so that a message meant for an earlier one doesn't
  // make the player ready in this one.
  if (match?.id === fightInstanceId && !match.end) match.ready();
  else player.send(FightPtl.FightReadyRsp, { result: Failed });
});

// --- The player's commands ---

const resultOf = (isDone: boolean) => (isDone ? Succeed : Failed);

/** The fight that the player is in; without one, the request is refused. */
function matchOf(player: Player, { matches }: World): Match {
  // Handlers that use this can rely on a match and need no refusal of their own. Those that must
  // answer a player without a fight call matches.of directly.
  const match = matches.of(player);
  if (!match) throw new Error("This player isn't in a fight");
  return match;
}

answer(FightPtl.FightBuildReq, ({ cmdID }, player, world) => {
  // The cmdID goes to the match and comes back in the answer, so the client can tell which of its
  // commands was carried out or refused.
  matchOf(player, world).command(cmdID, build, (isDone) => {
    const result = isDone ? Built.Succeed : Built.Failed;
    player.send(FightPtl.FightBuildRsp, { result, cmdID });
  });
});

answer(FightPtl.FightCompoundReq, ({ cmdID, srcGridIndex, dstGridIndex }, player, world) => {
  // The command passes only the fight, the side and itself to its action, so the grid positions
  // are taken from the request by the closure.
  matchOf(player, world).command(
    cmdID,
    (fight, side, command) => merge(fight, side, srcGridIndex, dstGridIndex, command),
    (isDone) => player.send(FightPtl.FightCompoundRsp, { result: resultOf(isDone), cmdID }),
  );
});

answer(FightPtl.FightStrengthReq, ({ cmdID, strengthIndex }, player, world) => {
  matchOf(player, world).command(
    cmdID,
    (fight, side) => strengthen(fight, side, strengthIndex),
    (isDone) => player.send(FightPtl.FightStrengthRsp, { result: resultOf(isDone), cmdID }),
  );
});

answer(FightPtl.FightLordSkillReq, (_message, player, world) => {
  const match = matchOf(player, world);
  // This request is used without a command number, so 0 is passed, and the answer carries none.
  match.command(0, castLordSkill, (isDone) => {
    // Read inside the callback and not before the command, so that the answer has the countdown
    // and the cost as they are after the cast.
    const { lordSkillCountdown: countdown, lordSkillCost: nextCost } = match;
    player.send(FightPtl.FightLordSkillRsp, { result: resultOf(isDone), countdown, nextCost });
  });
});

// The message goes back just as it came.
answer(FightPtl.FightTTL, (message, player) => player.send(FightPtl.FightTTL, message));

// --- Back to what the server knows ---

answer(FightPtl.FightSyncRandomReq, (_message, player, world) => matchOf(player, world).sendPool());

answer(FightPtl.FightSnapshotReq, (_message, player, { matches }) => {
  // If the match takes the request on, nothing more is sent here. Without a match the optional
  // call gives undefined, which leads to the refusal below, as false does.
  if (matches.of(player)?.requestSnapshot()) return;
  player.send(FightPtl.FightSnapshotRsp, { result: Failed });
  // The player may still stand in a fight whose end went past them.
  player.send(FightPtl.FightEnd, matches.endOf(player));
});

// --- The end ---

answer(FightPtl.FightSurrender, (_message, player, world) => matchOf(player, world).giveUp());

answer(FightPtl.FightGmWin, (_message, player, world) => {
  // Without the developer setting the request is dropped in silence, even for a player who isn't
  // in a fight.
  if (settings.developer) matchOf(player, world).win();
});
