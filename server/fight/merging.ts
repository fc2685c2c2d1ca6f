import { MaxTowerCompoundLv } from "@/Logic/Fight/Config.rules";
import { canCompound, firstShapeOf, type Mergeable } from "@/Logic/Fight/merge.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import { mergeSkillOf } from "./skills";
import type { Tower } from "./Tower";
import { type Command, change, drawCard, place, unforetold } from "./towers";

const { FightEvtNum } = proto;
const { CompoundType } = tab;

/** As the rules, which the client has, too, look at it. */
const mergeable = (tower: Tower): Mergeable => ({
  CardId: tower.shape,
  Level: tower.level,
  CompoundType: tower.row.CompoundType,
  isSniping: false,
  isFreezing: tower.isHeld,
  AnimType: null,
  getFirstAwakenCard: () => firstShapeOf(tower.row),
});

export const canMerge = (dragged: Tower, other: Tower): boolean =>
  canCompound(mergeable(dragged), mergeable(other));

/** What a merge is about. */
interface Merge {
  readonly fight: Fight;
  readonly side: Side;
  readonly dragged: Tower;
  readonly other: Tower;
  readonly command: Command;
}

type Act = (merge: Merge) => void;

const cellsOf = ({ dragged, other }: Merge) => ({
  srcGridIndex: dragged.cell,
  dstGridIndex: other.cell,
});

const copy: Act = ({ fight, side, dragged, other, command }) => {
  const { card, level, shape } = other;
  Object.assign(change(fight, side, dragged.cell, card, level, shape), { cmdId: command.id });
};

const bless: Act = (merge) => {
  const { fight, side, dragged, other, command } = merge;
  side.put(dragged.cell, null);
  const consume = { playerTag: side.tag, cmdID: command.id, ...cellsOf(merge) };
  fight.record({ evt: FightEvtNum.Consume, consume: new proto.FightEvtConsume(consume) });
  const use = mergeSkillOf(dragged.row, fight);
  use?.kind.join?.({ fight, side, tower: dragged, skill: use.skill }, other);
};

const addLevel: Act = (merge) => {
  const { fight, side, dragged, other, command } = merge;
  side.put(dragged.cell, null);
  const addLv = dragged.row.CompoundEffect;
  other.grow(Math.min(MaxTowerCompoundLv, other.level + addLv), side.strengthOf(other.card));
  const addCompoundLv = { PlayerTag: side.tag, CmdId: command.id, ...cellsOf(merge), addLv };
  fight.record({
    evt: FightEvtNum.AddCompoundLv,
    addCompoundLv: new proto.FightEvtAddCompoundLv(addCompoundLv),
  });
};

const exchange: Act = (merge) => {
  const { fight, side, dragged, other, command } = merge;
  const cells = cellsOf(merge);
  side.put(cells.srcGridIndex, other);
  side.put(cells.dstGridIndex, dragged);
  const echo = { PlayerTag: side.tag, CmdId: command.id, ...cells };
  fight.record({ evt: FightEvtNum.SwitchTower, switch: new proto.FightEvtSwitchTower(echo) });
};

/** By how the dragged tower merges with other cards; the rest unites. */
const acts: Readonly<Partial<Record<tab.CompoundType, Act>>> = {
  [CompoundType.CompoundType_Copy]: copy,
  [CompoundType.CompoundType_Buff]: bless,
  [CompoundType.CompoundType_AddCompoudLv]: addLevel,
  [CompoundType.CompoundType_Switch]: exchange,
};

/** Both become a card that only chance knows. */
const unite: Act = (merge) => {
  const { fight, side, dragged, other, command } = merge;
  const cells = cellsOf(merge);
  const isMean = dragged.row.CompoundType === CompoundType.CompoundType_Any;
  const level = isMean ? Math.ceil((dragged.level + other.level) / 2) : other.level + 1;
  side.put(cells.srcGridIndex, null);
  const compoundTower = place(fight, side, other.cell, drawCard(side, command), level);
  compoundTower.cmdId = command.id;
  const compound = new proto.FightEvtCompound({ ...cells, compoundTower });
  fight.record({ evt: FightEvtNum.Compound, compound });
  const use = mergeSkillOf(other.row, fight);
  use?.kind.merged?.({ fight, side, tower: other, skill: use.skill }, compound);
};

/** Drags the tower of one cell onto that of another; false where the rules forbid it. */
export function merge(
  fight: Fight,
  side: Side,
  source: number,
  target: number,
  command = unforetold(fight),
): boolean {
  const [dragged, other] = [side.towers[source], side.towers[target]];
  if (!dragged || !other || dragged === other || !canMerge(dragged, other)) return false;
  const merge: Merge = { fight, side, dragged, other, command };
  const type = dragged.row.CompoundType;
  const isSameCard = dragged.shape === other.shape;
  const act = type === CompoundType.CompoundType_AddCompoudLv || !isSameCard ? acts[type] : null;
  const use = mergeSkillOf(other.row, fight);
  if (act) act(merge);
  else if (use?.kind.devour) {
    side.put(source, null);
    use.kind.devour({ fight, side, tower: other, skill: use.skill }, dragged);
  } else unite(merge);
  return true;
}
