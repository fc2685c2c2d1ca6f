/*
 * Settles one arena attack: works out the points won, credits them to the attacker, and logs the
 * fight for whichever sides are players. Points and the defender's place are read before the
 * credit and again after it, so the log can show the change and a fall in rank is noticed. Robots
 * get no log entry and no message.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import type { Player } from "../players/Player";
import type { Robot } from "../robots";
import { now } from "../time";
import type { Arena } from "./Arena";
import { note, standingOf } from "./standing";

const isPlayer = (who: Player | Robot): who is Player => "role" in who;
export const idOf = (who: Player | Robot): string => (isPlayer(who) ? who.role.id : who.id);

/** Adds what the attacker has won, and tells both. Answers the points. */
export function tellOfAttack(
  arena: Arena,
  attacker: Player | Robot,
  defender: Player | Robot,
  isWon: boolean,
): number {
  const [own, other] = [attacker, defender].map(idOf);
  const before = [own, other].map((id) => arena.pointsOf(id!));
  const place = arena.placeOf(other!);
  // A lost attack gains 0, and then nobody's points move.
  const gain = isWon ? arena.gainOver(own!, other!) : 0;
  if (gain > 0) arena.addPoints(attacker, gain);
  const sides = {
    ...partOf("atk", arena.summaryOf(own!)),
    ...partOf("defend", arena.summaryOf(other!)),
    time: now(),
  };
  for (const [i, who] of [attacker, defender].entries()) {
    if (!isPlayer(who)) continue;
    const lastScore = before[i];
    const curScore = arena.pointsOf(idOf(who));
    // One fight makes two entries: what the attacker has won is logged as lost for the defender.
    const isTheirs = who === attacker ? isWon : !isWon;
    note(
      who,
      new proto.ArenaContestFightLogItem({ ...sides, IsWin: isTheirs, lastScore, curScore }),
    );
  }
  // A greater number is a worse place: going from 3 to 4 counts as a fall, staying at 4 doesn't.
  if (isPlayer(defender) && arena.placeOf(other!) > place) {
    standingOf(defender).hasFallen = true;
    defender.send(Ptl.ArenaContestNoticeRankDown);
  }
  return gain;
}

/** A side of the log, whose fields begin with who it is. */
function partOf(
  side: "atk" | "defend",
  { roleName, headID, avatarFrame, allianceName, allianceIconIdx }: proto.RankingBaseRoleData,
): Partial<proto.ArenaContestFightLogItem> {
  return {
    [`${side}Name`]: roleName,
    [`${side}HeadIcon`]: headID,
    [`${side}AvatarFrameId`]: avatarFrame,
    [`${side}AllianceName`]: allianceName,
    [`${side}AllianceIcon`]: allianceIconIdx,
  };
}
