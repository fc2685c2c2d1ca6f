/*
 * Shows the present hero with its gifts and the time left. All of it is read from the manager in
 * setView, which runs at the start and again whenever ShowButton says true, be it after a new info
 * or a higher level of the hero. Opening the popup marks the ready gifts as seen; the end of the
 * countdown hides both button and popup.
 */
import type { Label, Prefab, Sprite } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import type { HeroStand } from "@/Logic/SummonCard/HeroStand";
import { showBanner } from "@/Logic/SummonCard/showBanner";
import { Countdown } from "@/Logic/Utils/Countdown";
import { setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CardLvGiftItem } from "./CardLvGiftItem";
import { cardlvManager } from "./CardLvGiftManager";

/** The gifts that the new hero's levels bring. */
export class CardLvGiftViewNode extends PopLayer {
  banner!: Sprite;
  hero!: HeroStand;
  lbHero!: Label;
  lbTimeLeft!: Label;
  list!: InfiniteList;
  giftRow!: Prefab<CardLvGiftItem>;

  private gifts: readonly tab.CardLvGiftTable[] = [];
  /**
   * The labels are not set yet when this field is created, so the callbacks look them up when they
   * run.
   */
  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.lbTimeLeft, left),
    () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton, false);
      this.hide();
    },
  );

  override onLoad(): void {
    this.lbTimeLeft.text = "";
    // Passed as a function because setView replaces the array; Reload then finds the new one.
    this.list.InitRows(() => this.gifts, this.giftRow);
    cardlvManager.setLevelsCache();
    // The next hero may come while it is open.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_CardLvGift_ShowButton,
      (isShown) => {
        // False is ignored: after the last gift is taken the popup stays open with its received
        // rows.
        if (isShown) this.setView();
      },
      this,
    );
  }

  override start(): void {
    this.setView();
  }

  private setView(): void {
    const cardId = cardlvManager.getCardID();
    this.hero.show(cardId);
    this.lbHero.text = tab.Data.CardTableByID.getValue(cardId)?.Name ?? "";
    showBanner(this.banner, cardlvManager.getPicPath());
    const isLeft = ({ Lv, MaxBuyCnt }: tab.CardLvGiftTable) =>
      cardlvManager.getBuyCnt(Lv) < MaxBuyCnt;
    const gifts = cardlvManager.getCurTeamTables();
    // Taken gifts go to the end, with the table's order kept in both halves: of levels 1, 2, 3
    // with 1 used up come 2, 3, 1. Taking a gift refreshes its row in place, so the order changes
    // at the next setView.
    this.gifts = [...gifts.filter(isLeft), ...gifts.filter((gift) => !isLeft(gift))];
    this.list.Reload(true);
    // Started anew each time, since another info may bring another end.
    this.countdown.start(cardlvManager.getEndTime());
  }
}
