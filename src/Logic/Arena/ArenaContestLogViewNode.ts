/*
 * Requests the player's fight log and lists it with the latest fight first. onLoad connects the
 * list and the listener, start hands the request to Net.keepUpToDate, and setFights puts each
 * answer on view.
 */
import type { Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { ArenaContestLogItem } from "./ArenaContestLogItem";
import { arenaContestManager } from "./arenaContestManager";

/** The player's last fights in the arena. */
export class ArenaContestLogViewNode extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<ArenaContestLogItem>;
  nothing!: Node;

  private fights: readonly proto.ArenaContestFightLogItem[] = [];

  override onLoad(): void {
    this.list.InitRows(() => this.fights, this.cell);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContestFightLogRsp, this.setFights, this);
  }

  override start(): void {
    Net.keepUpToDate(() => arenaContestManager.req_ArenaContestFightLogReq(), this);
  }

  setFights({ list }: proto.Msg_ArenaContestFightLogRsp): void {
    // toSorted returns a new array, so the list in the message, which other listeners may read
    // too, keeps its order.
    this.fights = list.toSorted((a, b) => b.time - a.time);
    this.nothing.active = list.length === 0;
    this.list.Reload();
  }
}
