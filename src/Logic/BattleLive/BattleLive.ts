/*
 * Shows the fights that can be watched, by kind. An answer with rooms replaces the whole stock in
 * `BattleLayer.battleLiveTotalData`; from this `reloadDataByFightType` picks and sorts the rows.
 * The button only changes the filter and works on the stock at hand, without a request.
 */
import type { Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { BattleLiveCell } from "./BattleLiveCell";
import { isCooperative, isDuel, isRaid } from "./fightKinds.rules";

/** In the order in which the button goes through them. */
const filters: readonly ((type: proto.FightType) => boolean)[] = [
  () => true,
  isDuel,
  isCooperative,
  isRaid,
];

/** The fights of others that can be watched now. */
export class BattleLive extends PopLayer {
  node_allbattletxt!: Node;
  node_battletxt!: Node;
  node_hezuotxt!: Node;
  node_pvebosstxt!: Node;
  scrlist!: InfiniteList;
  copyprefab!: Prefab<BattleLiveCell>;
  nobattle!: Node;

  /**
   * Index into both `filters` and the captions; 0 stands for all fights.
   */
  private curshowType = 0;
  private data: readonly proto.LiveRoomInfo[] = [];

  override onLoad(): void {
    // Passed as a function because `data` is replaced at each reload; the array itself would stay
    // the empty one from the start.
    this.scrlist.InitRows(() => this.data, this.copyprefab);
    Net.listen(
      Ptl.LiveRoomListRsp,
      ({ rooms }) => {
        BattleLayer.battleLiveTotalData = rooms;
        this.reloadDataByFightType(this.curshowType, true);
      },
      this,
    );
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.LiveRoomListReq), this);
  }

  onClickSwitchType(): void {
    // After the last filter it starts over: (3 + 1) % 4 is 0.
    this.curshowType = (this.curshowType + 1) % filters.length;
    const { node_allbattletxt, node_battletxt, node_hezuotxt, node_pvebosstxt } = this;
    // Must keep the order of `filters`, or the button would name another kind than the list shows.
    const captions = [node_allbattletxt, node_battletxt, node_hezuotxt, node_pvebosstxt];
    for (const [i, caption] of captions.entries()) caption.active = i === this.curshowType;
    this.reloadDataByFightType(this.curshowType);
  }

  /** The lobby asks for new lists, too: those leave the player where they are. */
  reloadDataByFightType(filter: number, keepPosition = false): void {
    // A number without a filter, such as 4, falls back to duels.
    const isShown = filters[filter] ?? isDuel;
    // `filter` makes a new array, so the sorting leaves the shared stock in the order in which it
    // came.
    this.data = BattleLayer.battleLiveTotalData
      .filter(({ fightType }) => isShown(fightType))
      .sort(
        (a, b) => priorityOf(b) - priorityOf(a) || b.timestamp - a.timestamp || a.roomId - b.roomId,
      );
    this.nobattle.active = this.data.length === 0;
    this.scrlist.Reload(keepPosition);
  }

  onCloseClick(): void {
    this.setVisible(false);
  }
}

/**
 * The higher priority of the two players, and at least 0: [0, 2] gives 2, an empty list 0.
 */
const priorityOf = ({ rolesPri }: proto.LiveRoomInfo): number =>
  Math.max(0, ...rolesPri.slice(0, 2));
