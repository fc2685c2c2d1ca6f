import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import type { WatchedRedDot } from "@/Logic/Common/redDots/RedDotType";
import { openPopup, type ScreenPath } from "@/Logic/Utils/GameUtils";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";

/** A line in the list of a column. */
export interface SideButtonOptions {
  readonly name: string;
  readonly screen: ScreenPath;
  /** How the screen opens: see `openPopup`. */
  readonly showAction?: boolean;
  /** What has to be open for the player. */
  readonly feature?: tab.OpenFunctionName;
  /** Nothing may be sold on some devices. */
  readonly forMoney?: boolean;
  readonly dots?: readonly WatchedRedDot[];
  /** With this event others ask for the screen. */
  readonly openedBy?: LOCAL_MESSAGE;
  /** A manager that shows and hides the button as it sees fit. */
  readonly shownBy?: (button: Node) => void;
}

/** What a button tells the column that it stands in. */
export interface Column {
  setRed(red: boolean): void;
  refresh(): void;
}

/** A button in a column of the home page: it opens a screen once its feature is open. */
export class SideButton extends Component {
  icon!: Node;
  title!: Label;
  /** Below the name: how much time is left, or how much is done. */
  note!: Label;
  dot!: RedDot;

  options: SideButtonOptions | null = null;
  column: Column | null = null;
  bar: ProgressBar | null = null;

  override onLoad(): void {
    this.showNote(false);
    const { dots = [], openedBy, shownBy } = this.options ?? {};
    this.dot.watch(...dots);
    if (openedBy !== undefined) Net.listenLoaclMessage(openedBy, () => this.press(), this);
    this.node.active = this.isAllowed() && !shownBy;
    shownBy?.(this.node);
  }

  override onEnable(): void {
    this.column?.refresh();
  }

  override onDisable(): void {
    this.column?.refresh();
  }

  /** Makes room for a note, or takes it back. */
  protected showNote(on: boolean): void {
    this.note.node.active = on;
    this.icon.setScale(on ? 0.84 : 1);
    this.icon.y = on ? 17 : 10;
    this.title.node.y = on ? -16 : -26;
  }

  protected isAllowed(): boolean {
    const { feature, forMoney } = this.options ?? {};
    return checkFunctionIsOpen(feature) && (!forMoney || checkRechargeInterfaceIsOpen());
  }

  press(): void {
    if (this.options) openPopup(this.options.screen, this.options);
  }
}

/** Tells the column of a dot that can't be seen while it is folded. */
export class ColumnDot extends Component {
  column: Column | null = null;

  override onEnable(): void {
    this.column?.setRed(true);
  }

  override onDisable(): void {
    this.column?.setRed(false);
  }
}
