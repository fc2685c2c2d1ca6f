/*
 * Shows the advert calendar with its seven days, today's progress and the time until the day
 * changes. At the start it draws what SevenADData already holds and asks the server for news; each
 * answer then draws it again. A timer updates the countdown every second.
 */
import type { Label, ProgressBar } from "@/engine";
import { getTimeDiffString } from "@/Logic/Alliance/AllianceCommonInterface";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SevenADData } from "./SevenADData";
import type { SevenADvertRewardInfo } from "./SevenADvertRewardInfo";

/** A week of rewards for watching adverts. */
export class SevenADvertMainPage extends PopLayer {
  lbl_over_time!: Label;
  days!: readonly SevenADvertRewardInfo[];
  curDayADProgress!: ProgressBar;
  lbProgress!: Label;

  override onLoad(): void {
    // initData reads SevenADData and not the message, so the listener that stores the answer has
    // to run before this one.
    Net.listen(Ptl.SevenDayAdvertDataRsp, this.initData, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CloseSevenADDetailLayer, () => this.hide(), this);
  }

  override start(): void {
    this.initData();
    Net.keepUpToDate(() => Net.request(Ptl.SevenDayAdvertDataReq), this);
    this.schedule(this.countDown, 1);
  }

  initData(): void {
    const { actDataList, curProgress } = SevenADData.getInstance().info;
    for (const [i, cell] of this.days.entries()) {
      const record = actDataList[i];
      // A day without a record is skipped and keeps what it showed.
      if (record) cell.initData(i, record);
    }
    const goal = tab.Data.GetKeyValue_ConfigTable().SevenDayAdvertProgress;
    this.curDayADProgress.progress = curProgress / goal;
    this.lbProgress.text = `${curProgress}/${goal}`;
    this.showTimeLeft();
  }

  private timeLeft(): number {
    return SevenADData.getInstance().info.resetUTC - getServerUtcTime();
  }

  private showTimeLeft(): void {
    // Once the time is up the last text stays, so no negative time appears.
    if (this.timeLeft() > 0) this.lbl_over_time.text = getTimeDiffString(this.timeLeft());
  }

  /** The server's day may begin a moment later. */
  private countDown(): void {
    // Repeats every second until an answer brings a resetUTC that lies ahead.
    if (this.timeLeft() <= 0) Net.request(Ptl.SevenDayAdvertDataReq);
    this.showTimeLeft();
  }

  onClick(): void {
    openPopup("prefab/SevenADvertDetail");
  }
}
