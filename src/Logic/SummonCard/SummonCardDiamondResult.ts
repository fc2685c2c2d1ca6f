/*
 * Presents the cards of a summon, first with an effect that can be skipped, then as one large card
 * or as rows dealt one after another. A page calls initCardData and sets the callbacks for
 * summoning again; the same pop-up may be given further results, so initCardData first clears away
 * the previous one. Both the end of the effect and the skip button lead to showResults. New heroes
 * gather in a list shared by all results of an account and are presented after the cards.
 */
import {
  type Button,
  isValid,
  type Label,
  type Node,
  type Prefab,
  Skeleton,
  type Sprite,
} from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { CreateSpine } from "@/Logic/Utils/GameUtils/resources";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { rowsOf } from "./cardRows";
import { SummonPageTog } from "./SummonCardManager";
import { costOf } from "./summonCosts.rules";
import type { UnpackRebateCardGroup } from "./UnpackRebateCardGroup";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;
const { CTI_SummonXingshi, CTI_ZhaoHuanXingChen, CTI_SummonBiochemical } = proto.ConstItemID;

/** Seconds from one row to the next: a hundred cards at once would hold a phone up. */
const DEAL = 0.06;

/** What a summon gave, on whatever page. */
export class SummonCardDiamondResult extends PopLayer {
  /**
   * The getter hands out the list itself, which is why setNewCard can push to it; the setter puts
   * another list in its place.
   */
  private static readonly state = ofAccount(() => ({ newCards: [] as number[] }));

  /** To be presented after the next result. */
  static get newCardId(): number[] {
    return SummonCardDiamondResult.state().newCards;
  }
  static set newCardId(cardIds: number[]) {
    SummonCardDiamondResult.state().newCards = cardIds;
  }

  /** Common heroes become known without a word. */
  static setNewCard(cardId: number): void {
    // Leaves out heroes already known and ids that aren't cards, such as those of plain items. A
    // hero drawn twice in one summon is therefore listed once.
    if (GetNewCard.hasCardIds.has(cardId) || !tab.Data.CardTableByID.containsKey(cardId)) return;
    GetNewCard.hasCardIds.set(cardId, cardId);
    // A card without a row in the item table counts as the lowest quality and isn't presented.
    const quality = tab.Data.ItemTableByID.getValue(cardId)?.Quality ?? 0;
    if (quality >= tab.ItemQuality.ItemQuality_Violet)
      SummonCardDiamondResult.newCardId.push(cardId);
  }

  /** New heroes are presented only once the result has shown. */
  override notCloseWhenClickEmpty = 1;

  node_spine_gxhd!: Skeleton;
  /** Holds the opening effect. */
  open_node!: Node;
  btn_skip!: Button;
  /** Holds a single card. */
  black_node!: Node;
  scrollview!: Node;
  rows!: Node;
  pre_groupCard!: Prefab<UnpackRebateCardGroup>;

  btn_node!: Node;
  btn_again!: Node;
  spr_cost_icon!: Sprite;
  label_diamon_num!: Label;
  reddotnode!: Node;

  /** Summon again; the page that summons says how. */
  oneSunmonCardContinue: (() => void) | null = null;
  tenSunmonCardContinue: (() => void) | null = null;
  hundredSunmonCardContinue: (() => void) | null = null;

  private cards: readonly proto.CardInfo[] = [];
  private summonType = SummonOne;
  /** Counts the results, so that the effect of one doesn't show the next. */
  private turn = 0;

