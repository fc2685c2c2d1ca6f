/*
 * Adds to the day task window what the hero road needs: its messages, its request for a step's
 * reward and a countdown to the end of the event. When the countdown runs out, the window closes
 * itself.
 */
import type { Label } from "@/engine";
import { Countdown } from "@/Logic/Utils/Countdown";
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { DayTaskLayer } from "../DayTaskLayer";
import { HeroLoadManager } from "./HeroLoadManager";

export class HeroLoadLayer extends DayTaskLayer {
  lbTime!: Label;

  protected readonly manager = HeroLoadManager.getInstance();

  private readonly untilEnd = new Countdown(
    this,
    (left) => setTimeTXT(this.lbTime, left),
    () => this.hide(),
  );

  override onLoad(): void {
    super.onLoad();
    Net.listen(Ptl.HeroLoadTaskListRsp, this.showList, this);
    // Comes after claims and progress; the manager has the new data by then.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyHeroLoadReddot, this.showChange, this);
    Net.keepUpToDate(() => Net.request(Ptl.HeroLoadTaskListReq), this);
  }

  /**
   * Runs for lists and changes alike, so an end that a claim's answer has moved restarts the
   * countdown.
   */
  protected override refreshTop(): void {
    super.refreshTop();
    // No data or a negative end hides the time.
    const end = this.manager.data?.endUTC ?? 0;
    this.timeNode.active = end > getServerUtcTime();
    // Otherwise a running countdown closes the window.
    if (this.timeNode.active) this.untilEnd.start(end);
  }

  protected claimStep(scoreID: number): void {
    Net.requestOnce(Ptl.ReceiveHeroLoadTaskStepRewardReq, { scoreID });
  }
}
