import { Random } from "../../server/fight/Random";
import { type Deck, drawDeck, fighterWith, heroesAt, nameOf } from "./decks";
import { type Play, playOut } from "./playOut";

const LEVEL = 12;
/** How many are tried at a time, and how many of them go on. */
const [TRIED, KEPT] = [24, 8];
const ROUNDS = 5;
/** Fights of each deck in a round, and of the best ones in the end. */
const [SHORT, LONG] = [8, 60];

interface Candidate {
  readonly deck: Deck;
  fought: number;
  won: number;
}

/** Few fights prove little: as if as many again had gone either way. */
const rateOf = ({ fought, won }: Candidate): number => (won + SHORT / 2) / (fought + SHORT);

/**
 * Looks for decks that are too good: those that win most go on, each with others of which a card
 * was changed. `heroes`: from which the first ones are drawn.
 */
export function printBestDecks(play: Play, heroes: readonly number[]): void {
  const random = new Random(1);
  let seed = 0;
  const wins = (deck: Deck, other: Deck): boolean => {
    const tag = ++seed % 2;
    const decks = tag === 0 ? [deck, other] : [other, deck];
    const fighters = decks.map((one) => fighterWith(one, LEVEL));
    return playOut(fighters, seed, [play, play]).winner === tag;
  };
  const compete = (candidate: Candidate, count: number): void => {
    for (let i = 0; i < count; i++) {
      candidate.fought++;
      if (wins(candidate.deck, drawDeck(random, LEVEL))) candidate.won++;
    }
  };
  const enter = (deck: Deck): Candidate => ({ deck, fought: 0, won: 0 });

  let best = Array.from({ length: TRIED }, () => enter(drawDeck(random, LEVEL, heroes)));
  for (let round = 0; round < ROUNDS; round++) {
    for (const candidate of best) compete(candidate, SHORT);
    best = best.sort((one, other) => rateOf(other) - rateOf(one)).slice(0, KEPT);
    if (round === ROUNDS - 1) break;
    const changed = Array.from({ length: TRIED - KEPT }, (_, i) =>
      enter(changeOne(random, best[i % KEPT]!.deck)),
    );
    best = [...best, ...changed];
  }

  // What brought them here was also luck: they begin anew.
  const last = best.slice(0, KEPT / 2).map(({ deck }) => enter(deck));
  console.log("The best decks found win, in percent, against any others and against each other:");
  for (const candidate of last) {
    compete(candidate, LONG);
    const others = last.filter((other) => other !== candidate);
    const duels = others.flatMap(({ deck }) =>
      Array.from({ length: LONG / 2 }, () => wins(candidate.deck, deck)),
    );
    const names = [...candidate.deck.heroes, candidate.deck.lord].map(nameOf).join(" ");
    const rival = Math.round((100 * duels.filter(Boolean).length) / duels.length);
    console.log(`${Math.round((100 * candidate.won) / candidate.fought)}, ${rival}: ${names}`);
  }
  console.log();
}

/** Another hero, or another lord. */
function changeOne(random: Random, { heroes, lord }: Deck): Deck {
  const other = drawDeck(
    random,
    LEVEL,
    heroesAt(LEVEL).filter((hero) => !heroes.includes(hero)),
  );
  const place = random.below(heroes.length + 1);
  if (place === heroes.length) return { heroes, lord: other.lord };
  return { heroes: heroes.with(place, other.heroes[0]!), lord };
}
