import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { tab } from "@/Table/table_gen";

/** A duration in two units: "1天0小时". Once it is over, `endText` or "the season has ended". */
export function getCutDownTimesString(seconds: number, endText = ""): string {
  const { DayTip, HourTip, MinuteTip, SecondText, SeasonEndTip } =
    tab.Data.GetKeyValue_ConfigTable();
  const count = (unit: number, within = Infinity) => Math.floor((seconds % within) / unit);
  if (seconds > 86400) return count(86400) + DayTip + count(3600, 86400) + HourTip;
  if (seconds >= 3600) return count(3600) + HourTip + count(60, 3600) + MinuteTip;
  if (seconds >= 60) return count(60) + MinuteTip + count(1, 60) + SecondText;
  if (seconds > 0) return count(1) + SecondText;
  return endText || SeasonEndTip;
}

/** Whether boxes open faster at the moment, or else whether they will for longer than the player knows. */
export function checkCanUnlockAccelerate(running = false): boolean {
  const { buffEndUTC } = Role.Instance.RoleData.rankData;
  return buffEndUTC > (running ? getServerUtcTime() : Role.Instance.getOldBufferEndUTC());
}

/** Writes how long boxes still open faster. */
export function refreshUnlockAccelerateTimes(label: Label, visible: boolean): void {
  if (!visible) return;
  const { buffEndUTC } = Role.Instance.RoleData.rankData;
  label.text = getCutDownTimesString(buffEndUTC - getServerUtcTime());
}
