import { execFile } from "node:child_process";
import { promisify } from "node:util";
import { Random } from "../../server/fight/Random";
import { tab } from "../../src/Table/table_gen";
import { tableDocument } from "../../tables";
import { type Deck, drawDeck, fighterWith, heroesAt, nameOf } from "./decks";
import { playByPlan } from "./plan";
import { playOut } from "./playOut";

const LEVEL = 12;
/** Each search begins elsewhere, and finds other decks. */
const SEARCHES = 8;
const ROUNDS = 7;
/** How many decks begin, how many of a round go on, and how many new ones join them. */
const [FIRST, KEPT, NEW] = [48, 8, 16];
/** Fights of each deck in a round, and of the best ones in the end. */
const [SHORT, LONG] = [6, 150];
/** How many of each search are told, and how many of all. */
const [FOUND, TOLD] = [2, 6];

interface Candidate {
  readonly deck: Deck;
  fought: number;
  won: number;
}

const enter = (deck: Deck): Candidate => ({ deck, fought: 0, won: 0 });

/** Few fights prove little: as if as many again had gone either way. */
const rateOf = ({ fought, won }: Candidate): number => (won + SHORT / 2) / (fought + SHORT);

const best = (candidates: readonly Candidate[], count: number): Candidate[] =>
  candidates.toSorted((one, other) => rateOf(other) - rateOf(one)).slice(0, count);

function compete(candidate: Candidate, others: readonly Deck[], random: Random): void {
  for (const other of others) {
    const tag = random.below(2);
    const decks = tag === 0 ? [candidate.deck, other] : [other, candidate.deck];
    const fighters = decks.map((deck) => fighterWith(deck, LEVEL));
    const { winner } = playOut(fighters, random.whole(), [playByPlan, playByPlan]);
    candidate.fought++;
    if (winner === tag) candidate.won++;
  }
}

/** Those that win most go on, each with others of which a card was changed. */
function search(random: Random): Candidate[] {
  const draw = (count: number) => Array.from({ length: count }, () => drawDeck(random, LEVEL));
  let candidates = draw(FIRST).map(enter);
  for (let round = 0; round < ROUNDS; round++) {
    if (round > 0) {
      const changed = Array.from({ length: NEW }, (_, i) => candidates[i % KEPT]!.deck);
      candidates.push(...changed.map((deck) => enter(changeOne(random, deck))));
    }
    for (const candidate of candidates) compete(candidate, draw(SHORT), random);
    candidates = best(candidates, KEPT);
  }
  // What brought them here was also luck: they begin anew.
  const found = candidates.slice(0, FOUND).map(({ deck }) => enter(deck));
  for (const candidate of found) compete(candidate, draw(LONG), random);
  return found;
}

/** Another hero, or another lord. */
function changeOne(random: Random, { heroes, lord }: Deck): Deck {
  const others = heroesAt(LEVEL).filter((hero) => !heroes.includes(hero));
  const other = drawDeck(random, LEVEL, others);
  const place = random.below(heroes.length + 1);
  if (place === heroes.length) return { heroes, lord: other.lord };
  return { heroes: heroes.with(place, other.heroes[0]!), lord };
}

/** A single search, as a process of its own: so all go on at once. */
export default function searchAlone(seed: string): void {
  tab.InitData(tableDocument());
  console.log(JSON.stringify(search(new Random(Number(seed)))));
}

/** Looks for decks that are too good. */
export async function printBestDecks(): Promise<void> {
  const searches = Array.from({ length: SEARCHES }, async (_, seed) => {
    const command = ["scripts/run.mjs", "scripts/fights/bestDecks.ts", String(seed + 1)];
    const { stdout } = await promisify(execFile)(process.execPath, command);
    return JSON.parse(stdout) as Candidate[];
  });
  const last = best((await Promise.all(searches)).flat(), TOLD);
  const random = new Random(1);
  console.log("The best decks found win, in percent, against any others and against each other:");
  for (const { deck, fought, won } of last) {
    const rivals = last.flatMap((other) => (other.deck === deck ? [] : [other.deck]));
    const duels = enter(deck);
    while (duels.fought < LONG / 2) compete(duels, rivals, random);
    const [all, good] = [won / fought, duels.won / duels.fought].map((rate) =>
      (100 * rate).toFixed(0),
    );
    console.log(`${all}, ${good}: ${[...deck.heroes, deck.lord].map(nameOf).join(" ")}`);
  }
  console.log();
}
