import { Component, type Label, type Toggle } from "@/engine";
import type { tab } from "@/Table/table_gen";

/** One login server in the developers' list. */
export class ServerToggle extends Component {
  /** The name stands on either face of the toggle. */
  serverName!: readonly Label[];
  toggle!: Toggle;

  private id = 0;

  serServerData({ ID, Name }: tab.ServerlistTable): void {
    this.id = ID;
    for (const label of this.serverName) label.text = Name;
  }

  getServerID(): number {
    return this.id;
  }

  isChecked(): boolean {
    return this.toggle.checked;
  }

  setChecked(checked: boolean): void {
    this.toggle.checked = checked;
  }
}
