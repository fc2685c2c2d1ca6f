import type { proto } from "@/Protocol/client_protocol";

/** An empty place: whoever stands across from it wins. */
export const NOBODY = "";

const PLAYERS = 64;
export const LAST_ROUND: proto.PeakMatchTopType = Math.log2(PLAYERS) - 1;

export interface Pairing {
  readonly players: [string, string];
  /** Null while it is open. */
  winner: string | null;
}

/** For a won round: more than any selection brings, so that whoever gets further stands higher. */
export const ROUND_POINTS = 500;

export interface Place {
  readonly round: number;
  readonly index: number;
}

/** The pairings of each round, in the order in which their winners meet. */
export type Bracket = readonly (readonly Pairing[])[];

/** The best two can't meet before the last round, and so on. */
export function drawBracket(bestFirst: readonly string[]): Bracket {
  let order = [0];
  while (order.length < PLAYERS) {
    const last = 2 * order.length - 1;
    order = order.flatMap((place) => [place, last - place]);
  }
  const places = order.map((place) => bestFirst[place] ?? NOBODY);
  return Array.from({ length: LAST_ROUND + 1 }, (_, round) =>
    Array.from({ length: PLAYERS >> (round + 1) }, (_, index): Pairing => {
      const players: Pairing["players"] =
        round === 0 ? [places[2 * index]!, places[2 * index + 1]!] : [NOBODY, NOBODY];
      return { players, winner: null };
    }),
  );
}

/** The winner's next pairing, if both who play in it are known now. */
export function decide(bracket: Bracket, { round, index }: Place, winner: string): Pairing | null {
  const pairing = bracket[round]![index]!;
  pairing.winner = winner;
  const next = bracket[round + 1]?.[index >> 1];
  if (!next) return null;
  next.players[index & 1 ? 1 : 0] = winner;
  return isComplete(bracket, { round: round + 1, index: index >> 1 }) ? next : null;
}

/** Both who play in it are known. */
export const isComplete = (bracket: Bracket, { round, index }: Place): boolean =>
  round === 0 || [0, 1].every((side) => bracket[round - 1]![2 * index + side]!.winner !== null);

/** Where somebody plays next or plays now; null for who is out, and for the champion. */
export function placeOf(bracket: Bracket, id: string): Place | null {
  for (const [round, pairings] of bracket.entries()) {
    const index = pairings.findIndex(({ players }) => players.includes(id));
    const winner = pairings[index]?.winner;
    if (index < 0 || (winner !== null && winner !== id)) return null;
    if (winner === null) return { round, index };
  }
  return null;
}

/** How many rounds somebody has won. */
export const roundsWonBy = (bracket: Bracket, id: string): number =>
  bracket.flat().filter(({ winner }) => winner === id).length;

/** In all rounds, as if the one had always been there in place of the other. */
export function replace(bracket: Bracket, one: string, other: string): void {
  for (const pairing of bracket.flat()) {
    if (pairing.winner === one) pairing.winner = other;
    for (const [side, id] of pairing.players.entries())
      if (id === one) pairing.players[side === 0 ? 0 : 1] = other;
  }
}
