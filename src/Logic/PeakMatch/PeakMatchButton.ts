/*
 * Shows on a lobby button which stage of the tournament comes next and how long until then, and
 * opens the windows that the tournament calls for. A tick each second lets peakMatchManager check
 * its pop-ups, then reads the step again and redraws the texts. The step read last is kept, and it
 * also decides what a click does. Local messages open the calls to a round, the bets and the
 * notice of being out, while the data itself stays in peakMatchManager.
 */
import { Component, type Label, type Node } from "@/engine";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openInTurn } from "@/Logic/Main/openInTurn";
import {
  getServerUtcTime,
  openPopup,
  ShowTips,
  ShowTipsOfCustomString,
  setNodeAllGray,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "./peakMatchManager";
import { PeakMatchProgressStep } from "./rounds";

const { unkown, lock, selectStart, InSelect, outer } = PeakMatchProgressStep;

/** Tells how far the tournament is, leads there, and calls the player to their rounds. */
export class PeakMatchButton extends Component {
  lockNode!: Node;
  openNode!: Node;
  lbMatchName!: Label;
  label1!: Label;
  lbtime!: Label;

  /**
   * As long as this holds, a click does nothing, not even show a tip.
   */
  private qv_step = unkown;

  override onLoad(): void {
    // Draws at once, since the first tick comes only a second after the start.
    this.showStep();
    const { Msg_PeakMatch_ShowReadyView, Msg_PeakMatch_ShowFightWillStart } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(Msg_PeakMatch_ShowReadyView, this.callToGetReady, this);
    Net.listenLoaclMessage(Msg_PeakMatch_ShowFightWillStart, this.callToFight, this);
    const { LocalMsg_PeakMatchResoultNotice_ToCheck, LocalMsg_PeakMatch_NoticeLose } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_PeakMatchResoultNotice_ToCheck, this.checkResult, this);
    Net.listenLoaclMessage(LocalMsg_PeakMatch_NoticeLose, this.tellOut, this);
    const { LocalMsg_PeakMatch_AutoShowBetTip, LocalMsg_AutoShow_PeakMatchView } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_PeakMatch_AutoShowBetTip, this.offerBets, this);
    Net.listenLoaclMessage(LocalMsg_AutoShow_PeakMatchView, this.showView, this);
    // What was told meanwhile is lost, and a wrong status would keep the player out of their round.
    const ask = () => {
      peakMatchManager.callAgain();
      peakMatchManager.req_Msg_PeakMatchMarketInfoReq();
    };
    Net.keepUpToDate(ask, this);
  }

  override start(): void {
    this.schedule(this.tick, 1);
  }

  // --- What the tournament tells ---

  private async callToGetReady(start: number): Promise<void> {
    // The window may fail to open, in which case there is nothing to set the time on.
    (await openPopup("prefab/PeakMatchReadyViewNode"))?.setTime(start);
  }

  private async callToFight(start: number): Promise<void> {
    // Without any info about the pairing the list is empty, no missing opponent is found, and the
    // window opens.
    const players = peakMatchManager.getBaseInfo()?.pkInfo?.players ?? [];
    // Whoever has no opponent soon hears that they have won.
    if (players.some(({ roleId }) => roleId === "")) return;
    (await openPopup("prefab/PeakMatchWillStartViewNode"))?.setTime(start);
  }

  private checkResult(): void {
    // Without the base info there is no result to compare with, so the request is dropped and not
    // kept for later.
    if (peakMatchManager.getBaseInfo()) peakMatchManager.checkNoticeResult();
  }

  private tellOut(): void {
    const text = "很遗憾，由于您没有准备加入战斗，系统判定本赛季您已经被淘汰。";
    ConfirmTips.show(text, undefined, undefined, true);
  }

  private async offerBets(round: proto.PeakMatchTopType): Promise<void> {
    (await openInTurn("prefab/PeakMatchBetTipNode"))?.setView(round);
  }

  // --- What it shows ---

  private readonly tick = (): void => {
    // The manager goes first, so what it changes in its check is already in the step drawn below.
    peakMatchManager.checkPopView();
    this.showStep();
  };

  private showStep(): void {
    this.qv_step = peakMatchManager.getMatchStep();
    const isLocked = this.qv_step === lock;
    this.lockNode.active = isLocked;
    this.openNode.active = !isLocked;
    setNodeAllGray(this.node, isLocked);
    // The texts below lie in the hidden node, so they may keep their old content until the
    // tournament opens.
    if (isLocked) return;
    const { name, event, left } = this.whatComes();
    this.lbMatchName.text = name;
    this.label1.text = event;
    setTimeTXT(this.lbtime, left);
  }

  private whatComes(): { name: string; event: string; left: number } {
    const { selectTime, outTime, championTime } = peakMatchManager.getBaseInfo() ?? {};
    // The default of 0 keeps a missing time from turning into NaN; the result is then far below
    // zero.
    const until = (time = 0) => time - getServerUtcTime();
    if (this.qv_step === selectStart)
      return { name: "选拔赛", event: "开始", left: until(selectTime?.startTime[0]) };
    if (this.qv_step === InSelect)
      return { name: "选拔赛", event: "结束", left: until(selectTime?.OverTime) };
    const isOut = this.qv_step === outer;
    // The knockout and the championship have separate schedules, and the step decides which one is
    // searched for the next round.
    const next = peakMatchManager.nextRound(isOut ? "outTime" : "championTime");
    if (next) {
      const name = peakMatchManager.getPosString2(next.round);
      // A round that isn't announced yet counts down to 准备, an announced one to 开始; both take the
      // time left from the manager.
      return { name, event: next.isAnnounced ? "开始" : "准备", left: next.left };
    }
    // With no further round to wait for, the countdown runs to the end of the whole stage.
    return isOut
      ? { name: "淘汰赛", event: "结束", left: until(outTime?.OverTime) }
      : { name: "冠军赛", event: "结束", left: until(championTime?.OverTime) };
  }

  // --- The way to the tournament ---

  private showView(): void {
    // A player who is already there must not be thrown back to the lobby's battle page.
    if (peakMatchManager.inView) return;
    lobby()?.showNodeLayer(NodeLayerName.BattleLayer);
    // Goes the same way as a tap, so a tournament that is locked or hasn't begun gives its tip
    // here too.
    this.onClickButton();
  }

  onClickButton(): void {
    // Decides by the step of the last tick, which can be up to about a second old. Only steps past
    // the lock and the wait for the selection open the tournament.
    if (this.qv_step === selectStart) ShowTipsOfCustomString("选拔赛未开始");
    else if (this.qv_step === lock) ShowTips("PeakMatch_Lock");
    else if (this.qv_step !== unkown) openPopup("prefab/PeakMatchViewNode");
  }
}
