import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";
import { keepToday } from "./PlayerData";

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

/** The same for what asks for an advert that was watched to the end, or paid for. */
export function takeWatchedAdvert(player: Player, place: tab.AdvertPosType): boolean {
  const { adverts } = advertsToday(player);
  return (adverts[place] ?? 0) > advertsUsed(player, place) && useAdvert(player, place);
}

/** For whatever an advert brings. False if there is no more of it today. */
export function useAdvert(player: Player, place: tab.AdvertPosType): boolean {
  if (!isAdvertLeft(player, place)) return false;
  advertsToday(player).usedAdverts[place] = advertsUsed(player, place) + 1;
  return true;
}
