/*
 * Runs the season gift page: it orders the table rows and feeds them to a list of
 * ActSeasonGiftItem. The rows come from the table, while the controller tells which of them are
 * finished.
 */
import type { Prefab } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { tab } from "@/Table/table_gen";
import type { ActSeasonGiftItem } from "./ActSeasonGiftItem";

/** What the cups of a season bring: some for free, and more for money. */
export class ActSeasonGiftViewNode extends ActivityPage {
  listNode!: InfiniteList;
  rankPrefab!: Prefab<ActSeasonGiftItem>;

  protected readonly id = tab.LimitActivityID.LimitActivityID_SeasonGift;

  private rows: readonly tab.LimitActivitySeasonGiftTable[] = [];

  override onLoad(): void {
    super.onLoad();
    // The list gets a function, not the array, because refreshView replaces rows with a new array
    // before it reloads.
    this.listNode.InitRows(() => this.rows, this.rankPrefab);
  }

  protected override get endTime(): number {
    const { fightId } = Role.Instance.RoleData.rankData;
    // Without a table row for the current fight the end time is 0.
    return tab.Data.RankFightTableById.getValue(fightId)?.EndTime ?? 0;
  }

  protected refreshView(): void {
    const activities = ActivityController.getInstance();
    const isDone = (row: tab.LimitActivitySeasonGiftTable) => activities.seasonGiftIsReceived(row);
    const rows = tab.Data.LimitActivitySeasonGiftTable;
    // Finished gifts go last and both groups keep the table's order: with 1 finished, rows 1, 2, 3
    // become 2, 3, 1.
    this.rows = [...rows.filter((row) => !isDone(row)), ...rows.filter(isDone)];
    this.listNode.Reload(true);
  }
}
