import { encode, proto } from "@/Protocol/client_protocol";
import type { Player } from "../players/Player";
import { keep, keepToday } from "../players/PlayerData";
import { thisWeek } from "../time";

const LOG = 20;

interface Standing {
  week: number;
  points: number;
  /** Before the latest attack. */
  lastRank: number;
  /** Somebody has taken the player's place, who hasn't read the log since. */
  hasFallen: boolean;
  /** Those who were offered last, and from when there are others. */
  offers: string[];
  nextOffers: number;
  /** Packed; the latest comes last. */
  log: string[];
  /** Goods that are sold once. */
  boughtForGood: number[];
}

const kept = keep<{ arena: Standing }>({
  arena: {
    week: 0,
    points: 0,
    lastRank: 0,
    nextOffers: 0,
    hasFallen: false,
    offers: [],
    log: [],
    boughtForGood: [],
  },
});

export const arenaToday = keepToday<{
  arenaToday: { fights: number; fightsBought: number; goods: Record<number, number> };
}>({ arenaToday: { fights: 0, fightsBought: 0, goods: {} } });

/** Points begin anew every week. */
export function standingOf(player: Player): Standing {
  const { arena } = kept(player);
  if (arena.week !== thisWeek())
    Object.assign(arena, { week: thisWeek(), points: 0, lastRank: 0, offers: [] });
  return arena;
}

/** As they stood in that week; null for who has never looked into the arena. */
export function pointsIn(player: Player, week: number): number | null {
  const { arena } = kept(player);
  if (arena.week === 0) return null;
  return arena.week === week ? arena.points : 0;
}

export const logOf = (player: Player): proto.ArenaContestFightLogItem[] =>
  standingOf(player).log.map((text) =>
    proto.ArenaContestFightLogItem.decode(Buffer.from(text, "base64")),
  );

export function note(player: Player, item: proto.ArenaContestFightLogItem): void {
  const standing = standingOf(player);
  const text = Buffer.from(encode(item)).toString("base64");
  standing.log = [...standing.log, text].slice(-LOG);
}
