import { tab } from "@/Table/table_gen";
import { today } from "../time";
import type { Goods, Player } from "./Player";
import { keep, keepToday } from "./PlayerData";

/** Both by `AdvertPosType`. */
interface Adverts {
  /** How many were watched to the end. */
  adverts: Record<number, number>;
  /** How many have brought something: a skip that was paid for does so, too. */
  usedAdverts: Record<number, number>;
}

export const advertsToday = keepToday<Adverts>({ adverts: {}, usedAdverts: {} });

export const advertsUsed = (player: Player, place: tab.AdvertPosType): number =>
  advertsToday(player).usedAdverts[place] ?? 0;

export function isAdvertLeft(player: Player, place: tab.AdvertPosType): boolean {
  const most = tab.Data.AdvertPosTableByAdvertPos.getValue(place)?.EveryDayAdvertCount ?? -1;
  return most === -1 || advertsUsed(player, place) < most;
}

/** Those who paid to skip an advert, and have got nothing for it yet: by place, the day. */
const kept = keep<{ paidSkips: Record<number, number> }>({ paidSkips: {} });

export const hasPaidSkip = (player: Player, place: tab.AdvertPosType): boolean =>
  kept(player).paidSkips[place] !== undefined;

/** False for who can't pay. What was paid for and not used, such as over a lost line, costs nothing. */
export function paySkip(player: Player, place: tab.AdvertPosType, price: Goods): boolean {
  if (hasPaidSkip(player, place)) return true;
  if (!isAdvertLeft(player, place) || !player.pay(price)) return false;
  kept(player).paidSkips[place] = today();
  return true;
}

/** The same for what asks for an advert that was watched to the end, or paid for. */
export function takeWatchedAdvert(player: Player, place: tab.AdvertPosType): boolean {
  const isWatched = (advertsToday(player).adverts[place] ?? 0) > advertsUsed(player, place);
  return (isWatched || hasPaidSkip(player, place)) && useAdvert(player, place);
}

/** For whatever an advert brings. False if there is no more of it today. */
export function useAdvert(player: Player, place: tab.AdvertPosType): boolean {
  const { paidSkips } = kept(player);
  const paidOn = paidSkips[place] ?? today();
  if (paidOn === today() && !isAdvertLeft(player, place)) return false;
  delete paidSkips[place];
  // It counts for the day on which it was paid.
  if (paidOn === today()) advertsToday(player).usedAdverts[place] = advertsUsed(player, place) + 1;
  return true;
}
