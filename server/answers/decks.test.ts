/*
 * Tests how decks change: the deck in use, heroes, lords, talents, copied decks and the card on
 * show. Each test sends requests through a new `TestPlayer` and compares both the response and the
 * player's own record, since a refused request has to leave the record as it was. Heroes are named
 * by letters in the order of `heroesOf`: a to e stand in each deck at first, and f is the first
 * one outside.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { textOf } from "../players/savedPlayer";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;

/** The heroes that a new player has, by the ids of their items: five in each deck, then the others. */
function heroesOf({ player: { role } }: TestPlayer): string[] {
  const isHero = ({ staticId }: proto.ItemData) =>
    tab.Data.CardTableByID.getValue(staticId)?.Type === tab.CardType.CardType_Hero;
  return role.items.filter(isHero).map(({ id }) => id);
}

/**
 * Takes the card's number out of an item's id: "item-13040" gives 13040. Only the part after the
 * first dash counts.
 */
const card = (uuid = "") => new proto.FightCardData({ staticId: Number(uuid.split("-")[1]) });

test("the current deck is one of the player's", () => {
  const client = new TestPlayer();
  const { Succeed, TeamIndexError } = proto.Msg_ChangeTeamIndexRsp.ErrorCode;
  // There are five decks, 0 to 4, so 5 is just past the end and -1 just before the start.
  const results = [3, 5, -1].map((deckIndex) => {
    client.send(Ptl.ChangeTeamIndexReq, { deckIndex });
    return client.received(Ptl.ChangeTeamIndexRsp).result;
  });
  expect(results).toEqual([Succeed, TeamIndexError, TeamIndexError]);
  // Still 3: the two refused requests after it changed nothing.
  expect(client.player.role.deckIndex).toBe(3);
});

test("a hero comes into one deck; one that is in it already changes places", () => {
  const client = new TestPlayer();
  const [a, b, c, d, e, f] = heroesOf(client);
  // Always works on deck 1, so that deck 0 can show at the end that decks share no list.
  const put = (cardIndex: number, cardUuid = "") => {
    client.send(Ptl.ChangeDecksReq, { deckIndex: 1, cardIndex, cardUuid });
    return client.received(Ptl.ChangeDecksRsp);
  };
  // f pushes out b, which is then in this deck no more.
  const deckItems = [a, f, c, d, e];
  expect(put(1, f)).toMatchObject({ result: Succeed, deckIndex: 1, deckItems });
  // The client may ask for both halves of a swap.
  const swapped = [e, f, c, d, a];
  // e stood at place 4, so a, which it displaces, goes there.
  expect(put(0, e)).toMatchObject({ result: Succeed, deckItems: swapped });
  // The second half finds a at place 4 already and must not undo the swap.
  expect(put(4, a)).toMatchObject({ result: Succeed, deckItems: swapped });
  expect(client.player.role.decks[0]?.deckItems).toEqual([a, b, c, d, e]);
});

test.each([
  ["a lord", 0, 0, "lord"],
  ["a card of someone else", 0, 0, "item-13040-other"],
  ["a sixth place", 0, 5, "hero"],
  ["a deck that isn't there", 5, 0, "hero"],
])("a deck takes no %s", (_, deckIndex, cardIndex, what) => {
  const client = new TestPlayer();
  const { decks } = client.player.role;
  // Needs a copy: the lists are changed in place, and without it they would be compared with
  // themselves.
  const before = structuredClone(decks.map(({ deckItems }) => deckItems));
  // "lord" and "hero" stand for ids that are known only once there is a player; any other text is
  // sent as it is. The hero is f, a valid card, so that only the place or the deck can be wrong.
  const cardUuid = { lord: decks[0]!.lord, hero: heroesOf(client)[5] }[what] ?? what;
  client.send(Ptl.ChangeDecksReq, { deckIndex, cardIndex, cardUuid });
  expect(client.received(Ptl.ChangeDecksRsp).result).toBe(Failed);
  expect(decks.map(({ deckItems }) => deckItems)).toEqual(before);
});

test("a deck follows any lord that the player has, and nobody else", () => {
  const client = new TestPlayer();
  const { decks } = client.player.role;
  client.player.add({ 20002: 1 });
  const set = (deckIndex: number, cardUUID = "") => {
    client.send(Ptl.SetLordReq, { deckIndex, cardUUID });
    return client.received(Ptl.SetLordRsp);
  };
  const lord = client.player.item(20002)?.id;
  const former = decks[0]?.lord;
  expect(set(1, lord)).toMatchObject({ result: Succeed, lord });
  // One is a card that the player has but no lord, the other a lord's id that the player doesn't
  // have. Both responses name the lord that stays.
  for (const stranger of [heroesOf(client)[0], "item-20003"]) {
    expect(set(1, stranger)).toMatchObject({ result: Failed, lord });
  }
  expect(set(9, lord).result).toBe(Failed);
  // Deck 0 keeps its lord, since only deck 1 was set.
  expect(decks.slice(0, 2).map((deck) => deck.lord)).toEqual([former, lord]);
});

