import { proto } from "@/Protocol/client_protocol";
import { today } from "../time";
import type { Player } from "./Player";
import { keep, keepToday } from "./PlayerData";

/** Members get them for fights for two that pay. */
export const FIGHT_MEDALS = { each: 10, times: 10 };

const noMedals = {
  season: 0,
  amount: 0,
  /** Boxes that were taken, by their rows. */
  left: [] as number[],
  right: [] as number[],
  /** Of the last day on which there were any. */
  lastDay: { day: 0, amount: 0 },
};

/** A new alliance renews nothing of this. */
const kept = keep({ medals: noMedals, alliancePoints: 0 });

export const donationsToday = keepToday<{
  /** By kind, how many. */
  donations: Record<number, number>;
  fightsForMedals: number;
}>({ donations: {}, fightsForMedals: 0 });

/** Of this season. */
export function medalsOf(player: Player): typeof noMedals {
  const data = kept(player);
  const season = player.role.rankData.fightId;
  if (data.medals.season !== season) data.medals = { ...structuredClone(noMedals), season };
  return data.medals;
}

export function addMedals(player: Player, count: number): void {
  const medals = medalsOf(player);
  medals.amount += count;
  medals.lastDay = { day: today(), amount: amountToday(medals) + count };
}

export const amountToday = ({ lastDay }: Pick<typeof noMedals, "lastDay">): number =>
  lastDay.day === today() ? lastDay.amount : 0;

/** For a fight for two. */
export function earnMedals(player: Player): void {
  const day = donationsToday(player);
  if (!player.role.allianceData?.allianceID || day.fightsForMedals >= FIGHT_MEDALS.times) return;
  day.fightsForMedals++;
  player.add({ [proto.ConstItemID.CTI_AllianceMedal]: FIGHT_MEDALS.each });
}

export const medalsByFights = (player: Player): number =>
  donationsToday(player).fightsForMedals * FIGHT_MEDALS.each;

// --- Points, which the alliance's shop takes ---

export const pointsOf = (player: Player): number => kept(player).alliancePoints;

export function addPoints(player: Player, count: number): void {
  kept(player).alliancePoints += count;
}
