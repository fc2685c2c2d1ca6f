/*
 * Offers adverts that make boxes open faster, up to a daily number from the advert table. The
 * server keeps the count: its answers, to the first question as to a watched advert, all end in
 * `showWatched`, which redraws text, count and button.
 */
import type { Label, Node } from "@/engine";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { getFormatString, getTip, ShowTips, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { AdvertPosType_AddBoxSpeedUpTime } = tab.AdvertPosType;

/** Boxes open faster for a time: some adverts a day make it longer. */
export class BoxSpeedUpLayer extends PopLayer {
  speedUpDocTxt!: Label;
  times!: Label;
  btnBackG!: Node;

  private watched = 0;

  override onLoad(): void {
    Net.listen(Ptl.LookADAddBoxSpeedUpTimeInfoRsp, ({ times }) => this.showWatched(times), this);
    Net.listen(Ptl.LookADAddBoxSpeedUpTimeRsp, ({ times }) => this.showWatched(times), this);
    // Until the server answers, the pop-up shows the full allowance. The listeners are in place
    // before the question goes out.
    this.showWatched(0);
    Net.keepUpToDate(() => Net.request(Ptl.LookADAddBoxSpeedUpTimeInfoReq), this);
  }

  /**
   * Without a row in the table it is 0, which shows as 0/0 on a grey button.
   */
  private get allowance(): number {
    const row = tab.Data.AdvertPosTableByAdvertPos.getValue(AdvertPosType_AddBoxSpeedUpTime);
    return row?.EveryDayAdvertCount ?? 0;
  }

  private showWatched(watched: number): void {
    this.watched = watched;
    const { BoxSpeedUpTimeHour } = tab.Data.GetKeyValue_ConfigTable();
    // `BoxSpeedUpTimeHour` serves as the key of a row and not as hours. The time in that row is in
    // seconds: 7200 shows as 2, a missing row as 0.
    const seconds = tab.Data.BagSpeedUpTableByID.getValue(BoxSpeedUpTimeHour)?.BagSpeedUpTime ?? 0;
    this.speedUpDocTxt.text = getFormatString(getTip("BoxSpeedUpDocTxt"), seconds / 3600);
    // Shows what is left, not what was watched: with 5 allowed, 2 watched give 3/5, and 6 would
    // give 0/5.
    this.times.text = `${Math.max(0, this.allowance - watched)}/${this.allowance}`;
    setNodeAllGray(this.btnBackG, watched >= this.allowance);
  }

  onAVDClick(): void {
    if (this.watched >= this.allowance) {
      ShowTips("BoxSpeedUpTimesOut");
      return;
    }
    // The count isn't raised here; it changes when the server's answer arrives.
    earnByAdvert(AdvertPosType_AddBoxSpeedUpTime, () =>
      Net.requestOnce(Ptl.LookADAddBoxSpeedUpTimeReq),
    );
  }
}
