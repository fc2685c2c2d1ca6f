/*
 * Describes one place of the ranking and the row that shows it. `UpdateContent` switches between
 * two looks, a player's result or a note that the place is still open.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { RankingPlace } from "@/Logic/Ranking/RankingPlace";
import type { RankingPlayer } from "@/Logic/Ranking/RankingPlayer";
import type { proto } from "@/Protocol/client_protocol";

export interface Place {
  readonly rank: number;
  /** Nobody yet for those that are still fought for. */
  readonly player?: proto.MultiPvpPlayer;
  readonly kills: number;
}

/** A place in the ranking of a battle of many. */
export class DSTAfterDeadCell extends InfiniteCell<Place> {
  place!: RankingPlace;
  rootnode!: Node;
  player!: RankingPlayer;
  turnnumber!: Label;
  killnumber!: Label;
  node_open!: Node;

  UpdateContent({ rank, player, kills }: Place): void {
    // The second argument tells whether this is the player's own row.
    this.place.show(rank, player?.baseInfo.roleUUID === Role.Instance.ID);
    // Both nodes are set each time, so a row can change from open to taken and back.
    this.rootnode.active = player !== undefined;
    this.node_open.active = player === undefined;
    // An open row stops here; its labels keep their old text, hidden under `rootnode`.
    if (!player) return;
    this.player.initData(player.baseInfo);
    this.turnnumber.text = `第${player.roundCntWhenDead}轮`;
    this.killnumber.text = kills;
  }
}
