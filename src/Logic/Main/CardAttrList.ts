import { type Button, Component, type Prefab, type ScrollView } from "@/engine";
import { CardDisplayType, type CardNodeState } from "@/Logic/Common/CommonInterface";
import type { tab } from "@/Table/table_gen";
import type { CardAttrItem } from "./CardAttrItem";

const { CARD_DISPLAY_TYPE_ATTR, CARD_DISPLAY_TYPE_LEVELUP } = CardDisplayType;

/** Less than this is not worth an arrow. */
const SLACK = 5;

/** From one row that has grown to the next, in seconds. */
const PACE = 0.1;

/** A card's attributes, a row each. */
export class CardAttrList extends Component {
  scroll_view!: ScrollView;
  cardAttrItemPrefab!: Prefab<CardAttrItem>;
  /** Shows while there is more below. */
  downarrowforcardattritem!: Button;

  /** They are used again for the next card, which may need fewer. */
  private rows: CardAttrItem[] = [];
  private used = 0;

  override onLoad(): void {
    this.scroll_view.node.on("scroll-ended", this.showArrow, this);
  }

  createAttrBar(card: tab.CardTable, state: CardNodeState, level: number): void {
    this.unscheduleAll();
    this.used = card.AttrList.length;
    for (const [i, type] of card.AttrList.entries()) {
      const row = this.rows[i] ?? this.addRow();
      row.setCardAttrData(type, CARD_DISPLAY_TYPE_ATTR, state, card.ID, level, 0, 1, i + 1);
    }
    this.showAll();
  }

  showAll(): void {
    for (const [i, row] of this.rows.entries()) {
      row.changeAttrDisplayType(CARD_DISPLAY_TYPE_ATTR);
      row.resumeNodeVisible();
      row.node.active = i < this.used;
    }
    this.scroll_view.scrollTo("top");
    this.showArrow();
  }

  /** Leaves the rows whose value the new level has changed; `lightUp` brings them out. */
  keepRisen(level: number): void {
    for (const row of this.rows.slice(0, this.used)) {
      row.changeAttrDisplayType(CARD_DISPLAY_TYPE_LEVELUP);
      row.statAttrValuePromoteBar(level);
    }
    this.scroll_view.scrollTo("top");
    this.showArrow();
  }

  lightUp(done: () => void): void {
    const risen = this.rows.filter(({ node }) => node.active);
    const next = () => {
      const row = risen.shift();
      if (row) row.refreshAttrData();
      else {
        this.unschedule(next);
        done();
      }
    };
    this.schedule(next, PACE);
  }

  onClickDown(): void {
    this.downarrowforcardattritem.node.active = false;
    this.scroll_view.scrollTo("bottom", 0.3);
  }

  private addRow(): CardAttrItem {
    const row = this.cardAttrItemPrefab.instantiate();
    this.scroll_view.content?.addChild(row.node);
    this.rows.push(row);
    return row;
  }

  private showArrow(): void {
    const { offset, maxOffset } = this.scroll_view;
    this.downarrowforcardattritem.node.active = offset.y + SLACK < maxOffset.y;
  }
}
