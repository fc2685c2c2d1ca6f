/*
 * Draws one of the lobby's places for boxes and reacts to taps on it. `setView` gets the box
 * together with the positions of the reserved and the unlocking one, because what a place offers
 * depends on its neighbours too. From these it switches the parts for each state, the bubble and
 * the advert's mark, and it runs a countdown while its own box unlocks. A tap opens a finished box
 * directly and shows the details of any other.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GuideController } from "@/Logic/Guide/GuideController";
import { getArenaName, openPopup, setTexture, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { diamondsFor } from "./box.rules";
import { type BoxView, countDown, opensForAdvert, waitFor } from "./rankBoxes";

const { Lock, Reserve, Unlocking, Unlocked } = proto.RankBoxData.BoxState;

/** One place for a box: empty, or with a box that waits, unlocks or can be opened. */
export class timeboxsnode extends Component {
  /** A box that waits. */
  itemnode!: Node;
  itemBackground!: Node;
  boxicon!: Sprite;
  fromname!: Label;
  lockedtime!: Label;
  /** This box is the next to be unlocked. */
  yuyuezhongnode!: Node;
  /** Another box is the next to be unlocked. */
  lockednode!: Node;

  unlockingnode!: Node;
  boxicon_copy!: Sprite;
  timeleft!: Label;
  cost!: Label;

  unlocksuccess!: Node;
  successicon!: Sprite;

  /** Calls the player. */
  bubblenode!: Node;
  bubble_unlocktxt!: Node;
  bubble_nextunlocktxt!: Node;
  /** An advert opens it at once. */
  adflag!: Node;

  private view: BoxView | null = null;

  setView(...view: BoxView): void {
    this.view = view;
    // Ends the countdown of the view before, which would otherwise keep writing its own time here.
    this.unscheduleAll();
    const [position, box, reserved = -1, unlocking = -1] = view;
    // False for each state if the place is empty, so an empty place shows none of the parts below.
    const isIn = (...states: proto.RankBoxData.BoxState[]) =>
      box.boxId > 0 && states.includes(box.state);

    this.itemnode.active = isIn(Lock, Reserve);
    this.unlockingnode.active = isIn(Unlocking);
    this.unlocksuccess.active = isIn(Unlocked);
    this.yuyuezhongnode.active = isIn(Reserve);
    this.lockednode.active = isIn(Lock) && reserved >= 0;
    this.itemBackground.active = !this.lockednode.active;

    const canUnlock = unlocking < 0;
    // Reserving makes sense only while another box unlocks and nobody is next yet. With box 1
    // unlocking and none reserved, a locked box 2 calls a player who has the pass; without the
    // pass its bubble stays hidden.
    const canReserve = !canUnlock && reserved < 0 && unlocking !== position;
    this.bubblenode.active =
      isIn(Lock, Reserve) && (canUnlock || (canReserve && Role.Instance.evilData));
    this.bubble_unlocktxt.active = canUnlock;
    this.bubble_nextunlocktxt.active = canReserve;

    const row = tab.Data.BoxTableByBoxID.getValue(box.boxId);
    // For a box that waits, the whole duration counts. One of 10800 seconds is too long for an
    // advert, but the speed-up halves it to 5400, which is just short enough.
    this.adflag.active = isIn(Lock, Reserve) && !!row && opensForAdvert(waitFor(box, row));
    if (row) this.showBox(box, row);
    // Must come after the line that sets `adflag`: that one hides the mark on an unlocking box,
    // and `countDown` calls `showRest` at once, which sets it by the time left.
    if (isIn(Unlocking)) countDown(this, box, this.showRest, this.showClosed);
  }

  private showBox(box: proto.RankBoxData, row: tab.BoxTable): void {
    // Each state has its own icon node, so all three get the picture, though at most one of them
    // is visible.
    for (const icon of [this.boxicon, this.boxicon_copy, this.successicon])
      setTexture(icon, row.ItemIcon);
    this.fromname.text = getArenaName(box.rankLevel);
    setTimeTXT(this.lockedtime, waitFor(box, row));
  }

  private readonly showRest = (seconds: number): void => {
    setTimeTXT(this.timeleft, seconds);
    this.cost.text = diamondsFor(seconds);
    this.adflag.active = opensForAdvert(seconds);
  };

  /**
   * The box looks like a waiting one until the next list brings its new state and `setView` draws
   * it as finished.
   */
  private readonly showClosed = (): void => {
    this.unlockingnode.active = false;
    this.itemnode.active = true;
    this.adflag.active = false;
  };

  async onClick(): Promise<void> {
    if (!this.view) return;
    const [boxPosIndex, { boxId, state }] = this.view;
    if (boxId <= 0) return;
    if (state === Unlocked) {
      Net.requestOnce(Ptl.OpenRankBoxReq, { boxPosIndex });
      return;
    }
    const detail = await openPopup("prefab/timeboxdetail");
    // Reads the field again after the wait, so the pop-up starts with the newest list, even if one
    // came in while it was loading.
    detail?.setView(...this.view);
  }

  /**
   * During the guide only the bubble is deaf; `onClick` itself has no such check.
   */
  onBubbleClick(): void {
    if (!GuideController.isGuiding()) this.onClick();
  }
}
