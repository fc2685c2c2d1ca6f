import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { newplayerGift } from "@/Logic/NewPlayerGiftBag/NewPlayerGiftDataManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { BattleLayer } from "../../BattleLayer";
import { SideButton } from "./SideButton";

/** Leads to the packs for newcomers and for whoever pays for the first time. */
export class ChargeButton extends SideButton {
  /** It opens by itself once in each lobby: whoever closes it has seen it. */
  private hasOffered = false;

  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_GuideFinish_Trunk, this.offer, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ClickNewplayerGiftBag,
      () => {
        const hasWon = NewFightEndAfterGuide.fightResultWin >= LastResult.Won;
        if (!hasWon || BattleLayer.isFristChargeOpen) this.offer();
        BattleLayer.isFristChargeOpen = false;
      },
      this,
    );
  }

  override press(): void {
    if (!isOver()) super.press();
  }

  private offer(): void {
    const isDue = () => this.isAllowed() && !isOver();
    if (this.hasOffered || !isDue()) return;
    this.hasOffered = true;
    openInTurn("prefab/NewPlayerBagGiftPage", { isDue, showAction: false });
  }
}

/** Nothing is left to buy, or to claim. */
function isOver(): boolean {
  const { chargeEnd, newplayerStageEnd, hasBuyGift } = newplayerGift;
  return chargeEnd && (newplayerStageEnd || !hasBuyGift);
}