  override onLoad(): void {
    const { LocalMsg_Reconnect, LocalMsg_SummonCardResultHide } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Reconnect, () => this.hide(), this);
    Net.listenLoaclMessage(LocalMsg_SummonCardResultHide, () => this.hide(), this);
  }

  initCardData(
    cards: readonly proto.CardInfo[],
    summonType: proto.SummonCardType,
    pageType: SummonPageTog,
  ): void {
    // Stored before showCost, which reads the type to find the price.
    this.cards = cards;
    this.summonType = summonType;
    // Raised before the opening starts: an effect still loading for the result before then finds
    // that its turn has passed.
    this.turn++;
    this.showCost(pageType);
    // Stops rows of the previous result that are still to be dealt; they would end up among the
    // new ones.
    this.unscheduleAll();
    this.rows.destroyAllChildren();
    this.black_node.destroyAllChildren();
    this.scrollview.active = false;
    this.btn_node.active = false;
    this.node_spine_gxhd.node.active = false;
    // The blind box page has already played an opening of its own.
    if (pageType === SummonPageTog.MangHeSummonCard) this.showResults();
    else this.playOpening();
  }

  private showCost(pageType: SummonPageTog): void {
    const price = priceOf(pageType, this.summonType);
    // Without a price the same summon isn't offered again, and the icon, number and dot inside the
    // hidden button can stay as they are.
    this.btn_again.active = price !== null;
    if (!price) return;
    const [itemId, cost] = price;
    setTexture(this.spr_cost_icon, tab.Data.ItemTableByID.getValue(itemId)?.Icon);
    this.label_diamon_num.text = cost;
    const isForStones = pageType === SummonPageTog.DiamondSummonCard;
    const canPay = Role.Instance.RoleItemAtrr.getItemCount(itemId) >= cost;
    // The dot means that the player can pay, but a single summon for stones gets none, however
    // many stones there are.
    this.reddotnode.active = canPay && !(isForStones && this.summonType === SummonOne);
    if (isForStones)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSummonCardBtnReddot, {
        pos: "tencard",
        bred: this.reddotnode.active,
      });
  }

  private async playOpening(): Promise<void> {
    const { turn } = this;
    const isCurrent = () => isValid(this) && this.turn === turn;
    this.open_node.destroyAllChildren();
    // Its visibility also tells whether the opening is still on, as showResults switches it off.
    this.btn_skip.node.active = true;
    const { PullCardBgEffectSpineId } = tab.Data.GetKeyValue_ConfigTable();
    // A failed load is logged and then treated like a missing effect: the cards are shown at once
    // instead of leaving the player waiting.
    const effect = await CreateSpine(PullCardBgEffectSpineId).catch((error) => {
      console.error(error);
      return null;
    });
    // While the effect was loading, the pop-up may have closed, got another result or been
    // skipped. In all three cases it must not start any more.
    if (!isCurrent() || !this.btn_skip.node.active) return;
    if (!effect) return this.showResults();
    this.open_node.addChild(effect.node);
    effect.whenCompleted = () => {
      if (isCurrent()) this.showResults();
    };
    effect.play("idle");
  }

  onClickSkipButton(): void {
    this.showResults();
  }

  private showResults(): void {
    this.btn_skip.node.active = false;
    // Cut off before the effect is destroyed, so that it can't call this method a second time and
    // add the cards twice.
    for (const effect of this.open_node.getAllBelow(Skeleton)) effect.whenCompleted = null;
    this.open_node.destroyAllChildren();
    this.node_spine_gxhd.node.active = true;
    this.node_spine_gxhd.play("idle");
    this.btn_node.active = true;
    if (this.cards.length === 1) this.addRow(this.black_node, this.cards);
    else this.dealRows();
    // Comes last, when the cards are in place or being dealt.
    GetNewCard.showVec(SummonCardDiamondResult.newCardId);
  }

  private addRow(parent: Node, hand: readonly proto.CardInfo[]): void {
    const row = this.pre_groupCard.instantiate();
    parent.addChild(row.node);
    row.initData2(hand, false, false);
  }

  private dealRows(): void {
    this.scrollview.active = true;
    const hands = rowsOf(this.cards);
    // Takes the hands from the front, so the rows keep the order of rowsOf.
    const deal = () => {
      const hand = hands.shift();
      if (hand) this.addRow(this.rows, hand);
    };
    // The first run isn't counted as a repeat, hence one less than there are hands: ten hands make
    // 9 repeats, the last 0.54 seconds after the first. The length is read here, before deal
    // shortens the list.
    this.schedule(deal, DEAL, hands.length - 1, 0);
  }

  /** The next result comes to this pop-up, too. */
  onClickContinueSummonCard(): void {
    // A page sets only the callbacks it has a use for; where one is missing, the press does
    // nothing.
    if (this.summonType === SummonOne) this.oneSunmonCardContinue?.();
    else if (this.summonType === SummonTen) this.tenSunmonCardContinue?.();
    else if (this.summonType === SummonHundred) this.hundredSunmonCardContinue?.();
  }

  onClickConfirm(): void {
    this.hide();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_LimitBagGiftOpen);
  }
}

/** What the same summon costs again, or null where it can't be had from here. */
function priceOf(
  page: SummonPageTog,
  type: proto.SummonCardType,
): readonly [itemId: number, count: number] | null {
  const { StarVipOneSummonCost, StarVipTenSummonCost } = tab.Data.GetKeyValue_ConfigTable();
  // Apart from the stone page, whose price comes from costOf, a type other than ten is priced as a
  // single summon.
  const isTen = type === SummonTen;
  switch (page) {
    case SummonPageTog.MangHeSummonCard:
      return null;
    case SummonPageTog.DiamondSummonCard:
      return [CTI_SummonXingshi, costOf(type)];
    case SummonPageTog.BiochemCard:
      return [CTI_SummonBiochemical, isTen ? 10 : 1];
    // The pages not named above pay with CTI_ZhaoHuanXingChen, at prices from the config table.
    default:
      return [CTI_ZhaoHuanXingChen, isTen ? StarVipTenSummonCost : StarVipOneSummonCost];
  }
}
