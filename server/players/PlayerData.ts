import type { proto } from "@/Protocol/client_protocol";
import { today } from "../time";

/**
 * What the server keeps of a player beyond the role record, which the client has, too. A feature
 * adds its part here, as plain data, and below what it starts from: older files lack it.
 */
export interface PlayerData {
  lastLogin: number;
  /** The `RechargeTable` ids of what was ordered and isn't paid, by order id. */
  orders: Record<string, number>;
  /** The gift codes that have brought their gift. */
  usedCodes: string[];
  /** How often the name was changed. */
  renames: number;
  /** Ranked ones. */
  fights: { fought: number; won: number };
  /** The place on the ladder when the season before ended. */
  lastSeasonRank: number;
  /** Role ids. */
  friends: string[];
  /** Won in ranked fights, by position; null where there is none. */
  boxes: (WonBox | null)[];
  /** What the player has still to choose from, by opened box; null where that is done. */
  choices: (Choice | null)[][];
  /** How often the player has bought what, by goods, in the market of a tournament. */
  tournamentMarket: { term: number; bought: Record<number, number> };
  today: Today;
}

interface Side {
  staticId: number;
  count: number;
}

/** The player gets one of them. */
export type Choice = [Side, Side];

export interface WonBox {
  boxId: number;
  /** The grade in which it was won. */
  rankLevel: number;
  state: proto.RankBoxData.BoxState;
  /** When it can be opened, once it unlocks. */
  unlockTime: number;
}

/** Starts anew every day. */
export interface Today {
  readonly day: number;
  /** How many adverts were watched, by `AdvertPosType`. */
  adverts: Record<number, number>;
  /** The most ranked fights won in a row, and for how many the reward was taken. */
  winStreak: number;
  winRewards: number[];
  /** How often lost cups were given back. */
  cupsRestored: number;
  /** Fights at another player's side, and how many of them adverts have brought back. */
  cooperation: { used: number; bought: number };
}

export const newData = (): PlayerData => ({
  lastLogin: 0,
  orders: {},
  usedCodes: [],
  renames: 0,
  fights: { fought: 0, won: 0 },
  lastSeasonRank: 0,
  friends: [],
  boxes: [null, null, null, null],
  choices: [],
  tournamentMarket: { term: 0, bought: {} },
  today: newDay(),
});

export const newDay = (): Today => ({
  day: today(),
  adverts: {},
  winStreak: 0,
  winRewards: [],
  cupsRestored: 0,
  cooperation: { used: 0, bought: 0 },
});
