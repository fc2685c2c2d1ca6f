/*
 * Shows the lobby's button for the newcomers' offers while something is left to buy or claim, and
 * opens their page at fitting moments. Server answers refresh the button's visibility, while two
 * local messages lead to `offer`. What is still open is read from newplayerGift, which the page
 * shares.
 */
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { offerInTurn } from "@/Logic/Main/offerInTurn";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { newplayerGift } from "./NewPlayerGiftDataManager";

/** Seconds by which what is offered for a while goes first. */
const PRECEDENCE = 3;

/** Leads to the packs for newcomers and for whoever pays for the first time. */
export class ChargeButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    // The answer is not used here: isOver reads newplayerGift, so that must hold the new data
    // before this runs.
    const refresh = () => {
      this.node.active = this.isAllowed();
    };
    Net.listen(Ptl.GetFirstRechargeLoginRewardInfoRsp, refresh, this);
    Net.listen(Ptl.FirstRechargeBuyCardInfoRsp, refresh, this);
    Net.listen(Ptl.RookieBoxStagePackInfoRsp, refresh, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_GuideFinish_Trunk, this.offer, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ClickNewplayerGiftBag,
      () => {
        const hasWon = NewFightEndAfterGuide.fightResultWin >= LastResult.Won;
        // The flag stands in for a win once: `ask` sets it while the button is not yet allowed,
        // and the next message clears it whether or not the page is offered.
        if (!hasWon || BattleLayer.isFristChargeOpen) this.scheduleOnce(this.offer, PRECEDENCE);
        BattleLayer.isFristChargeOpen = false;
      },
      this,
    );
    Net.keepUpToDate(this.ask, this);
  }

  private ask(): void {
    // Asks super and not this.isAllowed, which also depends on the very data that is being
    // requested.
    if (!super.isAllowed()) {
      BattleLayer.isFristChargeOpen = true;
      return;
    }
    newplayerGift.getGiftInfo();
    newplayerGift.getNewPlayerStage();
  }

  protected override isAllowed(): boolean {
    return super.isAllowed() && !isOver();
  }

  /**
   * An arrow function in a field, since it is passed bare to the listener and to scheduleOnce and
   * still needs its `this`.
   */
  private readonly offer = (): void => {
    // Checked now and also handed on, so that it can be checked again when the page's turn comes.
    const isDue = () => this.isAllowed();
    if (isDue()) offerInTurn("prefab/NewPlayerBagGiftPage", { isDue, showAction: false });
  };
}

/** Nothing is left to buy, or to claim. */
function isOver(): boolean {
  const { chargeEnd, newplayerStageEnd, hasBuyGift } = newplayerGift;
  // With the first offers done and the boxes still for sale this is true && (false || false), so
  // the button stays.
  return chargeEnd && (newplayerStageEnd || !hasBuyGift);
}
