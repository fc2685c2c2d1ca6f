import { type Button, type Node, type Prefab, type Sprite, whenDrawn } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { openPopup, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { claimStep } from "./claims";
import type { SeasonMaxQualifier } from "./SeasonMaxQualifier";
import { SeasonQulifierRewardInfo } from "./SeasonQulifierRewardInfo";
import type { SeasonRankInfoPanel } from "./SeasonRankInfoPanel";
import type { SeasonRankRewardInfo } from "./SeasonRankRewardInfo";

/** The step whose reward the tutorial has the player take. */
const GUIDE_SCORE = 30;

/** The road through all grades of the season with their rewards, and the player on it. */
export class SeasonPage extends PopLayer {
  override notCloseWhenClickEmpty = 1;
  /** It covers the screen. */
  override showGrayMas = false;

  header!: SeasonRankInfoPanel;
  list!: InfiniteList;
  /** Lies over the road until the player's place is there. */
  cover!: Sprite;
  arenaCell!: Prefab<SeasonRankRewardInfo>;
  qualifierCell!: Prefab<SeasonQulifierRewardInfo>;
  topCell!: Prefab<SeasonMaxQualifier>;
  /** Both lead back to the player. */
  btn_up!: Button;
  btn_down!: Button;
  /** Where the player's marker comes to rest. */
  node_fixed_center!: Node;
  /** The tutorial presses it. */
  node_guide!: Node;
  /** Leads to last season's best. */
  btn_hall!: Button;
  /** Some of them can still be liked today. */
  dot_likes!: Node;

  /** By row, the highest first. */
  private grades: readonly number[] = [];
  /** The row of the player's grade, or the next one below; behind the last if there is none. */
  private _current_cell_index = 0;
  /** The offset at which the player's place is in sight. */
  private _record_score_node_pos_y = 0;

  override onLoad(): void {
    const grade = Math.max(1, Role.Instance.RoleGrade);
    setTexture(this.cover, tab.Data.RankGradeTableByGrade.getValue(grade)?.BackDir);
    // By then the player's record is in order.
    Net.listen(
      Ptl.OpenRankRewardRsp,
      ({ fightId: endedSeason }) => {
        if (endedSeason) this.hide();
        else this.list.Reload(true);
      },
      this,
    );
    Net.listen(Ptl.BuyRankGiftRsp, () => this.list.Reload(true), this);
    Net.listen(Ptl.GetPvpRankListLikesInfoRsp, this.showLikes, this);
  }

  override start(): void {
    // The page is enough to make in one frame.
    this.scheduleOnce(this.openRoad);
    this.btn_up.node.active = false;
    this.btn_down.node.active = false;
    this.list.node.on("scrolling", this.offerWayBack, this);
    const hasRankings = checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_RankList);
    this.btn_hall.node.active = hasRankings;
    if (hasRankings) Net.keepUpToDate(() => Net.request(Ptl.GetPvpRankListLikesInfoReq), this);
  }

  private async openRoad(): Promise<void> {
    this.layRoad();
    this.findPlace();
    this.showPlayer(0);
    await whenDrawn();
    if (!this.valid) return;
    this.cover.node.active = false;
    this.node_guide.active = !Role.Instance.IsGuideFinished();
    this.placeGuide();
    // The tutorial waits for it.
    Net.pushLoaclMessage(LOCAL_MESSAGE.OpenSeasonPageLayer, this.node.name);
  }

  /** Grades that are done with stay away. Those that the player finishes here go the next time. */
  private layRoad(): void {
    this.grades = tab.Data.RankGradeTable.map(({ Grade }) => Grade)
      .filter((grade) => grade > 0 && !isFinished(grade))
      .reverse();
    const { length } = this.grades;
    const row = this.grades.findIndex((grade) => grade <= Role.Instance.RoleGrade);
    this._current_cell_index = row === -1 ? length : row;
    this.list.InitRows(
      () => this.grades,
      (grade) => this.cellFor(grade),
      Math.min(this._current_cell_index, length - 1),
    );
  }

  private cellFor(grade: number): Prefab<SeasonQulifierRewardInfo> {
    if (grade === tab.Data.RankGradeTable.length - 1) return this.topCell;
    return isArena(grade) ? this.arenaCell : this.qualifierCell;
  }

  // --- The player's place on the road ---

  /** In the middle of the screen, or as close to it as the road's ends allow. */
  private findPlace(): void {
    const { list } = this;
    const marker = list.findCellOfIdx(this._current_cell_index)?.GetScoreNode();
    const way = marker ? this.node_fixed_center.toWorld().y - marker.toWorld().y : 0;
    const isBelowAll = this._current_cell_index === this.grades.length;
    this._record_score_node_pos_y = isBelowAll
      ? list.getMaxScrollOffset().y
      : list.getScrollOffset().y + way;
  }

  showPlayer(seconds = 1): void {
    this.list.scrollToOffset({ y: this._record_score_node_pos_y }, seconds);
  }

  /** A newcomer's first reward is the first of their grade; the tutorial has them press this. */
  override lateUpdate(): void {
    if (this.node_guide.active) this.placeGuide();
  }

  private placeGuide(): void {
    const grade = this.list.findCellOfIdx(this._current_cell_index);
    const reward = grade instanceof SeasonQulifierRewardInfo ? grade.node_reward[0] : null;
    const place = reward && this.node_guide.parent?.toLocal(reward.node.toWorld());
    if (place) this.node_guide.position = place;
  }

  /** Once the player is more than two grades out of sight. */
  private offerWayBack(): void {
    const { list, _current_cell_index: own } = this;
    const isNear = [-2, -1, 0, 1, 2].some((away) => list.IsCellVisible(own + away));
    const isAbove = list.getScrollOffset().y < this._record_score_node_pos_y;
    this.btn_down.node.active = !isNear && isAbove;
    this.btn_up.node.active = !isNear && !isAbove;
  }

  // --- Buttons ---

  onClickGuide(): void {
    claimStep(GUIDE_SCORE);
  }

  private showLikes({ preTop3LikesRecord }: proto.Msg_GetPvpRankListLikesInfoRsp): void {
    this.dot_likes.active = preTop3LikesRecord.some(({ like }) => !like);
  }

  onClickHall(): void {
    openPopup("prefab/RankListLikePopLayer");
  }

  onClickDetail(): void {
    openPopup("prefab/SeasonPageDetailLayer", { showAction: false });
  }

  override hideNotifyLocalMsg(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RereshMainPageSeasonRewardState);
  }
}

const isArena = (grade: number): boolean =>
  grade <= SeasonRankCommonFunc.getInstance().getMaxSeasonRankLevel();

/** All that the grade gives was taken. The upper grades always have something left to show. */
function isFinished(grade: number): boolean {
  const ofGrade = SeasonRankCommonFunc.getInstance().getScoreRewardData().get(grade);
  if (!isArena(grade) || ofGrade?.isAlreadyReceived === false) return false;
  const { gotSocreRewardId } = Role.Instance.RoleData.rankData;
  return tab.Data.RankScoreRewardTable.every(
    ({ FightNum, RewardCount1, Score }) =>
      FightNum !== grade || RewardCount1 === 0 || gotSocreRewardId.includes(Score),
  );
}
