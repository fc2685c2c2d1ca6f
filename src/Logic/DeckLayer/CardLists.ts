/*
 * Fills the three areas of cards below a deck and lets the player change their order. `show`
 * remembers the deck and draws; a press on the sort button moves on to the next order and draws
 * again for the same deck. Each drawing asks `cardsBeside` for fresh lists, keeps them in `cards`
 * for others to read, and updates the counts, the sort label and the rows from them.
 */
import { Component, type Label, type Node, type Prefab, type ScrollView } from "@/engine";
import { CardNodeState, getCardSortTypeTxt } from "@/Logic/Common/CommonInterface";
import { fillCardRows } from "@/Logic/Common/portraits/cardRows";
import type { charactor_four } from "@/Logic/Common/portraits/charactor_four";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { cardsBeside, type DeckCards } from "./deckCards";

const { CARD_NODE_STATE_OWN, CARD_NODE_STATE_UNOWN } = CardNodeState;
const {
  SortType_CardLevelIncrease,
  SortType_CardLevelDecrease,
  SortType_CardQualityIncrease,
  SortType_CardQualityDecrease,
} = tab.SortType;

/** In the order in which the button goes through them. */
const SORTS: readonly tab.SortType[] = [
  SortType_CardLevelIncrease,
  SortType_CardLevelDecrease,
  SortType_CardQualityIncrease,
  SortType_CardQualityDecrease,
];

const ASCENDING: readonly tab.SortType[] = [
  SortType_CardLevelIncrease,
  SortType_CardQualityIncrease,
];

/** The cards below a deck: the player's heroes, the lords, and the heroes that are still to be won. */
export class CardLists extends Component {
  scroll_view!: ScrollView;
  pfb_card_group!: Prefab<charactor_four>;

  lbl_own_card_num!: Label;
  lbl_devil_card_num!: Label;
  lbl_unown_card_num!: Label;
  layout_own_area!: Node;
  layout_devil_area!: Node;
  layout_unown_area!: Node;

  lbl_sort_title!: Label;
  spr_select_arrow_up!: Node;
  spr_select_arrow_down!: Node;

  /**
   * The last of `SORTS`, so the first press goes round to the rising levels.
   */
  sortType: tab.SortType = SortType_CardQualityDecrease;
  private deck: proto.DeckData | null = null;
  /**
   * What was drawn last; null until a deck has been shown.
   */
  cards: DeckCards | null = null;

  /** For the deck that shows above. */
  show(deck: proto.DeckData): void {
    this.deck = deck;
    this.draw();
  }

  protected draw(): void {
    const { deck } = this;
    // The sort button can be pressed before there is a deck. The new order is kept then and used
    // by the first `show`.
    if (!deck) return;
    const cards = cardsBeside(deck, this.sortType);
    this.cards = cards;
    this.setAllCardCount(deck, cards);
    this.refreshSortLabelText();
    const template = this.pfb_card_group;
    fillCardRows(this, this.layout_own_area, template, cards.owned, (row, ids) => {
      row.initData(ids, CARD_NODE_STATE_OWN);
      nameFirst(row, "ChangeTeamGuideSrc");
    });
    fillCardRows(this, this.layout_devil_area, template, cards.lords, (row, ids) => {
      row.initDevilData(ids);
      nameFirst(row, "ChangeTeamGuideSrcDevil");
    });
    fillCardRows(this, this.layout_unown_area, template, cards.unowned, (row, ids) =>
      row.initData(ids, CARD_NODE_STATE_UNOWN),
    );
  }

  onSortClick(): void {
    const next = SORTS.indexOf(this.sortType) + 1;
    // Past the last order the index is 4, which holds nothing, so it starts again at the first.
    this.sortType = SORTS[next] ?? SortType_CardLevelIncrease;
    this.draw();
  }

  private setAllCardCount(deck: proto.DeckData, cards: DeckCards): void {
    // The heroes in the deck aren't among `cards.owned`, so they are added back: 5 in the deck and
    // 3 beside it count as 8.
    const owned = deck.deckItems.length + cards.owned.length;
    const all = owned + cards.unowned.length;
    this.lbl_own_card_num.text = `${owned}/${all}`;
    this.lbl_unown_card_num.text = `${cards.unowned.length}/${all}`;
    this.lbl_devil_card_num.text = `${cards.ownedLords}/${cards.allLords}`;
  }

  protected refreshSortLabelText(): void {
    const isAscending = ASCENDING.includes(this.sortType);
    this.lbl_sort_title.text = getCardSortTypeTxt(this.sortType);
    // Exactly one of the two arrows shows.
    this.spr_select_arrow_up.active = isAscending;
    this.spr_select_arrow_down.active = !isAscending;
  }
}

/** For the tutorial, which points at it. */
function nameFirst({ cards: [first] }: charactor_four, name: string): void {
  // A row without cards has nothing to name.
  if (first) first.node.name = name;
}
