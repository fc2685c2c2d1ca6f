/*
 * Lets the player choose a kind of box and pull it. The server counts the day's pulls: onInfo
 * turns its answer into the free opens left, and updatePullOption redraws from that and the chosen
 * kind. A pull goes out through clickPullButton and comes back to onPulled, which shows the cards
 * and asks for the count again.
 */
import { Component, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { PullButton } from "./PullButton";
import { pullCost } from "./pullCost";

const { Succeed, NoPullCount } = proto.Msg_PullCardRsp.ErrorCode;

/** Boxes that the player opens for free or for diamonds. */
export class PullCard extends Component {
  pullButton!: PullButton;
  /** By kind: what marks the chosen one. */
  marks!: readonly Node[];

  private leftFreeCount = 0;
  private option = proto.PullCardType.Free;
  /** What a box brought is shown, or about to be: a hasty tap opens no other. */
  private isRevealing = false;

  override onLoad(): void {
    Net.listen(Ptl.PullCardInfoRsp, this.onInfo, this);
    Net.listen(Ptl.PullCardRsp, this.onPulled, this);
    // Before the first answer the free count is 0, so the free box can't be opened yet.
    this.updatePullOption(this.option);
    Net.keepUpToDate(this.ask, this);
  }

  private ask(): void {
    Net.request(Ptl.PullCardInfoReq);
  }

  updatePullOption(option: proto.PullCardType): void {
    this.pullButton.updateButtonInfo(this.leftFreeCount, option);
    this.option = option;
    for (const [i, mark] of this.marks.entries()) mark.active = i === option;
  }

  clickPullButton(): void {
    if (this.isRevealing) return;
    const { option } = this;
    if (pullCost(option) > Role.Instance.Diamond) ShowTips("DiamondNotEnough");
    else Net.requestOnce(Ptl.PullCardReq, { pullCardType: option });
  }

  private onInfo({ dayPullCount }: proto.Msg_PullCardInfoRsp): void {
    const { FreePullCardCount } = tab.Data.GetKeyValue_ConfigTable();
    // Kept from falling below zero: with 2 free opens, 3 pulls leave 0, not -1.
    this.leftFreeCount = Math.max(0, FreePullCardCount - dayPullCount);
    this.updatePullOption(this.option);
  }

  private onPulled({ result, pullCardType, cards }: proto.Msg_PullCardRsp): void {
    if (!tab.Data.PullCardTable.some(({ PullType }) => Number(PullType) === pullCardType)) {
      console.log(`pullcardtype[${pullCardType}] is error`);
      return;
    }
    if (result === NoPullCount) ShowTips("PulllCardTimeNotEnough");
    if (result !== Succeed || cards.length === 0) return;
    // Set before the reveal is asked for, as that may have to wait behind another one; closing it
    // lifts the flag.
    this.isRevealing = true;
    popRewardLayer_Ex(cards, () => {
      this.isRevealing = false;
    });
    // The free count changes in onInfo, not here, so a pull has to be followed by a new question.
    this.ask();
  }
}
