import { Fight } from "../../server/fight/Fight";
import type { Side } from "../../server/fight/Side";
import type { proto } from "../../src/Protocol/client_protocol";

/** Does what a player would do now, if anything. */
export type Play = (fight: Fight, side: Side) => void;

/** All times are in seconds. */
export interface Outcome {
  /** Its tag. */
  readonly winner: number;
  readonly time: number;
  /** When the first side bought something, and when it did anything at all. */
  readonly purchases: readonly number[];
  readonly deeds: readonly number[];
  /** When the loser lost a heart. */
  readonly losses: readonly number[];
}

const OWN = 0;

export function playOut(
  fighters: readonly proto.FightData[],
  seed: number,
  plays: readonly Play[],
): Outcome {
  const fight = new Fight(fighters, seed, []);
  const purchases: number[] = [];
  const deeds: number[] = [];
  const losses: number[][] = fight.sides.map(() => []);
  while (!fight.winners) {
    const hearts = fight.sides.map((side) => side.hearts);
    const events = fight.tick()?.data ?? [];
    const now = fight.time / 1000;
    if (events.some(isPurchase)) purchases.push(now);
    if (events.some((event) => isPurchase(event) || isMerge(event))) deeds.push(now);
    for (const { tag, hearts: left } of fight.sides)
      if (left < hearts[tag]!) losses[tag]?.push(now);
    if (!fight.winners) for (const side of fight.sides) plays[side.tag]?.(fight, side);
  }
  const winner = fight.winners[0]?.tag ?? -1;
  return { winner, time: fight.time / 1000, purchases, deeds, losses: losses[1 - winner] ?? [] };
}

/** A tower, more strength or the lord's skill. */
const isPurchase = ({ buildTower, strength, lordSkill }: proto.FightEvtData): boolean =>
  [...(buildTower?.tower.filter(({ free }) => !free) ?? []), strength, lordSkill].some(
    (bought) => bought?.playerTag === OWN,
  );

const isMerge = ({ compound, consume, addCompoundLv }: proto.FightEvtData): boolean =>
  [compound?.compoundTower.playerTag, consume?.playerTag, addCompoundLv?.PlayerTag].includes(OWN);
