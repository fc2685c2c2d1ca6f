import { Component, type Node } from "@/engine";

export enum DayStatus {
  hasbuy = 0,
  canbuy = 1,
  cannt = 2,
}

/** One of the week's days. Those that are over have no mark, bought or not. */
export class SevenDayValuePack_ProgressBar extends Component {
  canBuy!: Node;
  cannotBuy!: Node;

  setStatus(status: DayStatus): void {
    this.canBuy.active = status === DayStatus.canbuy;
    this.cannotBuy.active = status === DayStatus.cannt;
  }
}
