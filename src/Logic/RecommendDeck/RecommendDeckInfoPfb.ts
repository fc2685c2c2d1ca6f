/*
 * Fills one row of the deck list and sends the request to copy it. `initData` draws the cards and,
 * in the same pass, gathers what the player owns into the fields that `onCopy` reads later, so the
 * request carries the levels from the time the row was last filled.
 */
import type { Button, Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CopyTeamSelect } from "@/Logic/Common/portraits/CopyTeamSelect";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";

/** A recommended deck. Whoever has all of its cards can copy it. */
export class RecommendDeckInfoPfb extends InfiniteCell<tab.RecommendDeckTable> {
  lbl_title!: Label;
  lbl_fit_people!: Label;
  lbl_intro!: Label;
  node_cards!: readonly PlayerCard[];
  node_lord!: PlayerCard;
  btn_copy!: Button;

  private _cpy_card_data: proto.FightCardData[] = [];
  private _cpy_lord_data: proto.FightCardData | null = null;
  private _bNonHaveCard = false;

  UpdateContent(row: tab.RecommendDeckTable): void {
    this.initData(row);
  }

  initData({ DeckName, FitPeople, DeckIntro, CardIDList, LordID }: tab.RecommendDeckTable): void {
    this.lbl_title.text = DeckName;
    this.lbl_fit_people.text = FitPeople;
    this.lbl_intro.text = DeckIntro;
    const isWhole = CardIDList.length === this.node_cards.length;
    const heroes = isWhole ? this.node_cards.map((face, i) => showCard(face, CardIDList[i]!)) : [];
    this._cpy_card_data = heroes.flatMap((card) => card ?? []);
    this._cpy_lord_data = showCard(this.node_lord, LordID);
    // With five faces and one hero missing, `heroes` holds a null, `_cpy_card_data` only four
    // cards, and this turns true, so the short deck isn't sent. A list that doesn't fit the number
    // of faces blocks copying too.
    this._bNonHaveCard = !isWhole || [...heroes, this._cpy_lord_data].includes(null);
  }

  onCopy(): void {
    if (this._bNonHaveCard) {
      ShowTips("NonCpyCardTip");
      return;
    }
    const { _cpy_card_data: DeckData, _cpy_lord_data: lordData } = this;
    // The request waits until a deck is chosen. Its data was taken out above, so a row refilled
    // meanwhile doesn't change what is sent.
    CopyTeamSelect.show(this.btn_copy.node, (deckIndex) =>
      Net.request(Ptl.CopyDeckReq, { DeckData, lordData, deckIndex, talent: null }),
    );
  }
}

/** Null for a card that the player lacks. */
function showCard(face: PlayerCard, staticId: number): proto.FightCardData | null {
  const item = Role.Instance.RoleItemAtrr.getItemByStaticID(staticId);
  const level = item?.level ?? 1;
  face.initData(staticId, level, item !== undefined);
  face.setJOb();
  face.setRecommendDeckState(item !== undefined);
  return item ? new proto.FightCardData({ staticId, level }) : null;
}
