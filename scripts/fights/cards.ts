/*
 * Measures what single cards are worth by playing drawn decks against each other. Random matches
 * keep their decks beside the outcome, and the win rates are then tallied from both, for heroes or
 * for lords, depending on which cards a callback picks from a deck. Lords are also tried on their
 * own, with equal decks of which one side leaves the skill alone. Seeds count up from 0, so a run
 * can be repeated.
 */
import { Random } from "../../server/fight/Random";
import { type Deck, drawDeck, fighterWith, lordsAt, nameOf } from "./decks";
import { type Outcome, type Play, playOut } from "./playOut";

/** The last levels, at which players can have any card. */
const LEVELS = [9, 12, 15];

export interface Match extends Outcome {
  readonly decks: readonly Deck[];
}

/** Any cards against any others, all at the same level as players see it. */
export const playRandomDecks = (count: number, play: Play): Match[] =>
  Array.from({ length: count }, (_, seed) => {
    // The seed alone decides level and decks: a second call with another way of playing gets the
    // same match-ups.
    const random = new Random(seed);
    // Levels take turns: seeds 0, 1 and 2 play at 9, 12 and 15, seed 3 at 9 again.
    const level = LEVELS[seed % LEVELS.length]!;
    const decks = [drawDeck(random, level), drawDeck(random, level)];
    const fighters = decks.map((deck) => fighterWith(deck, level));
    return { decks, ...playOut(fighters, seed, [play, play]) };
  });

/** How often the side of each card wins, in percent. */
export function winRates(matches: readonly Match[], cardsOf: (deck: Deck) => readonly number[]) {
  const tallies = new Map<number, { fought: number; won: number }>();
  for (const { decks, winner } of matches) {
    for (const [tag, deck] of decks.entries()) {
      for (const card of cardsOf(deck)) {
        const { fought, won } = tallies.get(card) ?? { fought: 0, won: 0 };
        // A card in both decks counts twice, once won and once lost, which pulls its rate towards
        // 50. A winner of -1 matches neither tag, so that fight counts as fought for both sides
        // and won for neither. With 3 won of 4 fought the rate is 75.
        tallies.set(card, { fought: fought + 1, won: won + Number(tag === winner) });
      }
    }
  }
  return [...tallies]
    .map(([card, { fought, won }]) => ({ card, rate: Math.round((100 * won) / fought) }))
    .sort((one, other) => other.rate - one.rate);
}

export function printWinners(matches: readonly Match[]): void {
  const list = (cardsOf: (deck: Deck) => readonly number[]) =>
    winRates(matches, cardsOf)
      .map(({ card, rate }) => `${nameOf(card)} ${rate}`)
      .join(", ");
  console.log(`Heroes win, in percent: ${list(({ heroes }) => heroes)}`);
  console.log(`Lords: ${list(({ lord }) => [lord])}\n`);
}

/** The same deck on both sides; only one calls its lord. */
export function printLords(
  count: number,
  play: (...given: [...Parameters<Play>, callsLord?: boolean]) => void,
): void {
  const playAlone: Play = (fight, side) => play(fight, side, false);
  const [, level = 0] = LEVELS;
  const rates = lordsAt(level).map((lord) => {
    const won = Array.from({ length: count }, (_, seed) => {
      // The lord under test replaces the drawn one; the heroes depend on the seed only, so lords
      // are compared over the same decks.
      const deck = { ...drawDeck(new Random(seed), level), lord };
      // Even seeds let side 0 call, odd ones side 1, so that an advantage of either side doesn't
      // pass for the lord's.
      const caller = seed % 2;
      const plays = caller === 0 ? [play, playAlone] : [playAlone, play];
      return (
        playOut([fighterWith(deck, level), fighterWith(deck, level)], seed, plays).winner === caller
      );
    });
    return `${nameOf(lord)} ${Math.round((100 * won.filter(Boolean).length) / count)}`;
  });
  console.log(`Who casts a lord's skill beats who doesn't, in percent: ${rates.join(", ")}\n`);
}
