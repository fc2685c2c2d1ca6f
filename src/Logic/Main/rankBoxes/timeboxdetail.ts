/*
 * Shows what a box holds, how long it still takes and which ways there are to open it sooner.
 * Whoever opens the pop-up must call `setView`, which draws everything from one `BoxView` and
 * starts a countdown if the box is unlocking. Each new list from the server passes through
 * `onBoxes`, which draws the view again or closes the pop-up. The buttons only send requests or
 * open other pop-ups; what comes of them arrives with a later list.
 */
import type { Label, Node, Skeleton } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { fillQualityRows, rangeText } from "@/Logic/Common/items/boxContents";
import {
  getArenaName,
  getCountText,
  openPopup,
  ShowTips,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { diamondsFor } from "./box.rules";
import {
  type BoxView,
  countDown,
  isSpedUp,
  opensForAdvert,
  secondsOfSpeedUp,
  showPrice,
  viewOf,
  waitFor,
} from "./rankBoxes";

const { Lock, Reserve, Unlocking } = proto.RankBoxData.BoxState;
const { ORB_Diamond, ORB_AD } = proto.OpenRankBoxType;
const { AdvertPosType_AccelerateOpenBox } = tab.AdvertPosType;

/** What is in a box that can't be opened yet, and the ways to get there. */
export class timeboxdetail extends PopLayer {
  boxspine!: Skeleton;
  boxname!: Label;
  fromname!: Label;
  goldnumber!: Label;
  /** By quality. */
  quecardnode!: readonly Node[];
  quecardnode_number!: readonly Label[];
  timeleft!: Label;

  openunlock!: Node;
  openunlockspeednode!: Node;
  speedtime!: Label;

  opennowbtn!: Node;
  opennowbtn_costnode!: Node;
  cost!: Label;
  opennowbtn_opentxt!: Node;

  /** At once for an advert. */
  freenode!: Node;
  nextopenbtn!: Node;
  /** Praises the season pass. */
  emotongxingnode!: Node;

  /**
   * Null until the first `setView`; lists that arrive before then are ignored.
   */
  private view: BoxView | null = null;
  /**
   * What `showWait` showed last, in diamonds; `OpenNowClick` compares it with what the player has.
   */
  private price = 0;

  override onLoad(): void {
    Net.listen(Ptl.GetRankPackageInfoRsp, this.onBoxes, this);
    // The pass decides between the button for reserving and the offer of the pass, so the same
    // view is drawn again once it is bought.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_OnBuyEvilPass,
      () => this.view && this.setView(...this.view),
      this,
    );
  }

  /** Once the box itself has changed, there is nothing left to see. */
  private onBoxes({ rankBoxList }: proto.Msg_GetRankPackageInfoRsp): void {
    if (!this.view) return;
    const [position, before] = this.view;
    // A position that the list no longer has gives an undefined id and state, which differ from
    // the old ones and close the pop-up.
    const { boxId, state } = rankBoxList[position] ?? {};
    if (boxId === before.boxId && state === before.state)
      this.setView(...viewOf(position, rankBoxList));
    else this.hide();
  }

  setView(...view: BoxView): void {
    this.view = view;
    // Each list leads here again. Without this the countdown of the view before would go on beside
    // the new one.
    this.unscheduleAll();
    const [position, box, , unlocking = -1] = view;
    const row = tab.Data.BoxTableByBoxID.getValue(box.boxId);
    if (!row) return;
    this.boxspine.play(row.BoxSpineActionName);
    this.boxname.text = row.BoxName;
    this.fromname.text = getArenaName(box.rankLevel);
    this.goldnumber.text = getCountText(rangeText(row.GoldCount, row.GoldMaxCount));
    fillQualityRows(this.quecardnode, this.quecardnode_number, row);

    const { evilData: hasPass } = Role.Instance;
    // Only one box unlocks at a time. If none does, a locked box can start. If box 1 unlocks, box
    // 0 must wait and can at best be reserved. For box 1 itself neither holds, which leaves
    // opening it now.
    const canUnlock = box.state === Lock && unlocking < 0;
    const mustWait = unlocking >= 0 && unlocking !== position;
    this.openunlock.active = canUnlock;
    this.opennowbtn.active = !canUnlock;
    this.openunlockspeednode.active = canUnlock && isSpedUp();
    setTimeTXT(this.speedtime, secondsOfSpeedUp());
    this.nextopenbtn.active = hasPass && mustWait && box.state !== Reserve;
    this.emotongxingnode.active = !hasPass && mustWait;
    this.opennowbtn_opentxt.active = false;
    this.opennowbtn_costnode.active = true;
    // Only a box that is unlocking loses time. For the others the whole duration is shown once,
    // already halved if the speed-up runs.
    if (box.state === Unlocking) countDown(this, box, this.showWait, this.showEnd);
    else this.showWait(waitFor(box, row));
  }

  /**
   * An arrow function, because `countDown` calls it without its object. Price and advert follow
   * the time left: 5401 seconds cost 10 diamonds and are too long for an advert, while 5400 cost 9
   * and can be skipped with one.
   */
  private readonly showWait = (seconds: number): void => {
    setTimeTXT(this.timeleft, seconds);
    this.price = diamondsFor(seconds);
    showPrice(this.cost, this.price);
    this.freenode.active = opensForAdvert(seconds);
  };

  /**
   * Bridges the moment until the server agrees. `countDown` asks for the list right after this,
   * and the box's new state in it closes the pop-up.
   */
  private readonly showEnd = (): void => {
    this.timeleft.text = "0分0秒";
    this.opennowbtn_opentxt.active = true;
    this.opennowbtn_costnode.active = false;
  };

  // --- What the player can do ---

  private get boxPosIndex(): number {
    return this.view?.[0] ?? -1;
  }

  UnlockBox(): void {
    const { boxPosIndex } = this;
    Net.request(Ptl.UnlockRankBoxReq, { boxPosIndex });
  }

  NextOpenClick(): void {
    const { boxPosIndex } = this;
    Net.request(Ptl.ReserveRankBoxReq, { boxPosIndex });
  }

  async OpenNowClick(): Promise<void> {
    if (!this.view) return;
    const [position, box] = this.view;
    // Spares the player a question that could only end in a refusal. The server still has its own
    // say, and its error for too few diamonds leads to the same tip.
    if (Role.Instance.Diamond < this.price) {
      ShowTips("DiamondNotEnough");
      return;
    }
    const question = await openPopup("prefab/TimeBoxOpenNow");
    question?.setView(position, ORB_Diamond, box);
  }

  onFreeVideoBtn(): void {
    // The pop-up may be gone by the end of the advert.
    const { boxPosIndex } = this;
    // The request goes out only from the callback, so an advert that earns nothing opens nothing.
    earnByAdvert(AdvertPosType_AccelerateOpenBox, () => {
      const request = { boxPosIndex, openType: ORB_AD };
      Net.request(Ptl.ImmediatelyOpenRankBoxReq, request);
    });
  }

  TongXingZhengClick(): void {
    openPopup("prefab/EvilPass");
  }
}
