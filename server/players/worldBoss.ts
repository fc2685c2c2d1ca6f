import type { World } from "../World";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

interface Entry {
  term: number;
  fights: number;
  kills: number;
  boxesTaken: number;
  hasFreeBox: boolean;
}

const kept = keep<{ worldBoss: Entry }>({
  worldBoss: { term: 0, fights: 0, kills: 0, boxesTaken: 0, hasFreeBox: false },
});

/** What the player has done with the boss that stands, or stood last. */
export function bossEntryOf(player: Player, { worldBoss: { term } }: World): Entry {
  const data = kept(player);
  if (data.worldBoss.term !== term)
    data.worldBoss = { term, fights: 0, kills: 0, boxesTaken: 0, hasFreeBox: false };
  return data.worldBoss;
}
