import { Component } from "@/engine";
import { tab } from "@/Table/table_gen";

/** A hint that goes by itself, each time it is shown. */
export class DoubleEnergyTipsPop extends Component {
  override onEnable(): void {
    const { DoubleEnergyScheduleCloseTime } = tab.Data.GetKeyValue_ConfigTable();
    this.scheduleOnce(this.hide, DoubleEnergyScheduleCloseTime);
  }

  hide(): void {
    this.node.active = false;
  }
}
