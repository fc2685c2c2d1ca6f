/*
 * Keeps one account's medals and taken boxes, and works out from them which boxes can be opened.
 * The setters replace the data from the server's answers, and each ends by updating the red dot,
 * so the mark can't lag behind the lists. Nothing derived is stored: stateOf, firstDue and
 * rowReached calculate anew on every call.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { LEFT_BOXES_CUPS } from "../alliance.rules";
import { ladderProgress, medalSteps } from "./ladderProgress";

/** The boxes that medals open, and which of them the player has taken. */
export class MedalBoxes {
  static readonly getInstance = ofAccount(() => new MedalBoxes());

  receivedLeftRewardIds: readonly number[] = [];
  receivedRightRewardIds: readonly number[] = [];
  todayMedalAmount = 0;
  medalAmount = 0;

  setBoxInfo({
    receivedLeftRewardIds,
    receivedRightRewardIds,
    todayMedalAmount,
    medalAmount,
  }: proto.Msg_GetAllianceBoxInfoRsp): void {
    Object.assign(this, { receivedLeftRewardIds, receivedRightRewardIds });
    Object.assign(this, { todayMedalAmount, medalAmount });
    this.checkRed();
  }

  /**
   * Makes a new array instead of adding to the old one, which may still belong to the message it
   * came from.
   */
  addReceived(id: number, isLeft: boolean): void {
    if (isLeft) this.receivedLeftRewardIds = [...this.receivedLeftRewardIds, id];
    else this.receivedRightRewardIds = [...this.receivedRightRewardIds, id];
    this.checkRed();
  }

  setReceived(left: readonly number[], right: readonly number[]): void {
    this.receivedLeftRewardIds = left;
    this.receivedRightRewardIds = right;
    this.checkRed();
  }

  stateOf({ ID, Condition }: tab.AllianceBoxRewardTable, isLeft: boolean): ItemState {
    const received = isLeft ? this.receivedLeftRewardIds : this.receivedRightRewardIds;
    // Comes first, so a box once taken stays taken whatever the medals and cups are.
    if (received.includes(ID)) return ItemState.ALREADY_RECEIVE;
    // Only left boxes ask for cups as well. With 380 medals and a Condition of 300, a player below
    // that mark gets CAN_RECEIVE on the right but LOCK on the left.
    const hasCups = !isLeft || Role.Instance.RoleData.rankData.maxScore >= LEFT_BOXES_CUPS;
    return this.medalAmount >= Condition && hasCups ? ItemState.CAN_RECEIVE : ItemState.LOCK;
  }

  /** The place of the first row with something to take; -1 if there is none. */
  get firstDue(): number {
    return tab.Data.AllianceBoxRewardTable.findIndex((row) =>
      [true, false].some((isLeft) => this.stateOf(row, isLeft) === ItemState.CAN_RECEIVE),
    );
  }

  /** The row in which the player's medals end. */
  get rowReached(): number {
    const steps = medalSteps();
    // Gives -1 if no row reports the end.
    return steps.findIndex((_, row) => ladderProgress(this.medalAmount, steps, row).endsHere);
  }

  private checkRed(): void {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewAllianceInnerMsg, this.firstDue >= 0);
  }
}
