/*
 * Shows the pack of the day and leads the player to the hero that comes with it. refreshView draws
 * the activity's record, while onSeen starts a repeated look that waits until nothing covers the
 * page. Then tryToAsk opens the picker, or the confirmation if a hero is already picked. The pick
 * is kept in ActivityController, so it outlives the page, and only the confirmation sends it to
 * the server. After a pick the same wait starts again, which is how the picker leads on to the
 * confirmation.
 */
import type { Button, Label, Node, Prefab, ProgressBar } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import type { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { getFormatPrice, isOnTop, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { SevenDayDataPackNode_Item } from "./SevenDayDataPackNode_Item";
import { DayStatus, type SevenDayValuePack_ProgressBar } from "./SevenDayValuePack_ProgressBar";

/** Seconds between two looks whether something lies over the page. */
const PAUSE = 0.3;

/** A pack a day, each with a hero of the player's choice. */
export class SevenDayValuePackNode extends ActivityPage {
  rewardList!: Node;
  rewardItem!: Prefab<SevenDayDataPackNode_Item>;
  progressBar!: ProgressBar;
  /**
   * Index i is day i + 1; the length also sets the scale of the progress bar.
   */
  days!: readonly SevenDayValuePack_ProgressBar[];
  btnCharge!: Button;
  lbPrice!: Label;
  lbMultiple!: Label;
  placeholder!: SimpleItem;
  card!: UnpackRebateCard;
  /**
   * Active only while a picked hero can still be changed. The card's own tap goes by this as well.
   */
  btnReset!: Node;

  protected readonly id = tab.LimitActivityID.LimitActivityID_SevenDayValuePack;

  private readonly activities = ActivityController.getInstance();

  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_Activity_Update, LocalMsg_SevenDayValuePack_Refresh_View } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Activity_Update, this.onSeen, this);
    Net.listenLoaclMessage(LocalMsg_SevenDayValuePack_Refresh_View, this.onSeen, this);
    this.placeholder.setView(
      new proto.RewardSimpleInfo({
        rewardType: tab.RewardType.RewardType_SelectCardBySelf,
        rewardId: 6,
      }),
      false,
      tab.ItemQuality.ItemQuality_Golden,
    );
    this.placeholder.setClickCallback(() => this.selectCardFunc());
    // A tap on the card reopens the picker only until today's hero is received.
    this.card.callBack = () => {
      if (this.btnReset.active) this.selectCardFunc();
    };
  }

  override onEnable(): void {
    super.onEnable();
    this.onSeen();
  }

  /** Also when a new day or purchase brings something while the player looks at it. */
  private onSeen(): void {
    // Messages that come while the page is hidden are dropped here; onEnable calls this again when
    // it is shown.
    if (!this.node.activeInTree) return;
    this.activities.setSDVPCache();
    this.askForCard();
  }

  /**
   * Null while the record carries no pack. The view is then left as it is, and no hero is due.
   */
  private get pack(): proto.SevenDayValuePackInfo | null {
    return this.record.SevenDayValuePack;
  }

  protected refreshView(): void {
    const { pack } = this;
    if (!pack) return;
    // Without this each refresh would add the rewards once more.
    this.rewardList.destroyAllChildren();
    for (const [i, reward] of pack.rewards.entries()) {
      const item = this.rewardItem.instantiate();
      this.rewardList.addChild(item.node);
      item.setView(reward, i);
    }
    // Day 1 gives 0, day 4 gives 3 / 6 = 0.5 and day 7 fills the bar.
    this.progressBar.progress = (pack.day - 1) / (this.days.length - 1);
    for (const [i, day] of this.days.entries()) day.setStatus(statusOf(i + 1, pack));
    this.btnCharge.interactable = pack.todayCanBuy;
    // If the table has no such goods, the price stays as it was.
    const goods = tab.Data.RechargeTableByID.getValue(pack.rechargeID);
    if (goods) this.lbPrice.text = `¥ ${getFormatPrice(goods.Price)}`;
    this.lbMultiple.text = `${pack.multiple}倍`;
    this.setCardShow(pack);
  }

  onBtnCharge(): void {
    this.activities.buyPack();
  }

  // --- The hero ---

  private setCardShow({
    todayReceivedCard,
    todayReceivedCardID,
  }: proto.SevenDayValuePackInfo): void {
    // A received hero comes from the pack; before that the local pick counts, where 0 means none.
    // So 0 shows the placeholder, a pick shows the card with the reset button, and a received hero
    // shows the card alone.
    const cardId = todayReceivedCard ? todayReceivedCardID : this.activities.getCardID();
    this.placeholder.node.active = cardId === 0;
    this.card.node.active = cardId > 0;
    this.btnReset.active = cardId > 0 && !todayReceivedCard;
    if (cardId === 0) return;
    this.card.initNotLimitData(cardId, false, false);
    this.card.setNameVisable(false);
    this.card.setLevelVisable(false);
  }

  private isCardDue(): boolean {
    // Choices left over don't count today: with 2 left and today's hero received, nothing is due
    // until todayReceivedCard is false again.
    return this.pack !== null && !this.pack.todayReceivedCard && this.pack.selectCardLeftCount > 0;
  }

  /** Once the player sees the page: the pack's rewards may still lie over it. */
  private askForCard(): void {
    this.schedule(this.tryToAsk, PAUSE);
  }

  /** Between two rewards nothing lies over the page for a moment: it takes two looks. */
  private wasOnTop = false;

  /**
   * An arrow function in a field, so that schedule and unschedule get the same function and this
   * stays bound.
   */
  private readonly tryToAsk = (): void => {
    const { wasOnTop } = this;
    this.wasOnTop = isOnTop(this.node);
    // Goes on looking while a hero is due and the page wasn't on top twice running. Covered, free,
    // free asks at the third look; covered, free, covered starts over. If no hero is due, the
    // looking ends at once.
    if (this.isCardDue() && !(wasOnTop && this.wasOnTop)) return;
    this.unschedule(this.tryToAsk);
    // The next round needs two free looks of its own.
    this.wasOnTop = false;
    if (!this.isCardDue()) return;
    if (this.activities.getCardID() === 0) this.selectCardFunc();
    else this.askChangeCard();
  };

  async selectCardFunc(): Promise<void> {
    const { PassCheckOptionalBoxPoolId } = tab.Data.GetKeyValue_ConfigTable();
    const picker = await openPopup("prefab/SelfSelectCardLayer", { showAction: false });
    if (!picker) return;
    picker.initBossBoxData(cardpool.getCardPoolByID(PassCheckOptionalBoxPoolId), 1);
    picker.callBack = (cardId) => this.onSelect(cardId);
  }

  private onSelect(cardId: number): void {
    // Kept even if the page has closed while the picker was open; only the drawing below needs a
    // valid page.
    this.activities.setCardID(cardId);
    if (!this.valid) return;
    this.refreshView();
    this.askForCard();
  }

  /**
   * Confirming is what sends the choice. Choosing again goes back to the picker and, by onSelect,
   * returns here.
   */
  private async askChangeCard(): Promise<void> {
    const question = await openPopup("prefab/ConfirmPassBossBoxTips", { showAction: false });
    if (!question) return;
    question.setViewData(this.activities.getCardID(), ItemState.CAN_RECEIVE);
    question.onConfirm = () => this.activities.req_Msg_SevenDayValuePackSelectCardReq();
    question.resetSelect = () => this.selectCardFunc();
  }
}

function statusOf(
  day: number,
  { day: today, todayCanBuy }: proto.SevenDayValuePackInfo,
): DayStatus {
  // With today at 4, day 5 is still locked and day 4 can be bought until todayCanBuy is false.
  // Days 1 to 3 count as hasbuy even if nothing was bought.
  if (day > today) return DayStatus.cannt;
  return day === today && todayCanBuy ? DayStatus.canbuy : DayStatus.hasbuy;
}
