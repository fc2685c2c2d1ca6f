/*
 * Divides one ranking among the podium, a scrolling list and the player's own row. Loading binds
 * the list, draws an empty ranking and registers `ask` with `Net`. A subclass sends its request in
 * `ask` and passes the answer to `draw`, which replaces everything shown.
 */
import { Component, type Label, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ownSummary } from "@/Logic/Ranking/ownSummary";
import { proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { PeakMatchRankItem } from "./PeakMatchRankItem";
import type { TopThreeNode } from "./TopThreeNode";

type Rows = readonly proto.PeakMatchRankCell[];

/** A ranking by tournament points: the first three on a podium, the others below, then the player. */
export abstract class PeakMatchBoard extends Component {
  timeleft!: Label;
  firstRankNode!: TopThreeNode;
  secondRankNode!: TopThreeNode;
  thirdRankNode!: TopThreeNode;
  scrollview!: InfiniteList;
  selfInfoItem!: PeakMatchRankItem;
  rankPrefab!: Prefab<PeakMatchRankItem>;

  protected rows: Rows = [];

  override onLoad(): void {
    // The list gets a function rather than the array, because `draw` puts a new array into `rows`
    // each time.
    this.scrollview.InitRows(() => this.rows, this.rankPrefab);
    this.draw([], 0);
    Net.keepUpToDate(this.ask, this);
  }

  protected abstract ask(): void;

  /** The best first. `points`: of a player who isn't among them. */
  protected draw(ranking: Rows, points: number): void {
    this.rows = ranking.slice(3);
    this.scrollview.Reload();
    for (const [i, place] of [
      this.firstRankNode,
      this.secondRankNode,
      this.thirdRankNode,
    ].entries())
      place.setInfo(ranking[i]);

    // If the player isn't in the ranking, `index` is -1: `ranking[-1]` is undefined, so `points`
    // is shown, and the place becomes 0.
    const { id } = Role.Instance.RoleData;
    const index = ranking.findIndex(({ roleBaseData }) => roleBaseData?.roleUUID === id);
    const roleBaseData = Object.assign(ownSummary(), { titleID: 0, avatarFrame: 0 });
    const peakScore = ranking[index]?.peakScore ?? points;
    // Has to come before `initData`, which reads the place.
    this.selfInfoItem.setRank(index + 1);
    this.selfInfoItem.initData(new proto.PeakMatchRankCell({ roleBaseData, peakScore }));
  }
}
