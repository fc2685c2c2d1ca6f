/*
 * Checks a fresh player against the game's tables: the decks must be playable, some heroes must
 * still be missing, and whatever the role refers to must exist.
 */
import { expect, test } from "vitest";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";

const { CardType_Hero, CardType_Lord } = tab.CardType;

test("a new player can play at once and has something left to win", () => {
  const { role } = new TestPlayer().player;
  // Decks hold the ids of a player's own items, not of cards, so each must be traced to its card
  // first.
  const cardBy = new Map(
    role.items.map(({ id, staticId }) => [id, tab.Data.CardTableByID.getValue(staticId)]),
  );
  expect(role.decks).toHaveLength(5);
  for (const { deckItems, lord } of role.decks) {
    const types = deckItems.map((id) => cardBy.get(id)?.Type);
    expect(types).toEqual(Array(5).fill(CardType_Hero));
    // A set drops duplicates: a hero used twice would leave 4.
    expect(new Set(deckItems).size).toBe(5);
    expect(cardBy.get(lord)?.Type).toBe(CardType_Lord);
  }
  const owned = role.items.map(({ staticId }) => staticId);
  const heroes = tab.Data.CardTable.filter(({ Type }) => Type === CardType_Hero);
  const unowned = heroes.filter(({ ID }) => !owned.includes(ID));
  // The heroes owned must be more than one deck needs, so that there is a choice.
  expect(heroes.length - unowned.length).toBeGreaterThan(5);
  expect(unowned).not.toEqual([]);
});

test("what a new player wears and uses exists", () => {
  const { role } = new TestPlayer().player;
  const { Data } = tab;
  // A lookup that finds no row gives undefined. indexCard is looked up twice, as it must be both a
  // head and a card.
  expect([
    Data.HeadTableByheadId.getValue(role.indexCard),
    Data.HeadFramTableByheadFramId.getValue(role.avatarFrame),
    Data.BattleMapTableByID.getValue(role.usedBattleMapID),
    Data.MusicTableByMusicID.getValue(role.fightMusicId),
    Data.CardTableByID.getValue(role.indexCard),
  ]).not.toContain(undefined);
});
