import type { Rows } from ".";

/** Decks that do well without a plan: the server plays them for whoever wants to look on. */
const decks: readonly (readonly [lord: number, ...heroes: number[]])[] = [
  // Everybody owns these from the first day.
  [20001, 11000, 11001, 11002, 11010, 13040],
  [20001, 11000, 11002, 11004, 11030, 12090],
  [20006, 11030, 14020, 14170, 12110, 12070],
  [20003, 11001, 12100, 12000, 13001, 13040],
  [20004, 12020, 13110, 12030, 13000, 12070],
  [20003, 14100, 12050, 12060, 13001, 13060],
  [20006, 12010, 14040, 12110, 13080, 12070],
  [20007, 13070, 13050, 14070, 12010, 13090],
];

export default {
  DelegateRobot: decks.map(([LordID, ...CardID], i) => ({ ID: i + 1, CardID, LordID })),
} satisfies Rows;
