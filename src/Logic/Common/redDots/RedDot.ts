import { Component } from "@/engine";
import { Net } from "@/Protocol/Net";
import { redDotEvents, type WatchedRedDot } from "./RedDotType";
import { ReddotManager } from "./ReddotManager";

/** Shows its node while any of the marks that it watches is on, or a screen wants it to. */
export class RedDot extends Component {
  private types: readonly WatchedRedDot[] = [];
  /** What screens say besides, by name. */
  private readonly flags = new Map<string, boolean>();

  watch(...types: WatchedRedDot[]): void {
    this.types = types;
    for (const type of types) Net.listenLoaclMessage(redDotEvents[type], this.refresh, this);
    this.refresh();
  }

  setFlag(name: string, on: boolean): void {
    this.flags.set(name, on);
    this.refresh();
  }

  get isFlagged(): boolean {
    return [...this.flags.values()].includes(true);
  }

  private refresh(): void {
    const marks = ReddotManager.getInstance();
    this.node.active = this.isFlagged || this.types.some((type) => marks.GetRedDotVisible(type));
  }
}
