import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, setTextTime_3 } from "@/Logic/Utils/GameUtils/time";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** Tells who was reported too often how long they are kept out of fights at others' side. */
export class ReportTips extends PopLayer {
  /** How long that lasts from its beginning, in hours. */
  cfgtime!: Label;
  timecount!: Label;

  override start(): void {
    this.cfgtime.text = tab.Data.GetKeyValue_ConfigTable().ForbidPveHour;
    this.schedule(this.countDown, 1);
    this.countDown();
  }

  private countDown(): void {
    const left = Role.Instance.beReportedEndUTC - getServerUtcTime();
    if (left > 0) {
      setTextTime_3(this.timecount, left);
      return;
    }
    this.unscheduleAll();
    this.hide();
  }
}
