/*
 * Shows one of several adverts in the same pop-up. `setView` has to be called once it is open; the
 * type it keeps decides later where the button leads and which "not again today" mark the check
 * box sets. The close button asks for the next pop-up by a local message, while the main button
 * leads elsewhere without sending that one.
 */
import { type Button, loadRemotePicture, type Sprite, type Toggle } from "@/engine";
import { cardlvManager } from "@/Logic/CardLvGift/CardLvGiftManager";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import type { HeroStand } from "@/Logic/SummonCard/HeroStand";
import { SummonPageTog, summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AutoPop_SpreadCardType, autoPop } from "./AutoPop";

const { none, NewCardSummon, PeakMatch, DaTaoSha } = AutoPop_SpreadCardType;

/** Advertises something that runs just now, and leads there. */
export class PlayerSpreadViewNodeScript extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  qv_icon!: Sprite;
  /** On the picture. */
  hero!: HeroStand;
  qv_btn!: Button;
  qv_tog!: Toggle;

  qv_type = none;

  setView(type: AutoPop_SpreadCardType): void {
    this.qv_type = type;
    this.qv_btn.node.active = type !== none;
    this.qv_icon.node.y = type === NewCardSummon ? 71 : 51;
    if (type === NewCardSummon) {
      this.showSummon();
      autoPop.setShowNewCardSummonToday();
    } else if (type === PeakMatch) {
      this.qv_icon.setTexture("PlayerSpreadView/dlzs_tp_3");
      autoPop.setShowPeakMatchCache();
    } else if (type === DaTaoSha) this.qv_icon.setTexture("PlayerSpreadView/dlzs_tp_4");
  }

  /** A new hero may have a picture of their own, which may take its time or never come. */
  private async showSummon(): Promise<void> {
    this.qv_icon.setTexture("PlayerSpreadView/summon");
    this.hero.show(cardlvManager.getCardID());
    // The last row counts, so the order of the table decides whose picture shows. Without a row or
    // a path, nothing is loaded.
    const address = tab.Data.SpreadCardTable.at(-1)?.IconPath;
    const picture = address && (await loadRemotePicture(address).catch(() => null));
    // The pop-up may be gone after the wait, hence the look at `valid`. If the load fails, the
    // summon picture and the hero set above simply stay.
    if (!picture || !this.valid) return;
    this.qv_icon.picture = picture;
    this.hero.show(0);
  }

  onClickBtn(): void {
    this.hide();
    if (this.qv_type === PeakMatch) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoShow_PeakMatchView);
    } else if (this.qv_type === DaTaoSha) {
      lobby()?.showNodeLayer(NodeLayerName.BattleLayer);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoShow_DTS);
    } else if (summonCardManager.checkIsValidity()) {
      summonCardManager.setPageType(SummonPageTog.NewCardSummonCard);
      lobby()?.showNodeLayer(NodeLayerName.SummonCard);
    }
  }

  onBtnClose(): void {
    this.hide();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckNext_AutoPop);
  }

  /**
   * Each advert has its own mark, so silencing one doesn't silence the others.
   */
  override hideNotifyLocalMsg(): void {
    if (!this.qv_tog.checked) return;
    if (this.qv_type === NewCardSummon) autoPop.setNewCardSummon_NoTipToday();
    else if (this.qv_type === PeakMatch) autoPop.setPeakMatch_NoTipToday();
    else if (this.qv_type === DaTaoSha) autoPop.setDaTaoSha_NoTipToday();
  }
}
