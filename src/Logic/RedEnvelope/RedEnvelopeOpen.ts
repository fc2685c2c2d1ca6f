import type { Label, Node, Skeleton } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { amountOf, OPENINGS } from "./payouts.rules";
import { showWinnings } from "./winnings";

/** An envelope that is opened ten times; then all that was in it shows together. */
export class RedEnvelopeOpen extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  /** The closed envelope and the opened one. */
  bg!: Node;
  bgGet!: Node;
  price!: Label;
  money!: Label;
  times!: Label;
  tip1!: Label;
  /** Shown while it is closed. */
  max!: Label;
  anim!: Skeleton;

  private answer: proto.Msg_RedEnvelopeOpenRsp | null = null;
  private opened = 0;

  setView(answer: proto.Msg_RedEnvelopeOpenRsp): void {
    // Two may have been opened before the pop-up was there.
    this.showSum();
    this.answer = answer;
    this.opened = 0;
    const { RechargeID = 0 } = this.envelope ?? {};
    this.price.text = (tab.Data.RechargeTableByID.getValue(RechargeID)?.Price ?? 0) / OPENINGS;
    this.close();
  }

  private get envelope(): tab.LimitActivityRedEnvelopeTable | undefined {
    return tab.Data.LimitActivityRedEnvelopeTableByID.getValue(this.answer?.redId ?? 0);
  }

  private close(): void {
    this.tip1.text = `x${OPENINGS - this.opened}`;
    this.setOpen(false);
    this.anim.play("idle", true);
  }

  private setOpen(isOpen: boolean): void {
    for (const node of [this.bgGet, this.money.node, this.times.node]) node.active = isOpen;
    for (const node of [this.bg, this.max.node]) node.active = !isOpen;
  }

  onOpen(): void {
    const bonusId = this.answer?.bonusId[this.opened];
    if (!this.envelope || bonusId === undefined) {
      this.hide();
      return;
    }
    const bonus = tab.Data.LimitActivityRedEnvelopeConditionTableByID.getValue(bonusId);
    this.money.text = amountOf(this.envelope, bonusId);
    this.times.text = `x${bonus?.Multiple ?? 0}倍`;
    this.setOpen(true);
    this.anim.play("open");
    this.opened++;
  }

  onGet(): void {
    if (this.opened >= OPENINGS) this.hide();
    else this.close();
  }

  /** Also before the last opening. When the scene ends, a fight may follow: nothing shows then. */
  override hide(): void {
    super.hide();
    this.showSum();
  }

  private showSum(): void {
    const { answer } = this;
    this.answer = null;
    if (answer) showWinnings(answer);
  }
}
