/*
 * Shows the rewards of one study stage at a time and lets the player leaf through the stages. All
 * that is shown follows from curStage: the table row, the picture, the base rewards and the card
 * pool. start picks the first stage and sets up the list; turn changes the stage and then redraws
 * both halves.
 */
import type { Label, Node, Prefab, Sprite } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { AllianceStudyManager } from "./AllianceStudyManager";
import { ITEMS_IN_A_ROW, type NewAllianceStudyStageCell } from "./NewAllianceStudyStageCell";

/** What each stage of the study brings. */
export class NewAllianceStudyStage extends PopLayer {
  /** The one to begin with; without it, that of the week before. */
  isShowStage = -1;

  lb_stage!: Label;
  spr_stage!: Sprite;
  btn_last!: Node;
  btn_next!: Node;
  /** What everybody gets besides a card. */
  base!: readonly SimpleItem[];
  list!: InfiniteList;
  cell!: Prefab<NewAllianceStudyStageCell>;

  private curStage = 1;

  /**
   * One less than the number of rows: a table of 10 rows gives stages 1 to 9.
   */
  private get highest(): number {
    return tab.Data.AllianceStudyLevelTable.length - 1;
  }

  /**
   * Looked up by level on each read, so it follows curStage by itself.
   */
  private get row(): tab.AllianceStudyLevelTable | undefined {
    return tab.Data.AllianceStudyLevelTableByLevel.getValue(this.curStage);
  }

  override start(): void {
    const { lastWeekPhaseId = 0 } = AllianceStudyManager.getInstance().commonData ?? {};
    // Any isShowStage from 0 up wins over last week's stage. With -1 and a last week of 6 it
    // begins at 6; with no data at all, 0 is raised to 1.
    this.curStage = this.within(this.isShowStage >= 0 ? this.isShowStage : lastWeekPhaseId);
    this.list.InitRows(
      () => inRows(this.pool(), ITEMS_IN_A_ROW).map((items) => ({ type: 0, items }) as const),
      this.cell,
    );
    this.showStage();
  }

  private within(stage: number): number {
    return Math.min(this.highest, Math.max(1, stage));
  }

  /**
   * Stages that share a lottery type show the same cards.
   */
  private pool(): tab.AllianceStudyAwardTable[] {
    const type = this.row?.StudyLotteryType;
    return tab.Data.AllianceStudyAwardTable.filter((card) => card.StudyLotteryType === type);
  }

  private showStage(): void {
    const { row, curStage } = this;
    this.lb_stage.text = `阶段${curStage}`;
    setTexture(this.spr_stage, row?.StudyRewardIcon);
    // Each arrow goes away at its end of the range, 1 or the highest.
    this.btn_last.active = curStage > 1;
    this.btn_next.active = curStage < this.highest;
    const rewards = row ? rewardsOf(row.RewardID, row.RewardCount, row.RewardType) : [];
    // Goes by the three items rather than the rewards: with two rewards the third item is hidden,
    // and a fourth reward would find no place.
    for (const [i, item] of this.base.entries()) {
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i]);
    }
  }

  /**
   * The stage must change first, since showStage and the list's rows both read it.
   */
  turn(by: 1 | -1): void {
    this.curStage = this.within(this.curStage + by);
    this.showStage();
    this.list.Reload();
  }
}
