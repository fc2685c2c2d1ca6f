/*
 * Ties a tab to a group of servers: `setInfo` stores the group and writes its name, and the picker
 * later asks the tab for the group's list. Until then the list is empty and the tag 0.
 */
import { Component, type Label, type Toggle } from "@/engine";
import type { Gateway } from "./LoginData";
import { nameOfGroup, type ServerGroup } from "./serverGroups";

/** A tab of the picker. */
export class LoginSelectServerToggle extends Component {
  toggle!: Toggle;
  /** The name stands on either face of the tab. */
  lbTxt!: readonly Label[];

  private group: ServerGroup | null = null;

  setInfo(group: ServerGroup): void {
    this.group = group;
    for (const label of this.lbTxt) label.text = nameOfGroup(group);
  }

  getList(): readonly Gateway[] {
    return this.group?.list ?? [];
  }

  getTag(): number {
    return this.group?.tag ?? 0;
  }

  set Checked(checked: boolean) {
    this.toggle.checked = checked;
  }

  isChecked(): boolean {
    return this.toggle.checked;
  }
}
