/*
 * Shows one card with its quality, level or count, and progress in copies, and lets the player
 * choose it. initData or initNotLimitData fills it; both go through show, which resets the mark
 * and the count before refresh draws the rest. Cards know nothing of each other: a tap marks the
 * card and pushes a local message with its ID, on which the other visible cards drop their marks.
 * A second local message switches the count between single and tenfold.
 */
import { Component, type Label, type Node, type ProgressBar, type Sprite } from "@/engine";
import { unpackType } from "@/Logic/Activity/UnpackRebate/unpackType";
import { Role } from "@/Logic/Common/account/Role";
import {
  CardNodeState,
  getCardVisibleLevel,
  SetItemNameColor,
} from "@/Logic/Common/CommonInterface";
import { cardUpgrade, UpLvBtnState } from "@/Logic/Main/cardUpgrade.rules";
import { ShowTips, setGray, setTexture } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { summonCardManager } from "./SummonCardManager";

const { CARD_NODE_STATE_IN_TEAM, CARD_NODE_STATE_OWN, CARD_NODE_STATE_UNOWN } = CardNodeState;

/** Where a card stands. */
export enum FromView {
  /** Only cards that the player has can be chosen. */
  none = 0,
  /**
   * Cards that the player lacks can be chosen here as well.
   */
  UnpackRebateSelectCardLayer = 1,
  /** An offer that shows the chosen card. */
  OverBagGiftPre = 2,
}

/** A card of several from which the player chooses one. */
export class UnpackRebateCard extends Component {
  /**
   * Its being active is what makes the card the chosen one; there is no other flag.
   */
  node_select_bg!: Node;
  spr_quality_bg!: Sprite;
  spr_quality_lighting!: Sprite;
  spr_bg!: Sprite;
  spr_portrait!: Sprite;
  spr_frame!: Sprite;
  lbl_name!: Label;
  /** Holds the level. */
  node_portrait!: Node;
  lbl_lv!: Label;
  lbl_count!: Label;
  spr_new_card!: Node;
  btn_detail_node!: Node;

  /**
   * Holds the bar, its text and the arrows.
   */
  copies!: Node;
  prog_bar_exp!: ProgressBar;
  lbl_exp!: Label;
  spr_up_arrow!: Node;
  spr_not_up_arrow!: Node;
  spr_bar_full!: Node;

  /** Runs on a tap, in place of the choice. */
  callBack: (() => void) | null = null;

  private staticId = 0;
  /**
   * Only initData changes this. The first value is not the one for a missing card, so a card
   * filled by initNotLimitData alone can be chosen freely.
   */
  private state = CARD_NODE_STATE_IN_TEAM;
  private openDetail = false;
  private from = FromView.none;
  /**
   * The count for a single opening. doubleCount derives its text from this and leaves it
   * unchanged.
   */
  private count = 0;

