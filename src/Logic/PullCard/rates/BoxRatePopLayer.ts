/*
 * Leafs through the grades and lists the boxes of the one shown. `onLoad` finds the last page and
 * starts at the player's own grade; `initData` draws the current grade, and `turn` calls it again
 * after each step. Rows are kept and used again, so a page with fewer boxes hides the surplus
 * rows.
 */
import type { Label, Node, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { BoxRateBoxGroup } from "./BoxRateBoxGroup";

const IN_A_ROW = 3;

/** The boxes that each grade of the ladder may win; a tap on one shows what is in it. */
export class BoxRatePopLayer extends PopLayer {
  btn_pre!: Node;
  btn_next!: Node;
  lbl_season_lv!: Label;
  lbl_normal_season_tip!: Node;
  lbl_high_season_tip!: Node;
  node_content!: Node;
  pfb_box_group!: Prefab<BoxRateBoxGroup>;

  private grade = 1;
  /** All grades from this one on share their boxes. */
  private topGrade = 1;
  private readonly rows: BoxRateBoxGroup[] = [];

  override onLoad(): void {
    const { RankFightType_Hight } = tab.RankFightType;
    // The first grade of this type is the last page. If the table has none, grade 1 is the only
    // page.
    const top = tab.Data.RankGradeTable.find(({ Type }) => Type === RankFightType_Hight);
    this.topGrade = top?.Grade ?? 1;
    const grade = gradeOfScore(Role.Instance.RoleData.rankData.score);
    // A grade of 0 starts on page 1, and one above the top starts on the top page.
    this.grade = Math.max(1, Math.min(grade, this.topGrade));
  }

  initData(): void {
    const { grade } = this;
    // The top page covers several grades, so it shows a caption in place of a number.
    const isTop = grade === this.topGrade;
    this.lbl_season_lv.text = grade;
    this.lbl_season_lv.node.active = !isTop;
    this.lbl_normal_season_tip.active = !isTop;
    this.lbl_high_season_tip.active = isTop;
    this.btn_pre.active = grade > 1;
    this.btn_next.active = !isTop;

    const boxes = tab.Data.RankGradeTableByGrade.getValue(grade)?.BoxIDList ?? [];
    // Five boxes fill row 0 with three and row 1 with two. A row 2 left from another page is then
    // hidden, as 6 isn't below 5.
    for (let first = 0; first < boxes.length; first += IN_A_ROW)
      this.rowAt(first / IN_A_ROW).initData(boxes.slice(first, first + IN_A_ROW), grade);
    for (const [i, row] of this.rows.entries()) row.node.active = i * IN_A_ROW < boxes.length;
  }

  onClickPre(): void {
    this.turn(-1);
  }

  onClickNext(): void {
    this.turn(1);
  }

  private turn(by: number): void {
    const grade = this.grade + by;
    // The arrows are hidden at both ends, but a call from elsewhere must not leave the range
    // either.
    if (grade < 1 || grade > this.topGrade) return;
    this.grade = grade;
    this.initData();
  }

  /**
   * Rows are asked for from 0 upwards without gaps, so a new one lands at just the index asked
   * for.
   */
  private rowAt(index: number): BoxRateBoxGroup {
    const made = this.rows[index];
    if (made) return made;
    const row = this.pfb_box_group.instantiate();
    this.node_content.addChild(row.node);
    this.rows.push(row);
    return row;
  }
}
