/*
 * Shows a club reward as a list cell and claims it on a press. The base class asks its club for
 * status and day count, while the subclasses choose the club. Both ways of filling a cell set row
 * before calling show, which reads the reward and title from it; a press later relies on that row
 * and on the nodes that show switched.
 */
import type { Label, Node, ProgressBar } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { selectCardBySelf_Ex } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { ClubRewardStatus, type ClubRewards } from "./ClubRewards";
import type { ClubRow } from "./clubRows.rules";
import { gameclub } from "./GameClubManager";
import { QQgameclub } from "./QQGameClubManager";

const { hasGot, canGet, cannt } = ClubRewardStatus;
const { RewardType_SelectCardBySelf } = tab.RewardType;

/** A reward for days on which the player came. */
abstract class ClubItemNode extends InfiniteCell<ClubRow> {
  item!: SimpleItem;
  btnGet!: Node;
  canReceiveNode!: Node;
  spr_already_received!: Node;
  progressBar!: ProgressBar;
  lbprogress!: Label;
  lbtitle!: Label;

  /** Its day is 0 for the reward of the day. */
  protected row: ClubRow | null = null;
  protected abstract get club(): ClubRewards;

  /** The reward of the day. */
  setFirsetInfo(): void {
    const { daily } = this.club;
    if (!daily) return;
    // A copy, so the club's own row keeps its day; the 0 is what a press passes to claim.
    this.row = { ...daily, day: 0 };
    const status = this.club.getFirstVisterItemStatus();
    // Counts to one: 0/1 until the player has come today, then 1/1, whether the reward was taken
    // or not.
    this.show(status, status === cannt ? 0 : 1, 1);
  }

  UpdateContent(row: ClubRow): void {
    this.row = row;
    this.show(this.club.getListItemStatus(row.day), this.club.getCurDay(), row.day);
  }

  private show(status: ClubRewardStatus, days: number, needed: number): void {
    this.item.setView(this.row?.reward, false, tab.ItemQuality.ItemQuality_Golden);
    this.btnGet.active = status === canGet;
    this.canReceiveNode.active = status === canGet;
    this.spr_already_received.active = status === hasGot;
    // Only the bar is capped: with 9 days of 7 it is full, while the label reads 9/7.
    this.progressBar.progress = Math.min(1, days / needed);
    this.lbprogress.text = `${days}/${needed}`;
    this.lbtitle.text = this.row?.text ?? "";
  }

  onClickBtn(): void {
    // Only a reward already received stops here; one that is still out of reach goes on to claim.
    if (this.row && !this.spr_already_received.active) this.club.claim(this.row.day);
  }
}

export class GameClubItemNode extends ClubItemNode {
  protected get club(): ClubRewards {
    return gameclub;
  }
}

export class QQGameClubItemNode extends ClubItemNode {
  protected get club(): ClubRewards {
    return QQgameclub;
  }

  /**
   * While a reward of the player's choice can be got, a press opens the selection instead of
   * claiming. In any other state it takes the usual path.
   */
  override onClickBtn(): void {
    const isChoice = this.row?.reward.rewardType === RewardType_SelectCardBySelf;
    if (isChoice && this.btnGet.active) selectCardBySelf_Ex();
    else super.onClickBtn();
  }
}
