import type { Player } from "../players/Player";
import { keep, keepToday } from "../players/PlayerData";

/** What nobody else sees. */
interface Farmer {
  hasBegun: boolean;
  hasSeenGuide: boolean;
  hasNamedFarm: boolean;
  /** Levels whose gift was taken. */
  readonly gifts: number[];
  /** Others' farms, by role id. */
  readonly liked: string[];
  followed: string[];
  /** When the alliance may be asked for help again. */
  nextHelp: number;
}

const kept = keep<{ farmer: Farmer }>({
  farmer: {
    hasBegun: false,
    hasSeenGuide: false,
    hasNamedFarm: false,
    gifts: [],
    liked: [],
    followed: [],
    nextHelp: 0,
  },
});

export const farmerOf = (player: Player): Farmer => kept(player).farmer;

export const farmerToday = keepToday<{ farmPickUps: number; farmLikes: number }>({
  farmPickUps: 0,
  farmLikes: 0,
});

/** At others' farms, each day. */
export const PICK_UPS = 10;
