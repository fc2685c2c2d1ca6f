/*
 * Holds what the result screens for two players on the same side have in common. onLoad decides
 * which buttons are there, and setFightEndData plays the outcome, lists the rewards and passes the
 * gains on to leaveToLobby. Subclasses add their own figures by overriding setFightEndData. They
 * have to call super first if they read what it leaves behind, as the boss's screen does with
 * lbl_nothing.
 */
import type { Button, Label, Node, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { getItemIconURL, showMainScene } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import type { FightRewardCell } from "./FightRewardCell";
import type { FightShowPlayerTeam } from "./FightShowPlayerTeam";
import { ignoreHaste } from "./ignoreHaste";
import { befriend, checkFriends, leaveToLobby, playOutcome } from "./results";

/** How a fight ended for two who fought side by side. */
export abstract class TeamFightEnd extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  playerNodeMine!: FightShowPlayerTeam;
  playerNodeOther!: FightShowPlayerTeam;
  rewardLayout!: Node;
  prefabReward!: Prefab<FightRewardCell>;
  /** Says that there is no reward. */
  lbl_nothing!: Label;
  /** Heads the rewards; spectators get none. */
  node_awardtxt!: Node;
  btn_add_friend!: Button;
  /** For the one whose fight was watched. */
  btn_left_add_friend!: Button;
  btn_closed!: Button;

  /**
   * False as well when there is no fight scene.
   */
  protected get isWatching(): boolean {
    return FightInstance?.isLookModel() ?? false;
  }

  override onLoad(): void {
    ignoreHaste(this);
    const isExperienced = Role.Instance.IsGuideFinished();
    this.btn_add_friend.node.active = isExperienced;
    // Befriending the player on the left makes sense only for a spectator; otherwise that is the
    // player in person.
    this.btn_left_add_friend.node.active = isExperienced && this.isWatching;
    this.node_awardtxt.active = !this.isWatching;
    const { myFightData, otherFightData } = FightMsgManager.Instance;
    checkFriends(
      this,
      [otherFightData, this.btn_add_friend.node],
      [myFightData, this.btn_left_add_friend.node],
    );
  }

  setFightEndData(end: proto.Msg_FightEnd): void {
    // Nobody has lost.
    playOutcome(true);
    this.showRewards(end.rewards);
    leaveToLobby(end.fightType, end.changeCup, end.addLighting);
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.PveParticipation);
  }

  /**
   * Adds cells without removing earlier ones, so filling the same screen twice would list the
   * rewards twice.
   */
  private showRewards(rewards: readonly proto.RewardSimpleInfo[]): void {
    for (const reward of rewards) {
      const { rewardId, rewardType, rewardCount } = reward;
      const { icon } = getItemIconURL(rewardId, rewardType);
      // A reward without an icon gets no cell at all.
      if (icon === "") continue;
      const cell = this.prefabReward.instantiate();
      this.rewardLayout.addChild(cell.node);
      cell.setIcon(icon);
      cell.setTxt(String(rewardCount));
      // Other kinds of reward show just their icon and count.
      if (rewardType === tab.RewardType.RewardType_ItemType) cell.setItemInfo(reward);
    }
    // Goes by the cells that were really added and not by the length of the message's list.
    this.lbl_nothing.node.active = this.rewardLayout.children.length === 0;
  }

  onAddFriend(): void {
    befriend(FightMsgManager.Instance.otherFightData);
  }

  /**
   * While watching, myFightData belongs to the player being watched.
   */
  onAddWatched(): void {
    befriend(FightMsgManager.Instance.myFightData);
  }

  onCloseClick(): void {
    showMainScene();
  }
}
