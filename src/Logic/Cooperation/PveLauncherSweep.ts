/*
 * Lets the player trade a ticket for the reward of the day's best wave. onClickSweep checks wave
 * and tickets on the client and sends the request; onSwept then closes the page or redraws its
 * numbers. Showing the reward or the refusal is left to the listener in messages.ts, which hears
 * the same answer.
 */
import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export const sweepItemId = proto.ConstItemID.CTI_SweepTicket;

/** For a ticket, brings once more what the best fight for two of the day has brought. */
export class PveLauncherSweep extends PopLayer {
  lbl_wave!: Label;
  lbl_tickets!: Label;

  override onLoad(): void {
    Net.listen(Ptl.PveSweepRsp, this.onSwept, this);
    // The best wave belongs to one day, so a page left open over the change of day would offer an
    // outdated one.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, () => this.setVisible(false), this);
  }

  override start(): void {
    this.refreshSweepInfo();
  }

  private get tickets(): number {
    return Role.Instance.RoleItemAtrr.getItemCount(sweepItemId);
  }

  refreshSweepInfo(): void {
    this.lbl_wave.text = Role.Instance.DailyWaveMax;
    // Tickets held, then the price: two tickets read "2/1".
    this.lbl_tickets.text = `${this.tickets}/1`;
  }

  onClickSweep(): void {
    const { DailyWaveMax } = Role.Instance;
    const { PveSweepMinWaves } = tab.Data.GetKeyValue_ConfigTable();
    // With a minimum of 30, a best wave of 29 is refused here, whatever the number of tickets.
    if (DailyWaveMax < PveSweepMinWaves)
      ShowTipsOfCustomString(`合作模式${PveSweepMinWaves}波才能扫荡`);
    else if (this.tickets < 1) ShowTipsOfCustomString("扫荡劵不足，无法扫荡");
    else if (DailyWaveMax <= 0) ShowTipsOfCustomString("今日还未战斗，无法扫荡。");
    else Net.requestOnce(Ptl.PveSweepReq);
  }

  private onSwept({ result, reward }: proto.Msg_PveSweepRsp): void {
    // Success with an empty reward means that nothing was swept, so the page stays.
    if (result === proto.CommonErrorCode.Succeed && reward.length > 0) this.setVisible(false);
    this.refreshSweepInfo();
  }
}
