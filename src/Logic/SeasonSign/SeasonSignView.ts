/*
 * Shows the calendar and keeps it up to date while it is open. A fresh calendar from the server
 * rebuilds all cells through `refresh`, whereas a claimed day only redraws the progress here, as
 * the cells listen for themselves. A timer renews the time left each second, and hiding the view
 * lets the lobby go on to its next pop-up.
 */
import type { Label, Node, Prefab, ProgressBar, Sprite } from "@/engine";
import { getServerUtcTime, setTexture, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { seasonSignMag } from "./SeasonSignDataManager";
import { type SeasonSignItem, SeasonSignItemType } from "./SeasonSignItem";

const BACKGROUND = "seasonsign/sjqd_bj";

/** The season's calendar, where each day's reward is claimed. */
export class SeasonSignView extends PopLayer {
  background!: Sprite;
  dayCell!: Prefab<SeasonSignItem>;
  days!: Node;
  stage!: SeasonSignItem;
  bar!: ProgressBar;
  progress!: Label;
  countdown!: Label;

  override onLoad(): void {
    const { LocalMsg_Season_Sign_Check_Common, LocalMsg_Season_Sign_Refresh_View } = LOCAL_MESSAGE;
    // A claimed stage isn't listened for, as it doesn't change the number of signed days.
    Net.listenLoaclMessage(LocalMsg_Season_Sign_Check_Common, this.showProgress, this);
    Net.listenLoaclMessage(LocalMsg_Season_Sign_Refresh_View, this.refresh, this);
    setTexture(this.background, BACKGROUND);
    this.qv_Load(BACKGROUND);
    // Lets the manager's `inview` tell whether the calendar is open.
    seasonSignMag.view = this;
  }

  override start(): void {
    this.refresh();
    this.schedule(this.countDown, 1);
    // Fills in the time at once instead of leaving it to the timer.
    this.countDown();
  }

  private refresh(): void {
    // It may stay open over midnight.
    seasonSignMag.setTodayShow();
    const { seasonSignData } = seasonSignMag;
    // The day is marked as shown even without data; the cells then come with the next refresh
    // event.
    if (!seasonSignData) return;
    // The day cells are made anew on each refresh, so the old ones must go first or the grid would
    // hold both sets.
    this.days.destroyAllChildren();
    this.stage.setInfo(seasonSignData.stageRewardInfo, SeasonSignItemType.stage);
    for (const [i, entry] of seasonSignData.rewardInfoList.entries()) {
      const cell = this.dayCell.instantiate();
      cell.setInfo(entry, SeasonSignItemType.common, i);
      this.days.addChild(cell.node);
    }
    this.showProgress();
  }

  private showProgress(): void {
    const { stageDay = 0 } = seasonSignMag.seasonSignData ?? {};
    const signed = seasonSignMag.getSignedDays();
    // Six signed days of ten read "6/10" and fill the bar to 0.6.
    this.progress.text = `${signed}/${stageDay}`;
    this.bar.progress = signed / stageDay;
  }

  private countDown(): void {
    // In seconds. Half a second past the end still shows 0; further past it, or without data, the
    // label is left as it is.
    const left = (seasonSignMag.seasonSignData?.overTime ?? 0) - getServerUtcTime();
    // The next calendar follows at once.
    if (left > -1) setTimeTXT(this.countdown, Math.max(left, 0));
  }

  /** The lobby's next pop-up waits for it. */
  override hideNotifyLocalMsg(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_After_SeasonSign);
  }
}
