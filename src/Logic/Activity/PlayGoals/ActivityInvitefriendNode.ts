/*
 * Shows the invitation goals and the partners who count towards them. `refreshView` turns the
 * activity's record into goals for the list and passes the names on to `setInviteFriendsList`. A
 * record without invitation data gives an empty list and a count of 0.
 */
import type { Label, Node, Prefab, ScrollView } from "@/engine";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { tab } from "@/Table/table_gen";
import {
  ActivityCellType,
  type ActivityInvitefriendcell,
  type PlayGoal,
} from "./ActivityInvitefriendcell";

/** Rewards for holding out with many partners that an invitation brought. */
export class ActivityInvitefriendNode extends ActivityPage {
  m_list!: InfiniteList;
  goalCell!: Prefab<ActivityInvitefriendcell>;
  lbCount!: Label;
  names!: ScrollView & { readonly content: Node };
  nameLabel!: Prefab<Label>;

  protected readonly id = tab.LimitActivityID.LimitActivityID_InvitePve;

  private goals: readonly PlayGoal[] = [];

  override onLoad(): void {
    super.onLoad();
    // The list gets a function, not the array, because each refresh puts a new array in `goals`.
    this.m_list.InitRows(() => this.goals, this.goalCell);
  }

  protected refreshView(): void {
    const { awardStatus = [], InvitedPlayers = [] } = this.record.invitePveInfo ?? {};
    const kind = ActivityCellType.InvitedFriendCell;
    this.goals = awardStatus.map(({ cnt, bget: status }) => ({ kind, cnt, status }));
    this.m_list.Reload(true);
    this.setInviteFriendsList(InvitedPlayers);
  }

  setInviteFriendsList(players: readonly string[]): void {
    this.lbCount.text = players.length;
    // The labels are made anew each time; without this the old names would stay beside the new
    // ones.
    this.names.content.destroyAllChildren();
    // With no partners one label says so, while the count above still reads 0.
    for (const name of players.length > 0 ? players : ["无"]) {
      const label = this.nameLabel.instantiate();
      label.text = name;
      this.names.content.addChild(label.node);
    }
    this.names.scrollTo("left", 0);
  }
}
