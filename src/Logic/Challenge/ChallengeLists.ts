/*
 * Sorts the player's cards into three areas for the deck page: free heroes, lords, and heroes that
 * the challenge forbids. Each draw starts afresh from ChallengeMain.record and the table row, so
 * refresh must follow any change to the deck. Heroes are handed to the rows as item ids, lords as
 * static ids.
 */
import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState, sortCardUUIDVec, sortDevilCard } from "@/Logic/Common/CommonInterface";
import { fillCardRows } from "@/Logic/Common/portraits/cardRows";
import { CardLists } from "@/Logic/DeckLayer/CardLists";
import { idsOf } from "@/Logic/DeckLayer/deckCards";
import { tab } from "@/Table/table_gen";
import { ChallengeMain } from "./ChallengeMain";
import { isForbidden } from "./challenge.rules";

const { CARD_NODE_STATE_OWN, CARD_NODE_STATE_LOCKED } = CardNodeState;
const { CardType_Hero, CardType_Lord } = tab.CardType;

/** The player's cards, for the deck of the running challenge; the last list has what it forbids. */
export class ChallengeLists extends CardLists {
  override sortType = tab.SortType.SortType_CardLevelIncrease;

  refresh(): void {
    this.draw();
  }

  protected override draw(): void {
    this.refreshSortLabelText();
    const row = ChallengeMain.getCurChallengeCfg();
    const level = ChallengeMain.getLimitLv();
    const { cards = [], lord } = ChallengeMain.record ?? {};
    const forbidden = (id: number) => isForbidden(row, id);
    const heroes = idsOf(CardType_Hero);
    // Of heroes 1 to 4, with 2 in the deck and 4 forbidden, 1 and 3 remain. Without a record no
    // hero counts as placed.
    const resting = heroes.filter(
      (id) => !forbidden(id) && cards.every(({ staticId }) => staticId !== id),
    );
    const owned = itemsOf(resting);
    sortCardUUIDVec(owned, this.sortType);
    // itemsOf serves as a test here: it gives an empty list for a lord the player doesn't have.
    // The lord already in the deck is left out.
    const lords = idsOf(CardType_Lord).filter((id) => id !== lord?.staticId && itemsOf([id])[0]);
    sortDevilCard(lords, this.sortType);
    // Forbidden lords stay among the others and are only passed on as locked, while forbidden
    // heroes move to the last area.
    const locked = lords.filter(forbidden);

    const template = this.pfb_card_group;
    fillCardRows(this, this.layout_own_area, template, owned, (line, ids) =>
      line.initData(ids, CARD_NODE_STATE_OWN, level, true),
    );
    fillCardRows(this, this.layout_devil_area, template, lords, (line, ids) =>
      line.initDevilData(ids, CARD_NODE_STATE_OWN, level, true, locked),
    );
    // Taken from all heroes, not from the resting ones, which have lost the forbidden ones
    // already.
    const others = itemsOf(heroes.filter(forbidden));
    fillCardRows(this, this.layout_unown_area, template, others, (line, ids) =>
      line.initData(ids, CARD_NODE_STATE_LOCKED, level, true),
    );
    showTitle(this.lbl_devil_card_num, lords.length > 0);
    showTitle(this.lbl_unown_card_num, others.length > 0);
  }
}

/** The bar that the count lies on. Beginners have no card for some lists. */
function showTitle({ node: { parent } }: Label, visible: boolean): void {
  if (parent) parent.active = visible;
}

/** Of those cards that the player has. */
const itemsOf = (cards: readonly number[]): string[] =>
  cards.flatMap((id) => Role.Instance.RoleItemAtrr.getItemByStaticID(id)?.id ?? []);
