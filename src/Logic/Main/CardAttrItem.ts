/*
 * Shows one attribute of a card and follows the card through previews and level-ups.
 * `setCardAttrData` fills the state, and `valueAt` turns that state into a value whenever the
 * labels are written. For a level-up, the row is first switched to that view, then
 * `statAttrValuePromoteBar` hides it or keeps it transparent, and `refreshAttrData` finally lights
 * it up. The level shown comes from `CardDetail._curCardLevel`, which therefore has to be up to
 * date before the labels are written.
 */
import { ClipPlayer, Component, type Label, type Node, type Skeleton, type Sprite } from "@/engine";
import type { CardAttr } from "@/Logic/Common/CardAttrClass/CardAttr.rules";
import { ManagerCardAttr } from "@/Logic/Common/CardAttrClass/ManagerCardAttr";
import { promiseGain } from "@/Logic/Common/CardAttrClass/shownGain";
import { turnWeakening } from "@/Logic/Common/CardAttrClass/weakening";
import { CardAttrType, CardDisplayType, CardNodeState } from "@/Logic/Common/CommonInterface";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { getCardGrowth } from "@/Logic/Utils/GameUtils/growth.rules";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { CardDetail } from "./CardDetail";

const { CARD_DISPLAY_TYPE_ATTR, CARD_DISPLAY_TYPE_LEVELUP } = CardDisplayType;

const NO_ATTRIBUTE = -1;

/** A row of the card detail: an attribute, its value, and what the next step makes of it. */
export class CardAttrItem extends Component {
  node_basic_attr!: Node;
  spr_attr_icon!: Sprite;
  lbl_attr_name!: Label;
  lbl_cur_attr_val!: Label;
  lbl_next_attr_val!: Label;
  lbl_suffix_mark!: Label;
  spr_arrow!: Node;
  /** Every second row has a stripe. */
  spr_bg!: Node;
  node_uplv_spine!: Skeleton;

  private _card_attr_type = NO_ATTRIBUTE;
  private _card_attr_obj: CardAttr | null = null;
  private _card_static_id = 0;
  private _card_state = CardNodeState.CARD_NODE_STATE_UNOWN;
  private _card_level = 0;
  private _current_star_uplv = 0;
  private _current_synthesis_lv = 1;
  private _display_card_type = CARD_DISPLAY_TYPE_ATTR;
  /** From 1. */
  private _display_idx = 0;
  /**
   * What `statAttrValuePromoteBar` compares with. If it is 120 and the new level gives 126, the
   * row stays and 126 is kept for next time; if the new level gives 120 again, the row is hidden.
   */
  private _old_attr_value = 0;
  private _bCardAttrValuePromote = false;

