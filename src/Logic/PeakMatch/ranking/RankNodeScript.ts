/*
 * Shows either of two rankings that arrive in a single answer. The answer is kept, so changing
 * tabs redraws from it without another request. `initView` goes back to the current ranking and
 * starts the countdown to the tournament's end.
 */
import type { Node, Toggle } from "@/engine";
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import { PeakMatchBoard } from "./PeakMatchBoard";

/** The points of all rounds, in this tournament and in the last one. */
export class RankNodeScript extends PeakMatchBoard {
  /** Switches between the two. */
  togsNode!: Node;
  curTog!: Toggle;
  lastTog!: Toggle;

  private answer: proto.Msg_GetPeakMatchRanklistRsp | null = null;

  override onLoad(): void {
    super.onLoad();
    this.togsNode.active = false;
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.Msg_GetPeakMatchRanklistRsp_Success,
      (answer) => {
        this.answer = answer;
        // With no earlier ranking there is nothing to switch to, so the tabs stay hidden.
        this.togsNode.active = answer.lastRanklist.length > 0;
        this.onTogEvent();
      },
      this,
    );
  }

  protected ask(): void {
    peakMatchManager.req_Msg_GetPeakMatchRanklistReq();
  }

  /** Each time that the tab is chosen. */
  initView(): void {
    this.curTog.checked = true;
    // Does nothing before the first answer; the listener then calls it again.
    this.onTogEvent();
    this.schedule(this.showTime, 1);
    this.showTime();
  }

  onTogEvent(): void {
    if (!this.answer) return;
    const { ranklist, selfPeakScore, lastRanklist, lastselfPeakScore } = this.answer;
    if (this.lastTog.checked) this.draw(lastRanklist, lastselfPeakScore);
    else this.draw(ranklist, selfPeakScore);
  }

  /**
   * An arrow function in a field, so `this` holds when the scheduler calls it and each `initView`
   * schedules the same function.
   */
  private readonly showTime = (): void => {
    const end = peakMatchManager.getBaseInfo()?.championTime?.OverTime ?? 0;
    const left = end - getServerUtcTime();
    // Without base info `end` is 0, which makes `left` negative and clears the label too.
    if (left < 0) this.timeleft.text = "";
    else setTimeTXT(this.timeleft, left);
  };
}
