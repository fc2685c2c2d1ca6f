/*
 * Compares the player's grade with the last arena grade once, on loading, and fills either the way
 * to the next grade or the season's name and countdown. Only the countdown is renewed afterwards;
 * a changed score shows when the panel is loaded again.
 */
import { Component, type Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getCutDownTimesString, SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** Above the season road: what the player is after, and in the upper grades the season's end. */
export class SeasonRankInfoPanel extends Component {
  /** Only one of the two shows. */
  lbl_next_grade!: Label;
  lbl_season_name!: Label;
  lbl_countdown!: Label;

  override onLoad(): void {
    const ladder = SeasonRankCommonFunc.getInstance();
    const { RoleGrade, RoleCup, RoleData } = Role.Instance;
    const lastArena = ladder.getMaxSeasonRankLevel();
    const isArena = RoleGrade <= lastArena;
    this.lbl_next_grade.node.active = isArena;
    this.lbl_season_name.node.active = !isArena;
    this.lbl_countdown.node.active = !isArena;
    if (isArena) {
      const title = tab.Data.RankGradeTableByGrade.getValue(RoleGrade + 1)?.Title;
      // After the last arena grade come the ranked seasons, so there the aim is to unlock them and
      // no title is named.
      const aim = RoleGrade < lastArena ? `距离${title}` : "距离解锁赛季排位";
      // With 5 trophies and a next grade that starts at 10, this gives 5.
      const missing = ladder.getRankStartScoreToLevel(RoleGrade + 1) - RoleCup;
      this.lbl_next_grade.text = `${aim}还差${missing}奖杯`;
      return;
    }
    const season = tab.Data.RankFightTableById.getValue(RoleData.rankData.fightId);
    // Without a row for the season no timer is started either.
    if (!season) return;
    this.lbl_season_name.text = season.Name;
    const count = () => {
      this.lbl_countdown.text = getCutDownTimesString(season.EndTime - getServerUtcTime());
    };
    // Fills the label at once instead of leaving it to the first tick.
    count();
    this.schedule(count, 1);
  }
}
