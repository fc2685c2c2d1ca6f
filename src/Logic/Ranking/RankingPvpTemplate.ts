/*
 * Asks for the season's ranking, and fills the list and the player's own row from the answer. The
 * listener is set on load, before the request goes out on start. The answer runs through show,
 * where takePlace may change the array of players in place, so the rows are built only after it.
 * The list reads the rows through a function: they are replaced first, and the list reloaded
 * after.
 */
import { Component, type Label, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { sortPvpRankingListData } from "@/Logic/Common/CommonInterface";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ownSummary } from "./ownSummary";
import type { RankingInfoOfPreSeason } from "./RankingInfoOfPreSeason";
import type { RankingOfPvp } from "./RankingOfPvp";

type Rows = proto.RankingOfRoleData[];

/** The players of the season that runs, by their cups. */
export class RankingPvpTemplate extends Component {
  list!: InfiniteList;
  preSeasonCell!: Prefab<RankingInfoOfPreSeason>;
  cell!: Prefab<RankingOfPvp>;
  own!: RankingOfPvp;
  lbl_empty!: Label;

  /** Last season's best, and then the players. */
  private rows: readonly (Readonly<Rows> | proto.RankingOfRoleData)[] = [];

  override onLoad(): void {
    this.own.node.active = false;
    this.lbl_empty.node.active = false;
    this.list.InitRows(
      () => this.rows,
      (row) => (Array.isArray(row) ? this.preSeasonCell : this.cell),
    );
    Net.listen(Ptl.GetPvpRankingListRsp, this.show, this);
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.GetPvpRankingListReq), this);
  }

  show(answer: proto.Msg_GetPvpRankingListRsp): void {
    const { roleRankingData: players, preTop3RankingList, selfRankingLv } = answer;
    const own = takePlace(players);
    // Off the board indexOf gives -1, so the sum is 0 and selfRankingLv counts instead. On a full
    // board that ends with 30 and 20 cups, a player with 21 gets index 3 and place 4.
    const place = 1 + players.indexOf(own) || selfRankingLv;
    this.own.node.active = true;
    this.own.initData(own, place, true);
    // Last season's best stay one nested array, even if empty: being an array is what picks their
    // cell.
    this.rows = [preTop3RankingList, ...players];
    this.lbl_empty.node.active = players.length === 0;
    this.list.Reload(true);
  }
}

/** Sorts the players, and puts the one of this client among them, if they belong there. */
function takePlace(players: Rows): proto.RankingOfRoleData {
  sortPvpRankingListData(players);
  const { id, rankData } = Role.Instance.RoleData;
  const listed = players.find(({ roleData }) => roleData.roleUUID === id);
  if (listed) return listed;

  const own = new proto.RankingOfRoleData({ roleData: ownSummary(), seasonScore: rankData.score });
  const last = players.at(-1);
  const { RankListMaxCount } = tab.Data.GetKeyValue_ConfigTable();
  // On a full board a tie with the last is not enough to take their row.
  if (players.length < RankListMaxCount) players.push(own);
  else if (last && last.seasonScore < own.seasonScore) players[players.length - 1] = own;
  sortPvpRankingListData(players);
  return own;
}
