/*
 * Runs the event's window, which shows either its main page or the stage. Server data fills the
 * days, red dots and reward rows; a local message from a reward row starts a run for the chosen
 * day, and another from the stage ends it. A dialog then leads to the score report and back to the
 * main page. One tick a second drives both the countdown and the changes of the target's speed.
 * The window hides itself when the data is gone or the time is up.
 */
import {
  type Label,
  type Node,
  Prefab,
  preload,
  random,
  type ScrollView,
  type Toggle,
} from "@/engine";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { getServerUtcTime, openPopup, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { FlyKnifeAwardCell } from "./FlyKnifeAwardCell";
import type { FlyKnifeGiftCell } from "./FlyKnifeGiftCell";
import { type FlyKnifeStage, RunStatus } from "./FlyKnifeStage";
import { KnifeScores } from "./KnifeScores";

const CLAIMABLE = 1;
/** Degrees a frame. */
const BASE_SPEED = 2;
/** Seconds after which the target may change its speed, and how often it does. */
const CHANGE_AFTER = 3;
/**
 * The draw passes at 0.4 or below.
 */
const CHANCE = 0.4;
/** The strip of days counts as scrolled from here on. */
const SLACK = 10;

/** A week of knife throwing: a level a day with rewards for its best run, gifts and a ranking. */
export class FlyKnifeMain extends PopLayer {
  main!: Node;
  stage!: FlyKnifeStage;
  xl!: Node;
  lb!: Node;
  togStars!: Toggle;
  togGifts!: Toggle;
  giftList!: InfiniteList;
  giftPrefab!: Prefab<FlyKnifeGiftCell>;
  timeleft!: Label;
  days!: readonly Toggle[];
  reds!: readonly Node[];
  awards!: readonly FlyKnifeAwardCell[];
  scrollView!: ScrollView;
  left!: Node;
  right!: Node;

  /**
   * Counted from 1, so the day's entry in gateDataList is at curDay - 1.
   */
  private curDay = 1;
  /** Seconds counted towards the next change of speed. */
  private gap = 0;
  /**
   * The gift list is set up when its tab is first opened; until then refresh must leave it alone.
   */
  private isGiftListLoad = false;

  /**
   * Read anew on each use, so data that has been replaced or cleared meanwhile is noticed.
   */
  private get data(): proto.Msg_GetKnifeThrowingDataRsp | null {
    return FunctionDataManager.Instance.flyKnifeData;
  }

  override onLoad(): void {
    super.onLoad();
    this.stage.setTargetRotation(BASE_SPEED);
    this.scrollView.node.on("scroll-ended", () => this.showArrows(), this);
    this.left.active = false;
    this.onXLClick();
    this.showPage(this.main);
    this.refresh();
    FunctionDataManager.Instance.seeFlyKnife();
    const { LocalMsg_FLY_KNIFE_CHANGE, LocalMsg_FLY_KNIFE_START, LocalMsg_FLY_KNIFE_OVER } =
      LOCAL_MESSAGE;
    // These handlers are registered with this window as their owner, and the start and end of a
    // run reach it by no other way.
    Net.listenLoaclMessage(LocalMsg_FLY_KNIFE_CHANGE, this.refresh, this);
    Net.listenLoaclMessage(LocalMsg_FLY_KNIFE_START, this.onStartKnife, this);
    Net.listenLoaclMessage(LocalMsg_FLY_KNIFE_OVER, this.endPop, this);
    this.schedule(() => this.tick(), 1);
    // The only way out of a run, also when the line is cut by then.
    preload(Prefab, "prefab/ConfirmTips");
  }

  private showPage(page: Node): void {
    this.main.active = page === this.main;
    this.stage.node.active = page === this.stage.node;
  }

  /**
   * Also runs during a run, so the event can close the window over the stage.
   */
  private tick(): void {
    this.showTimeLeft();
    this.checkChangeSpeed();
  }

  // --- The main page ---

  private refresh(): void {
    // Missing data means there is nothing to show, so the window goes before any of it is read.
    if (!this.data) {
      this.hide();
      return;
    }
    this.showTimeLeft();
    this.showDay();
    // A day gets its dot if at least one of its stars can be claimed; a day without an entry gets
    // none.
    for (const [i, red] of this.reds.entries())
      red.active = this.data.gateDataList[i]?.awardStatus.includes(CLAIMABLE) ?? false;
    if (this.isGiftListLoad) this.giftList.Reload(true);
  }

  private showTimeLeft(): void {
    const seconds = (this.data?.closeUTC ?? 0) - getServerUtcTime();
    this.timeleft.text = timeText(seconds);
    if (seconds <= 0) this.hide();
  }

  private showDay(): void {
    const { gateDataList = [], curtDay = 0 } = this.data ?? {};
    // With curtDay 3, indexes 0 to 2 can be touched and the rest are grey.
    for (const [i, toggle] of this.days.entries()) {
      toggle.checked = i + 1 === this.curDay;
      toggle.interactable = i < curtDay;
      setNodeAllGray(toggle.node, i >= curtDay);
    }
    const level = tab.Data.FlyKnifeTableByID.getValue(this.curDay);
    const gate = gateDataList[this.curDay - 1];
    // Without a level or an entry for the day, the rows keep what they showed before.
    if (!level || !gate) return;
    for (const [i, award] of this.awards.entries())
      award.UpdateContent(level, i, gate.topScore, gate.awardStatus[i]);
  }

  onTouchDay(day: number): void {
    if (day === this.curDay) return;
    this.curDay = day;
    this.showDay();
  }

  private showArrows(): void {
    // The offset turns negative as the strip moves on. With a maxOffset of 300, the left arrow
    // shows from below -10, and the right one goes at -290.
    const { offset, maxOffset } = this.scrollView;
    this.left.active = offset.x < -SLACK;
    this.right.active = maxOffset.x + offset.x > SLACK;
  }

  onXLClick(): void {
    this.togStars.checked = true;
    this.xl.active = true;
    this.lb.active = false;
  }

  onGiftClick(): void {
    this.togGifts.checked = true;
    this.xl.active = false;
    this.lb.active = true;
    // Later visits just switch the tab; refresh reloads the rows when data changes.
    if (this.isGiftListLoad) return;
    this.isGiftListLoad = true;
    const { LimitActivityID_SpecialTraining: id } = tab.LimitActivityID;
    const gifts = tab.Data.LimitActivityTableByID.getValue(id)?.ActivityParam ?? [];
    this.giftList.InitRows(() => gifts, this.giftPrefab);
  }

  onClickRank(): void {
    openPopup("prefab/FlyKnifeRank");
  }

  // --- A run ---

  /** It begins at the speed at which the last one ended. */
  private onStartKnife(): void {
    // Gives each run its full three ticks before the first possible change.
    this.gap = 0;
    this.showPage(this.stage.node);
    this.stage.startGame(this.curDay);
  }

  private checkChangeSpeed(): void {
    // The count goes up only while a run is on, so the third tick is the first that may draw.
    if (this.stage.status !== RunStatus.Running || ++this.gap < CHANGE_AFTER) return;
    this.gap = 0;
    const level = tab.Data.FlyKnifeTableByID.getValue(this.curDay);
    if (!level || random() > CHANCE) return;
    // The second draw is made only for levels that can turn back; for others it already decides
    // the speed.
    const direction = level.CircleBack && random() <= 0.5 ? -1 : 1;
    // Rounding goes down, so backward speeds gain: with a CircleRandom of 4, a draw of 0.9 gives
    // 5.6 and so 5, while 0.2 backwards gives -2.8 and so -3.
    this.stage.setTargetRotation(
      Math.floor(direction * (BASE_SPEED + random() * level.CircleRandom)),
    );
  }

  private endPop(): void {
    const text = `游戏结束，一共命中${this.stage.knifeNodeArr.length}把飞刀。`;
    // Passed for both answers, so either one reports the score and leaves the stage.
    const close = () => this.onCloseKnife();
    ConfirmTips.show(text, close, close, true, true, false);
  }

  private onCloseKnife(): void {
    // The event may have ended over it.
    if (this.isClosing) return;
    // The knives stay in the array until the next start, so the score can still be read here.
    const score = this.stage.knifeNodeArr.length;
    KnifeScores.getInstance().report({ gateId: this.curDay, score });
    this.showPage(this.main);
  }
}

/** In the largest unit alone. */
function timeText(seconds: number): string {
  // 90000 seconds read as one day, 7199 as one hour, and less than a minute as 0 minutes.
  if (seconds <= 0) return "已过期";
  if (seconds >= 86400) return `${Math.floor(seconds / 86400)}天`;
  if (seconds >= 3600) return `${Math.floor(seconds / 3600)}小时`;
  return `${Math.floor(seconds / 60)}分钟`;
}
