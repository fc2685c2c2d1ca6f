/*
 * Runs the popup of red envelopes: it hands the table's rows to the items, shows the log of wins
 * and counts down to midnight, when it closes itself. `setView` redraws items and log from
 * `redEnvelopeData`, at the start and after a change message. A log too long for the view scrolls
 * in a ring, with `lines` holding its nodes and `lowest` the one whose turn it is to leave.
 */
import type { Label, Node, Prefab } from "@/engine";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { getServerUtcTime, nextMidnight, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { loggedItem } from "./payouts.rules";
import type { RedEnvelopeItem } from "./RedEnvelopeItem";
import type { RedEnvelopeLogLine } from "./RedEnvelopeLogLine";

export const LINE_HEIGHT = 22;
/** As many lines as there is room for. */
export const LINES_IN_VIEW = 7;
const MOST_LINES = 20;
/** Just above the view: lines wait there. */
const WAITING = LINE_HEIGHT * (LINES_IN_VIEW + 0.5);
const SCROLL_TICK = 0.1;

/** Envelopes for money, each of which is opened ten times. */
export class RedEnvelope extends PopLayer {
  items!: readonly RedEnvelopeItem[];
  timeleft!: Label;
  /** The log, for many lines and for few. */
  content!: Node;
  content1!: Node;
  GetItem!: Prefab<RedEnvelopeLogLine>;
  noWins!: Label;

  private dayEnd = 0;
  private lines: Node[] = [];
  /** The line that leaves the view next. */
  private lowest = 0;

  private readonly tick = (): void => this.scroll();

  override onLoad(): void {
    // Taken once, so a page left open past midnight closes instead of starting on a new day.
    this.dayEnd = nextMidnight();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RedEnvelopeChange, this.onChange, this);
    this.schedule(() => this.timeFun(), 1);
    this.timeFun();
  }

  override start(): void {
    this.setView();
  }

  private onChange(): void {
    if (FunctionDataManager.Instance.redEnvelopeData) this.setView();
    else this.hide();
  }

  private setView(): void {
    for (const [i, row] of tab.Data.LimitActivityRedEnvelopeTable.entries())
      this.items[i]?.setView(row);
    this.updateLog();
  }

  private updateLog(): void {
    // Stops the ticks before the nodes they move are destroyed. They start again below only for a
    // log that scrolls.
    this.unschedule(this.tick);
    for (const content of [this.content, this.content1]) content.destroyAllChildren();
    const wins = FunctionDataManager.Instance.redEnvelopeData?.logList ?? [];
    this.noWins.node.active = wins.length === 0;
    const scrolls = wins.length > LINES_IN_VIEW;
    const item = tab.Data.ItemTableByID.getValue(loggedItem())?.Name ?? "";
    this.lowest = 0;
    this.lines = wins.slice(0, MOST_LINES).map(({ name, bonus }, i) => {
      const line = this.GetItem.instantiate();
      line.player.text = `${name} 获得 `;
      line.amount.text = `${bonus}${item}`;
      // The middles lie at 11, 33 and so on up to 143 for the seventh line; from the eighth on,
      // lines wait at 165.
      line.node.y = Math.min(LINE_HEIGHT * (i + 0.5), WAITING);
      (scrolls ? this.content : this.content1).addChild(line.node);
      return line.node;
    });
    if (scrolls) this.schedule(this.tick, SCROLL_TICK);
  }

  /** Lines sink through the view, and wait above it for their next turn. */
  private scroll(): void {
    const { lines } = this;
    // Moves the seven lines in view and the one entering. This needs at least eight lines: with
    // seven, the last index would wrap round and move the lowest line twice.
    for (let i = 0; i <= LINES_IN_VIEW; i++) {
      const line = lines[(this.lowest + i) % lines.length];
      if (line) line.y -= 1;
    }
    const lowest = lines[this.lowest];
    // A line that starts at 11 drops below -11 after 23 ticks, about 2.3 seconds, and goes back to
    // the top.
    if (!lowest || lowest.y >= -LINE_HEIGHT / 2) return;
    lowest.y = WAITING;
    this.lowest = (this.lowest + 1) % lines.length;
  }

  private timeFun(): void {
    const left = this.dayEnd - getServerUtcTime();
    setTimeTXT(this.timeleft, Math.max(left, 0));
    if (left <= 0) this.hide();
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_RedEnvelope);
  }
}
