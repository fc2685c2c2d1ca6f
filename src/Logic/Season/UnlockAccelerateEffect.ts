/*
 * Works out how much longer the speed-up lasts than the client last knew, and plays that gain as
 * an animation. initData takes the old end from Role, computes the gain and stores the new end, so
 * that the next opening measures from there. play then runs the box animation, and its completion
 * starts countUp.
 */
import { type Button, fadeTo, type Label, runAction, type Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const HOUR = 3600;

/** The server's clock goes on while the pop-up opens. */
const MARGIN = 10;

/** Celebrates that boxes open faster for longer, and counts the time up. */
export class UnlockAccelerateEffect extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  lbl_accelerate_time!: Label;
  /** Shows over the animation and fades. */
  lbl_addtime!: Label;
  lbl_cutdown_time!: Label;
  btn_closed!: Button;
  node_spine!: Skeleton;

  private secondsBefore = 0;
  private gain = 0;

  override start(): void {
    Net.request(Ptl.GetRankPackageInfoReq);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshBoxSpeedUpTimeLeft);
  }

  /** 0 shows what the player's grade grants, anything else how much was gained. */
  initData(mode: number): void {
    const { score, buffEndUTC } = Role.Instance.RoleData.rankData;
    const grade = SeasonRankCommonFunc.getInstance().getRankLevelToScore(score);
    const row = tab.Data.RankGradeTableByGrade.getValue(grade);
    if (mode === 0 && !row) return;

    const knownEnd = Role.Instance.getOldBufferEndUTC();
    const now = getServerUtcTime();
    this.secondsBefore = Math.max(0, knownEnd - now);
    // Only time beyond the old end counts, or beyond now if that end has passed. If a two-hour
    // buff was granted 3 seconds ago, 7197 seconds are left, which would round down to 1 hour; the
    // margin makes it 7207 and so 2.
    this.gain = buffEndUTC - Math.max(knownEnd, now) + MARGIN;
    const granted = mode === 0 ? (row?.BuffItem ?? 0) : this.gain;
    const hours = Math.max(0, Math.floor(granted / HOUR));
    const text = `${hours}${tab.Data.GetKeyValue_ConfigTable().HourTip}`;
    this.lbl_accelerate_time.text = text;
    this.lbl_addtime.text = text;
    setTimeTXT(this.lbl_cutdown_time, this.secondsBefore);
    // Must come after knownEnd was read above, or the gain would come out as nothing. A grade that
    // grants less than an hour leaves the old end in place.
    if (mode !== 0 || hours > 0) Role.Instance.setOldBufferEndUTC(buffEndUTC);
    this.play(hours);
  }

  /**
   * The close button comes back after a second, whether or not the animation is done.
   */
  private play(hours: number): void {
    this.btn_closed.node.active = false;
    this.scheduleOnce(() => {
      this.btn_closed.node.active = true;
    }, 1);
    this.scheduleOnce(() => runAction(this.lbl_addtime.node, fadeTo(0.33, 0)), 2);
    this.node_spine.whenCompleted = () => {
      // Cleared before the looping animation starts, so that its completions can't start the count
      // again.
      this.node_spine.whenCompleted = null;
      this.node_spine.play("idle1_2", true);
      this.lbl_addtime.node.active = false;
      this.countUp(hours);
    };
    this.node_spine.play("idle1");
  }

  /** An hour at a time, up to what the player has now. */
  private countUp(hours: number): void {
    let left = hours;
    // With 2 hours, 3600 seconds before and a gain of 7210, the label goes through 3610, 7210 and
    // 10810. The full time is reached when left is 0.
    const step = () => {
      setTimeTXT(this.lbl_cutdown_time, this.secondsBefore + this.gain - HOUR * left);
      left -= 1;
    };
    this.schedule(step, 0.01, hours, 0);
  }
}
