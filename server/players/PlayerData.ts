import { today } from "../time";

/**
 * What the server keeps of a player beyond the role record, which the client has, too. A feature
 * adds its part here, as plain data, and below what it starts from: older files lack it.
 */
export interface PlayerData {
  lastLogin: number;
  /** The `RechargeTable` ids of what was ordered and isn't paid, by order id. */
  orders: Record<string, number>;
  today: Today;
}

/** Starts anew every day. */
export interface Today {
  readonly day: number;
  /** How many adverts were watched, by `AdvertPosType`. */
  adverts: Record<number, number>;
}

export const newData = (): PlayerData => ({ lastLogin: 0, orders: {}, today: newDay() });

export const newDay = (): Today => ({ day: today(), adverts: {} });
