/*
 * Fills the places of a deck from the record of the running challenge: the cards by position, then
 * the lord, then the panel with the lord's talents. Levels come from the challenge's limit, not
 * from the cards in the record. A hero that the challenge gives is drawn locked and kept out of
 * the exchangeable places.
 */
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { ShownDeck } from "@/Logic/DeckLayer/ShownDeck";
import { ChallengeMain } from "./ChallengeMain";
import { givenHero } from "./challenge.rules";

const { CARD_NODE_STATE_IN_TEAM, CARD_NODE_STATE_LOCKED } = CardNodeState;

/** The deck for the running challenge, which may have put cards there itself. */
export class ChallengeTeam extends ShownDeck {
  override onLoad(): void {
    super.onLoad();
    this.node_devil_info_panel.setChallengeFlag(true);
  }

  refresh(): void {
    const { cards = [], lord, talent } = ChallengeMain.record ?? {};
    const level = ChallengeMain.getLimitLv();
    const given = givenHero(ChallengeMain.getCurChallengeCfg());
    const draw = (place: SmallPortrait, id: number) => {
      // A missing record, a missing entry and a static ID of 0 all end here, so the place is
      // emptied instead of keeping what it showed before.
      if (id <= 0) return place.setEmptyInfo();
      const state = id === given ? CARD_NODE_STATE_LOCKED : CARD_NODE_STATE_IN_TEAM;
      place.initWithStaticId(id, state, level, level);
      place.setChallengeFlag(true);
    };
    for (const [i, place] of this.node_card.entries()) draw(place, cards[i]?.staticId ?? 0);
    const lordId = lord?.staticId ?? 0;
    draw(this.mowang_node, lordId);
    const panel = this.node_devil_info_panel;
    panel.initDevilDataOfStaticID(lordId, level, talent?.talentItems ?? [], true);
    panel.setTalentTotalInfo(false);
  }

  /** The first place may have been given away. */
  get isFirstGiven(): boolean {
    return givenHero(ChallengeMain.getCurChallengeCfg()) !== undefined;
  }

  protected override get exchangeable(): readonly SmallPortrait[] {
    // Without index 0, five places leave those from 1 to 4.
    return this.isFirstGiven ? this.node_card.slice(1) : this.node_card;
  }
}
