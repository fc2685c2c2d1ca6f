import { Component } from "@/engine";
import { CheckFunctionIsOpenWithTip } from "@/Logic/Common/CommonInterface";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** Leads to the raid boss. */
export class RaidEntry extends Component {
  onClick(): void {
    const { OpenFunctionName_RaidPveBoss } = tab.OpenFunctionName;
    const { bArrive, tip } = CheckFunctionIsOpenWithTip(OpenFunctionName_RaidPveBoss);
    if (bArrive) openPopup("prefab/pveBossSelectPanelLayer");
    else ShowTipsOfCustomString(tip);
  }
}
