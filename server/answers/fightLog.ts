/*
 * Answers a player's requests for the log of recent fights and for reporting the partner of one of
 * them. A report names the partner and the fight's position in the log, and both have to fit
 * together. If it passes the checks, it uses up one of the day's reports, marks the fight in the
 * log and is counted against the partner.
 */
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { fightLogOf, markReported } from "../players/fightLog";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { countReport } from "../players/reports";
import { now } from "../time";
import type { World } from "../World";

const { Succeed, ParamError, NonPve, OutTime, CountExceeded } = proto.Msg_ReportRsp.ErrorCode;

const DAY = 24 * 60 * 60;
const REPORTS_A_DAY = 3;

const reportsToday = keepToday<{ reportsMade: number }>({ reportsMade: 0 });

answer(Ptl.FightLogReq, (_message, player) => {
  player.send(Ptl.FightLogRsp, { fightLogs: fightLogOf(player) });
});

answer(Ptl.ReportReq, ({ roleId, FightLogIndex }, player, world) => {
  player.send(Ptl.ReportRsp, { result: report(player, roleId, FightLogIndex, world), roleId });
});

function report(
  player: Player,
  partner: string,
  index: number,
  { players }: World,
): proto.Msg_ReportRsp.ErrorCode {
  const fight = fightLogOf(player)[index];
  // A position without a fight gives undefined, as does a fight without second data, so both end
  // as ParamError too.
  if (fight?.FightDatas[1]?.roleId !== partner) return ParamError;
  if (!isCooperative(fight.Type) && !isRaid(fight.Type)) return NonPve;
  // The first answer may have been lost.
  if (fight.isReport) return Succeed;
  // In seconds: after 25 hours, 90,000 is more than 86,400 and too late, while exactly 24 hours
  // still pass.
  if (now() - fight.UTC > DAY) return OutTime;
  const today = reportsToday(player);
  if (today.reportsMade >= REPORTS_A_DAY) return CountExceeded;
  // Counted only after all checks, so a refused or repeated report costs nothing.
  today.reportsMade++;
  markReported(player, index, fight);
  // Robots take it calmly.
  const other = players.find(partner);
  // A partner who isn't among the players is passed over, but the report has still used up one of
  // the three.
  if (other) countReport(other, player.role.id);
  return Succeed;
}
