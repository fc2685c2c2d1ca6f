/*
 * Runs the page where star dust is spent on a pool with two favoured heroes. `init` copies the
 * pool held by `summonCardManager` onto the page, both when it is enabled and when new pool data
 * is announced, while `showStars` alone follows changes of the player's items. Both buttons meet
 * in `summon`, which either sends a request or tells the player that dust is lacking; `onSummoned`
 * handles the answer and offers another round through the same path.
 */
import { Component, type Label, type Node, type Skeleton, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { Countdown } from "@/Logic/Utils/Countdown";
import { openPopup, ShowTips, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PressGuard } from "@/Logic/Utils/PressGuard";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { HeroStand } from "./HeroStand";
import { SummonPageTog, showStarMembership, summonCardManager } from "./SummonCardManager";
import { showBanner } from "./showBanner";
import { showSummoned } from "./showSummoned";
import { drawsOf } from "./summonCosts.rules";

const { SummonOne, SummonTen } = proto.SummonCardType;
const { CTI_ZhaoHuanXingChen } = proto.ConstItemID;

/** Summons for star dust, of which two heroes are more likely than others. */
export class SummonCardLayer_XingChen extends Component {
  summonSpine_xingchen!: Skeleton;
  spr_Portrait!: Sprite;
  /** In the order of the pool. */
  heroes!: readonly HeroStand[];
  names!: readonly Label[];
  lbrate!: readonly Label[];
  seasontimeleft!: Label;
  lbl_summon_stone_total!: Label;
  lbl_summon_one_diamond!: Label;
  lbl_summon_ten_diamond!: Label;
  reddotnode_one!: Node;
  reddotnode_ten!: Node;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.seasontimeleft, left),
    () => {},
  );
  private readonly guard = new PressGuard();

  override onLoad(): void {
    // The prices on the buttons are written just once; later refreshes only touch the count and
    // the dots.
    const { StarVipOneSummonCost, StarVipTenSummonCost } = tab.Data.GetKeyValue_ConfigTable();
    this.lbl_summon_one_diamond.text = StarVipOneSummonCost;
    this.lbl_summon_ten_diamond.text = StarVipTenSummonCost;
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.showStars, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_StarVipSummonCardInfoRsp, this.init, this);
    Net.listen(Ptl.StarVipSummonCardRsp, this.onSummoned, this);
    this.summonSpine_xingchen.play("idle", true);
  }

  override onEnable(): void {
    this.init();
  }

  init(): void {
    this.showStars();
    const cards = summonCardManager.getCards();
    // The page's slots lead, not the cards: without a pool each slot gets hero 0 and blank texts,
    // and cards beyond the last slot aren't shown. `names` and `lbrate` must be as long as
    // `heroes`.
    for (const [i, hero] of this.heroes.entries()) {
      const card = cards[i];
      hero.show(card?.cardID ?? 0);
      this.names[i]!.text = card?.name ?? "";
      // The rate is already in percent, not a fraction: 5 reads as 5%.
      this.lbrate[i]!.text = card ? `${card.rate}%` : "";
    }
    showBanner(this.spr_Portrait, summonCardManager.getSpriteUrl());
    this.countdown.start(summonCardManager.getCD());
  }

  /**
   * Read anew at each use, so `summon` doesn't rely on the number last shown.
   */
  private get stars(): number {
    return Role.Instance.RoleItemAtrr.getItemCount(CTI_ZhaoHuanXingChen);
  }

  private showStars(): void {
    const { stars } = this;
    const { StarVipOneSummonCost, StarVipTenSummonCost } = tab.Data.GetKeyValue_ConfigTable();
    this.lbl_summon_stone_total.text = stars;
    // Reaching the price is enough: at a cost of 10, 10 stars light the dot and 9 don't.
    this.reddotnode_one.active = stars >= StarVipOneSummonCost;
    this.reddotnode_ten.active = stars >= StarVipTenSummonCost;
  }

  onSummonCardOne(): void {
    this.summon(SummonOne);
  }

  onSummonCardTen(): void {
    this.summon(SummonTen);
  }

  private summon(type: proto.SummonCardType): void {
    if (!this.guard.accepts()) return;
    // Too little dust sends nothing. If the membership activity is open, the dialog is given
    // `showStarMembership` to lead there; otherwise a short tip is all.
    if (this.stars >= drawsOf(type)) summonCardManager.req_Msg_StarVipSummonCardReq(type);
    else if (summonCardManager.checkActFunctionIsOpen())
      ConfirmTips.show("XingChen_less_Alert", showStarMembership);
    else ShowTips("XingChen_less");
  }

  private onSummoned({ result, cards, summonType }: proto.Msg_StarVipSummonCardRsp): void {
    if (result !== proto.Msg_StarVipSummonCardRsp.ErrorCode.Succeed)
      ShowTips("Msg_StarVipSummonCardRsp_error");
    else if (cards.length > 0)
      showSummoned(cards, summonType, SummonPageTog.XingChenSummonCard, (type) =>
        this.summon(type),
      );
  }

  onShowHelp(): void {
    openPopup("prefab/StarVipSummonCardDetail");
  }

  checkCard(index: number): void {
    // An empty slot has no card, so a tap on it does nothing.
    const card = summonCardManager.getCards()[index];
    if (card) summonCardManager.showCardDetail(card.cardID);
  }
}
