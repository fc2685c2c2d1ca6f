/*
 * Shows ranked players in a list and the player's own row below. The list reads `players` through
 * a function given once in `onLoad`, so `show` must replace the array before it reloads.
 */
import { Component, type Node, type Prefab } from "@/engine";
import type { CommonRankItem, RankedPlayer } from "@/Logic/Common/portraits/CommonRankItem";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ownSummary } from "@/Logic/Ranking/ownSummary";

/** An activity's ranking, and below it the player. */
export class ActivityRanking extends Component {
  list!: InfiniteList;
  cell!: Prefab<CommonRankItem>;
  own!: CommonRankItem;
  empty!: Node;

  private players: readonly RankedPlayer[] = [];

  override onLoad(): void {
    this.list.InitRows(() => this.players, this.cell);
  }

  /** `place` 0: the player has none. */
  show(players: readonly RankedPlayer[], place: number, score: number): void {
    this.players = players;
    this.list.Reload();
    this.empty.active = players.length === 0;
    // The own row shows even when the list is empty or the place is 0.
    this.own.node.active = true;
    this.own.setRank(place);
    const summary = Object.assign(ownSummary(), { titleID: 0 });
    this.own.initData(summary, score, this.own.itemType);
  }
}
