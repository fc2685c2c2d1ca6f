/*
 * Sorts titles into five layouts and shows only the blocks that receive one. fill empties and
 * hides everything, then hands the titles to spread, whose callback makes a cell, puts it into the
 * group for its type and lets the caller's show fill it in. A callback can still come after a
 * newer fill has begun, so each one checks the number of its own.
 */
import { Component, type Node, type Prefab, spread } from "@/engine";
import { tab } from "@/Table/table_gen";
import type { TitleCell } from "./TitleCell";

const {
  RoleTitleType_LevelTypeTitle,
  RoleTitleType_HatchTypeTitle,
  RoleTitleType_TaoShaTypeTitle,
  RoleTitleType_ActivitiesTypeTitle,
} = tab.RoleTitleType;

/** Titles by what they are won for, each group in a block with a heading. */
export class TitleGroups extends Component {
  fight_layout!: Node;
  level_layout!: Node;
  fuhua_layout!: Node;
  taosha_layout!: Node;
  act_layout!: Node;
  titlecell!: Prefab<TitleCell>;

  /**
   * The number of the latest fill. If a second fill raises it from 1 to 2, callbacks that still
   * hold 1 add nothing to the new list.
   */
  private fillings = 0;

  /** In place of what is there. Blocks without a title hide. */
  fill(
    titles: readonly tab.TitleTable[],
    show: (cell: TitleCell, title: tab.TitleTable) => void,
  ): void {
    const { fight_layout, level_layout, fuhua_layout, taosha_layout, act_layout } = this;
    for (const group of [fight_layout, level_layout, fuhua_layout, taosha_layout, act_layout]) {
      group.destroyAllChildren();
      // Each block comes back with its first title, so one that gets none stays hidden.
      showBlock(group, false);
    }
    const filling = ++this.fillings;
    spread(this, titles, (title) => {
      // It began anew since.
      if (filling !== this.fillings) return;
      const group = this.groupOf(title);
      const cell = this.titlecell.instantiate();
      group.addChild(cell.node);
      show(cell, title);
      showBlock(group, true);
    });
  }

  private groupOf({ TitleType }: tab.TitleTable): Node {
    switch (TitleType) {
      case RoleTitleType_LevelTypeTitle:
        return this.level_layout;
      case RoleTitleType_HatchTypeTitle:
        return this.fuhua_layout;
      case RoleTitleType_TaoShaTypeTitle:
        return this.taosha_layout;
      case RoleTitleType_ActivitiesTypeTitle:
        return this.act_layout;
      default:
        // Seasons are won by fights, too.
        return this.fight_layout;
    }
  }
}

function showBlock(group: Node, visible: boolean): void {
  // The heading belongs to the layout's parent, so that is what has to be switched.
  if (group.parent) group.parent.active = visible;
}
