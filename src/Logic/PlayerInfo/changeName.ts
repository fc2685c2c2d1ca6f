/*
 * Sends a chosen name to the server and waits for the verdict: onAnswer shows a tip for a known
 * refusal and leaves the window open, or hides it on success. The new name is stored by the
 * listener in messages.ts, not here. The window starts out as free and shows a price only after an
 * answer to requestHowManyTimesChangeName, which onLoad doesn't call itself.
 */
import type { TipKey } from "@/generated/tips";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { NamePopLayer } from "./NamePopLayer";

const { Succeed, SensitiveWordError, LengthInvalid, NameRepeat } =
  proto.Msg_ChangeNameRsp.ErrorCode;

/**
 * A code without an entry gives no tip.
 */
const refusals: Readonly<Partial<Record<proto.Msg_ChangeNameRsp.ErrorCode, TipKey>>> = {
  [SensitiveWordError]: "ChangeNameError1",
  [LengthInvalid]: "ChangeNameError2",
  [NameRepeat]: "ChangeNameError3",
};

/** The player chooses a name: free the first times, then for diamonds. */
export class changeName extends NamePopLayer {
  protected override readonly price = tab.Data.GetKeyValue_ConfigTable().ChangeNameDiamondCost;

  override onLoad(): void {
    super.onLoad();
    // A newcomer has to choose one.
    this.notCloseWhenClickEmpty = Role.Instance.IsGuideFinished() ? 0 : 1;
    this.showPrice(false);
    Net.listen(
      Ptl.HowManyTimesChangeNameRsp,
      ({ count, costDiamond }) => {
        this.lbl_cost_diamond.text = costDiamond;
        // The count is of changes already made: with one free change, 0 is still free and 1 costs.
        this.showPrice(count >= tab.Data.GetKeyValue_ConfigTable().FreeChangeNameTimes);
      },
      this,
    );
    Net.listen(Ptl.ChangeNameRsp, this.onAnswer, this);
    this.offer(Role.Instance.Name);
  }

  requestHowManyTimesChangeName(): void {
    Net.keepUpToDate(() => Net.request(Ptl.HowManyTimesChangeNameReq), this);
  }

  /** The way out is a name. A tap beside the window may only mean to close the keyboard. */
  hideCloseBtn(): void {
    // onLoad writes this field too, so a call before it would be undone for players who have
    // finished the guide.
    this.notCloseWhenClickEmpty = 1;
    const close = this.node.find("close");
    if (close) close.active = false;
  }

  protected override take(name: string): void {
    Net.request(Ptl.ChangeNameReq, { name });
  }

  private onAnswer({ result }: proto.Msg_ChangeNameRsp): void {
    const refusal = refusals[result];
    if (refusal) ShowTips(refusal);
    if (result === Succeed) this.hide();
  }
}
