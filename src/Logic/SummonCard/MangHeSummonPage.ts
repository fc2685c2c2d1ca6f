/*
 * Lets the player choose a blind box, see who may be in it, and open it once or ten times. The
 * field step guards the course of it: a request makes it "asked", a good answer "opening", and it
 * returns to "ready" when the result is closed, the request fails or the line was lost. Because
 * choosing is possible only in "ready", the box that plays the opening is the one that was asked
 * for.
 */
import { Component, type Label, type Node, type Skeleton, type Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { getLocalData, setLocalData } from "@/Logic/Utils/GameUtils/localData";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { HeroStand } from "./HeroStand";
import { heroFigure } from "./heroFigure";
import { SummonPageTog } from "./SummonCardManager";
import { showSummoned } from "./showSummoned";
import { showWeeklyGoods } from "./showWeeklyGoods";

const { CTI_BlindBoxVoucher } = proto.ConstItemID;
const { Succeed } = proto.Msg_OpenBlindBoxRsp.ErrorCode;
const { SummonOne, SummonTen } = proto.SummonCardType;

/**
 * Key under which the choice of ten is kept on the device, so the tick is still there next time.
 */
const OPENS_TEN = "MangHeSummonTen";

/** Seconds until somebody jumps out of the box, and until all have done so. */
const FIRST = 1;
const ALL = 2.8;

/** Boxes that hold one of the heroes they show, but which? */
export class MangHeSummonPage extends Component {
  /** In the order of the table. */
  mangheNode!: readonly Skeleton[];
  mangheNodename!: readonly Label[];
  /** Whom the chosen box may hold. */
  spineNode!: readonly HeroStand[];
  /** Above the chosen box. */
  jiantouNode!: Node;
  cost!: Label;
  totalCnt!: Label;
  tog!: Toggle;

  private _selectIndex = 0;
  /** While a box is opened, no other can be chosen. */
  private step: "ready" | "asked" | "opening" = "ready";

  override onLoad(): void {
    // Has to come before choose(0), which works out the price from the tick.
    this.tog.checked = this.isTen();
    for (const [i, label] of this.mangheNodename.entries())
      label.text = tab.Data.BlindBoxTable[i]?.Name ?? "";
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.showCoins, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.forgetRequest, this);
    Net.listen(Ptl.OpenBlindBoxRsp, this.onOpened, this);
    this.choose(0);
    this.showCoins();
  }

  private get box(): tab.BlindBoxTable | undefined {
    return tab.Data.BlindBoxTable[this._selectIndex];
  }

  private get coins(): number {
    return Role.Instance.RoleItemAtrr.getItemCount(CTI_BlindBoxVoucher);
  }

  private showCoins(): void {
    this.totalCnt.text = this.coins;
  }

  // --- The choice ---

  choose(index: number): void {
    const chosen = this.mangheNode[index];
    // Also turns away an index without a box, before anything has changed.
    if (this.step !== "ready" || !chosen) return;
    this._selectIndex = index;
    for (const box of this.mangheNode) box.play(box === chosen ? "idle2" : "idle3");
    this.jiantouNode.x = chosen.node.x;
    this.showCost();
    // A box with fewer heroes than stands, or a negative id in its row, gives 0, which clears the
    // stand.
    for (const [i, stand] of this.spineNode.entries())
      stand.show(Math.max(0, this.box?.CardId[i] ?? 0));
  }

  /**
   * A box of 2 vouchers shows 2, or 20 with the tick set; without a row in the table it shows 0.
   */
  private showCost(): void {
    this.cost.text = (this.box?.BlindBoxVoucher ?? 0) * (this.tog.checked ? 10 : 1);
  }

  isTen(): boolean {
    return getLocalData(OPENS_TEN, "", true) === "true";
  }

  /**
   * Saved at once, because onclick reads the saved choice while the price reads the tick.
   */
  onTen(checked: boolean): void {
    setLocalData(OPENS_TEN, String(checked), true);
    this.showCost();
  }

  // --- The opening ---

  /** Whether the coins do for ten is left to the server. */
  onclick(): void {
    const { box, step } = this;
    if (!box || step === "opening") return;
    // Compares with the price of a single box, even if ten are to be opened.
    if (box.BlindBoxVoucher > this.coins) {
      ConfirmTips.show("MangHeNotEnough", showWeeklyGoods);
      return;
    }
    // Locks the choice from here on, since onOpened takes the selected box for the opened one.
    this.step = "asked";
    Net.requestOnce(Ptl.OpenBlindBoxReq, { blindBoxId: box.ID, openNum: this.isTen() ? 10 : 1 });
  }

  /** Its answer was lost with the line. */
  private forgetRequest(): void {
    // An opening that already runs is left alone: its answer has come, and its own timers bring it
    // to an end.
    if (this.step === "asked") this.step = "ready";
  }

  onOpened({ result, cards }: proto.Msg_OpenBlindBoxRsp): void {
    const [first] = cards;
    const box = this.mangheNode[this._selectIndex];
    if (result !== Succeed) ShowTipsOfCustomString("盲盒币不足!");
    // A refusal and an answer without cards both give the choice back; otherwise the page would
    // stay locked.
    if (result !== Succeed || !first || !box) {
      this.step = "ready";
      return;
    }
    this.step = "opening";
    // Whoever jumps out needs its place.
    this.jiantouNode.active = false;
    box.play("idle");
    // Only the first card jumps out of the box, even when ten were opened; the rest appear in the
    // result.
    this.scheduleOnce(() => this.showFirst(first.cardid, box.node), FIRST);
    this.scheduleOnce(async () => {
      box.play("idle2");
      this.jiantouNode.active = true;
      // Told by the cards that came, not by the tick, which may have been changed since the
      // request.
      const type = cards.length > 1 ? SummonTen : SummonOne;
      const result = await showSummoned(cards, type, SummonPageTog.MangHeSummonCard);
      // The page stays locked while the result is open and is freed on its closing. If no pop-up
      // came, nothing would ever call back, so it is freed right away.
      const finish = () => {
        this.step = "ready";
      };
      if (result) result.setCloseCallBack(finish);
      else finish();
    }, ALL);
  }

  private async showFirst(cardId: number, box: Node): Promise<void> {
    const hero = await heroFigure(cardId, { loop: false });
    // Loading takes time, and the page may be gone by then.
    if (!hero || !this.valid) return;
    hero.node.setScale(1);
    hero.node.y = 60;
    // The figure plays once and then removes itself, so none pile up in the box.
    hero.whenCompleted = () => hero.node.destroy();
    box.addChild(hero.node);
  }
}