  override onLoad(): void {
    this.node_uplv_spine.node.opacity = 0;
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_UplvCardSuccess,
      () => this.refreshAttrData(),
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_UpdateCardStrengthLv,
      ({ displayState, curLv }) => {
        this._display_card_type = displayState;
        this._current_star_uplv = curLv;
        // A preview changes only the numbers, so the name and icon are left alone.
        this.refreshAttrData(false);
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_UpdateCardSynthesisLv,
      ({ displayState, curLv }) => {
        this._display_card_type = displayState;
        this._current_synthesis_lv = curLv;
        this.refreshAttrData(false);
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_ResetCardState,
      () => {
        // Back to the state without a preview: star level 0, synthesis level 1. The labels are not
        // rewritten here.
        this._current_star_uplv = 0;
        this._current_synthesis_lv = 1;
      },
      this,
    );
  }

  setCardAttrData(
    type: number,
    view: CardDisplayType,
    state: CardNodeState,
    cardId: number,
    level: number,
    star: number,
    synthesis: number,
    index: number,
  ): void {
    this._card_attr_type = type;
    this._display_card_type = view;
    this._card_state = state;
    this._card_static_id = cardId;
    this._card_level = level;
    this._current_star_uplv = star;
    this._current_synthesis_lv = synthesis;
    this._display_idx = index;
    const calculator = ManagerCardAttr.getInstance().getCardAttrObj(type, cardId) ?? null;
    // Without a calculator `valueAt` gives undefined, so the old value falls back to 0 and the
    // labels are left alone; the row's content is hidden instead.
    this._card_attr_obj = type === NO_ATTRIBUTE ? null : calculator;
    this.node_basic_attr.active = this._card_attr_obj !== null;
    this._old_attr_value = this.valueAt(level)?.curAttrVal ?? 0;
    this.setAttrBgVisible();
    this.displayPage();
  }

  changeAttrDisplayType(view: CardDisplayType): void {
    this._display_card_type = view;
    this.setAttrBgVisible();
    this.setCardAttrValue();
  }

  /** Once the card has a new level: shows the row, unlit as yet, only if its value has changed. */
  statAttrValuePromoteBar(level: number): boolean {
    this._card_level = CardDetail._curCardLevel;
    const value = this.valueAt(level)?.curAttrVal ?? 0;
    // Any difference counts, a fall as well as a rise.
    const risen =
      this._display_card_type === CARD_DISPLAY_TYPE_LEVELUP && value !== this._old_attr_value;
    if (risen) {
      this._old_attr_value = value;
      // The row keeps its place in the list but can't be seen until `playUpLvEffect` makes it
      // opaque.
      this.node.opacity = 0;
    }
    this._bCardAttrValuePromote = risen;
    this.node.active = risen;
    return risen;
  }

  /** `full`: with the name and icon, too. */
  refreshAttrData(full = true): void {
    // Rows that the level-up has hidden neither light up nor get new texts;
    // `changeAttrDisplayType` writes their values later.
    if (!this.node.active) return;
    const isPlain = this._current_synthesis_lv === 1 && this._current_star_uplv === 0;
    const isLevelUp = this._display_card_type === CARD_DISPLAY_TYPE_LEVELUP;
    // With star level 0 and synthesis level 1 there is nothing to preview, so the row returns to
    // its plain view. A level-up keeps its own view, as it runs with just these values.
    if (isPlain && !isLevelUp) this._display_card_type = CARD_DISPLAY_TYPE_ATTR;
    if (isLevelUp && this._bCardAttrValuePromote) this.playUpLvEffect();
    if (full) this.displayPage();
    else this.setCardAttrValue();
  }

  resumeNodeVisible(): void {
    this.node.active = true;
    this.node.opacity = 255;
    this.setAttrBgVisible();
  }

  checkCardIsMaxLv(): boolean {
    const growth = getCardGrowth(this._card_static_id);
    return growth !== undefined && this._card_level >= growth.topLevel;
  }

  private displayPage(): void {
    const row = tab.Data.CardAttrTableByAttrType.getValue(this._card_attr_type);
    if (!row) return;
    this.setCardAttrValue();
    this.lbl_attr_name.text = row.AttrName;
    setTexture(this.spr_attr_icon, row.IconPath);
  }

  private setCardAttrValue(): void {
    const { _card_attr_obj: calculator, _display_card_type: view } = this;
    const current = CardDetail._curCardLevel;
    // The card is there already; what it had before stands on the left.
    const isBefore = view === CARD_DISPLAY_TYPE_LEVELUP && current > 1;
    // After a rise to level 8, the level-up view asks for level 7, so the left shows the old
    // value. At level 1 there is none before it, and level 1 itself is asked for.
    const result = this.valueAt(isBefore ? current - 1 : current);
    if (!calculator || !result) return;
    const isAttr = view === CARD_DISPLAY_TYPE_ATTR;
    const next = isAttr && this.valueAt(current + 1);
    // This and `turnWeakening` work on `result`, so both come before the descriptions and
    // `bChange` are read from it.
    if (next) promiseGain(result, next);
    turnWeakening(result, this._card_static_id, this._card_attr_type);
    this.lbl_cur_attr_val.text = calculator.getAttrDescription(view, result, false);
    const unit = calculator.getSuffixMark();
    this.lbl_suffix_mark.text = unit;
    this.lbl_suffix_mark.node.active = unit !== "";

    // In the plain view, a card at its top level or not yet owned shows no next value. The other
    // views don't look at this.
    const isFinal =
      isAttr &&
      (this.checkCardIsMaxLv() || this._card_state === CardNodeState.CARD_NODE_STATE_UNOWN);
    const changes = result.bChange && !isFinal;
    this.lbl_next_attr_val.node.active = changes;
    this.lbl_next_attr_val.text = calculator.getAttrDescription(view, result, true);
    const isTarget = this._card_attr_type === CardAttrType.CARD_ATTR_TYPE_TARGET;
    // The arrow needs a change to point to, and stays away in the plain view and for the target
    // attribute even if there is one.
    this.spr_arrow.active = changes && !isAttr && !isTarget;
  }

  private valueAt(level: number) {
    return this._card_attr_obj?.getAttrValue(
      level,
      this._current_star_uplv,
      this._current_synthesis_lv,
      this._display_card_type,
    );
  }

  private playUpLvEffect(): void {
    this.node.opacity = 255;
    const { node_uplv_spine: light } = this;
    light.node.opacity = 255;
    // Set before `play`, so the end can't be missed. It hides the light again and removes itself.
    light.whenCompleted = () => {
      light.node.opacity = 0;
      light.whenCompleted = null;
    };
    light.play("idle");
    this.node_basic_attr.get(ClipPlayer)?.play("cardattr_item");
  }

  private setAttrBgVisible(): void {
    // Counted from 1, so rows 2, 4 and 6 have the stripe. In the level-up view some rows drop out
    // and the stripes would no longer alternate, so there are none.
    this.spr_bg.active =
      this._display_idx % 2 === 0 && this._display_card_type !== CARD_DISPLAY_TYPE_LEVELUP;
  }
}
