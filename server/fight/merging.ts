import { MaxTowerCompoundLv } from "@/Logic/Fight/Config";
import { canCompound, type Mergeable } from "@/Logic/Fight/mergeRules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import type { Tower } from "./Tower";
import { drawCard, place, unforetold } from "./towers";

const { FightEvtNum } = proto;
const { CompoundType, SkillType } = tab;

const rowOf = ({ card }: Tower): tab.CardTable | undefined =>
  tab.Data.CardTableByID.getValue(card.staticId);

const skillOf = (id: number | undefined): tab.SkillTable | undefined =>
  tab.Data.SkillTableByID.getValue(id ?? 0);

const isSniper = (tower: Tower): boolean =>
  skillOf(rowOf(tower)?.PvpCompoundSkill)?.Type === SkillType.SkillType_Sniping;

/** As the rules, which the client has, too, look at it. */
const mergeable = (tower: Tower): Mergeable => {
  const row = rowOf(tower);
  const { staticId } = tower.card;
  return {
    CardId: staticId,
    Level: tower.level,
    CompoundType: row?.CompoundType ?? CompoundType.CompoundType_SameAll,
    isSniping: false,
    isFreezing: false,
    AnimType: null,
    getFirstAwakenCard: () => skillOf(row?.CreateSkill)?.AwakenCreateCardID[0] ?? staticId,
  };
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
  if (!dragged || !other || dragged === other) return false;
  if (!canCompound(mergeable(dragged), mergeable(other))) return false;

  const type = rowOf(dragged)?.CompoundType;
  const isOtherCard = dragged.card.staticId !== other.card.staticId;
  const cells = { srcGridIndex: source, dstGridIndex: target };
  const echo = { PlayerTag: side.tag, CmdId: command.id, ...cells };
  const mean = Math.ceil((dragged.level + other.level) / 2);
  const result = type === CompoundType.CompoundType_Any ? mean : other.level + 1;

  const change = (cell: number, card: proto.FightCardData, level: number, cmdId: number) => {
    const tower = Object.assign(place(fight, side, cell, card, level), { cmdId });
    const changeTower = new proto.FightEvtChangeTower({ tower });
    fight.record({ evt: FightEvtNum.ChangeTower, changeTower });
  };
  const consume = () => {
    side.towers[source] = null;
    const consumed = { playerTag: side.tag, cmdID: command.id, ...cells };
    fight.record({ evt: FightEvtNum.Consume, consume: new proto.FightEvtConsume(consumed) });
  };

  if (type === CompoundType.CompoundType_Copy && isOtherCard) {
    change(source, other.card, other.level, command.id);
  } else if (type === CompoundType.CompoundType_Buff && isOtherCard) consume();
  else if (type === CompoundType.CompoundType_AddCompoudLv) {
    side.towers[source] = null;
    const addLv = rowOf(dragged)?.CompoundEffect ?? 0;
    other.grow(Math.min(MaxTowerCompoundLv, other.level + addLv), side.strengthOf(other.card));
    const addCompoundLv = new proto.FightEvtAddCompoundLv({ ...echo, addLv });
    fight.record({ evt: FightEvtNum.AddCompoundLv, addCompoundLv });
  } else if (type === CompoundType.CompoundType_Switch && isOtherCard) {
    side.towers[source] = other;
    side.towers[target] = dragged;
    fight.record({ evt: FightEvtNum.SwitchTower, switch: new proto.FightEvtSwitchTower(echo) });
  } else if (isSniper(other)) {
    // Of this the client foretells no more than that the source goes, and may build there already.
    consume();
    change(target, drawCard(side, unforetold(fight)), result, 0);
  } else {
    side.towers[source] = null;
    const compoundTower = place(fight, side, target, drawCard(side, command), result);
    compoundTower.cmdId = command.id;
    const compound = new proto.FightEvtCompound({ ...cells, compoundTower });
    fight.record({ evt: FightEvtNum.Compound, compound });
  }
  return true;
}
