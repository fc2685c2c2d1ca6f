import { Component } from "@/engine";
import type { tab } from "@/Table/table_gen";

/** The badge of a player's title. */
export class TitleItemPrefab extends Component {
  setInfo(_title: tab.TitleTable): void {}

  setGrayState(_gray: boolean): void {}
}
