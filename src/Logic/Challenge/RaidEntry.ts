/*
 * Shows the raid energy at the way to the raid boss, if that function is open when the entry
 * loads. The server's answer fills the labels and starts a countdown to the weekly refresh. When
 * the countdown runs out, the same request goes out again, and its answer starts the next one.
 */
import { Component, type Label } from "@/engine";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { Countdown } from "@/Logic/Utils/Countdown";
import { openPopup, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Leads to the raid boss, and tells what energy there is for it. */
export class RaidEntry extends Component {
  pveboss_ownPower!: Label;
  /** Won this week, of what can be. */
  pveboss_weekPower!: Label;
  pveboss_weekTimeLeft!: Label;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.pveboss_weekTimeLeft, left),
    askForEnergy,
  );

  override onLoad(): void {
    // Listening comes before asking, so that the answer finds its listener.
    Net.listen(Ptl.GetRaidPveBossInfoRsp, this.setPveBossview, this);
    this.node.active = checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_RaidPveBoss);
    if (this.node.active) Net.keepUpToDate(askForEnergy, this);
  }

  private setPveBossview(info: proto.Msg_GetRaidPveBossInfoRsp): void {
    this.pveboss_ownPower.text = info.ownPower;
    this.pveboss_weekPower.text = `${info.curWeekPower}/${info.weekMaxPower}`;
    this.countdown.start(info.nextWeekRefreshTime);
  }

  onClick(): void {
    openPopup("prefab/pveBossSelectPanelLayer");
  }
}

function askForEnergy(): void {
  Net.request(Ptl.GetRaidPveBossInfoReq);
}
