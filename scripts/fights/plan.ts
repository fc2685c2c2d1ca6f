import type { Fight } from "../../server/fight/Fight";
import { castLordSkill } from "../../server/fight/lordSkill";
import { areAlike, canMerge, merge } from "../../server/fight/merging";
import { damageOf } from "../../server/fight/opponent";
import type { Side } from "../../server/fight/Side";
import { Tower } from "../../server/fight/Tower";
import { build, strengthen } from "../../server/fight/towers";
import type { proto } from "../../src/Protocol/client_protocol";
import { tab } from "../../src/Table/table_gen";

// Plays as somebody does who knows the game: one deed a second, whatever brings most damage.

const { CompoundType } = tab;
const { CardExtraAttrType_CommonLevelDamageDown } = tab.CardExtraAttrType;

/** Milliseconds between two deeds. */
const PACE = 1000;
const TOP = 7;

/** What can be done, and how much more damage a second it brings. */
interface Deed {
  readonly gain: number;
  readonly price: number;
  readonly act: () => void;
}

export function playByPlan(fight: Fight, side: Side, callsLord = true): void {
  if (fight.time % PACE !== 0) return;
  // One that costs as much as a tower waits until towers do.
  const isLordCheap = side.lord.price <= Math.max(20, 1.3 * side.cost);
  const isLordDue = callsLord && isLordCheap && side.targets.length > 0;
  if (isLordDue && castLordSkill(fight, side)) return;

  const merger = best(mergers(fight, side), ({ gain }) => gain);
  if (merger && merger.gain > 0) {
    merger.act();
    return;
  }
  const purchase = best(purchases(fight, side, merger), ({ gain, price }) => gain / price);
  if (purchase && purchase.gain > 0) purchase.act();
  // With silver to spare, room for more is worth a loss.
  else if (side.mana > 2 * side.cost) merger?.act();
}

const best = (deeds: readonly Deed[], worth: (deed: Deed) => number): Deed | undefined =>
  deeds.toSorted((one, other) => worth(other) - worth(one))[0];

const reckoned = new WeakMap<proto.FightCardData, Map<number, number>>();

/** Of a hero of the deck, once it has been merged and strengthened so far. */
function damageAt(
  side: Side,
  card: proto.FightCardData,
  level: number,
  strength = side.strengthOf(card),
): number {
  const known = reckoned.get(card) ?? new Map<number, number>();
  reckoned.set(card, known);
  const key = 10 * level + strength;
  const damage =
    known.get(key) ??
    damageOf(new Tower(0, side, card, card.staticId, Math.min(TOP, level), strength));
  known.set(key, damage);
  return damage;
}

/** Of any hero of the deck. */
function meanDamage(side: Side, level: number): number {
  const { deckData } = side.fighter;
  return deckData.reduce((sum, card) => sum + damageAt(side, card, level), 0) / deckData.length;
}

function mergers(fight: Fight, side: Side): Deed[] {
  const { standing } = side;
  // Of several that are alike one will do.
  const isFirst = (tower: Tower, i: number) =>
    standing.findIndex((other) => areAlike(tower, other)) === i;
  return standing.filter(isFirst).flatMap((dragged) =>
    standing
      .filter((other) => other !== dragged && canMerge(dragged, other))
      .map((other) => ({
        gain: damageAfter(side, dragged, other) - damageOf(dragged) - damageOf(other),
        price: 0,
        act: () => void merge(fight, side, dragged.cell, other.cell),
      })),
  );
}

/** What both deal once one has been dragged onto the other. */
function damageAfter(side: Side, dragged: Tower, other: Tower): number {
  const isAlike = areAlike(dragged, other);
  const isPlain = isAlike && dragged.row.CompoundType !== CompoundType.CompoundType_AddCompoudLv;
  const type = isPlain ? null : dragged.row.CompoundType;
  const share = isAlike ? 1 : shareLeft(dragged);
  switch (type) {
    case CompoundType.CompoundType_Switch:
      return 0;
    case CompoundType.CompoundType_Copy:
      return damageOf(other) + share * damageAt(side, other.card, other.level);
    case CompoundType.CompoundType_Buff:
      return 1.9 * damageOf(other);
    case CompoundType.CompoundType_AddCompoudLv:
      return share * damageAt(side, other.card, other.level + 1);
    case CompoundType.CompoundType_Any:
      return meanDamage(side, Math.ceil((dragged.level + other.level) / 2));
    default:
      return share * meanDamage(side, other.level + 1);
  }
}

/** Some leave a weaker hero than others would. */
const shareLeft = (dragged: Tower): number =>
  dragged.row.AttrList.includes(CardExtraAttrType_CommonLevelDamageDown)
    ? 1 - dragged.attribute(CardExtraAttrType_CommonLevelDamageDown) / 100
    : 1;

/** What silver buys now. On a full board a tower needs the room that a merge makes. */
function purchases(fight: Fight, side: Side, merger: Deed | undefined): Deed[] {
  const { mana, cost, standing, emptyCells, strength } = side;
  const hasRoom = emptyCells.length > 0;
  const tower: Deed = {
    gain: meanDamage(side, 1) + (hasRoom ? 0 : (merger?.gain ?? Number.NEGATIVE_INFINITY)),
    price: cost,
    act: () => (hasRoom ? void build(fight, side) : merger?.act()),
  };
  const { FightStrengthCost } = tab.Data.GetKeyValue_ConfigTable();
  const strengths = strength.map((level, slot) => {
    const gains = standing
      .filter(({ card }) => side.slotOf(card) === slot)
      .map((one) => damageAt(side, one.card, one.level, level + 1) - damageOf(one));
    return {
      gain: gains.reduce((sum, gain) => sum + gain, 0),
      price: FightStrengthCost[level] ?? Number.POSITIVE_INFINITY,
      act: () => void strengthen(fight, side, slot),
    };
  });
  return [tower, ...strengths].filter(({ price }) => price <= mana);
}
