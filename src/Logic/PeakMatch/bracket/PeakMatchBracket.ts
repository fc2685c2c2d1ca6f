/*
 * Draws one zone of the bracket and keeps a line on screen with the time until the next round. A
 * subclass asks the server in `ask` and passes the zone it gets to `draw`, which deals the
 * pairings out to the groups by index. `countDown` starts the clock, which takes its round from
 * the subclass.
 */
import { Component, type Label, type Node } from "@/engine";
import { setTimeTXT } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import type { PeakMatch_VSGroup } from "./PeakMatch_VSGroup";
import type { PeakMatchPlayerItem } from "./PeakMatchPlayerItem";

type NextRound = ReturnType<typeof peakMatchManager.nextRound>;

/** Three rounds, from eight players to one, and the time until the next of them. */
export abstract class PeakMatchBracket extends Component {
  outsideNode!: readonly PeakMatch_VSGroup[];
  minNode!: readonly PeakMatch_VSGroup[];
  innerNode!: PeakMatch_VSGroup;
  winerItem!: PeakMatchPlayerItem;
  timeNode!: Node;
  lbdes!: Label;
  timeleft!: Label;

  override onLoad(): void {
    Net.keepUpToDate(this.ask, this);
  }

  protected abstract ask(): void;

  /** Null when none of its rounds lies ahead. */
  protected abstract nextRound(): NextRound;

  protected draw({ outSideList, midList, innerMatch }: proto.PeakMatchZoneInfo): void {
    // With fewer pairings than groups the index runs past the end; null then clears the group, so
    // nobody from a zone drawn earlier stays in it.
    for (const [i, group] of this.outsideNode.entries()) group.setInfo(outSideList[i] ?? null);
    for (const [i, group] of this.minNode.entries()) group.setInfo(midList[i] ?? null);
    this.innerNode.setInfo(innerMatch);
    const winner = innerMatch?.winerId;
    // Without the test of `roleId`, a player with an empty id would match a winner that is still
    // empty.
    this.winerItem.setInfo(innerMatch?.players.find(({ roleId }) => roleId && roleId === winner));
  }

  protected countDown(): void {
    this.schedule(this.showTime, 1);
    this.showTime();
  }

  /**
   * An arrow function in a field, so `schedule` can call it without losing `this`.
   */
  private readonly showTime = (): void => {
    const next = this.nextRound();
    this.timeNode.active = next !== null;
    if (!next) return;
    const until = next.isAnnounced ? "战斗" : "准备";
    this.lbdes.text = `距离${peakMatchManager.getPosString2(next.round)}${until}倒计时 `;
    setTimeTXT(this.timeleft, next.left);
  };
}
