import { Component, type Label, type Node, type Toggle } from "@/engine";
import { setTitle } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** From the label that holds the badge to the badge's middle. */
export const BADGE_X = -49;

/** A title in a list, where players may choose it. */
export class TitleCell extends Component {
  titleName!: Label;
  selecttog!: Toggle;
  /** Tells that the title is worn for a season only. */
  spTime!: Node;

  private titleId = 0;

  setViewHas({ ID, TitleType }: tab.TitleTable, wornId: number, isOwned: boolean): void {
    this.titleId = ID;
    setTitle(this.titleName, ID, BADGE_X, !isOwned);
    this.selecttog.checked = ID === wornId;
    this.spTime.active = TitleType === tab.RoleTitleType.RoleTitleType_SeasonTypeTitle;
  }

  setToggleNodeVisible(visible: boolean): void {
    this.selecttog.node.active = visible;
  }

  onToggleClick(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TitleSelectClick, this.titleId);
  }
}
