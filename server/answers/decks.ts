/*
 * Handles requests that change a player's decks: which one is in use, its heroes, its lord, its
 * talents, and a whole deck copied from a list of cards; the card on show is set here too. Cards
 * are checked with `isA` for being owned and of the right type before they go in. Heroes placed at
 * a given index go through `putIn`, which keeps a deck free of doubles. The lists of heroes are
 * changed in place, so a change is in the player's record at once.
 */
import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface/cardLevel.rules";
import { canPlace } from "@/Logic/Talent/talent.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import type { Player } from "../players/Player";

const { Succeed, Failed } = proto.CommonErrorCode;
const { CardType_Hero, CardType_Lord } = tab.CardType;

answer(Ptl.ChangeTeamIndexReq, ({ deckIndex }, player) => {
  const { Succeed, TeamIndexError } = proto.Msg_ChangeTeamIndexRsp.ErrorCode;
  // One check covers an index past the end as well as a negative one.
  const exists = player.role.decks[deckIndex] !== undefined;
  if (exists) player.role.deckIndex = deckIndex;
  player.send(Ptl.ChangeTeamIndexRsp, { result: exists ? Succeed : TeamIndexError });
});

answer(Ptl.ChangeDecksReq, ({ deckIndex, cardIndex, cardUuid }, player) => {
  // A missing deck becomes an empty list, in which no place exists, so `fits` turns false below
  // without a check of its own.
  const deckItems = player.role.decks[deckIndex]?.deckItems ?? [];
  const card = player.itemById(cardUuid);
  const fits = isA(CardType_Hero, card) && deckItems[cardIndex] !== undefined;
  if (fits) putIn(deckItems, cardIndex, cardUuid);
  player.send(Ptl.ChangeDecksRsp, { result: fits ? Succeed : Failed, deckIndex, deckItems });
});

/** New heroes take the places of the lowest levels in the deck in use. */
answer(Ptl.ChangeDecksByCardReq, ({ cardIds }, player) => {
  const { deckIndex } = player.role;
  const deckItems = player.role.decks[deckIndex]?.deckItems ?? [];
  // Ids that the player doesn't own, or that are no heroes, drop out here without an error.
  const heroes = cardIds.map((id) => player.item(id)).filter((hero) => isA(CardType_Hero, hero));
  const ids = heroes.map(({ id }) => id);
  const levelOf = (id: string) => {
    const { level = 0, staticId = 0 } = player.itemById(id) ?? {};
    return getCardVisibleLevel(level, staticId);
  };
  // `filter` makes a new list, so sorting it leaves the deck's order alone. Heroes that are asked
  // for and already in the deck are left out, or one new hero could push out another.
  const lowestFirst = deckItems
    .filter((id) => !ids.includes(id))
    .sort((a, b) => levelOf(a) - levelOf(b));
  for (const id of ids) {
    // Looks at the deck as it is by now, so an id given twice takes one place only. Once nobody is
    // left to go, `shift` gives undefined and further heroes stay out.
    const leaves = deckItems.includes(id) ? undefined : lowestFirst.shift();
    if (leaves) deckItems[deckItems.indexOf(leaves)] = id;
  }
  player.send(Ptl.ChangeDecksRsp, { result: Succeed, deckIndex, deckItems });
});

answer(Ptl.SetLordReq, ({ deckIndex, cardUUID }, player) => {
  const deck = player.role.decks[deckIndex];
  const card = player.itemById(cardUUID);
  const fits = deck !== undefined && isA(CardType_Lord, card);
  if (fits) deck.lord = cardUUID;
  // Names the lord that the deck has after the request, so a refusal tells the client which one
  // still holds.
  player.send(Ptl.SetLordRsp, { result: fits ? Succeed : Failed, lord: deck?.lord ?? "" });
});

answer(Ptl.SetTalentReq, ({ deckIndex, talent }, { role }) => {
  const deck = role.decks[deckIndex];
  // Sends no response. Talents beyond the player's level, or for a missing deck, leave things as
  // they were.
  if (deck && canPlace(talent.talentItems, role.level)) deck.talent = talent;
});

answer(Ptl.CopyDeckReq, ({ deckIndex, DeckData, lordData, talent }, player) => {
  const { Succeed, Failed } = proto.Msg_CopyDeckRsp.ErrorCode;
  const deck = player.role.decks[deckIndex];
  if (!deck) {
    player.send(Ptl.CopyDeckRsp, { result: Failed, deckIndex });
    return;
  }
  // The deck may be somebody else's: what the player doesn't have leaves its place as it was.
  for (const [place, { staticId }] of DeckData.slice(0, deck.deckItems.length).entries()) {
    const hero = player.item(staticId);
    // A card named twice stays single: a, a copied onto a, b first leaves a in place, then swaps
    // the two, which gives b, a.
    if (isA(CardType_Hero, hero)) putIn(deck.deckItems, place, hero.id);
  }
  const lord = lordData && player.item(lordData.staticId);
  if (isA(CardType_Lord, lord)) deck.lord = lord.id;
  // Another player's talents may be out of this one's reach.
  if (talent && canPlace(talent.talentItems, player.role.level)) deck.talent = talent;

  // Shows the deck as it is now, which may differ from the one asked for. Ids without an item are
  // left out of the list.
  player.send(Ptl.CopyDeckRsp, {
    result: Succeed,
    deckIndex,
    DeckData: deck.deckItems.flatMap((id) => cardOf(player, id) ?? []),
    lordData: cardOf(player, deck.lord),
    talent: deck.talent,
  });
});

answer(Ptl.ChangeShowCardReq, ({ cardID }, player) => {
  // The card only has to be in the table; the player needn't own it.
  const exists = tab.Data.CardTableByID.containsKey(cardID);
  if (exists) player.role.showCardID = cardID;
  player.send(Ptl.ChangeShowCardRsp, { result: exists ? Succeed : Failed, cardID });
});

/**
 * A missing item is looked up as card 0, so this relies on the table having no hero or lord under
 * that number.
 */
function isA(type: tab.CardType, item?: proto.ItemData | null): item is proto.ItemData {
  return tab.Data.CardTableByID.getValue(item?.staticId ?? 0)?.Type === type;
}

/** A card that is in the deck already changes places, so that none is ever in it twice. */
function putIn(deckItems: string[], place: number, card: string): void {
  // Read before anything is overwritten. The place has to exist: one caller checks it, the other
  // cuts its list to the deck's length.
  const former = deckItems[place]!;
  const formerPlace = deckItems.indexOf(card);
  // For a card that is at this place already, both writes put back the same card.
  if (formerPlace >= 0) deckItems[formerPlace] = former;
  deckItems[place] = card;
}

function cardOf(player: Player, id: string): proto.FightCardData | null {
  const item = player.itemById(id);
  return item ? new proto.FightCardData({ staticId: item.staticId, level: item.level }) : null;
}
