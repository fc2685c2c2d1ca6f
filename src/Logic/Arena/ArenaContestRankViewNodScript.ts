/*
 * Lists the arena's ranking with the player's own row apart from it. start hands the request to
 * Net.keepUpToDate, and each answer goes to setPlayers, which renews both the list and the own
 * row.
 */
import type { Prefab } from "@/engine";
import type { CommonRankItem, RankedPlayer } from "@/Logic/Common/portraits/CommonRankItem";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ownSummary } from "@/Logic/Ranking/ownSummary";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { arenaContestManager } from "./arenaContestManager";

/** The best of the arena, and below them the player. */
export class ArenaContestRankViewNodScript extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<CommonRankItem>;
  selfItem!: CommonRankItem;

  private players: readonly RankedPlayer[] = [];

  override onLoad(): void {
    // The own rank arrives with the answer, so the row stays hidden until setPlayers has filled
    // it.
    this.selfItem.node.active = false;
    this.list.InitRows(() => this.players, this.cell);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContestRankRsp, this.setPlayers, this);
  }

  override start(): void {
    Net.keepUpToDate(() => arenaContestManager.req_ArenaContestRankReq(), this);
  }

  setPlayers({ list, rankNum }: proto.Msg_ArenaContestRankRsp): void {
    // Entries without roleData are left out, since a row needs it; flatMap drops them and narrows
    // the type in one step.
    this.players = list.flatMap(({ roleData, score }) => (roleData ? [{ roleData, score }] : []));
    this.list.Reload();
    this.selfItem.node.active = true;
    this.selfItem.setRank(rankNum);
    // The answer brings only the player's rank. The rest comes from ownSummary, with the title set
    // to 0, and the score from arenaContestManager.
    const own = Object.assign(ownSummary(), { titleID: 0 });
    this.selfItem.initData(own, arenaContestManager.selfScore, this.selfItem.itemType);
  }
}
