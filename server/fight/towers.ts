import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import { Tower } from "./Tower";

const { FightEvtNum } = proto;

/** Draws a number from 0 up to, not including, `count`. */
export type Draw = (count: number) => number;

/** A command of the player: its number, and the chance by which the client has foretold it. */
export interface Command {
  readonly id: number;
  readonly draw: Draw;
}

/** What the client couldn't foretell, or the server does of its own accord. */
export const unforetold = ({ random }: Fight): Command => ({
  id: 0,
  draw: (count) => random.below(count),
});

/** False when the side can't. */
export function build(fight: Fight, side: Side, command = unforetold(fight)): boolean {
  const cells = side.emptyCells;
  if (side.mana < side.cost || cells.length === 0) return false;
  // The client draws in this order, too, and none for the only cell.
  const cell = cells[cells.length > 1 ? command.draw(cells.length) : 0]!;
  const card = drawCard(side, command);
  payTower(side);
  const record = place(fight, side, cell, card, 1);
  recordBuilt(fight, Object.assign(record, { cmdId: command.id }));
  return true;
}

/** Without any chance; `slot`: of the card in the deck. */
export function buildAt(
  fight: Fight,
  side: Side,
  cell: number,
  slot: number,
  { cmdID: cmdId, isFree: free }: { cmdID: number; isFree: boolean },
): boolean {
  const card = side.fighter.deckData[slot];
  const canPay = free || side.mana >= side.cost;
  if (!card || !canPay || side.towers[cell] !== null) return false;
  if (!free) payTower(side);
  recordBuilt(fight, Object.assign(place(fight, side, cell, card, 1), { cmdId, free }));
  return true;
}

/** Each one makes the next one dearer. */
function payTower(side: Side): void {
  side.mana -= side.cost;
  side.cost += tab.Data.GetKeyValue_ConfigTable().FightCostIncrement;
}

export function recordBuilt(fight: Fight, tower: proto.FightTowerData): void {
  const buildTower = new proto.FightEvtBuildTower({ tower: [tower] });
  fight.record({ evt: FightEvtNum.BuidTower, buildTower });
}

export const drawCard = ({ fighter: { deckData } }: Side, { draw }: Command): proto.FightCardData =>
  deckData[draw(deckData.length)]!;

/**
 * Puts a new tower into a cell, whatever stood there. `shape`: the card that it shows, if it is
 * another one than that of the deck.
 */
export function place(
  fight: Fight,
  side: Side,
  cell: number,
  card: proto.FightCardData,
  level: number,
  shape = card.staticId,
): proto.FightTowerData {
  const tower = new Tower(fight.newId(), side, card, shape, level, side.strengthOf(card));
  side.put(cell, tower);
  fight.begin(side, tower);
  return recordOf(side, tower);
}

/** The same where a tower turns into another, or comes out of nowhere. */
export function change(
  fight: Fight,
  side: Side,
  cell: number,
  ...what: [card: proto.FightCardData, level: number, shape?: number]
): proto.FightTowerData {
  const tower = place(fight, side, cell, ...what);
  const changeTower = new proto.FightEvtChangeTower({ tower });
  fight.record({ evt: FightEvtNum.ChangeTower, changeTower });
  return tower;
}

/** A new one in any empty cell. After it clients foretell builds again. */
export function summon(fight: Fight, side: Side): void {
  const cell = fight.random.oneOf(side.emptyCells);
  const tower = place(fight, side, cell, drawCard(side, unforetold(fight)), 1);
  recordBuilt(fight, Object.assign(tower, { free: true }));
}

/** A card that is in nobody's deck. */
export const strayCard = (staticId: number): proto.FightCardData =>
  new proto.FightCardData({ staticId, level: 1 });

export function recordOf({ tag }: Side, tower: Tower): proto.FightTowerData {
  const { id, cell, card, shape, level, clock, countdown, isSuper, prey } = tower;
  return new proto.FightTowerData({
    playerTag: tag,
    gridIndex: cell,
    cardID: shape,
    towerCompound: level,
    cardLv: card.level,
    towerID: id,
    countdown: countdown ? countdown.ends - clock.time : 0,
    duration: countdown?.duration ?? 0,
    superMode: isSuper,
    blackHoleCount: prey.length,
  });
}

/** `slot`: of the card in the deck. */
export function strengthen(fight: Fight, side: Side, slot: number): boolean {
  const level = side.strength[slot];
  if (level === undefined) return false;
  const price = tab.Data.GetKeyValue_ConfigTable().FightStrengthCost[level];
  if (price === undefined || side.mana < price) return false;
  side.mana -= price;
  side.strength[slot] = level + 1;
  for (const tower of side.standing) {
    if (side.slotOf(tower.card) === slot) tower.grow(tower.level, level + 1);
  }
  const data = { playerTag: side.tag, strengthIndex: slot, strengthLv: level + 1 };
  fight.record({ evt: FightEvtNum.Strength, strength: new proto.FightEvtStrength(data) });
  return true;
}
