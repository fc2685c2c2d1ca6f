/*
 * Merges two towers of one side. The shared rules decide whether a pair may merge and which kind
 * of merge it is; one act for that kind then changes the board and records what the clients must
 * know. Afterwards the dragged tower's skill may still mark the tower that is left, if the two
 * differed. The acts go on using both tower objects after these have left the board.
 */
import { MaxTowerCompoundLv } from "@/Logic/Fight/Config.rules";
import {
  canCompound,
  firstShapeOf,
  isSniper,
  type Mergeable,
  type MergeKind,
  mergeKind,
  unitedLevel,
} from "@/Logic/Fight/merge.rules";
import { proto } from "@/Protocol/client_protocol";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import { mergeSkillOf } from "./skills";
import type { Tower } from "./Tower";
import { type Command, change, drawCard, place, unforetold } from "./towers";

const { FightEvtNum } = proto;

/** As the rules, which the client has, too, look at it. */
const mergeable = (tower: Tower): Mergeable => ({
  CardId: tower.shape,
  Level: tower.level,
  CompoundType: tower.row.CompoundType,
  isSniping: false,
  isFreezing: tower.isHeld,
  AnimType: null,
  getFirstAwakenCard: () => firstShapeOf(tower.row),
  isSniper: () => isSniper(tower.row),
});

/**
 * The shape counts here, not the card that a tower was placed with.
 */
export const areAlike = (one: Tower, other: Tower): boolean =>
  one.shape === other.shape && one.level === other.level;

export const canMerge = (dragged: Tower, other: Tower): boolean =>
  canCompound(mergeable(dragged), mergeable(other));

/** What a merge is about. */
interface Merge {
  readonly fight: Fight;
  readonly side: Side;
  readonly dragged: Tower;
  readonly other: Tower;
  /**
   * All acts but the sniper's pass its id on, in their event or on the new tower; a union also
   * draws its card by it.
   */
  readonly command: Command;
}

type Act = (merge: Merge) => void;

const cellsOf = ({ dragged, other }: Merge) => ({
  srcGridIndex: dragged.cell,
  dstGridIndex: other.cell,
});

/**
 * The dragged tower becomes a copy of the other in its own cell, and the other stays untouched.
 * This is why the result is later looked for at the source.
 */
const copy: Act = ({ fight, side, dragged, other, command }) => {
  const { card, level, shape } = other;
  Object.assign(change(fight, side, dragged.cell, card, level, shape), { cmdId: command.id });
};

/**
 * This only takes the dragged tower away and tells so. Whatever the other gains comes from the
 * dragged one's skill, through mark.
 */
const bless: Act = (merge) => {
  const { fight, side, dragged, command } = merge;
  side.put(dragged.cell, null);
  const consume = { playerTag: side.tag, cmdID: command.id, ...cellsOf(merge) };
  fight.record({ evt: FightEvtNum.Consume, consume: new proto.FightEvtConsume(consume) });
};

const addLevel: Act = (merge) => {
  const { fight, side, dragged, other, command } = merge;
  side.put(dragged.cell, null);
  const addLv = dragged.row.CompoundEffect;
  // The step comes from the dragged tower's row and is cut at the maximum: a step of 1 lifts level
  // 2 to 3. Strength is that of the card which stays.
  other.grow(Math.min(MaxTowerCompoundLv, other.level + addLv), side.strengthOf(other.card));
  const addCompoundLv = { PlayerTag: side.tag, CmdId: command.id, ...cellsOf(merge), addLv };
  fight.record({
    evt: FightEvtNum.AddCompoundLv,
    addCompoundLv: new proto.FightEvtAddCompoundLv(addCompoundLv),
  });
};

const exchange: Act = (merge) => {
  const { fight, side, dragged, other, command } = merge;
  // Both cells are read before either tower is put down, so neither the second put nor the event
  // depends on what the first put changes.
  const cells = cellsOf(merge);
  side.put(cells.srcGridIndex, other);
  side.put(cells.dstGridIndex, dragged);
  const echo = { PlayerTag: side.tag, CmdId: command.id, ...cells };
  fight.record({ evt: FightEvtNum.SwitchTower, switch: new proto.FightEvtSwitchTower(echo) });
};

const snipe: Act = ({ fight, side, dragged, other }) => {
  side.put(dragged.cell, null);
  // The skill of the tower that stays takes the dragged one, which must be off the board by then.
  const use = mergeSkillOf(other.row, fight);
  use?.kind.devour?.({ fight, side, tower: other, skill: use.skill }, dragged);
};

/** Both become a card that only chance knows. */
const unite: Act = (merge) => {
  const { fight, side, dragged, other, command } = merge;
  const cells = cellsOf(merge);
  // The level is worked out from both towers while they still stand.
  const level = unitedLevel(mergeable(dragged), mergeable(other));
  side.put(cells.srcGridIndex, null);
  const compoundTower = place(fight, side, other.cell, drawCard(side, command), level);
  compoundTower.cmdId = command.id;
  const compound = new proto.FightEvtCompound({ ...cells, compoundTower });
  fight.record({ evt: FightEvtNum.Compound, compound });
  // The skill is that of the replaced tower, not of the one just drawn, and it runs after the
  // merge has been recorded.
  const use = mergeSkillOf(other.row, fight);
  use?.kind.merged?.({ fight, side, tower: other, skill: use.skill }, compound);
};

/**
 * The type demands an act for each kind, so a new kind in the rules doesn't compile until it has
 * one here.
 */
const acts: Readonly<Record<MergeKind, Act>> = { copy, bless, addLevel, exchange, snipe, unite };

/** What the dragged one's own skill does to who is left of two that differ. */
function mark({ fight, side, dragged }: Merge, left: Tower | null | undefined): void {
  const use = mergeSkillOf(dragged.row, fight);
  if (use && left) use.kind.join?.({ fight, side, tower: dragged, skill: use.skill }, left);
}

/** Drags the tower of one cell onto that of another; false where the rules forbid it. */
export function merge(
  fight: Fight,
  side: Side,
  source: number,
  target: number,
  command = unforetold(fight),
): boolean {
  const [dragged, other] = [side.towers[source], side.towers[target]];
  // Dropping a tower on its own cell ends here, as do empty cells.
  if (!dragged || !other || dragged === other || !canMerge(dragged, other)) return false;
  const merge: Merge = { fight, side, dragged, other, command };
  const kind = mergeKind(mergeable(dragged), mergeable(other));
  acts[kind](merge);
  // A sniper's meal was already dealt with by devour. For the rest the tower is looked up anew,
  // since the act may have put another one into the cell.
  if (kind !== "snipe" && !areAlike(dragged, other))
    mark(merge, side.towers[kind === "copy" ? source : target]);
  return true;
}
