/*
 * Shows who else is attacking an opponent and starts the fight when the player goes on. Whoever
 * opens it has to pass the server's answer to setView; until then the list is empty and the fight
 * button does nothing.
 */
import type { Label, Node, Prefab } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { ArenaContestFightItem } from "./ArenaContestFightItem";

/** The last look at an opponent before the fight, with the choice of the deck. */
export class ArenaContestFightListNode extends PopLayer {
  lbname!: Label;
  lbCnt!: Label;
  lbNone!: Node;
  list!: InfiniteList;
  cell!: Prefab<ArenaContestFightItem>;

  private info: proto.Msg_ArenaContestGetFightListRsp | null = null;

  override onLoad(): void {
    // The list asks for its rows through this function, so setView only has to replace `info` and
    // reload.
    this.list.InitRows(() => this.info?.list ?? [], this.cell);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ArenaContest_ArenaContestNoticeRefresh,
      () => this.hide(),
      this,
    );
  }

  setView(info: proto.Msg_ArenaContestGetFightListRsp): void {
    this.info = info;
    this.lbname.text = info.roleName;
    this.lbCnt.text = `${info.list.length}名`;
    this.lbNone.active = info.list.length === 0;
    this.list.Reload();
  }

  onClickFight(): void {
    // A tap while the pop-up is already closing must not launch a fight.
    if (!this.info || this.isClosing) return;
    const { roleID, robotID, rank } = this.info;
    FightLoader.Instance.MatchArenaContest(roleID, robotID, rank);
  }
}
