/*
 * Lists the player's bets in the current tournament. `start` shows what is already known and has
 * the brackets asked for; the answers for the knockout and for the finals each lead back to
 * `showBets`, which builds the rows anew.
 */
import type { Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import { type BetResult, betResults } from "./betResults";
import type { PeakMatchBetHistoryItem } from "./PeakMatchBetHistoryItem";

/** The player's bets in this tournament. */
export class PeakMatchBetHistoryViewNode extends PopLayer {
  listNode!: InfiniteList;
  rankPrefab!: Prefab<PeakMatchBetHistoryItem>;
  /** Shows while there are none. */
  lbempty!: Node;

  private rows: readonly BetResult[] = [];

  override onLoad(): void {
    // The list gets a function instead of the array, because `showBets` puts a new array into
    // `rows` each time and the old one would go stale.
    this.listNode.InitRows(() => this.rows, this.rankPrefab);
    const { Msg_GetPeakMatchOutInfoRsp_Success, Msg_GetPeakMatchChampionInfoRsp_Success } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(Msg_GetPeakMatchOutInfoRsp_Success, this.showBets, this);
    Net.listenLoaclMessage(Msg_GetPeakMatchChampionInfoRsp_Success, this.showBets, this);
  }

  override start(): void {
    this.showBets();
    Net.keepUpToDate(() => peakMatchManager.askForBrackets(), this);
  }

  showBets(): void {
    // The new rows must be in place before `Reload`, which is to draw them.
    this.rows = betResults();
    this.lbempty.active = this.rows.length === 0;
    this.listNode.Reload();
  }
}
