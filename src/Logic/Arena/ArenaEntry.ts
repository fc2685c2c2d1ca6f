import { Component } from "@/engine";
import { CheckFunctionIsOpenWithTip } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/RedDot";
import { RedDotType } from "@/Logic/Common/RedDotType";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { arenaContestManager } from "./arenaContestManager";

/** Leads into the arena. */
export class ArenaEntry extends Component {
  arenaRed!: RedDot;

  override onLoad(): void {
    const { LocalMsg_ArenaContest_AutoShowView } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_ArenaContest_AutoShowView, this.onClickArenacontest, this);
    const { ArenaContest_CntRed, ArenaContest_LogRed, ArenaShop_FreeRed } = RedDotType;
    this.arenaRed.watch(ArenaContest_CntRed, ArenaContest_LogRed, ArenaShop_FreeRed);
    this.node.active = arenaContestManager.functionIsOpen();
    arenaContestManager.checkAutoShowArena();
  }

  onClickArenacontest(): void {
    const { OpenFunctionName_Arenacontest } = tab.OpenFunctionName;
    const { bArrive, tip } = CheckFunctionIsOpenWithTip(OpenFunctionName_Arenacontest);
    if (bArrive) openPopup("prefab/ArenaContestViewNode");
    else ShowTipsOfCustomString(tip);
  }
}
