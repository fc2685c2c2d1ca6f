import { Component, type Node, type Sprite } from "@/engine";
import { SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** The emblem of a grade, its number, and the stars that were won there. */
export class StarsNode extends Component {
  spine_back!: Node;
  spine_front!: Node;
  rankGrad_icon!: Sprite;
  rankGrad_lv!: Sprite;
  stars_node!: readonly Node[];
  /** What lights up in each of them. */
  stars_node_child!: readonly Sprite[];

  /** A grade, with the stars that a score has lit there; the light goes out below it. */
  showGrade(grade: number, score: number): void {
    const ladder = SeasonRankCommonFunc.getInstance();
    const row = tab.Data.RankGradeTableByGrade.getValue(grade);
    const start = ladder.getRankStartScoreToLevel(grade);
    const step = ladder.getRankScoreCfg(grade, Math.max(start, score));
    if (!row || !step) return;
    const { StarMaxNum, StarIconUrl } = step;
    const offset = StarMaxNum > 3 ? 0 : StarMaxNum > 1 ? 1 : 2;
    const lit = ladder.getRankStarsCnt(grade, score);
    this.setView(offset, lit, row.GradeIcon, row.GradeNumberIcon, StarIconUrl, score < start);
  }

  /** `offset`: how many places stay empty at either end. `gray`: the player isn't there yet. */
  setView(
    offset: number,
    lit: number,
    gradeIcon: string,
    gradeNumberIcon: string,
    starIcon: string,
    gray: boolean,
  ): void {
    const end = this.stars_node.length - offset;
    for (const [i, star] of this.stars_node.entries()) star.active = i >= offset && i < end;
    for (const [i, light] of this.stars_node_child.entries()) {
      light.node.active = i >= offset && i < offset + lit;
      if (light.node.active) setTexture(light, starIcon);
    }
    setTexture(this.rankGrad_icon, gradeIcon);
    setTexture(this.rankGrad_lv, gradeNumberIcon);
    this.spine_back.active = !gray;
    this.spine_front.active = !gray;
  }
}
