import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { BattleLayer } from "../../BattleLayer";
import { SideButton } from "./SideButton";

/** Leads to the packs for newcomers and for whoever pays for the first time. */
export class ChargeButton extends SideButton {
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

  private offer(): void {
    const isDue = () => this.isAllowed();
    if (isDue()) openInTurn("prefab/NewPlayerBagGiftPage", { isDue, showAction: false });
  }
}
