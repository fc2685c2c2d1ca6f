/*
 * Draws the player's standing in the season from the role's data and the reward ladder, and keeps
 * no state of its own. Loading draws everything once, and a local message repeats the same refresh
 * whenever cups or rewards have changed. The reward node is shared by two steps: one decides
 * whether it is visible and what it shows, the other where along the bar it stands. The season
 * page opens through one method, which another local message can call as well.
 */
import {
  type ClipPlayer,
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
} from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  checkHaveRewardCanReceive,
  SeasonRankCommonFunc,
} from "@/Logic/Common/SeasonRankCommonFunc";
import type { StarsNode } from "@/Logic/Season/StarsNode";
import { getItemIconURL, openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";

/** The player's place in the season: grade, cups, the way to the next grade, and the next reward. */
export class SeasonBar extends Component {
  node_rank_level_starsNode!: StarsNode;
  /** Explains the cups. Newcomers are led by the tutorial, which points close by. */
  help!: Node;
  /** The icon with the count: cups that were won land here. */
  cups!: Node;
  roleLvLb!: Label;
  lbl_next_grade!: Label;
  progress_season_reward!: ProgressBar;
  /** How far the player has been in this season. */
  spr_max_score_bar!: Node;

  /** What is to be won next. */
  node_rank_reward!: Node;
  spr_rank_reward_bubble!: ClipPlayer;
  spr_rank_reward_icon!: Sprite;
  /** In its place: the number of the next grade. */
  spr_special_reward_icon!: Node;
  lbl_special_rank_lv!: Label;
  /** What waits to be taken. */
  node_receive_reward!: Node;
  spr_receive_reward_icon!: Sprite;
  lbl_reward_cnt!: Label;

  override onLoad(): void {
    const { LocalMsg_RereshMainPageSeasonRewardState, LocalMsg_Pet_ShowSeasonPage } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_RereshMainPageSeasonRewardState, this.refresh, this);
    Net.listenLoaclMessage(LocalMsg_Pet_ShowSeasonPage, this.onClickOpenSeasonPage, this);
    this.refresh();
  }

  private refresh(): void {
    // Set on each refresh, so the help appears with the first refresh after the tutorial is
    // finished.
    this.help.active = Role.Instance.IsGuideFinished();
    this.refreshRankDisplay();
    this.setRankRewardIcon();
    this.setProgressBarPosition();
  }

  /**
   * Writes the grade, the cups and the distance to the next grade. With 120 cups in grade 1 and
   * grade 2 starting at 200, the label speaks of 80 missing cups.
   */
  refreshRankDisplay(): void {
    const { RoleCup, RoleGrade } = Role.Instance;
    this.roleLvLb.text = RoleCup;
    this.node_rank_level_starsNode.showGrade(RoleGrade, RoleCup);
    // The ladder answers -1 when there is no such grade; that, or a grade without a title, leads
    // to the words for the highest grade.
    const next = SeasonRankCommonFunc.getInstance().getRankStartScoreToLevel(RoleGrade + 1);
    const title = tab.Data.RankGradeTableByGrade.getValue(RoleGrade + 1)?.Title;
    this.lbl_next_grade.text =
      title && next !== -1 ? `距${title}还差${next - RoleCup}奖杯` : "已达最高段位";
  }

  /**
   * Shows either the node for rewards that are due or the one for what comes next, never both.
   */
  private setRankRewardIcon(): void {
    const ladder = SeasonRankCommonFunc.getInstance();
    const [isDue, , , count] = checkHaveRewardCanReceive();
    const [reward] = ladder.getRankRewardItemData();
    const icon = reward ? getItemIconURL(reward.itemID, reward.itemType).icon : "";
    this.node_receive_reward.active = isDue === 1;
    this.node_rank_reward.active = isDue === 0;
    // What follows fills only the node for the next reward, which is hidden while something is
    // due.
    if (isDue) {
      setTexture(this.spr_receive_reward_icon, icon);
      this.lbl_reward_cnt.text = count;
      return;
    }
    // The grade that was last announced to the player, which can lag behind the current one until
    // SeasonCheck has told the news.
    const shown = Role.Instance.getOldRankLevel();
    const best = ladder.getRankLevelToScore(Role.Instance.RoleData.rankData.maxScore);
    // An item ID of -1 stands for no real item. It is shown as a grade only while the announced
    // grade is below the best one of the season.
    const isGrade = reward?.itemID === -1 && shown < best;
    this.spr_special_reward_icon.active = isGrade;
    this.spr_rank_reward_icon.node.active = !isGrade;
    // With grade 1 announced the label reads 2. Otherwise an item without an icon hides the whole
    // node, so that no empty bubble is left.
    if (isGrade) this.lbl_special_rank_lv.text = shown + 1;
    else if (icon === "") this.node_rank_reward.active = false;
    else setTexture(this.spr_rank_reward_icon, icon);
  }

  /**
   * Turns cups into shares of the current grade's stretch, for the fill, the mark of the season's
   * best and the place of the next reward.
   */
  private setProgressBarPosition(): void {
    const ladder = SeasonRankCommonFunc.getInstance();
    const { RoleGrade: grade, RoleData } = Role.Instance;
    const { score, maxScore } = RoleData.rankData;
    const start = ladder.getRankStartScoreToLevel(grade);
    const end = ladder.getRankStartScoreToLevel(grade + 1);
    // Without a start or an end there is no stretch to divide by, so every share counts as full.
    const isTop = start === -1 || end === -1;
    // From 100 to 200 cups, 120 gives 0.2. A best of 260 would give 1.6 and is held at 1, and cups
    // below the start are held at 0, so nothing leaves the bar.
    const shareOf = (reached: number): number =>
      isTop ? 1 : Math.min(1, Math.max(0, (reached - start) / (end - start)));

    const bar = this.progress_season_reward;
    bar.progress = shareOf(score);
    this.spr_max_score_bar.width = shareOf(maxScore) * bar.length;

    const [isOpen] = checkHaveRewardCanReceive(true);
    if (isOpen) this.spr_rank_reward_bubble.play("timeboxbubblebreath01");
    const next = ladder.getNextRewardScore(grade);
    const hasGradeAhead = Role.Instance.getOldRankLevel() < ladder.getRankLevelToScore(maxScore);
    // The marker goes to the far end when a grade is to be won back, when the check above reports
    // a reward or when none is left. Otherwise it stands at its score: 150 between 100 and 200
    // gives 0.5.
    const place = hasGradeAhead || isOpen || next === -1 ? 1 : shareOf(next);
    // The bar's x is its middle, so a place of 0.5 adds nothing and a place of 1 adds half the
    // length.
    this.node_rank_reward.x = bar.node.x + (place - 0.5) * bar.length;
  }

  async onClickOpenSeasonPage(): Promise<void> {
    // Tested before the event is recorded, so that a press while the page is still closed isn't
    // counted as a visit.
    if (!Role.Instance.IsOpenSeasonPage()) return;
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickSeasonWindow);
    await openPopup("prefab/PointsReward", { showAction: false });
  }
}