test("a copied deck brings what the player owns; all else stays, and no hero is in it twice", () => {
  const client = new TestPlayer();
  const [a, b, c, d, e, f] = heroesOf(client);
  const { lord } = client.player.role.decks[2]!;
  client.player.role.level = 4;
  const talent = new proto.TalentData({ talentItems: [new proto.TalenItem({ points: [2, 1] })] });
  // Place by place: 999 isn't owned, so a stays; a goes to place 1 and b to 0; f pushes out c; a
  // lord is no hero, so d stays; e is there already. That leaves b, a, f, d, e.
  const wanted = [card("item-999"), card(a), card(f), card(lord), card(e)];
  client.send(Ptl.CopyDeckReq, { deckIndex: 2, DeckData: wanted, talent });

  const deckItems = [b, a, f, d, e];
  expect(client.player.role.decks[2]).toMatchObject({ deckItems, lord, talent });
  expect(deckItems).not.toContain(c);
  // The request names no lord, so the response has the one that the deck had before.
  expect(client.received(Ptl.CopyDeckRsp)).toMatchObject({
    result: Succeed,
    deckIndex: 2,
    DeckData: deckItems.map((id) => ({ ...card(id), level: 1 })),
    lordData: { staticId: card(lord).staticId },
    talent,
  });
  client.send(Ptl.CopyDeckReq, { deckIndex: 5, DeckData: wanted });
  expect(client.received(Ptl.CopyDeckRsp).result).toBe(Failed);
});

test("talents belong to a deck, as far as the player's level goes", () => {
  const client = new TestPlayer();
  client.player.role.level = 4;
  const set = (deckIndex: number, ...points: number[]) => {
    const talent = new proto.TalentData({ talentItems: [new proto.TalenItem({ points })] });
    client.send(Ptl.SetTalentReq, { deckIndex, talent });
    return talent;
  };
  // The first is kept. The second is too much for level 4, and the third names a deck that doesn't
  // exist. These requests get no response, so the record itself is read.
  set(4, 2);
  set(4, 2, 2);
  set(9, 3);
  const points = client.player.role.decks.map((deck) => deck.talent.talentItems[0]?.points ?? []);
  expect(points).toEqual([[], [], [], [], [2]]);
  // Somebody else's may be out of reach; the cards come all the same.
  client.send(Ptl.CopyDeckReq, { deckIndex: 4, DeckData: [], talent: set(4, 1, 3) });
  const { result, talent } = client.received(Ptl.CopyDeckRsp);
  // The talents are refused twice, by the request inside `set` and by the copy, and yet the copy
  // succeeds and reports the old ones.
  expect([result, talent?.talentItems[0]?.points]).toEqual([Succeed, [2]]);
});

test("talents without points take no room in a player's record", () => {
  const client = new TestPlayer({ level: 10 });
  Object.assign(client.player.role.rankData, { historyMaxScore: 3000 });
  const before = textOf(client.player).length;
  // Two shapes of nothing: 8000 tiers without places, and one tier with 8000 places at zero.
  const tiers = Array.from({ length: 8000 }, () => new proto.TalenItem());
  const places = [new proto.TalenItem({ points: Array(8000).fill(0) })];
  // Both go through each of the three requests that take talents, since each could store them.
  for (const talentItems of [tiers, places]) {
    const talent = new proto.TalentData({ talentItems });
    client.send(Ptl.SetTalentReq, { deckIndex: 0, talent });
    client.send(Ptl.CopyDeckReq, { deckIndex: 1, talent });
    client.send(Ptl.ChallengeSetTalentReq, { talent });
  }
  // Even at one character for each entry, a single list kept whole would add 8000 and break this
  // limit.
  expect(textOf(client.player).length - before).toBeLessThan(2000);
});

test("any card can stand on the first page, but it has to exist", () => {
  const client = new TestPlayer();
  // The second number is no card. It comes last, so that the check of the record also shows that
  // the refusal left 11020 in place.
  const results = [11020, 5].map((cardID) => {
    client.send(Ptl.ChangeShowCardReq, { cardID });
    return client.received(Ptl.ChangeShowCardRsp);
  });
  expect(results).toMatchObject([
    { result: Succeed, cardID: 11020 },
    { result: Failed, cardID: 5 },
  ]);
  expect(client.player.role.showCardID).toBe(11020);
});
