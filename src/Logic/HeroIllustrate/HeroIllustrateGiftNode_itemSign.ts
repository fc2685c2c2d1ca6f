/*
 * Shows a day of the sign-in gift with its reward and takes the player's tap. setInfo stores the
 * day, then setStep asks heroIllustrateManager for its status and switches the nodes by it; the
 * same step runs again when a gift reward comes back. A tap goes through onSign, which sends a
 * request at once or, for a missed day, first asks about the diamonds.
 */
import { type Button, Component, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroIllustrateSignStatus } from "./HeroIllustrateUtil";

const { yiqian, buqian, keqian, weidao } = HeroIllustrateSignStatus;

/** A day of the sign-in gift, or its final reward. */
export class HeroIllustrateGiftNode_itemSign extends Component {
  aniNode!: Node;
  zd_tx_xuanzhong!: Node;
  lbbuqian!: Node;
  lbyiqian!: Node;
  dayNode!: Node;
  lbday!: Label;
  btnsign!: Button;
  _qv_item!: SimpleItem;

  private day = 0;
  private step = weidao;

  override onLoad(): void {
    // A reply may concern another day, so the cell reads its own status anew instead of relying on
    // the message.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_RewardBack, this.setStep, this);
  }

  setInfo(row: tab.HeroGiftSignInTable): void {
    this.day = row.ID;
    this._qv_item.setView(
      new proto.RewardSimpleInfo({
        rewardId: row.HeroGiftSignInRewardId[0],
        rewardType: row.HeroGiftSignInRewardType[0],
        rewardCount: row.HeroGiftSignInRewardCount[0],
      }),
    );
    this.lbday.text = `${row.ID}天`;
    this.setStep();
  }

  setStep(): void {
    this.step = heroIllustrateManager.getSignStatus(this.day);
    const { step } = this;
    this.lbbuqian.active = step === buqian;
    this.lbyiqian.active = step === yiqian;
    this.zd_tx_xuanzhong.active = step === keqian;
    this.aniNode.active = step === keqian;
    // It covers the reward, which tells about itself otherwise.
    this.btnsign.node.active = step === keqian || step === buqian;
    // The label for a missed day stands at the same height as the day's number, so one gives way
    // to the other. The final reward shows no number.
    this.ishowDay(step !== buqian && !this.isLastReward);
  }

  ishowDay(show = false): void {
    this.dayNode.active = show;
  }

  private get isLastReward(): boolean {
    return this.day === tab.Data.GetKeyValue_ConfigTable().HeroGiftLastRewardID;
  }

  async onSign(): Promise<void> {
    // Since midnight, what was free may cost diamonds.
    this.setStep();
    // A day that is already signed or not yet due ends here without a request.
    if (this.step === buqian) await this.askToMakeUp();
    else if (this.step !== keqian) return;
    else if (this.isLastReward) heroIllustrateManager.req_Msg_HeroGiftLastRewardReq();
    else heroIllustrateManager.req_Msg_HeroGiftSignInReq(this.day);
  }

  private async askToMakeUp(): Promise<void> {
    // Taken before the wait: setInfo may give the cell another day while the popup opens, and the
    // request must be for the day that was tapped.
    const { day } = this;
    const { HeroGiftAppendSigninCost: cost } = tab.Data.GetKeyValue_ConfigTable();
    const question = await openPopup("prefab/HeroIllustrateGiftNode_itemSign_BuQian");
    const makeUp = () => {
      // Diamonds are read on confirming, as they may change while the question is open. Having
      // just enough will do: a cost of 50 passes with 50 diamonds and fails with 49.
      if (cost > Role.Instance.Diamond) ShowTips("DiamondNotEnough");
      else heroIllustrateManager.req_Msg_HeroGiftSignInReq(day);
    };
    question?.setInfo(cost, makeUp, "钻石获得补签奖励？");
  }
}
