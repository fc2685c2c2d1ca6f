/*
 * Lists the day's tasks from the manager's data and counts down to midnight. It sends no request
 * itself: local messages tell when the data has changed, and refresh then sorts and reloads. Once
 * the day is over the popup closes.
 */
import type { Label, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { getServerUtcTime, nextMidnight, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceStudyManager, StudyState } from "./AllianceStudyManager";
import type { NewAllianceStudyTaskCell } from "./NewAllianceStudyTaskCell";

/** The day's tasks, which bring materials for the study. */
export class NewAllianceStudyTask extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<NewAllianceStudyTaskCell>;
  lb_time!: Label;

  private tasks: proto.AllianceStudyTask[] = [];
  /**
   * Fixed when the popup loads, so the countdown runs out at that midnight and does not jump to
   * the next.
   */
  private dayEnd = 0;

  override onLoad(): void {
    this.dayEnd = nextMidnight();
    const {
      LocalMsg_InitAllianceStudy,
      LocalMsg_UpdateAllianceStudy,
      LocalMsg_UpdateAllianceStudyTaskAward,
    } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_InitAllianceStudy, this.refresh, this);
    Net.listenLoaclMessage(LocalMsg_UpdateAllianceStudy, this.refresh, this);
    Net.listenLoaclMessage(LocalMsg_UpdateAllianceStudyTaskAward, this.refresh, this);
    // The first tick comes after a second, hence the direct call below that fills the label at
    // once.
    this.schedule(this.showTime, 1);
    this.showTime();
  }

  /**
   * Sorts first, so that the list's first rows are already in order.
   */
  override start(): void {
    this.sort();
    this.list.InitRows(() => this.tasks, this.cell);
  }

  private refresh(): void {
    this.sort();
    this.list.Reload(true);
  }

  /** What can be claimed comes first, what was claimed last. */
  private sort(): void {
    // This is the manager's own array, not a copy, so the sort below reorders it there as well.
    // Without role data the list is empty.
    this.tasks = AllianceStudyManager.getInstance().roleData?.todayTaskList ?? [];
    // Claimable tasks count as -1 and so go ahead of the others, which rank by their state's
    // number.
    const order = ({ state }: proto.AllianceStudyTask) =>
      state === StudyState.claimable ? -1 : state;
    this.tasks.sort((one, other) => order(one) - order(other));
  }

  private showTime(): void {
    const left = this.dayEnd - getServerUtcTime();
    // At exactly 0 the popup already closes.
    if (left > 0) setTimeTXT(this.lb_time, left);
    else this.hide();
  }
}
