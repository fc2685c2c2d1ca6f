import { Component, type Label } from "@/engine";

/** A percentage on a tower. */
export class TowerCompoundLv extends Component {
  lblLevel!: Label;

  setData(text: string): void {
    this.lblLevel.text = text;
  }
}
