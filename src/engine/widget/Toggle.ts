import { Component } from "../Component";
import type { Node } from "../Node";
import type { Touch } from "../touch/Touch";
import { Button } from "./Button";

/**
 * A button that keeps a mark. A tap sets or takes it away and then runs `onClick`;
 * setting it from code runs nothing.
 */
export class Toggle extends Button {
  /** Shows while the toggle is marked. */
  mark?: Node;
  /** Shows while it isn't. */
  blank?: Node;
  override greysOut = false;

  private _checked = false;

  get checked(): boolean {
    return this._checked;
  }
  set checked(value: boolean) {
    this.show(value);
    if (!value) return;
    for (const other of this.group?.toggles ?? []) if (other !== this) other.show(false);
  }

  override _arrange(): void {
    this.show(this._checked);
  }

  /** The nearest one above the toggle. */
  get group(): ToggleGroup | null {
    for (let node: Node | null = this.node; node; node = node.parent) {
      const group = node.get(ToggleGroup);
      if (group) return group;
    }
    return null;
  }

  protected override press(touch: Touch): void {
    this.checked = !this._checked || this.group !== null;
    super.press(touch);
  }

  private show(checked: boolean): void {
    this._checked = checked;
    if (this.mark) this.mark.active = checked;
    if (this.blank) this.blank.active = !checked;
  }
}

/** Of the toggles below its node one at most is marked, and a tap never takes that mark away. */
export class ToggleGroup extends Component {
  get toggles(): Toggle[] {
    return this.node.getAllBelow(Toggle).filter((toggle) => toggle.group === this);
  }
}
