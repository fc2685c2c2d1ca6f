/*
 * Requests the player's fights, turns them into rows and keeps those rows in step with answered
 * reports. The list reads the rows through a callback, so each change to them is followed by
 * Reload or Refresh. Cells send the reports; the answers arrive here because one may concern
 * several rows.
 */
import type { Node, Prefab } from "@/engine";
import type { TipKey } from "@/generated/tips";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { BattleLogCell, LoggedFight } from "./BattleLogCell";
import { otherFighter } from "./otherFighter";

const { Succeed, ParamError, NonPve, CountExceeded, OutTime } = proto.Msg_ReportRsp.ErrorCode;

const reportTips: Readonly<Record<number, TipKey>> = {
  [Succeed]: "reportsomeone",
  [ParamError]: "ParamStrError",
  [NonPve]: "NotCooprateModel",
  [CountExceeded]: "ReportTimesOut",
  [OutTime]: "ReportTime24Out",
};

/** The player's last fights, the latest on top. */
export class BattleLog extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<BattleLogCell>;
  nothing!: Node;

  private fights: readonly LoggedFight[] = [];

  override onLoad(): void {
    // Runs in the capture phase, so a touch in the popup closes an open deck choice even if a
    // child handles the touch.
    this.node.on(
      "capture:touch-start",
      () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck),
      this,
    );
    this.list.InitRows(() => this.fights, this.cell);
    Net.listen(Ptl.FightLogRsp, ({ fightLogs }) => this.showFights(fightLogs), this);
    Net.listen(Ptl.ReportRsp, this.onReport, this);
    Net.keepUpToDate(() => Net.request(Ptl.FightLogReq), this);
  }

  /** In the server's order, the latest last. */
  showFights(fights: readonly proto.FightLogData[]): void {
    // The index is stored before the order is turned: of two fights, the top row carries 1.
    // Reports need this server index.
    this.fights = fights.map((fight, index) => ({ fight, index })).reverse();
    this.nothing.active = this.fights.length === 0;
    this.list.Reload();
  }

  private onReport({ result, roleId }: proto.Msg_ReportRsp): void {
    const tip = reportTips[result];
    if (tip) ShowTips(tip);
    if (result !== Succeed) return;
    // An answer names only the role, so all fights with that partner are marked.
    for (const { fight } of this.fights)
      if (otherFighter(fight)?.roleId === roleId) fight.isReport = true;
    this.list.Refresh();
  }
}
