/*
 * Fills and shows a panel with a card's level, texts and face, taken from the card table by id.
 * Subclasses decide when to call `open`; `close` hides the node again and forgets the card.
 */
import { Component, type Label, type Node, type RichText, type Sprite } from "@/engine";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { drawCardFace } from "@/Logic/Common/portraits/cardFace";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";

const NONE = -1;

/** Tells about a card over the opponent's half. */
export abstract class CardPanel extends Component {
  spr_item_bg!: Sprite;
  spr_item_icon!: Sprite;
  spr_frame!: Sprite;
  lbl_card_name!: Label;
  lbl_card_lv!: Label;
  lbl_attr_title!: Label;
  rich_txt_description!: RichText;
  /** What only heroes have. */
  node_fixed_desc!: Node;

  /**
   * The card on show, or `NONE` once the panel has been closed.
   */
  _card_id = NONE;

  close(): void {
    this.node.active = false;
    this._card_id = NONE;
  }

  closedPage(): void {
    this.close();
  }

  /** `card` is drawn as the player has dressed it, whoever it belongs to. */
  protected open(cardId: number, level: number): void {
    this.node.active = true;
    this._card_id = cardId;
    this.lbl_card_lv.text = level;
    const card = tab.Data.CardTableByID.getValue(cardId);
    // Hidden for cards of the type CardType_Lord only.
    this.node_fixed_desc.active = card?.Type !== tab.CardType.CardType_Lord;
    if (card) {
      this.lbl_card_name.text = card.Name;
      this.rich_txt_description.text = card.Describe;
      this.lbl_attr_title.text = card.AttrTypeDes;
    }
    SetItemNameColor(this.lbl_card_name, cardId);
    // `drawCardFace` takes its sprites under other names, hence the renaming.
    const { spr_item_icon: spr_portrait, spr_frame, spr_item_bg: spr_bg } = this;
    drawCardFace({ spr_portrait, spr_frame, spr_bg }, cardId);
    // Reported at each opening, also when the same card is opened again.
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.FightSelfCardInfoPage);
  }
}
