/*
 * Shows a badge while Role's double time is zero or more, checking once a second. The check ends
 * itself when the time is over, and the local message of a new season starts it again.
 */
import { Component, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { showDoubleScoreTips } from "@/Logic/Common/items/doubleScore";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Shows for as long as ranked fights bring double the score. */
export class DoubleSprNode extends Component {
  badge!: Node;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning, this.watch, this);
    this.watch();
  }

  private watch(): void {
    this.schedule(this.refresh, 1);
    // Has to follow schedule: refresh takes itself off the timer if the time is already over.
    this.refresh();
  }

  private readonly refresh = (): void => {
    this.badge.active = Role.Instance.getDoubleTime() >= 0;
    if (!this.badge.active) this.unschedule(this.refresh);
  };

  onClick(): void {
    showDoubleScoreTips(this.badge);
  }
}