  override onLoad(): void {
    const { LocalMsg_NotifyUnpackRebateSelectCard, LocalMsg_NotifyItemCnt } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_NotifyUnpackRebateSelectCard,
      (chosen) => {
        // The message also reaches the card that sent it, which keeps its mark because the ID is
        // its own. Cards are told apart by ID alone, so two with the same ID do not clear each
        // other.
        if (this.node.activeInTree && chosen !== this.staticId) this.cancelSelect();
      },
      this,
    );
    Net.listenLoaclMessage(
      LocalMsg_NotifyItemCnt,
      (ten) => {
        // Hidden cards skip the message; they get a single count again when setCardCount next
        // runs.
        if (this.node.activeInTree) this.doubleCount(ten);
      },
      this,
    );
    this.node.on("touch-end", this.onSelectCard, this);
  }

  /**
   * State and view must be set before show, since refresh reads both to decide on the grey look
   * and the "new" tag.
   */
  initData(
    staticId: number,
    openDetail: boolean,
    showProgress = true,
    _mode = unpackType.Rebate,
    from = FromView.none,
  ): void {
    const isOwned = Role.Instance.RoleItemAtrr.getItemByStaticID(staticId) !== undefined;
    this.state = isOwned ? CARD_NODE_STATE_OWN : CARD_NODE_STATE_UNOWN;
    this.from = from;
    this.show(staticId, openDetail, showProgress);
  }

  /** The player may choose it whether or not they have it. */
  initNotLimitData(staticId: number, openDetail: boolean, showProgress = true): void {
    this.show(staticId, openDetail, showProgress);
  }

  /**
   * Puts a card that may have been used before back to its plain look: unmarked, with the level
   * and without a count. The ID is stored first because refresh looks up the player's item by it.
   * A count therefore has to be set after this, not before.
   */
  private show(staticId: number, openDetail: boolean, showProgress: boolean): void {
    this.staticId = staticId;
    this.openDetail = openDetail;
    this.cancelSelect();
    this.copies.active = showProgress;
    this.lbl_count.node.active = false;
    this.node_portrait.active = true;
    this.refresh();
  }

  /** In place of the level. */
  setCardCount(count: number): void {
    this.count = count;
    // Starts from the single count, whatever the toggle says.
    this.doubleCount(false);
    this.lbl_count.node.active = true;
    this.node_portrait.active = false;
  }

  /**
   * Works from the stored count each time, so repeated messages do not add up: 3 gives x30 for ten
   * and x3 again afterwards.
   */
  doubleCount(ten: boolean): void {
    this.lbl_count.text = `x${ten ? 10 * this.count : this.count}`;
  }

  setNameVisable(visible: boolean): void {
    this.lbl_name.node.active = visible;
  }

  setLevelVisable(visible: boolean): void {
    this.node_portrait.active = visible;
  }

  // --- The choice ---

  onSelectCard(): void {
    // The order matters: a callBack replaces everything below it, a card already chosen sends no
    // second message, and only then is a missing card refused with a tip.
    if (this.callBack) this.callBack();
    else if (this.node_select_bg.active) return;
    else if (this.isMissing && this.from !== FromView.UnpackRebateSelectCardLayer)
      ShowTips("NoUnownCard");
    else {
      this.mark();
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUnpackRebateSelectCard, this.staticId);
    }
  }

  /** Shows it as the chosen one, without telling anybody. */
  mark(): void {
    // Ten per cent larger, so a card of 120 appears 132 wide until cancelSelect.
    this.node_select_bg.active = true;
    this.node.setScale(1.1);
  }

  cancelSelect(): void {
    this.node_select_bg.active = false;
    this.node.setScale(1);
  }

  cardDetail(): void {
    summonCardManager.showCardDetail(this.staticId);
  }

  // --- What it shows ---

  private get own() {
    // Looked up at each use, so it follows the player's items, whereas state stays as initData
    // found it. It is undefined for a card that the player lacks.
    return Role.Instance.RoleItemAtrr.getItemByStaticID(this.staticId);
  }

  private get isMissing(): boolean {
    return this.state === CARD_NODE_STATE_UNOWN;
  }

  private refresh(): void {
    const { own, staticId, from } = this;
    this.btn_detail_node.active = this.openDetail;
    // The tag stands on cards that the player does not have yet, except in an offer.
    this.spr_new_card.active = !own && from !== FromView.OverBagGiftPre;
    const item = tab.Data.ItemTableByID.getValue(staticId);
    // For an ID without an item only the detail button and the tag have been set by now; texts,
    // pictures and copies stay as they were.
    if (!item) return;
    const quality = tab.Data.QualityTableByQuality.getValue(item.Quality);
    setTexture(this.spr_portrait, item.Icon);
    setTexture(this.spr_frame, quality?.QualityFrame);
    setTexture(this.spr_bg, quality?.QualityBG);
    setTexture(this.spr_quality_lighting, quality?.CardQualityEffectLighting);
    setTexture(this.spr_quality_bg, quality?.CardQualityEffectBg);
    // A card that the player lacks is shown at level 1.
    this.lbl_lv.text = getCardVisibleLevel(own?.level ?? 1, staticId);
    this.lbl_name.text = item.Name;
    SetItemNameColor(this.lbl_name, staticId);
    // Grey needs all three: the card is missing, its details can be opened, and no special view
    // was given. The loop below also passes false, so a card used again loses its grey.
    const isGrey = this.isMissing && this.openDetail && from === FromView.none;
    for (const sprite of [this.spr_frame, this.spr_portrait, this.spr_bg]) setGray(sprite, isGrey);
    this.showCopies();
  }

  private showCopies(): void {
    const { staticId, own } = this;
    // A card that the player lacks is reckoned as one with no copies at level 1, so its first goal
    // can still be shown.
    const upgrade = cardUpgrade(own ?? { staticId, count: 0, level: 1 }, Role.Instance.Gold);
    // Without an upgrade the text reads 0/1 and the bar is empty.
    const { have, need, state } = upgrade ?? { have: 0, need: 1, state: null };
    const isReady = have >= need && need > 0;
    // At the highest level a full bar comes with neither arrow: this one is ruled out by the
    // state, the other by being ready.
    this.spr_up_arrow.active = isReady && state !== UpLvBtnState.MAX_LEVEL;
    this.spr_bar_full.active = isReady;
    this.spr_not_up_arrow.active = !isReady;
    this.lbl_exp.text = `${have}/${need}`;
    // More copies than needed still fill the bar just once: 5 of 2 would be 2.5 and becomes 1. A
    // need of 0 gives an empty bar instead of a division by zero.
    this.prog_bar_exp.progress = need > 0 ? Math.min(1, have / need) : 0;
  }
}
