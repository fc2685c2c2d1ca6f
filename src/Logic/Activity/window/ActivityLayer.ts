/*
 * Runs the window of timed activities: `hasTab` decides which of them get a tab at the start and
 * on updates, and a tab's page is loaded when it is first chosen. `setView` picks the tab to begin
 * with, `select` marks it and notes its page's path in `chosen`, and `showChosen` and `load` let
 * only the page of that path be active. Tabs are added while the window is open, and none is
 * removed here.
 */
import type { Node, Prefab, ScrollView } from "@/engine";
import { ActivityController, ActivityID2OpenFunctionID } from "@/Logic/Activity/ActivityController";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface/gates";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { LoadNode } from "@/Logic/Utils/GameUtils/resources";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { ActivityToggle } from "./ActivityToggle";

const {
  LimitActivityID_GrowFund,
  LimitActivityID_MonthAndWeekCard,
  LimitActivityID_UnpackRebate,
  LimitActivityID_LegendGame,
  LimitActivityID_CumulativeRecharge,
} = tab.LimitActivityID;

/** They have no page of their own. */
const ELSEWHERE = [LimitActivityID_MonthAndWeekCard, LimitActivityID_UnpackRebate];
/** The window never begins with them. */
const NEVER_FIRST = [LimitActivityID_LegendGame, LimitActivityID_CumulativeRecharge];

/** All timed activities, one page of them at a time. */
export class ActivityLayer extends PopLayer {
  topScroll!: ScrollView & { readonly content: Node };
  content!: Node;
  left!: Node;
  right!: Node;
  actToggle!: Prefab<ActivityToggle>;

  private readonly tabs = new Map<tab.LimitActivityID, ActivityToggle>();
  /** By path; null while one is under way. */
  private readonly pages = new Map<string, Node | null>();
  /**
   * The path of a page rather than an id, so activities with the same `ActPrefab` share one page.
   */
  private chosen = "";

  override onLoad(): void {
    const { Activity_CloseLayer, Activity_NewActivityOpen, LocalMsg_Activity_Update } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(Activity_CloseLayer, () => this.hide(), this);
    Net.listenLoaclMessage(Activity_NewActivityOpen, this.createToggle, this);
    Net.listenLoaclMessage(LocalMsg_Activity_Update, this.addTabs, this);
    this.topScroll.node.on("scroll-ended", this.onScroll, this);
    this.node.on("capture:touch-start", () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
    });
  }

  override start(): void {
    this.setView();
  }

  private setView(): void {
    const activities = ActivityController.getInstance();
    const wanted = activities.firstID;
    // Cleared once read, so that the next opening doesn't land on the same activity again.
    activities.firstID = 0;
    const shown = this.addTabs();
    // With the legend game and then the grow fund in `shown`, this gives the grow fund; with the
    // legend game alone, `shown[0]` lets it in after all. A wanted id wins even if it is in
    // `NEVER_FIRST`, but gives way to `first` when it has no tab.
    const first = shown.find((id) => !NEVER_FIRST.includes(id)) ?? shown[0];
    const id = shown.find((one) => one === wanted) ?? first;
    if (id === undefined) return;
    this.select(id);
    // Put off because the tabs were added in this same call and the position of one is read here.
    // A centred tab 112 wide at x 176 gives 120, its left edge.
    this.scheduleOnce(() => {
      const toggle = this.tabs.get(id)?.node;
      if (toggle) this.topScroll.scrollTo({ x: toggle.x - toggle.width / 2 }, 0);
      this.onScroll();
    });
  }

  /** Answers which activities have one. */
  private addTabs(): tab.LimitActivityID[] {
    const activities = ActivityController.getInstance().getActivityData();
    const shown = [...activities.values()].filter(hasTab).map(({ ID }) => ID);
    // Repeated calls add only new tabs, as `createToggle` skips an id that has one.
    for (const id of shown) this.createToggle(id);
    return shown;
  }

  createToggle(id: tab.LimitActivityID): void {
    if (this.tabs.has(id) || !tab.Data.LimitActivityTableByID.getValue(id)?.ActPrefab) return;
    const toggle = this.actToggle.instantiate();
    toggle.node.name = `toggle_${id}`;
    this.topScroll.content.addChild(toggle.node);
    toggle.setView(id, (chosen) => this.select(chosen));
    this.tabs.set(id, toggle);
  }

  /** Each page is made once, and stays. */
  select(id: tab.LimitActivityID): void {
    const path = tab.Data.LimitActivityTableByID.getValue(id)?.ActPrefab;
    if (!path) return;
    // Must change before the calls below, since `showChosen` and `load` compare paths with it.
    this.chosen = path;
    for (const [other, toggle] of this.tabs) toggle.setSelected(other === id);
    this.showChosen();
    if (!this.pages.has(path)) this.load(path);
  }

  private async load(path: string): Promise<void> {
    // Set before the first `await`, so that another tap during the load finds the path in the map
    // and doesn't load the page twice.
    this.pages.set(path, null);
    const page = await LoadNode(path);
    // The window may have been destroyed while the page was loading.
    if (!this.node.valid) return;
    if (!page) {
      // The next tap tries again.
      this.pages.delete(path);
      return;
    }
    this.pages.set(path, page);
    // The player may have gone on to another tab.
    page.active = path === this.chosen;
    // Joins the tree only after `active` is set, so a page whose tab was left meanwhile isn't
    // enabled for a moment.
    this.content.addChild(page);
  }

  private showChosen(): void {
    for (const [path, page] of this.pages) if (page) page.active = path === this.chosen;
  }

  /** The arrows tell that there are more on that side. */
  private onScroll(): void {
    // The offset falls from 0 to `-maxOffset.x`, with one unit of tolerance at both ends. For a
    // maximum of 300, an offset of 0 shows the right arrow, -120 both, and -300 the left one.
    const { offset, maxOffset } = this.topScroll;
    this.left.active = offset.x < -1;
    this.right.active = maxOffset.x + offset.x > 1;
  }

  back(): void {
    this.hide();
  }
}

/**
 * An end time of 0 means no tab, a negative one no end, and a positive one must still lie ahead of
 * the server's time.
 */
function hasTab({ ID: id, endTimeUTC, ...parts }: proto.ActivityInfo): boolean {
  const ID: tab.LimitActivityID = id;
  if (ELSEWHERE.includes(ID) || endTimeUTC === 0) return false;
  if (endTimeUTC > 0 && endTimeUTC <= getServerUtcTime()) return false;
  if (!tab.Data.LimitActivityTableByID.getValue(ID)?.ActPrefab) return false;
  if (ID === LimitActivityID_GrowFund && ActivityController.getInstance().IsGrowFundGetAll())
    return false;
  // For this activity and the next its own data decides, and the function's gate at the end isn't
  // asked.
  if (ID === LimitActivityID_LegendGame) return parts.LegendGame !== null;
  if (ID === LimitActivityID_CumulativeRecharge) return parts.CumulativeRecharge !== null;
  return checkFunctionIsOpen(ActivityID2OpenFunctionID[ID]);
}
