/*
 * Tells the player whom to fight in which round, and counts down until the fight can no longer
 * begin. `start` takes the names from the base info, while the caller must pass the round's start
 * to `setTime`, which sets the end and the timer.
 */
import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { getServerUtcTime, openPopup, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { fightWindow, peakMatchManager } from "../peakMatchManager";

/** Calls the player to fight, as long as that can begin. */
export class PeakMatchWillStartViewNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  lbdes0!: Label;
  lbdes1!: Label;
  timeleft!: Label;

  /** In seconds since the epoch. */
  private endTime = 0;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatchResoultNotice, () => this.hide(), this);
  }

  override start(): void {
    const pairing = peakMatchManager.getBaseInfo()?.pkInfo;
    if (!pairing) return;
    const { id } = Role.Instance.RoleData;
    this.lbdes0.text = peakMatchManager.getPosString2(pairing.topType);
    // The opponent is the first player with another id than one's own; without one the label is
    // left empty.
    this.lbdes1.text = pairing.players.find(({ roleId }) => roleId !== id)?.name ?? "";
  }

  /** When the round started. */
  setTime(start: number): void {
    this.endTime = start + fightWindow();
    this.schedule(this.countDown, 1);
    // Called at once, since the timer first fires a second later; a window already over hides the
    // popup here.
    this.countDown();
  }

  /**
   * An arrow function, because the scheduler gets it without its object. At 0 seconds left the
   * popup is still open, which agrees with the `<=` in `onClickBtnFight`.
   */
  private readonly countDown = (): void => {
    const left = this.endTime - getServerUtcTime();
    if (left < 0) this.hide();
    else setTimeTXT(this.timeleft, left);
  };

  onClickBtnFight(): void {
    const pkId = peakMatchManager.getBaseInfo()?.pkInfo?.id;
    if (pkId && getServerUtcTime() <= this.endTime) FightLoader.Instance.MatchPeakMatch(pkId);
  }

  async onClickBtnClose(): Promise<void> {
    const question = await openPopup("prefab/PeakMatchGiveUpConfirmNode");
    question?.setCallBackFunction(() => this.onCancelFun());
  }

  onCancelFun(): void {
    peakMatchManager.req_Msg_PeakMatchGiveUpReq();
    this.hide();
  }
}
