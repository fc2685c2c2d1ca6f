/*
 * Runs the summons for stones and the progress towards the boxes. On load it shows what the client
 * already knows and then asks the server; later answers and item changes repaint the parts they
 * concern. A summon passes the press guard and the stone check before it is requested, and its
 * answer updates the progress before the cards are shown. Other places learn of the red dots
 * through a local message, in which pos tells the two sources apart.
 */
import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PressGuard } from "@/Logic/Utils/PressGuard";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SummonPageTog, summonCardManager } from "./SummonCardManager";
import { showSummoned } from "./showSummoned";
import { costOf, drawsOf } from "./summonCosts.rules";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;
const { CTI_SummonXingshi } = proto.ConstItemID;

/** Summons for stones, and the boxes that enough of them lead to. */
export class DiamondSummonPage extends Component {
  lblLimit!: Label;
  /** Of the buttons for one, ten and a hundred. */
  costs!: readonly Label[];
  reddotten!: Node;
  hundredReddotten!: Node;

  bar!: ProgressBar;
  /** In the order of their table. */
  boxes!: readonly Node[];
  boxTips!: readonly Label[];
  /** Show that a box can be opened. */
  boxMarks!: readonly Node[];

  private readonly guard = new PressGuard();

  override onLoad(): void {
    // The types double as indices into the labels, so their numbers must match the order of the
    // buttons.
    for (const type of [SummonOne, SummonTen, SummonHundred]) this.costs[type]!.text = costOf(type);
    // The answer itself isn't read by showProgress, which takes its figures from
    // summonCardManager.
    Net.listen(Ptl.GetSummonCardInfoRsp, this.showProgress, this);
    Net.listen(Ptl.SummonCardRsp, this.onSummoned, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.showStones, this);
    this.showStones();
    this.showProgress();
    Net.keepUpToDate(this.ask, this);
  }

  private ask(): void {
    Net.request(Ptl.GetSummonCardInfoReq);
  }

  // --- What it shows ---

  private get stones(): number {
    return Role.Instance.RoleItemAtrr.getItemCount(CTI_SummonXingshi);
  }

  private showStones(): void {
    const { stones } = this;
    this.reddotten.active = stones >= costOf(SummonTen);
    this.hundredReddotten.active = stones >= costOf(SummonHundred);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSummonCardBtnReddot, {
      pos: "tencard",
      bred: this.reddotten.active || this.hundredReddotten.active,
    });
  }

  private showProgress(): void {
    const { progress, todaySummonNum } = summonCardManager;
    const { DrawCardLimit } = tab.Data.GetKeyValue_ConfigTable();
    this.lblLimit.text = `今日召唤次数:${todaySummonNum}/${DrawCardLimit}`;
    const rows = tab.Data.SummonTimesBoxTable;
    // The highest threshold is the right end of the bar, whatever the order of the rows.
    const end = Math.max(...rows.map(({ SummonTimes }) => SummonTimes));
    const { width } = this.bar.node;
    // Held at 1 when there were more summons than the last box needs; the tips below still show
    // the full number.
    this.bar.progress = Math.min(1, progress / end);
    for (const [i, box] of rows.entries()) {
      // Turns a share of the bar into a position counted from its middle. If the thresholds were
      // 50 and 100 on a bar 440 wide, the boxes would stand at 0 and 220.
      this.boxes[i]!.x = width * (box.SummonTimes / end - 0.5);
      this.boxTips[i]!.text = `${progress}/${box.SummonTimes}`;
      this.boxMarks[i]!.active = summonCardManager.isEarned(box);
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSummonCardBtnReddot, {
      pos: "boxaward",
      bred: this.boxMarks.some(({ active }) => active),
    });
  }

  // --- Summons ---

  /** Missing stones can be had for diamonds. */
  summon(type: proto.SummonCardType): void {
    if (!this.guard.accepts()) return;
    // One draw takes one stone. With 7 stones and ten draws 3 are missing, and the price is 3
    // times OneSummonCardDiamond.
    const missing = drawsOf(type) - this.stones;
    if (missing <= 0) {
      requestSummon(type);
      return;
    }
    const price = missing * tab.Data.GetKeyValue_ConfigTable().OneSummonCardDiamond;
    // The diamonds are compared only once the player agrees, so the balance of that moment counts
    // and not the one from when the question came up.
    const buy = () => {
      if (Role.Instance.Diamond >= price) requestSummon(type);
      else openPopup("prefab/SummonDiamondConfirmTip", { showAction: false });
    };
    ConfirmTips.show(`召唤星石不足，是否使用${price}钻石购买？`, buy, undefined, true);
  }

  private onSummoned({ result, cards, summonType }: proto.Msg_SummonCardRsp): void {
    if (result !== proto.CommonErrorCode.Succeed) {
      ShowTipsOfCustomString("抽卡失败");
      return;
    }
    // Comes before the check for cards, so the count is refreshed even if there is nothing to
    // present.
    this.showProgress();
    if (cards.length === 0) return;
    // Summoning again from the result goes through summon, and with it through the guard and the
    // stone check.
    showSummoned(cards, summonType, SummonPageTog.DiamondSummonCard, (type) => this.summon(type));
  }

  clickSummonCardDesc(): void {
    openPopup("prefab/RateDetailPopLayer", { showAction: false });
  }

  // --- Boxes ---

  async openBox(index: number): Promise<void> {
    const box = tab.Data.SummonTimesBoxTable[index];
    const popup = await openPopup("prefab/SummonCardTimesBox", { showAction: false });
    if (box) popup?.initData(box);
  }
}

/**
 * The same request serves both ways of paying; it names only the type and says nothing of diamonds
 * that make up for missing stones.
 */
const requestSummon = (summonType: proto.SummonCardType): void =>
  Net.requestOnce(Ptl.SummonCardReq, { summonType, useXingshi: true });
